import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { BaseRoleList, BaseRoleSkinList } from '#data/tables';
import type { Node } from '#engine/Node';
import type { HeroInfoMainView } from './HeroInfoMainView';

const SHORTEST = 1136;
/** The hall's part of the height that longer phones have more. */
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
  const { hallC, bgImg, lowerC, nameC, gearC, leftBtn, rightBtn, risingImg, shareBox, talkC } = view;
  for (const part of [hallC, nameC, gearC, leftBtn, rightBtn, risingImg, shareBox, talkC]) place(part);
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

/** How much longer phones move things: the hall's lower edge, what hangs in its middle, and two rows below it. */
function movesAt(height: number): [hall: number, gear: number, stats: number, skills: number] {
  const spare = Math.max(0, height - SHORTEST);
  const hall = Math.floor(spare * SHARE);
  const rest = spare - hall;
  return [hall, Math.floor(hall / 2), Math.floor(rest * 0.15), Math.floor(rest * 0.45)];
}

/**
 * Fits the screen to the phone: the hall grows with its figure, and the lines of the lower part move apart. `before`: the
 * height that it was fitted to.
 */
export function placeParts(view: HeroInfoMainView, before = SHORTEST): void {
  const height = (view.skin.height = App.StageUtils.getMaxHeight());
  if (GlobalData.isPad) {
    placeOnPad(view, height);
    return;
  }
  const [, oldGear, oldStats, oldSkills] = movesAt(before);
  const [hall, gear, stats, skills] = movesAt(height);
  view.lowerC.top = TABS_AT + hall;
  const { hallC } = view;
  hallC.scaleX = hallC.scaleY = 1 + hall / TABS_AT;
  for (const part of [view.gearC, view.leftBtn, view.rightBtn, view.risingImg]) part.y += gear - oldGear;
  view.attributeC.y += stats - oldStats;
  view.skillC.y += skills - oldSkills;
}
