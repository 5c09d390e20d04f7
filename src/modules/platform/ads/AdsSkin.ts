import { button, group, image, label, rect, skin } from '#engine/parts';
import { win } from '#core/parts';
import { text } from '#ui/kit/text';
import { prizeRow } from '#ui/parts';

export const AdsAlertSkin = skin('AdsAlertSkin', { width: 640, height: 1136 }, [
  rect('bgImg', { width: 640, height: 1136 }),
  group('group', { width: 520, height: 440, centerX: 0, centerY: 0 }, [
    win('win', { left: 0, right: 0, top: 0, bottom: 0 }),
    label('txt', { ...text.row, left: 48, right: 48, top: 70, align: 'center' }),
    image('', { source: 'panel_sunk', left: 150, right: 150, top: 136, height: 124 }),
    prizeRow('prizeG', { centerX: 0, top: 150, size: 85 / 107 }),
    label('txt0', { ...text.quiet, left: 40, right: 40, top: 276, align: 'center', fit: true }),
    button('noBtn', { skinName: 'ButtonBlueMSkin', x: 48, bottom: 42, width: 200 }),
    button('yesBtn', { skinName: 'ButtonGreenMSkin', x: 272, bottom: 42, width: 200 }),
  ]),
]);
