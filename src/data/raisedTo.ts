import { App } from '#core/App';
import { HeroVo } from './HeroVo';
import { BaseRoleList } from './tables';

/** The hero base's bonus for all professions. */
const ALL_PROFESSIONS = 99;

/** A copy of a hero at another level or tier, or with another star, as the server will compute it. */
export function raisedTo(hero: HeroVo, change: Partial<Pick<HeroVo, 'level' | 'quality_lv' | 'role_id'>>): HeroVo {
  const raised = Object.assign(new HeroVo(), hero, change);
  const { buffs, yldbuffs } = App.HeroData;
  const profession = BaseRoleList.getInfo(hero.role_id)?.role_profession ?? 0;
  raised.setData(
    raised.role_id,
    raised.quality_lv,
    raised.level,
    raised.items,
    Math.max(0, Number(raised.gems?.suits_id) || 0),
    raised.artifact,
    buffs[profession],
    raised.special_skin_id,
    yldbuffs[profession],
    yldbuffs[ALL_PROFESSIONS],
  );
  return raised;
}
