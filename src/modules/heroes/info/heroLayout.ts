import { App } from '#core/App';
import type { HeroInfoMainView } from './HeroInfoMainView';

const SHORTEST = 1136;
/** Of what longer phones have more, the hall gets so much. */
const SHARE = 0.6;
const TABS_AT = 578;

/** Fits the screen to the phone: the hall grows with its figure, and the lines of the lower part move apart. */
export function placeParts(view: HeroInfoMainView): void {
  const height = (view.skin.height = App.StageUtils.getMaxHeight());
  const spare = Math.max(0, height - SHORTEST);
  const forHall = Math.floor(spare * SHARE);
  const rest = spare - forHall;
  view.lowerC.top = TABS_AT + forHall;
  const { hallC } = view;
  hallC.scaleX = hallC.scaleY = 1 + forHall / TABS_AT;
  const lower = Math.floor(forHall / 2);
  for (const part of [view.gearC, view.leftBtn, view.rightBtn]) part.y += lower;
  view.changeC.y = lower;
  view.risingImg.y += lower;
  view.attributeC.y += Math.floor(rest * 0.15);
  view.skillC.y += Math.floor(rest * 0.45);
}
