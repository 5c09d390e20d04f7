import { button, group, image, label, list, scroller, skin } from '#engine/parts';
import { closeHint } from '#ui/kit/closeHint';
import * as words from '#data/words';
import { text } from '#ui/kit/text';
import { popUpSkin, windowSkin } from '#ui/kit/windowSkin';
import { nothing, prizeRow } from '#ui/parts';

const tab = { skinName: 'TabButtonSkin', width: 190 };

/** The log's colours are made for a dark ground. */
export const SummonTipMainSkin = popUpSkin('SummonTipMainSkin', { width: 580, height: 640 }, [
  image('', { source: 'frame_window_dark', left: 0, right: 0, top: 0, bottom: -8 }),
  image('', { source: 'ribbon_blue_m', centerX: 0, top: -36 }),
  label('', {
    ...text.title,
    outlineColor: '#184680',
    centerX: 0,
    top: -14,
    width: 290,
    fit: true,
    msg: words.rewardLog21012,
  }),
  group('typeGroup', { centerX: 0, top: 64, layout: { kind: 'horizontal', gap: 8 } }, [
    button('', tab),
    button('', tab),
  ]),
  image('', { source: 'tab_rail', left: 34, right: 34, top: 114 }),
  scroller('cellScroller1', { left: 44, right: 40, top: 138, bottom: 40 }, [
    group('list', {}, [label('contentTxt', { ...text.light, size: 18, x: 0, y: 0, width: 492, lineSpacing: 10 })]),
  ]),
  nothing('nothing', { centerX: 0, top: 260, titleMsg: words.noRecordsYet23038 }),
  closeHint('', { bottom: -50 }),
]);

export const NextNoticeHelpSkin = popUpSkin('NextNoticeHelpSkin', { width: 560, height: 600 }, [
  image('', { source: 'frame_window', left: 0, right: 0, top: 0, bottom: -8 }),
  image('', { source: 'ribbon_blue_m', centerX: 0, top: -36 }),
  label('titleTxt', { ...text.title, outlineColor: '#184680', centerX: 0, top: -14, width: 290, fit: true }),
  scroller('cellScroller', { left: 44, right: 40, top: 66, bottom: 206 }, [
    group('list', {}, [label('contentTxt', { ...text.body, x: 0, y: 0, width: 472, lineSpacing: 6 })]),
  ]),
  image('', { source: 'panel_sunk', left: 36, right: 36, bottom: 92, height: 104 }),
  prizeRow('cellGroup', { x: 52, bottom: 103, height: 80, gap: 4 }),
  label('hasNumTxt', { ...text.row, x: 148, bottom: 132, width: 350, fit: true }),
  label('sourceTxt', { ...text.quiet, x: 44, bottom: 38, width: 472, height: 44, valign: 'middle' }),
  closeHint('', { bottom: -50 }),
]);

export const VipFreePrizePreSkin = windowSkin(
  'VipFreePrizePreSkin',
  { width: 580, height: 760, titleMsg: words.rewardPreview21427 },
  [
    label('ts_curVipLabel', { ...text.row, x: 44, y: 78, width: 200, fit: true, msg: words.yourVipLevel190161 }),
    group('vipGroup', { x: 250, y: 62, width: 120, height: 60 }, [
      image('currVipBg', {}),
      label('currVipTxt', { ...text.count, x: 66, y: 18 }),
    ]),
    label('ts_infoTxt', { ...text.body, x: 44, y: 132, width: 492, msg: words.everyVipLevelHas190116 }),
    scroller('cellScroller1', { left: 36, right: 36, top: 196, bottom: 40 }, [
      list('cellList1', { layout: { kind: 'vertical', gap: 14 } }),
    ]),
  ],
);
export const VipFreePrizeItemSkin = skin('VipFreePrizeItemSkin', { width: 508, height: 104 }, [
  image('', { source: 'row_paper', left: 0, right: 0, top: 0, bottom: -6 }),
  group('vipGroup', { x: 10, y: 22, width: 120, height: 60 }, [
    image('currVipBg', {}),
    label('currVipTxt', { ...text.count, x: 66, y: 18 }),
  ]),
  prizeRow('prizeC', { x: 142, y: 14 }),
]);
