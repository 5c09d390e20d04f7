import * as words from '#data/words';
import { figure, numberBox, people } from '#core/parts';
import { button, group, image, label, list, scroller, skin } from '#engine/parts';
import { text } from '#ui/kit/text';
import { prizeRow } from '#ui/parts';

const tab = button('', { skinName: 'TabButtonSkin', width: 144 });
const cell = { size: 1, y: 20 } as const;

export const ForgeItemSkin = skin('ForgeItemSkin', { width: 108, height: 108 }, [
  group('', { width: 108, height: 108, takesTouch: false, childrenTakeTouch: false }, [prizeRow('cellC', { size: 1 })]),
]);

/** Three old pieces and some gold become a better one. */
export const EquipmentSkin = skin('EquipmentSkin', { width: 640, height: 1136 }, [
  image('bgImg', { source: 'smithy_bg_jpg' }),
  people('', {}, [['m557', 590, 452, 0.86]]),
  figure('', { source: 'smithy_forge_ske_json', x: 72, y: 452 }),
  group('operGroup', { x: 130, y: 112, width: 380, height: 340, passThrough: true }, [
    image('', { source: 'frame_card', left: 0, right: 0, top: 0, bottom: 0 }),
    prizeRow('needC', { ...cell, x: 28 }),
    image('', { source: 'sign_next', centerX: 0, y: 52, width: 44, height: 44 }),
    prizeRow('showC', { ...cell, x: 244 }),
    label('hasLb', { ...text.row, x: 12, y: 134, width: 140, align: 'center' }),
    label('hasLb0', { ...text.row, x: 228, y: 134, width: 140, align: 'center' }),
    group('effpos0', { x: 298, y: 74, takesTouch: false }),
    numberBox('numBox', { skinName: 'NumberBoxSkin', centerX: 0, y: 168 }),
    group('', { centerX: 0, y: 224, height: 34, layout: { kind: 'horizontal', gap: 8, align: 'center' } }, [
      image('', { source: 'coin', width: 32, height: 32 }),
      label('numMonLb', { ...text.number, size: 23 }),
    ]),
    button('heBtn', { skinName: 'ButtonGreenMSkin', centerX: 0, y: 264, width: 230 }),
    group('lightC', { x: 190, y: 290, takesTouch: false, childrenTakeTouch: false }),
    button('helpBtn', { skinName: 'HelpButtonSkin', right: -116, top: -10 }),
  ]),
  image('', { source: 'panel_lower', left: -120, right: -120, top: 522, bottom: -20 }),
  group('listGroup', { x: 0, width: 640, top: 470, bottom: 0, passThrough: true }, [
    group('typeGroup', { left: 23, top: 0, passThrough: true, layout: { kind: 'horizontal', gap: 6 } }, [
      tab,
      tab,
      tab,
      tab,
    ]),
    image('', { source: 'panel_sunk', left: 14, right: 14, top: 72, bottom: 104 }),
    scroller('scr', { left: 30, right: 30, top: 80, bottom: 112 }, [
      list('cellList1', { layout: { kind: 'tile', columns: 5, gapX: 8, gapY: 10, paddingTop: 10, paddingBottom: 10 } }),
    ]),
    button('closeBtn', { skinName: 'ButtonBlueMSkin', msg: words.back21378, centerX: 0, bottom: 26, width: 200 }),
  ]),
]);
