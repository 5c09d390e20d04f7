import * as words from '#data/words';
import { type LabelProps, button, group, image, label, skin } from '#engine/parts';
import type { Part } from '#engine/skin';
import { dimmer } from '#ui/kit/pieces';
import { text } from '#ui/kit/text';

/** A large picture of what is on, some words about it, and the way there. `more` lies over the picture's foot. */
const promotion = <const Name extends string, const More extends readonly Part[]>(
  name: Name,
  art: string,
  title: string,
  msg: number,
  more: More,
) =>
  skin(name, { width: 640, height: 1136 }, [
    dimmer('bgImg'),
    group('contentGroup', { width: 600, height: 860, centerX: 0, centerY: 0 }, [
      image('', { source: 'frame_window', left: 0, right: 0, top: 0, bottom: -8 }),
      image('artImg', { source: art, x: 22, y: 22, width: 556, height: 560, takesTouch: false }),
      image('', { source: 'tab_rail', left: 22, right: 22, top: 576 }),
      image('titleImg', { source: title, x: 108, y: -34, width: 384, height: 104, takesTouch: false }),
      label('', { ...text.title, size: 31, msg, x: 224, y: -3, width: 196, fit: true }),
      button('closeBtn', { skinName: 'CloseButtonSkin', right: -20, top: -22 }),
      ...more,
      label('descTxt', { ...intro, x: 50, y: 604, width: 500, height: 116, valign: 'middle', align: 'center' }),
      button('goBtn', { skinName: 'ButtonGoldLSkin', x: 150, y: 740, width: 300 }),
      group('effGp', { x: 300, y: 772, scaleX: 1.68, scaleY: 1.12, takesTouch: false }),
    ]),
  ]);
const intro: LabelProps = { ...text.heading, size: 22, lineSpacing: 1, wordWrap: true };

export const NewHeroAdvSkin = promotion('NewHeroAdvSkin', 'act_newhero', 'act_newhero_a_en', words.heroDebut302371, [
  image('actImg', { source: 'act_2021a_en', x: 30, y: 500, width: 280, height: 76, takesTouch: false }),
  label('starTxt', { ...text.plate, msg: words.starForm302487, size: 21, x: 114, y: 522, width: 156, fit: true }),
  button('infoBtn', { skinName: 'ButtonPurpleSSkin', msg: words.details190535, x: 424, y: 514, width: 136 }),
]);
export const CrystalCallAlertSkin = promotion(
  'CrystalCallAlertSkin',
  'act_alter_2006',
  'act_alter_2006a_en',
  words.wishingTreeEvent302206,
  [],
);
export const SnowChallengeAlertSkin = promotion(
  'SnowChallengeAlertSkin',
  'act_alter_2018',
  'act_alter_2018a_en',
  words.bossChallenge302362,
  [],
);

/** Where the greatest finds of a floor are counted. */
const floor = <const Line extends string>(line: Line, x: number) =>
  group('', { x, y: 524, width: 250, height: 44, takesTouch: false }, [
    image('', { source: 'plate_name', left: 0, right: 0, top: 2, height: 40 }),
    label(line, { ...text.icon, size: 19, left: 16, right: 16, top: 10, fit: true }),
  ]);
export const SeaTreasureAlertSkin = promotion(
  'SeaTreasureAlertSkin',
  'act_alter_7004',
  'act_alter_7004a_en',
  words.treasureDig312217,
  [
    label('prizesTxt', { ...text.quiet, size: 20, x: 100, y: 598, width: 400, align: 'center', fit: true }),
    floor('floorTxt1', 40),
    floor('floorTxt2', 310),
  ],
);
