/*
 * Declares the layouts that the notices, questions and tips are built on. The classes that wear
 * them ask for them by the name given as a string, and use the parts by their ids, so renaming
 * either here breaks code elsewhere. The sizes and places are often only a start: the tips stretch
 * their skin around the text, and images tied to its edges follow.
 */
import { button, group, image, label, skin } from '#engine/parts';
import { win } from '#core/parts';
import { boxed, text } from '#ui/kit/text';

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
/**
 * The text has no width of its own, so a long one runs on and is cut at the edges of the group,
 * which shows 600 - 60 - 60 = 480 of it.
 */
export const NoticeItemSkin = skin('NoticeItemSkin', { width: 600, height: 44 }, [
  image('', { source: 'toast', left: 0, right: 0, top: 0, bottom: 0 }),
  group('itemTxtMask', { left: 60, right: 60, top: 0, bottom: 0, clips: true }, [
    label('itemTxt', { ...text.light, x: 0, centerY: 0 }),
  ]),
]);
export const PrizeItemSkin = skin('PrizeItemSkin', { width: 420, height: 92 }, [
  image('', { source: 'toast', left: 0, right: 0, centerY: 0, height: 60 }),
  label('itemTxt', { ...text.lightRow, left: 152, right: 40, centerY: 0, fit: true }),
]);

/**
 * The text keeps 58 free on both sides (58 + 404 + 58 = 520) and stays 6 inside the sunk panel
 * above and below.
 */
const frame = [
  win('win', { left: 0, right: 0, top: 0, bottom: 0 }),
  image('', { source: 'panel_sunk', left: 40, right: 40, top: 62, bottom: 118 }),
  label('txt', { ...text.row, ...boxed, x: 58, width: 404, top: 68, bottom: 124, lineSpacing: 4 }),
] as const;
/**
 * The origin is the middle of 520 x 330, and x and y equal it, so the group lies exactly on its
 * skin and `Dialog` can scale it about its centre. A new size needs all four halves changed too.
 */
const panel = { width: 520, height: 330, x: 260, y: 165, originX: 260, originY: 165 };
const question = [
  group('group', panel, [
    ...frame,
    button('noBtn', { skinName: 'ButtonBlueMSkin', x: 48, bottom: 40, width: 200 }),
    button('yesBtn', { skinName: 'ButtonGreenMSkin', x: 272, bottom: 40, width: 200 }),
  ]),
] as const;
export const AlertSkin = skin('AlertSkin', { width: 520, height: 330 }, question);
export const AlertLoginSkin = skin('AlertLoginSkin', { width: 520, height: 330 }, question);
/**
 * Without a `noBtn`, `Dialog` lets a tap beside the window count as its cancel.
 */
export const TowerAlertSkin = skin('TowerAlertSkin', { width: 520, height: 330 }, [
  group('group', panel, [
    ...frame,
    button('yesBtn', { skinName: 'ButtonGreenMSkin', centerX: 0, bottom: 40, width: 200 }),
  ]),
]);

export const HeroSkillTipSkin = skin('HeroSkillTipSkin', { width: 440, height: 150 }, [
  image('', { source: 'tip', left: 0, right: 0, top: 0, bottom: 0 }),
  image('tail', { source: 'tip_tail', x: 202, bottom: -15 }),
  label('nameTxt', { ...text.heading, left: 124, right: 22, top: 38, fit: true }),
  label('descTxt', { ...text.body, x: 24, y: 110, width: 392 }),
  label('lockTxt', { ...text.short, x: 24, y: 140, width: 392, fit: true }),
]);
/**
 * `DescTip` takes the x of the text as the margin on both sides: its widest text, 316, gives 316 +
 * 2 * 22 = 360. In the small one 204 + 2 * 18 makes 240.
 */
export const DescTipSkin = skin('DescTipSkin', { width: 360, height: 44 }, [
  image('', { source: 'tip', left: 0, right: 0, top: -6, bottom: -6 }),
  label('descTxt', { ...text.body, x: 22, centerY: 0 }),
]);
export const SmallDescTipSkin = skin('SmallDescTipSkin', { width: 240, height: 44 }, [
  image('', { source: 'tip', left: 0, right: 0, top: -6, bottom: -6 }),
  label('descTxt', { ...text.body, size: 18, x: 18, centerY: 0 }),
]);
