import * as words from '#data/words';
import { button, group, image, label, list, scroller, skin } from '#engine/parts';
import { bar } from '#ui/kit/pieces';
import { text } from '#ui/kit/text';
import { banner, dim, panelSize, whole } from '#ui/offers/pieces';
import { prizeRow } from '#ui/parts';

/** Two rewards for each level: one for everybody, one for owners of the pass. */
export const FridayActPermitSkin = skin('FridayActPermitSkin', panelSize, [
  ...banner(),
  button('helpBtn', { skinName: 'HelpButtonSkin', x: 232, y: 132, scaleX: 0.85, scaleY: 0.85 }),
  image('', { source: 'tabs_strip', left: 0, right: 0, top: 190, height: 122 }),
  image('', { source: 'track_level_on', x: 12, y: 196, width: 72, height: 72 }),
  label('levelTxt', {
    ...text.title,
    size: 27,
    outline: 2.6,
    outlineColor: '#321c50',
    x: 18,
    y: 213,
    width: 60,
    fit: true,
  }),
  bar('expBar', { x: 88, y: 202, width: 270, height: 28 }, 'gold'),
  label('infoTxt', {
    ...text.light,
    size: 15,
    msg: words.playThisMonthsEvents202347,
    x: 90,
    y: 233,
    width: 272,
    height: 38,
    lineSpacing: 1,
    fit: true,
  }),
  button('unlockBtn', {
    skinName: 'OfferButtonSkin',
    msg: words.unlockPass302312,
    x: 472,
    y: 234,
    originX: 100,
    originY: 32,
    width: 200,
    height: 64,
  }),
  label('', { ...text.icon, msg: words.free21023, x: 84, y: 274, width: 160 }),
  image('', { source: 'mark_lock', x: 262, y: 268, width: 30, height: 30 }),
  label('', { ...text.icon, color: '#ffd84f', msg: words.passReward302318, x: 288, y: 274, width: 150, fit: true }),
  scroller('cellScroller1', { left: 6, right: 6, top: 312, bottom: 4 }, [
    list('levelList', { layout: { kind: 'vertical', gap: 0, paddingBottom: 10 } }),
  ]),
]);

/** One level. States: "reached", and "done" once both rewards are taken. */
export const ActBaseItem16Skin = skin(
  'ActBaseItem16Skin',
  {
    width: 564,
    height: 106,
    states: {
      reached: { railImg: { source: 'track_rail_on' }, markImg: { source: 'track_level_on' } },
      done: {
        railImg: { source: 'track_rail_on' },
        markImg: { source: 'track_level_on' },
        freeBg: { source: 'row_done' },
        paidBg: { source: 'row_done' },
      },
    },
  },
  [
    image('railImg', { source: 'track_rail', x: 31, top: 0, bottom: 0 }),
    image('markImg', { source: 'track_level', x: 6, y: 19 }),
    label('levelTxt', { ...text.icon, size: 17, weight: 800, x: 10, y: 42, width: 60, fit: true }),
    image('freeBg', { source: 'row_paper', x: 80, y: 5, width: 164, height: 98 }),
    group('', { x: 80, y: 13, width: 164, height: 76 }, [prizeRow('prizeG', { centerX: 0, top: 0, gap: 4 })]),
    image('paidBg', { source: 'row_first', x: 250, y: 5, width: 174, height: 98 }),
    group('', { x: 250, y: 13, width: 174, height: 76 }, [prizeRow('prizeG1', { centerX: 0, top: 0, gap: 4 })]),
    button('getBtn', { skinName: 'ButtonBSkin', msg: words.claim20088, x: 430, y: 24, width: 130 }),
    group('effectG', { x: 430, y: 24, width: 130, height: 58, takesTouch: false }),
  ],
);

/** All that the pass will bring, and what of it comes at once. */
export const BuyPermitMainSkin = skin('BuyPermitMainSkin', { width: 640, height: 1136 }, [
  dim,
  group('group', { centerX: 0, centerY: 0, width: 620, height: 800 }, [
    image('', { source: 'frame_window_dark', ...whole, bottom: -8 }),
    group('', { x: 22, y: 22, width: 576, height: 252, clips: true }, [
      image('', { source: 'pass_view', width: 576, height: 260 }),
    ]),
    image('', { source: 'frame_inset', left: 20, right: 20, top: 20, bottom: 20, takesTouch: false }),
    image('', { source: 'ribbon_gold_m', centerX: 0, y: 218 }),
    label('titleTxt1', {
      ...text.title,
      size: 27,
      outlineColor: '#8a4310',
      msg: words.yoursRightAway302319,
      centerX: 0,
      y: 242,
      width: 290,
      fit: true,
    }),
    image('', { source: 'panel_gold', left: 40, right: 40, top: 300, height: 130 }),
    scroller('cellScroller1', { left: 54, right: 54, top: 314, height: 102, policyX: 'auto', policyY: 'off' }, [
      prizeRow('cellList1', { size: 0.8, gap: 14 }),
    ]),
    image('', { source: 'band_purple', left: 120, right: 120, y: 440 }),
    label('titleTxt2', {
      ...text.title,
      size: 22,
      outline: 2.6,
      outlineColor: '#35165f',
      msg: words.allPassRewards302320,
      centerX: 0,
      y: 450,
      width: 290,
      fit: true,
    }),
    image('', { source: 'panel_plum', left: 40, right: 40, y: 494, height: 150 }),
    scroller('cellScroller2', { left: 50, right: 50, top: 502, height: 134 }, [
      prizeRow('cellList2', { x: 10, size: 0.8, gap: 14, columns: 5 }),
    ]),
    label('vipDesc', {
      ...text.light,
      size: 17,
      msg: words.buyingThePassAlso202346,
      x: 40,
      y: 652,
      width: 540,
      align: 'center',
      fit: true,
    }),
    button('buyBtn', { skinName: 'OfferButtonSkin', centerX: 0, bottom: 34, width: 300 }),
    button('closeBtn', { skinName: 'CloseButtonSkin', right: -6, top: -24 }),
  ]),
]);

/** A gift for putting the game on the desktop. */
export const AddDesktopMainSkin = skin('AddDesktopMainSkin', { width: 640, height: 1136 }, [
  dim,
  group('group', { centerX: 0, centerY: 0, width: 600, height: 560 }, [
    image('', { source: 'frame_window_dark', ...whole, bottom: -8 }),
    group('', { x: 22, y: 22, width: 556, height: 236, clips: true }, [
      image('', { source: 'pass_view', x: -10, width: 576, height: 260 }),
    ]),
    image('', { source: 'frame_inset', left: 20, right: 20, top: 20, bottom: 20, takesTouch: false }),
    image('', { source: 'ribbon_gold_m', centerX: 0, y: 204 }),
    label('titleTxt', {
      ...text.title,
      size: 26,
      outlineColor: '#8a4310',
      msg: words.aSpotOnYour421603,
      centerX: 0,
      y: 228,
      width: 290,
      fit: true,
    }),
    label('descTxt', {
      ...text.light,
      msg: words.putTheGameOn421604,
      left: 46,
      right: 46,
      y: 292,
      height: 50,
      align: 'center',
      fit: true,
    }),
    prizeRow('prizeList', { centerX: 0, y: 352, size: 0.8, gap: 14 }),
    button('buyBtn', {
      skinName: 'OfferButtonSkin',
      x: 300,
      y: 496,
      originX: 130,
      originY: 32,
      width: 260,
      height: 64,
    }),
    button('closeBtn', { skinName: 'CloseButtonSkin', right: -6, top: -24 }),
  ]),
]);
