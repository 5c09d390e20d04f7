import { button, group, image, label, list, scroller, skin, toggle } from '#engine/parts';
import { closeHint } from '#ui/kit/closeHint';
import * as words from '#data/words';
import { text } from '#ui/kit/text';
import { popUpSkin, windowSkin } from '#ui/kit/windowSkin';
import { iconButton } from '#ui/kit/ButtonSkins';

const float = { ...text.gold, size: 28, x: 320, originX: 200, width: 400, align: 'center', visible: false } as const;
const eff = { ...text.timer, size: 20, width: 250, fit: true } as const;

/** The figure stands at (320, 406). */
export const HeroSkinTipSkin = popUpSkin('HeroSkinTipSkin', { width: 640, height: 860 }, [
  image('bg', { x: 40, y: 0, width: 560, height: 700 }),
  image('', { source: 'panel_lower_dark', x: 40, y: 440, width: 560, height: 290 }),
  image('', { source: 'frame_thread', x: 36, y: -4, width: 568, height: 738 }),
  image('', { source: 'plate_name', centerX: 0, y: 20, width: 360, height: 48 }),
  label('skinNameTxt', { ...text.plate, centerX: 0, y: 29, width: 300, fit: true }),
  image('titleImg', { x: 40, y: 80, width: 210, height: 57 }),
  label('titleTxt', { ...text.plate, size: 17, x: 106, y: 98, width: 111, fit: true }),
  group('heroC', { x: 0, y: 0 }),
  iconButton('leftBtn', 'arrow_left', { x: 48, y: 250, width: 72, height: 72 }),
  iconButton('rightBtn', 'arrow_right', { x: 520, y: 250, width: 72, height: 72 }),
  image('elementImg', { x: 62, y: 458, width: 44, height: 44 }),
  label('roleNameTxt', { ...text.plate, align: 'left', x: 114, y: 465 }),
  label('kindTxt', { ...text.gold, size: 20, x: 260, y: 468 }),
  label('descTxt', { ...text.light, size: 18, x: 66, y: 510, width: 508 }),
  label('effTxt0', { ...eff, x: 66, y: 590 }),
  label('effTxt1', { ...eff, x: 326, y: 590 }),
  label('effTxt2', { ...eff, x: 66, y: 618 }),
  label('hintTxt', { ...text.light, color: '#cdbde6', x: 66, y: 664, width: 508, align: 'center' }),
  // The eye is open while the hero shows the skin.
  group('btnGroup', { centerX: 0, y: 640, height: 72, layout: { kind: 'horizontal', gap: 14, align: 'center' } }, [
    iconButton('showBtn', 'sign_eye', { width: 58, height: 58, alpha: 0.6 }),
    iconButton('hideBtn', 'sign_eye', { width: 58, height: 58 }),
    button('decomposeBtn', { skinName: 'ButtonRedMSkin', msg: words.release20033 }),
    button('unEquipBtn', { skinName: 'ButtonBlueMSkin', msg: words.takeOff20007 }),
    button('equipBtn', { skinName: 'ButtonGreenMSkin', msg: words.equip23229 }),
    button('buyBtn', { skinName: 'ButtonGoldMSkin' }),
    button('linkBtn', { skinName: 'ButtonPurpleMSkin', msg: words.getThisSkin366077 }),
  ]),
  label('floatTxt0', { ...float, y: 300 }),
  label('floatTxt1', { ...float, y: 340 }),
  label('floatTxt2', { ...float, y: 380 }),
  closeHint('', { bottom: 78 }),
]);

const column = (msg: number, x: number, width: number) =>
  label('', { ...text.row, color: '#fdf4d2', x, y: 74, width, align: 'center', fit: true, msg });

export const HeroAdvancedHelpSkin = windowSkin(
  'HeroAdvancedHelpSkin',
  { width: 620, height: 820, titleMsg: words.starUpGuide23453 },
  [
    image('', { source: 'panel_plum', left: 30, right: 30, top: 64, height: 46 }),
    column(words.before23454, 36, 94),
    column(words.after23455, 146, 94),
    column(words.materials23456, 252, 330),
    scroller('cellScroller1', { left: 30, right: 30, top: 122, bottom: 40 }, [
      list('cellList1', { layout: { kind: 'vertical', gap: 14 } }),
    ]),
  ],
);
export const AdvancedHelpItemSkin = skin('AdvancedHelpItemSkin', { width: 560, height: 148 }, [
  image('', { source: 'row_paper', left: 0, right: 0, top: 0, bottom: -6 }),
  group('group0', { x: 4, y: 10 }),
  image('', { source: 'arrow_to', x: 99, y: 58, width: 28, height: 28, takesTouch: false }),
  group('group1', { x: 118, y: 10 }),
  image('', { source: 'line', x: 222, y: 18, height: 112, width: 3, takesTouch: false }),
  group('group2', { x: 228, y: 10 }),
]);

/** A step of a tier; "down" is reached. */
export const TierMarkSkin = skin(
  'TierMarkSkin',
  { width: 34, height: 34, states: { down: { bgImg: { source: 'step_on' } } } },
  [image('bgImg', { source: 'step_off' })],
);
const mark = { skinName: 'TierMarkSkin', takesTouch: false };

export const PetShortInfoSkin = popUpSkin('PetShortInfoSkin', { width: 540, height: 560 }, [
  image('', { source: 'frame_window', left: 0, right: 0, top: 0, bottom: -8 }),
  image('', { source: 'ribbon_blue_m', centerX: 0, top: -36 }),
  label('nameTxt', { ...text.title, outlineColor: '#184680', centerX: 0, top: -14, width: 290, fit: true }),
  image('', { source: 'panel_sunk', left: 34, right: 34, top: 62, height: 220 }),
  image('', { source: 'glow', x: 44, y: 62, width: 230, height: 220 }),
  image('petImg', { x: 76, y: 88, width: 168, height: 168 }),
  label('levelTxt', { ...text.heading, x: 290, y: 80, width: 200 }),
  label('', { ...text.quiet, x: 290, y: 122, width: 60, fit: true, msg: words.tier25019 }),
  group('qualityG', { x: 352, y: 116, layout: { kind: 'horizontal', gap: 2 } }, [
    toggle('qualityTog1', mark),
    toggle('qualityTog2', mark),
    toggle('qualityTog3', mark),
    toggle('qualityTog4', mark),
  ]),
  image('', { source: 'attr_health', x: 288, y: 164 }),
  label('healthTxt', { ...text.number, size: 24, x: 344, y: 172, width: 140 }),
  image('', { source: 'attr_attack', x: 288, y: 218 }),
  label('attackTxt', { ...text.number, size: 24, x: 344, y: 226, width: 140 }),
  label('ts_descTxt', { ...text.body, x: 44, y: 298, width: 452, align: 'center', msg: words.everyPetYouOwn190240 }),
  image('', { source: 'panel_sunk', left: 34, right: 34, y: 400, height: 126 }),
  group('skillGroup', { centerX: 0, y: 421, layout: { kind: 'horizontal', gap: 22 } }),
  closeHint(''),
]);
