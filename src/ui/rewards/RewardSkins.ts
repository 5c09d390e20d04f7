import { button, group, image, label, scroller } from '#engine/parts';
import { closeHint } from '#ui/kit/closeHint';
import type { Part, PartOf } from '#engine/skin';
import * as words from '#data/words';
import { text } from '#ui/kit/text';
import { popUpSkin, windowSkin } from '#ui/kit/windowSkin';
import { prizeRow } from '#ui/parts';

export const CommonPrizeSkin = windowSkin('CommonPrizeSkin', { width: 548, height: 400 }, [
  image('', { source: 'panel_sunk', left: 34, right: 34, top: 64, bottom: 124 }),
  image('', { source: 'glow', centerX: 0, top: 40, width: 460, height: 260, alpha: 0.7, takesTouch: false }),
  group('heroC', { x: 274, y: 350, takesTouch: false }),
  label('heroTxt', { ...text.heading, size: 26, x: 40, y: 362, width: 468, align: 'center', fit: true }),
  group('prizeC', { centerX: 0, top: 114 }),
  scroller('cellScroller1', { left: 37, right: 37, top: 72, bottom: 132 }, [group('cellList1', { x: 0, y: 0 })]),
  button('confirmBtn', { skinName: 'ButtonGreenLSkin', msg: words.ok190208, centerX: 0, bottom: 36, width: 240 }),
]);

const row = <const T extends string, const C extends string, const B extends string>(
  title: T,
  done: C,
  go: B,
  top: number,
): PartOf<
  '',
  'group',
  readonly [Part, PartOf<'', 'image'>, PartOf<T, 'label'>, PartOf<C, 'image'>, PartOf<B, 'button'>]
> =>
  group('', { left: 36, right: 36, top, height: 74 }, [
    image('', { source: 'row_paper', left: 0, right: 0, top: 0, bottom: -6 }),
    image('', { source: 'base_yaoshi', x: 14, centerY: 0, width: 50, height: 50 }),
    label(title, { ...text.row, left: 76, right: 160, centerY: 0, fit: true }),
    image(done, { source: 'mark_check', right: 154, centerY: 0 }),
    button(go, { skinName: 'ButtonBlueSSkin', right: 14, centerY: 0, width: 126 }),
  ]);

export const CommonPrizeBoxSkin = popUpSkin('CommonPrizeBoxSkin', { width: 548, height: 560 }, [
  image('', { source: 'frame_window', left: 0, right: 0, top: 0, bottom: -8 }),
  image('', { source: 'ribbon_gold_m', centerX: 0, top: -36 }),
  label('titleTxt', { ...text.title, outlineColor: '#8a4310', centerX: 0, top: -14, width: 290, fit: true }),
  image('', { source: 'panel_sunk', left: 34, right: 34, top: 64, height: 152 }),
  prizeRow('prizeC', { centerX: 0, top: 86, size: 1, gap: 14 }),
  row('goupTitleTxt1', 'compImg1', 'goBtn1', 236),
  row('goupTitleTxt2', 'compImg2', 'goBtn2', 326),
  row('goupTitleTxt3', 'compImg3', 'goBtn3', 416),
  closeHint(''),
]);
