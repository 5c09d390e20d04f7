import * as words from '#data/words';
import { button, group, image, label, skin } from '#engine/parts';
import { closeHint } from '#ui/kit/closeHint';
import { text } from '#ui/kit/text';
import { dim, timeLeft, whole } from '#ui/offers/pieces';
import { prizeRow } from '#ui/parts';

const stage = (place: number, at: { x: number; y: number; height: number }) =>
  [
    image('', { source: 'frame_card', x: at.x, y: at.y, width: 278, height: at.height }),
    image('', { source: 'glow', x: at.x + 14, y: at.y - 8, width: 250, height: 250 }),
    group(`btn_${place}`, { x: at.x + 55, y: at.y + at.height - 70, width: 168, height: 58, passThrough: true }),
    label(`tipsTxt_${place}`, {
      ...text.quiet,
      x: at.x + 18,
      y: at.y + 14,
      width: 70,
      align: 'left',
      fit: true,
    }),
  ] as const;

/** Five stages of supplies on one board: for gold, for diamonds, for money. */
export const VandrelSupportStoreMainViewSkin = skin('VandrelSupportStoreMainViewSkin', { width: 640, height: 1136 }, [
  dim,
  group('group', { width: 620, height: 896, centerX: 0, centerY: 10 }, [
    image('', { source: 'frame_window_dark', ...whole, bottom: -8 }),
    ...stage(1, { x: 28, y: 92, height: 308 }),
    ...stage(2, { x: 314, y: 92, height: 308 }),
    ...stage(3, { x: 28, y: 408, height: 316 }),
    ...stage(4, { x: 314, y: 408, height: 316 }),
    image('', { source: 'panel_gold', x: 28, y: 734, width: 564, height: 132 }),
    group('btn_5', { x: 408, y: 786, width: 168, height: 58, passThrough: true }),
    label('tipsTxt_5', { ...text.amount, size: 18, x: 408, y: 754, width: 168, align: 'center', fit: true }),
    prizeRow('prizeC_1_4', { x: 42, y: 432, size: 1 }),
    prizeRow('prizeC_5', { x: 44, y: 758, size: 0.8, gap: 2 }),
    timeLeft('timeTxt', { centerX: 0, top: 46 }, 'timeC'),
    image('', { source: 'ribbon_red_m', centerX: 0, top: -36 }),
    label('shop_name', { ...text.title, msg: words.supportStore302697, centerX: 0, top: -14, width: 290, fit: true }),
    button('shop_close_btn', { skinName: 'CloseButtonSkin', right: -6, top: -24 }),
    closeHint('clickhintBg'),
  ]),
]);
