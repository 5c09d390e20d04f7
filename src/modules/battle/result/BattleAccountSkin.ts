import * as words from '#data/words';
import { group, image, label, list, scroller, skin } from '#engine/parts';
import { closeHint } from '#ui/kit/closeHint';
import { dimmer } from '#ui/kit/pieces';
import { text } from '#ui/kit/text';

const [GAP, ROW, HEAD, FOOT] = [8, 112, 100, 24];
const side = { top: HEAD, bottom: FOOT, width: 286 } as const;
/** As high as this many rows need. */
export const accountHeight = (rows: number): number => HEAD + rows * (ROW + GAP) - GAP + FOOT;

/** Who has dealt how much damage, and healed how much: ours at the left, theirs at the right. */
export const BattleAccountSkin = skin('BattleAccountSkin', { width: 640, height: 810 }, [
  dimmer('bgImg'),
  group('group', { width: 640, height: 810 }, [
    image('', { source: 'frame_window_dark', left: 4, right: 4, top: 0, bottom: -8 }),
    image('', { source: 'ribbon_red_l', centerX: 0, top: -36 }),
    label('', { ...text.title, msg: words.battleStatistics414000, centerX: 0, top: -14, width: 380, fit: true }),
    image('', { source: 'bar_m_red', x: 60, y: 67, width: 34, height: 14 }),
    label('attackLabel', { ...text.lightRow, msg: words.damage20329, x: 104, y: 60, width: 190, fit: true }),
    image('', { source: 'bar_m_green', x: 350, y: 67, width: 34, height: 14 }),
    label('ts_defenseTxt', { ...text.lightRow, msg: words.healing190326, x: 394, y: 60, width: 190, fit: true }),
    scroller('', { ...side, x: 30 }, [list('listL', { layout: { kind: 'vertical', gap: GAP } })]),
    scroller('', { ...side, x: 326 }, [list('listR', { layout: { kind: 'vertical', gap: GAP } })]),
    closeHint('closeImg', { bottom: -64 }),
  ]),
]);

const figure = { ...text.bar, size: 25, outline: 2.6, x: 86, width: 135, align: 'left', fit: true } as const;
export const BattleDefaultItemSkin = skin('BattleDefaultItemSkin', { width: 284, height: ROW }, [
  image('playerBg', { x: 0, y: 0, width: 284, height: ROW }),
  group('headC', { x: 9, y: 22, width: 72, height: 72, takesTouch: false }),
  group('pBarGroup', { x: 86, y: 36, width: 135, height: 14 }),
  group('pBarGroup0', { x: 86, y: 86, width: 135, height: 14 }),
  label('numTxt', { ...figure, y: 5 }),
  label('numTxt0', { ...figure, y: 55 }),
  image('mvpImg', { source: 'rank_1', x: 221, y: 26, width: 60, height: 60 }),
]);

export const BattleDefaultProgressSkin = skin('BattleDefaultProgressSkin', { width: 135, height: 14 }, [
  image('', { source: 'bar_m', x: -4, y: -3, width: 143, height: 20 }),
  image('thumb', { source: 'bar_m_red', x: 0, y: 0, width: 135, height: 14 }),
]);
export const BattleDefaultProgressSkin1 = skin('BattleDefaultProgressSkin1', { width: 135, height: 14 }, [
  image('', { source: 'bar_m', x: -4, y: -3, width: 143, height: 20 }),
  image('thumb', { source: 'bar_m_green', x: 0, y: 0, width: 135, height: 14 }),
]);
