import { button, group, image, label, scroller } from '#engine/parts';
import * as words from '#data/words';
import { centred, text } from '#ui/kit/text';
import { windowSkin } from '#ui/kit/windowSkin';
import { prizeRow } from '#ui/parts';

/** Rewards in lines of four, with some room around them. */
const cells = group('cellList', { passThrough: true }, [
  prizeRow('prizeC', { x: 0, y: 14, size: 1, gap: 14, columns: 4 }),
]);

/** What a hero gives back: "state1" asks, "state2" only shows. */
export const XuyuanBackPvDetailsSkin = windowSkin(
  'XuyuanBackPvDetailsSkin',
  {
    width: 568,
    height: 620,
    titleMsg: words.preview20031,
    states: { state2: { okBtn: { visible: false }, cancelBtn: { visible: false }, cellScroller: { bottom: 40 } } },
  },
  [
    image('', { source: 'panel_sunk', left: 30, right: 30, top: 64, bottom: 120 }),
    scroller('cellScroller', { left: 46, right: 36, top: 68, bottom: 124 }, [cells]),
    button('cancelBtn', { skinName: 'ButtonBlueLSkin', msg: words.cancel20021, x: 44, bottom: 34, width: 226 }),
    button('okBtn', { skinName: 'ButtonGoldLSkin', msg: words.heroRewind190460, x: 298, bottom: 34, width: 226 }),
  ],
);

/** Whom a hero may turn into. */
export const XuyuanPvSkin = windowSkin('XuyuanPvSkin', { width: 568, height: 620, titleMsg: words.preview20031 }, [
  label('descTxt', { ...text.hint, ...centred, msg: words.turnsAOrStar190117, left: 40, right: 40, top: 62 }),
  image('', { source: 'panel_sunk', left: 30, right: 30, top: 96, bottom: 40 }),
  scroller('cellScroller', { left: 46, right: 36, top: 100, bottom: 44 }, [cells]),
]);
