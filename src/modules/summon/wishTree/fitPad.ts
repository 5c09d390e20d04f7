import type { XuyuanView } from './XuyuanView';

/** Where each page begins, and what the buttons below it need. */
const [WISHES, HEROES, FOOT] = [56, 0, 18];
const SCALE = 0.75;

/** Tablets are low: both pages are drawn smaller, between the purse and the buttons. */
export function fitPad({ zhaohuanC, zhihuanC, heroUpGroup, heroGroup, skin: { height } }: XuyuanView): void {
  const scale = SCALE;
  const left = 320 * (1 - scale);
  for (const [page, top] of [
    [zhaohuanC, WISHES],
    [zhihuanC, HEROES],
  ] as const) {
    const room = height - top;
    Object.assign(page, {
      left,
      right: -left,
      top,
      bottom: room - (room - FOOT) / scale,
      scaleX: scale,
      scaleY: scale,
    });
  }
  // The pedestals stand below the purse, which keeps its size.
  Object.assign(heroUpGroup, { top: 148, x: 32, scaleX: 0.9, scaleY: 0.9 });
  heroGroup.top = 640;
}
