import { GlobalData } from '#core/GlobalData';
import { ObjectPool } from '#core/ObjectPool';
import { BaseMessagesList } from '#data/BaseMessagesList';
import type { HeroVo } from '#data/HeroVo';
import { raisedTo } from '#data/raisedTo';
import { BaseRoleList, BaseSkillList } from '#data/tables';
import { type BaseRoleInfo, readIds } from '#data/tables/heroes';
import type { BaseSkillInfo } from '#data/tables/skills';
import * as words from '#data/words';
import type { Group } from '#engine/Group';
import type { Label } from '#engine/Label';
import { Picture } from '#engine/Picture';
import type { HeroSkillCell } from '#ui/cells/HeroSkillCell';

const GREEN = '#047a4c';

/** The picture of a hero's star, and how many of them: from the tenth on one badge says the number. */
export function starsOf(quality: number): [picture: string, count: number] {
  if (quality >= 10) return [`base-xing${quality}`, 1];
  return quality >= 6 ? ['base-xingh', quality - 5] : ['base-xing', quality];
}
export function drawStars(home: Group, quality: number): void {
  const [source, count] = starsOf(quality);
  home.removeChildren();
  for (let star = 0; star < count; star += 1)
    home.addChild(Object.assign(new Picture(), { source, takesTouch: false }));
}

/** A gain in green: in its place in the text, or after it. */
export function drawGain(label: Label, message: number, value: number | string): void {
  const [before = '', after = ''] = BaseMessagesList.getMessage(message).split('{rep1}');
  label.runs = [{ text: before }, { text: String(value), color: GREEN }, { text: after }];
}

/** How much more health and attack the hero will have with the next star. */
export function drawStarGains(hero: HeroVo, health: Label, attack: Label): void {
  const role_id = BaseRoleList.getInfo(hero.role_id)?.next_role_id ?? 0;
  const raised = raisedTo(hero, { role_id, quality_lv: hero.quality_lv + 1 });
  const more = (stat: 'hp_max' | 'attack'): string => `${Math.round(100 * (raised[stat] / hero[stat] - 1))}%`;
  drawGain(health, words.health315905, more('hp_max'));
  drawGain(attack, words.attack315906, more('attack'));
}

/** The skill that a star changes, before and after. */
export function changedSkills(role: BaseRoleInfo, next: BaseRoleInfo | undefined): [number, number] {
  const at = role.role_quality - 6;
  const of = (one: BaseRoleInfo | undefined): number =>
    (role.role_quality === 9 ? readIds(one?.skill)[1] : readIds(one?.skill_passive)[at]) ?? 0;
  return [of(role), of(next)];
}

/** A skill that is explained while a finger rests on it. */
export function skillCell(skill: BaseSkillInfo, tier: number, place: Group): HeroSkillCell {
  const cell = ObjectPool.pop<HeroSkillCell>('HeroSkillCell');
  cell.initView(true, 42, -10, place);
  cell.qualitylv = tier;
  cell.vo = skill;
  return cell;
}

export function drawSkill(place: Group, id: number): void {
  GlobalData.cacheGroupChildren(place);
  const skill = id > 0 ? BaseSkillList.getInfo(id) : undefined;
  if (skill) place.addChild(skillCell(skill, 10, place));
}
