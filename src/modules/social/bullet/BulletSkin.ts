import * as words from '#data/words';
import { button, group, label, skin } from '#engine/parts';
import { text } from '#ui/kit/text';

const lane = <const Id extends string>(id: Id, at: number) =>
  label(id, { ...text.plate, align: 'left', size: 22, x: 650, y: 170 + 62 * at, visible: false });

/** Eight lanes over a screen, and at its foot what rules them. */
export const BulletMainSkin = skin('BulletMainSkin', { width: 640, height: 1136 }, [
  lane('msgTxt0', 0),
  lane('msgTxt1', 1),
  lane('msgTxt2', 2),
  lane('msgTxt3', 3),
  lane('msgTxt4', 4),
  lane('msgTxt5', 5),
  lane('msgTxt6', 6),
  lane('msgTxt7', 7),
  group('buttonC', { right: 20, bottom: 150, width: 320, height: 56, passThrough: true }, [
    button('autoBtn0', { skinName: 'ButtonPurpleSSkin', x: 0, width: 150, msg: words.comments190389 }),
    button('autoBtn1', { skinName: 'ButtonGoldSSkin', x: 0, width: 150, msg: words.comments190389 }),
    button('commentBtn', { skinName: 'ButtonGreenSSkin', x: 166, width: 150, msg: words.writeAComment190036 }),
  ]),
]);
