import { button, group, image, label, skin } from '#engine/parts';
import { win } from '#core/parts';
import { text } from '#ui/kit/text';

export const AlertItemSkin = skin('AlertItemSkin', {}, [
  image('itemBg', { source: 'toast', left: 0, right: 0, top: 0, bottom: 0 }),
  image('itemBg2', { source: 'toast', left: 0, right: 0, top: 0, bottom: 0, alpha: 0.4 }),
  label('itemTxt', { ...text.lightRow, align: 'center', centerX: 0, centerY: 0 }),
]);
export const BootCampItemSkin = skin('BootCampItemSkin', { width: 600 }, [
  group('group', { left: 0, right: 0, top: 0, bottom: 0 }, [
    image('itemBg', { source: 'toast', left: 0, right: 0, top: 0, bottom: 0 }),
    image('itemBg2', { source: 'toast', left: 0, right: 0, top: 0, bottom: 0, alpha: 0.4 }),
    image('Icon', { x: 40, centerY: 0, width: 56, height: 56 }),
    label('itemTxt', { ...text.lightRow, left: 110, right: 50, centerY: 0, align: 'center' }),
  ]),
]);
export const NoticeItemSkin = skin('NoticeItemSkin', { width: 600, height: 40 }, [
  image('', { source: 'toast', left: 0, right: 0, top: 0, bottom: 0 }),
  group('itemTxtMask', { left: 40, right: 40, top: 0, bottom: 0, clips: true }, [
    label('itemTxt', { ...text.light, x: 0, centerY: 0 }),
  ]),
]);
export const PrizeItemSkin = skin('PrizeItemSkin', { width: 420, height: 92 }, [
  image('', { source: 'toast', left: 0, right: 0, centerY: 0, height: 60 }),
  label('itemTxt', { ...text.lightRow, left: 140, right: 30, centerY: 0, fit: true }),
]);

const dialog = [
  group('group', { width: 520, height: 330, x: 260, y: 165, originX: 260, originY: 165 }, [
    win('win', { left: 0, right: 0, top: 0, bottom: 0 }),
    label('txt', { ...text.row, left: 52, right: 52, centerY: -22, align: 'center', lineSpacing: 8 }),
    button('noBtn', { skinName: 'ButtonBlueMSkin', x: 58, y: 232, width: 184 }),
    button('yesBtn', { skinName: 'ButtonGreenMSkin', x: 278, y: 232, width: 184 }),
  ]),
] as const;
export const AlertSkin = skin('AlertSkin', { width: 520, height: 330 }, dialog);
export const AlertLoginSkin = skin('AlertLoginSkin', { width: 520, height: 330 }, dialog);
export const TowerAlertSkin = skin('TowerAlertSkin', { width: 520, height: 330 }, [
  group('group', { width: 520, height: 330, x: 260, y: 165, originX: 260, originY: 165 }, [
    win('win', { left: 0, right: 0, top: 0, bottom: 0 }),
    label('txt', { ...text.row, left: 52, right: 52, centerY: -22, align: 'center', lineSpacing: 8 }),
    button('yesBtn', { skinName: 'ButtonGreenMSkin', x: 168, y: 232, width: 184 }),
  ]),
]);
