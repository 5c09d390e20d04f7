import * as words from '#data/words';
import { button, group, image, label, scroller, skin } from '#engine/parts';
import { bar, dimmer } from '#ui/kit/pieces';
import { boxed, centred, text } from '#ui/kit/text';
import { windowSkin } from '#ui/kit/windowSkin';
import { whole } from '#ui/offers/pieces';
import { win } from '#core/parts';
import { prizeRow } from '#ui/parts';

/** What is in the pack of a VIP level. More than four rewards can be scrolled. */
export const VipBuySkin = windowSkin('VipBuySkin', { width: 560, height: 380 }, [
  image('', { source: 'panel_sunk', x: 32, y: 66, width: 496, height: 172 }),
  prizeRow('prizeC', { centerX: 0, y: 98, size: 1, gap: 12 }),
  scroller('cellScroller1', { x: 44, y: 74, width: 472, height: 156 }, [
    prizeRow('cellList1', { width: 472, size: 1, gap: 12, columns: 4 }),
  ]),
  button('buyBtn', { skinName: 'OfferButtonSkin', centerX: 0, y: 264, width: 300 }),
]);

/** What a VIP level gives for nothing, and what it adds to the monthly card. */
export const VipSpecilSkin = windowSkin(
  'VipSpecilSkin',
  { width: 560, height: 643, titleMsg: words.rewardPreview21427 },
  [
    image('innerBg', { source: 'panel_sunk', x: 32, y: 62, width: 496, height: 489 }),
    label('titleTxt', { ...text.heading, ...centred, msg: words.freeGift23304, x: 50, y: 76, width: 460 }),
    scroller('prizeScroller', { x: 50, y: 126, width: 460, height: 110, policyX: 'auto', policyY: 'off' }, [
      prizeRow('prizeTC', { height: 100, size: 0.9, gap: 12 }),
    ]),
    group('monthG', { x: 32, y: 268, width: 496, height: 280, passThrough: true }, [
      image('', { source: 'row_chosen', x: 10, y: 0, width: 476, height: 268 }),
      label('titleTxt1', { ...text.heading, ...centred, msg: words.dailyExtras23307, x: 26, y: 14, width: 444 }),
      label('titleTxt0', { ...text.body, ...boxed, size: 18, x: 30, y: 50, width: 436, height: 48 }),
      prizeRow('prizeC', { centerX: 0, y: 106, size: 0.8, gap: 12 }),
      button('maiyuekaBtn', {
        skinName: 'ButtonGoldMSkin',
        msg: words.getTheCard190263,
        centerX: 0,
        y: 200,
        width: 260,
      }),
    ]),
    button('sureBtn', { skinName: 'ButtonGreenMSkin', msg: words.ok20020, centerX: 0, y: 563, width: 200 }),
  ],
);

/** Reminds of a level's pack that is still to be had. */
export const VipTimeSkin = skin('VipTimeSkin', { width: 640, height: 1136 }, [
  dimmer('bgImg'),
  group('group', { width: 560, height: 330, centerX: 0, centerY: 0 }, [
    win('win', { ...whole, titleMsg: words.vipPack23309 }),
    label('titleTxt', { ...text.heading, ...centred, msg: words.giftPackForVip23461, x: 40, y: 62, width: 480 }),
    image('', { source: 'panel_sunk', x: 32, y: 102, width: 496, height: 130 }),
    scroller('prizeScroller', { x: 44, y: 112, width: 472, height: 112, policyX: 'auto', policyY: 'off' }, [
      prizeRow('prizeTC', { height: 108, size: 1, gap: 12 }),
    ]),
    button('getBtn', { skinName: 'ButtonGoldMSkin', msg: words.get20211, centerX: 0, y: 246, width: 240 }),
  ]),
]);

/** A stage's tab with the time that it has left. */
export const ButtonVipMissionIndexSkin = skin(
  'ButtonVipMissionIndexSkin',
  { width: 112, height: 66, states: { down: { bgImg: { source: 'tab_on' }, labelDisplay: { color: '#6b3512' } } } },
  [
    image('bgImg', { source: 'tab_off', ...whole }),
    label('labelDisplay', { ...text.heading, ...centred, size: 20, color: '#fdf4d2', left: 8, right: 8, y: 9 }),
    label('countDownTxt', { ...text.icon, size: 15, left: 4, right: 4, y: 36, fit: true }),
    image('iconDisplay', { right: -4, top: -8 }),
  ],
);

/** One task, with what it brings and the way there. */
export const VipMissionItemSkin = skin('VipMissionItemSkin', { width: 508, height: 116 }, [
  image('', { source: 'row_paper', ...whole, bottom: -4 }),
  label('itemTitleTxt', { ...text.row, size: 19, x: 16, y: 10, width: 476, fit: true }),
  prizeRow('cellGroup', { x: 16, y: 40, size: 0.6, gap: 6 }),
  button('getBtn', { skinName: 'ButtonGoldMSkin', right: 14, y: 46, width: 140 }),
]);

/** The tasks that lead from one VIP level to the next. */
export const VipMissionSkin = windowSkin(
  'VipMissionSkin',
  { width: 580, height: 900, titleMsg: words.vipTasks302521 },
  [
    image('', { source: 'panel_plum', x: 30, y: 58, width: 520, height: 156 }),
    image('', { source: 'frame_thread', x: 30, y: 58, width: 520, height: 156 }),
    image('vipIcon', { source: 'base_vipbg1', x: 38, y: 88, width: 100, height: 50 }),
    group('currG', { x: 42, y: 148, width: 92, height: 34, layout: { kind: 'horizontal', pack: 'center' } }),
    label('ts_oneMoreBuy', { ...text.light, size: 18, x: 144, y: 74, width: 286, height: 26, fit: true }),
    bar('expBar', { x: 144, y: 104, width: 286 }, 'gold'),
    label('ts_become', { ...text.gold, size: 18, x: 144, y: 142, width: 286, height: 60, valign: 'middle' }),
    group('prizeGp', { x: 446, y: 76, width: 92, height: 120, takesTouch: false, childrenTakeTouch: false }, [
      prizeRow('prizeC', { x: 0, y: 8, size: 0.85 }),
    ]),
    group('getRect', { x: 440, y: 68, width: 104, height: 120 }),
    group('tabGroup', { x: 30, y: 222, width: 520, height: 66, layout: { kind: 'horizontal', gap: 4 } }),
    image('', { source: 'panel_sunk', x: 26, y: 286, width: 528, height: 572 }),
    group('cellGroup', { x: 36, y: 300, width: 508, layout: { kind: 'vertical', gap: 18 } }),
  ],
);
