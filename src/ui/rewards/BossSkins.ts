import { button, group, image, label, list, scroller, skin } from '#engine/parts';
import * as words from '#data/words';
import { centred, text } from '#ui/kit/text';
import { popUpSkin, windowSkin } from '#ui/kit/windowSkin';
import { prizeRow } from '#ui/parts';

const whole = { left: 0, right: 0, top: 0, bottom: 0 };
const tab = { skinName: 'TabButtonSkin', width: 190 };

export const ActBossRewardsSkin = windowSkin(
  'ActBossRewardsSkin',
  { width: 580, height: 760, titleMsg: words.rankingRewards20082 },
  [
    group('typeGroup', { centerX: 0, top: 64, layout: { kind: 'horizontal', gap: 8 } }, [
      button('', tab),
      button('', tab),
    ]),
    image('', { source: 'tab_rail', left: 34, right: 34, top: 114 }),
    scroller('cellScroller1', { left: 36, right: 36, top: 138, bottom: 40 }, [
      group('rewardC', { layout: { kind: 'vertical', gap: 14 } }),
    ]),
  ],
);
export const ActBossRewardsItemSkin = skin('ActBossRewardsItemSkin', { width: 508, height: 100 }, [
  image('', { source: 'row_paper', left: 0, right: 0, top: 0, bottom: -6 }),
  image('rankImg', { x: 20, y: 18, width: 64, height: 64 }),
  label('rankTxt', { ...text.heading, x: 8, y: 36, width: 88, align: 'center', fit: true }),
  prizeRow('prizeC', { x: 108, y: 12 }),
]);

const beaten = (right: number, top: number) =>
  group('isGetImg', { right, top, width: 148, height: 56, takesTouch: false, rotation: -8 }, [
    image('', { source: 'stamp_red', ...whole }),
    label('', {
      ...text.heading,
      ...centred,
      color: '#c5402f',
      left: 10,
      right: 10,
      centerY: 0,
      msg: words.beaten190214,
    }),
  ]);

export const BaseActBossPrizePreSkin = windowSkin('BaseActBossPrizePreSkin', { width: 580, height: 800 }, [
  group('curPrizeItemGp', { left: 36, right: 36, top: 64, height: 146 }, [
    image('', { source: 'panel_sunk', ...whole }),
    label('curTitle', { ...text.row, x: 18, y: 12, width: 280, fit: true, msg: words.thisLevelsRewards23483 }),
    label('bossName', { ...text.number, size: 24, x: 310, y: 10, width: 60 }),
    prizeRow('cellGp', { x: 18, y: 52 }),
    beaten(10, 8),
  ]),
  scroller('cellScroller1', { left: 36, right: 36, top: 226, bottom: 40 }, [
    list('cellList1', { layout: { kind: 'vertical', gap: 14 } }),
  ]),
]);
export const BaseActBossPrizeItemSkin = skin('BaseActBossPrizeItemSkin', { width: 508, height: 138 }, [
  image('', { source: 'row_paper', left: 0, right: 0, top: 0, bottom: -6 }),
  image('', { source: 'row_head', left: 5, right: 5, top: 5, height: 38 }),
  label('bossName', { ...text.row, x: 20, y: 12, width: 200 }),
  prizeRow('prizeC', { x: 16, y: 50 }),
  beaten(14, 56),
]);

export const PvpOpenAlertSkin = popUpSkin('PvpOpenAlertSkin', { width: 580, height: 660 }, [
  image('', { source: 'frame_window_dark', left: 0, right: 0, top: 0, bottom: -8 }),
  image('typeImg', { x: 30, y: 34, width: 520, height: 240 }),
  image('bgTitle', { x: 94, y: -58, width: 392, height: 106 }),
  label('titleTxt', { ...text.title, size: 30, outlineColor: '#3b2147', x: 216, y: -26, width: 208, fit: true }),
  button('closeBtn', { skinName: 'CloseButtonSkin', right: -20, top: -22 }),
  image('', { source: 'capsule_clear', left: 60, right: 60, y: 284, height: 40 }),
  label('ts_descTxt0', { ...text.lightRow, left: 74, right: 74, y: 291, align: 'center', fit: true }),
  label('ts_descTxt2', { ...text.light, left: 44, right: 44, y: 334, align: 'center', wordWrap: true }),
  label('ts_descTxt1', { ...text.light, left: 44, right: 44, y: 390, align: 'center', wordWrap: true }),
  prizeRow('prizeList', { centerX: 0, y: 428, size: 1, gap: 14 }),
  label('timeTxt', { ...text.timer, centerX: 0, y: 548 }),
  button('goBtn', { skinName: 'ButtonGoldLSkin', centerX: 0, bottom: 20, width: 260 }),
]);
