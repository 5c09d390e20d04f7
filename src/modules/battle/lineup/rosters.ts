import { App } from '#core/App';
import type { HeroVo } from '#data/HeroVo';
import { BaseRoleList } from '#data/tables';
import { type Opponent, fightKind } from '#modules/battle/kinds';
import type { LineupArg } from './fightRequests';
import { HeroListVO } from './HeroListVO';

/** One of the player's heroes, as line-ups show him. */
export function heroEntry(hero: HeroVo): HeroListVO {
  const role = BaseRoleList.getInfo(hero.role_id);
  return Object.assign(new HeroListVO(), {
    uid: String(hero.urid),
    heroId: hero.role_id,
    level: hero.level,
    quality: role?.role_quality ?? 0,
    zhenyingType: role?.role_element ?? 0,
    combat: hero.combat,
    type: 1,
    isInTeam: false,
    hp: hero.hp_max,
    hpMax: hero.hp_max,
    skin_id: hero.skin_id,
    special_skin_id: hero.special_skin_id,
    skin_hide: hero.skin_hide,
  });
}

/** The player's heroes, and those of them whom this kind of battle admits. */
export function ownHeroes({ type, data }: LineupArg): { all: HeroListVO[]; admitted: HeroListVO[] } {
  const { element, minLevel = 0, keepsWounds = false } = fightKind(type);
  const only = element?.(data);
  const all = App.HeroData.indexArr.map(heroEntry);
  const admitted = all.filter((vo) => vo.level >= minLevel && (only === undefined || vo.zhenyingType === only));
  for (const vo of admitted) vo.isShowHpBar = keepsWounds;
  return { all, admitted };
}

/** The team first, then the strongest. */
export const byStrength = (a: HeroListVO, b: HeroListVO): number =>
  Number(b.isInTeam) - Number(a.isInTeam) || b.quality - a.quality || b.combat - a.combat || b.heroId - a.heroId;

/** The same where the combat power counts more than the quality. */
export const byCombat = (a: HeroListVO, b: HeroListVO): number =>
  Number(b.isInTeam) - Number(a.isInTeam) || b.combat - a.combat || b.quality - a.quality;

interface Asker {
  req10233(uid: number): void;
  reqEnemyZhenrong(uid: number): void;
}

/** The player whom the server has to tell of, where it is one; null when there is no enemy's side. */
export function opponentOf({ type, lineupType, data }: LineupArg): Opponent | 'known' | null {
  const { opponent } = fightKind(type);
  return opponent ? opponent(data, lineupType) : 'known';
}

/** Draws the enemy's side at once where the client knows it, and asks for it where it is another player's. */
export function askForEnemy(proxy: Asker, arg: LineupArg, draw: (data: unknown) => void): void {
  const one = opponentOf(arg);
  if (one === 'known') draw(arg.data);
  else if (one?.hasThreeTeams) proxy.reqEnemyZhenrong(one.uid);
  else if (one) proxy.req10233(one.uid);
}
