import type { HeroSummonNewView } from './HeroSummonNewView';

/** The panels stand on the foot of the screen; the keeper needs some room above them. */
const [PANELS, FOOT, COUNTER] = [652, 160, 150];
/** The field of the cards, how far down they reach there, and the buttons below them. */
const [FIELD, CARDS, BUTTONS] = [1136, 1030, 110];

/** Tablets are low and have no top bar here: the panels are drawn smaller, and the keeper looks over them. */
export function fitPad(view: HeroSummonNewView): void {
  const scale = Math.min(1, (view.skin.height - FOOT - COUNTER) / PANELS);
  const left = 320 * (1 - scale);
  const bottom = FOOT - PANELS * (1 - scale);
  Object.assign(view.cellList1, { left, right: -left, bottom, scaleX: scale, scaleY: scale });

  Object.assign(view.npcGroup, { top: 0, bottom: FOOT + PANELS * scale - 20 });
  Object.assign(view.summonNpcImg, { scaleX: 0.63, scaleY: 0.63, bottom: -22 });
  view.barImg.bottom = -150;
  view.topGroup.top = 4;
  Object.assign(view.helpBtn, { x: 116, y: 12 });
  Object.assign(view.shuomingBtn, { x: 180, y: 12 });

  // The cards end above the buttons.
  const { height: room } = view.skin;
  const size = (room - BUTTONS) / CARDS;
  const side = 320 * (1 - size);
  Object.assign(view.showC, { centerX: undefined, centerY: undefined, left: side, right: -side });
  Object.assign(view.showC, { top: 0, bottom: room - FIELD, scaleX: size, scaleY: size });
}
