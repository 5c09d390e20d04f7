import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { BaseRoleList, BaseRoleSkinList } from '#data/tables';
import type { Node } from '#engine/Node';
import type { HeroInfoMainView } from './HeroInfoMainView';

const SHORTEST = 1136;
/** Of what longer phones have more, the hall gets so much. */
const SHARE = 0.6;
const TABS_AT = 578;

/** Where the name plate stands, and where it goes on a tablet: right below the top bar. */
const [NAME_AT, BELOW_BAR] = [104, 100];
const MIDDLE = 320;
/** Below the stars, in the units of a fighter's height. */
const HIGHEST = 176;
/** The middle of the pedestal. */
const FEET = 474;

/** A tablet has too little height for the screen, so all of it is drawn smaller, but for the hall's picture. */
function placeOnPad(view: HeroInfoMainView, height: number): void {
  const scale = (height - BELOW_BAR) / (SHORTEST - NAME_AT);
  const place = (part: Node): void => {
    part.x = MIDDLE + (part.x - MIDDLE) * scale;
    part.y = BELOW_BAR + (part.y - NAME_AT) * scale;
    part.scaleX = part.scaleY = scale;
  };
  const { hallC, bgImg, lowerC, nameC, gearC, leftBtn, rightBtn, changeC, risingImg, shareBox, talkC } = view;
  for (const part of [hallC, nameC, gearC, leftBtn, rightBtn, changeC, risingImg, shareBox, talkC]) place(part);
  const size = 1 / scale;
  Object.assign(bgImg, { x: MIDDLE * (1 - size), y: FEET * (1 - size), scaleX: size, scaleY: size });

  const top = BELOW_BAR + (TABS_AT - NAME_AT) * scale;
  const left = MIDDLE * (1 - scale);
  const bottom = (height - top) * (1 - size);
  Object.assign(lowerC, { top, left, right: -left, bottom, scaleX: scale, scaleY: scale });
}

/** Heroes with high hats are drawn smaller, so that their stars stay in sight. */
export function fitFigure(figure: Node, role: number, skin: number): void {
  const { m_height: height = 0 } = BaseRoleSkinList.getInfo(skin) ?? BaseRoleList.getInfo(role) ?? {};
  figure.scaleX = figure.scaleY = height > HIGHEST ? HIGHEST / height : 1;
}

/** Fits the screen to the phone: the hall grows with its figure, and the lines of the lower part move apart. */
export function placeParts(view: HeroInfoMainView): void {
  const height = (view.skin.height = App.StageUtils.getMaxHeight());
  if (GlobalData.isPad) {
    placeOnPad(view, height);
    return;
  }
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
