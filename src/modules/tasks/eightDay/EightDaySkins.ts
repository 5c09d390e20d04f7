import * as words from '#data/words';
import { button, group, image, label, list, progress, scroller, skin } from '#engine/parts';
import { iconButton } from '#ui/kit/ButtonSkins';
import { dimmer } from '#ui/kit/pieces';
import { text } from '#ui/kit/text';
import { prizeRow } from '#ui/parts';

const whole = { left: 0, right: 0, top: 0, bottom: 0 } as const;
const page = { left: 22, right: 22, top: 316, bottom: 22, passThrough: true } as const;

/** A pack with its chest. */
export const EightDayItemSkin = skin('EightDayItemSkin', { width: 540, height: 136 }, [
  image('', { source: 'row_paper', ...whole, bottom: -4 }),
  image('chestImg', { x: 4, y: 4, width: 124, height: 124 }),
  label('titleTxt', { ...text.heading, size: 22, x: 134, y: 12, width: 230, fit: true }),
  prizeRow('cellC', { x: 134, y: 52, size: 0.6, gap: 5 }),
  label('cardTxt', { ...text.quiet, size: 16, right: 12, y: 9, width: 144, align: 'center', fit: true }),
  label('descTxt', { ...text.number, size: 21, right: 12, y: 29, width: 144, align: 'center', fit: true }),
  button('getBtn', { skinName: 'ButtonGreenMSkin', msg: words.claim20088, right: 12, y: 62, width: 144 }),
]);

const packs = group('giftGroup', page, [
  group('slot0', { x: 8, y: 8, passThrough: true }),
  group('slot1', { x: 8, y: 152, passThrough: true }),
  group('slot2', { x: 8, y: 296, passThrough: true }),
  group('slot3', { x: 8, y: 440, passThrough: true }),
]);

const track = group('rechargeGroup', { ...page, visible: false }, [
  label('heroTxt1', { ...text.heading, left: 20, right: 20, top: 14, align: 'center', fit: true }),
  progress('rechargePro', { skinName: 'BarGoldSkin', centerX: 0, top: 54, width: 440 }),
  label('heroTxt2', { ...text.quiet, left: 20, right: 20, top: 92, align: 'center', fit: true }),
  group('', { x: 12, y: 128, width: 532, height: 190, passThrough: true }, [
    image('', { source: 'panel_sunk', ...whole }),
    scroller('dayScr', { x: 6, y: 18, width: 520, height: 156 }, [
      list('dayList', { layout: { kind: 'horizontal', gap: 6 } }),
    ]),
  ]),
  ...[0, 1].map((at) =>
    group('', { x: 96 + at * 186, top: 334, width: 178, height: 84, takesTouch: false }, [
      image('', { source: 'panel_sunk', ...whole }),
    ]),
  ),
  group('skillC', { x: 102, top: 340, passThrough: true, layout: { kind: 'horizontal', gap: 114 } }),
  label('skillTxt0', { ...text.quiet, size: 16, x: 178, top: 340, width: 92, height: 72, valign: 'middle', fit: true }),
  label('skillTxt1', { ...text.quiet, size: 16, x: 364, top: 340, width: 92, height: 72, valign: 'middle', fit: true }),
  label('descTxt', { ...text.quiet, left: 20, right: 20, top: 436, align: 'center', fit: true }),
  button('vipBtn', { skinName: 'ButtonPurpleMSkin', x: 22, bottom: 34, width: 200 }),
  button('rechargeBtn', { skinName: 'ButtonGoldLSkin', right: 22, bottom: 26, width: 290 }),
]);

export const EightDayMainSkin = skin('EightDayMainSkin', { width: 640, height: 1136 }, [
  dimmer('bgImg'),
  group('contentGroup', { width: 600, height: 944, centerX: 0, centerY: 14 }, [
    image('', { source: 'frame_window', left: 0, right: 0, top: 0, bottom: -8 }),
    image('viewImg', { source: 'atBg_png', x: 22, y: 22, width: 556, height: 214 }),
    group('heroC', { x: 300, y: 226, takesTouch: false }),
    image('heroNameImg', { source: 'cordal_en', x: 26, y: 150, width: 240, height: 65, visible: false }),
    label('heroNameTxt', { ...text.plate, size: 20, x: 92, y: 168, width: 136, fit: true }),
    iconButton('infoBtn', 'btn_info', { x: 496, y: 150, width: 60, height: 60, visible: false }),
    image('titleImg', { source: 'eightday_en', x: 108, y: -34, width: 384, height: 104, takesTouch: false }),
    label('titleTxt', { ...text.title, size: 31, x: 214, y: -3, width: 214, fit: true }),
    button('closeBtn', { skinName: 'CloseButtonSkin', right: -20, top: -22 }),
    image('', { source: 'panel_plum', left: 18, right: 18, top: 232, height: 78 }),
    group('tabGroup', { x: 34, top: 246, passThrough: true, layout: { kind: 'horizontal', gap: 10 } }, [
      button('', { skinName: 'EightDayTabSkin', msg: words.dayGifts23071 }),
      button('', { skinName: 'EightDayTabSkin', msg: words.topUpGifts302735 }),
    ]),
    label('timeTitleTxt', { ...text.light, size: 16, x: 420, y: 244, width: 146, align: 'center', fit: true }),
    label('timeTxt', { ...text.timer, size: 19, x: 420, y: 267, width: 146, align: 'center', fit: true }),
    packs,
    track,
  ]),
  group('vipGroup', { width: 500, height: 300, centerX: 0, centerY: 0, visible: false }, [
    image('', { source: 'frame_card', ...whole }),
    image('', { source: 'band_purple', centerX: 0, y: -18, width: 290 }),
    label('vipTitleTxt', { ...text.plate, centerX: 0, y: -10, width: 210, fit: true }),
    prizeRow('vipCellC', { centerX: 0, y: 70, size: 0.85, gap: 12 }),
    button('vipCloseBtn', { skinName: 'ButtonBlueMSkin', msg: words.close302446, centerX: 0, bottom: 26, width: 200 }),
  ]),
]);
export const EightDayTabSkin = skin(
  'EightDayTabSkin',
  {
    width: 180,
    height: 50,
    states: { down: { bgImg: { source: 'pill_on' }, labelDisplay: { color: '#6b3512', outline: 0 } } },
  },
  [
    image('bgImg', { source: 'pill_off', ...whole }),
    label('labelDisplay', { ...text.icon, size: 20, left: 14, right: 14, centerY: -1, fit: true }),
    image('iconDisplay', { right: -4, top: -8 }),
  ],
);
