import { BaseMessagesList } from '#data/BaseMessagesList';
import type { HeroVo } from '#data/HeroVo';
import type { BaseRoleInfo } from '#data/tables/heroes';
import type { Component } from '#engine/Component';
import { drawStars } from '#modules/heroes/api';
import type { HeroInfoMainView } from './HeroInfoMainView';
import type { HeroState } from './tabsOf';

const TIERS = 6;

/** Name, element, profession, stars, level and tier. */
export function drawHead(view: HeroInfoMainView, role: BaseRoleInfo, { level, cap, marks, step }: HeroState): void {
  view.nameTxt.text = BaseMessagesList.getMessage(role.role_name);
  view.elementImg.source = `base-zhengying${role.role_element}`;
  view.bgImg.source = `role_zhenyingbg${role.role_element}_jpg`;
  const { role_grade: grade, role_quality: quality } = role;
  view.gradeImg.source = grade >= 1 && grade <= 8 ? `heroinfo_grade${grade}` : '';
  view.professionBtn.icon = `base-zhiye${role.role_profession}`;
  view.levelTxt.runs = [{ text: 'LV. ' }, { text: String(level), size: 34, color: '#d2691b' }, { text: `/${cap}` }];
  for (let mark = 1; mark <= TIERS; mark += 1) {
    const part = view.part(`qualityTog${mark}`) as Component;
    part.visible = marks >= mark;
    part.skinState = step >= mark ? 'down' : '';
  }
  // It is drawn at each level.
  const stars = String(quality);
  if (view.starC.name === stars) return;
  view.starC.name = stars;
  drawStars(view.starC, quality);
}

/** What only heroes of one's own have. */
export function drawOwned(view: HeroInfoMainView, hero: HeroVo | undefined): void {
  const isOwned = hero !== undefined;
  const isLocked = Number(hero?.lock) === 1;
  view.lockBtn.visible = isOwned && !isLocked;
  view.unlockBtn.visible = isOwned && isLocked;
  for (const part of [view.shareBtn, view.takeoffAllBtn, view.equipAllBtn, view.prop1Txt, view.goldTxt])
    part.visible = isOwned;
}
