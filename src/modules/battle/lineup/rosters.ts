import { App } from '#core/App';
import { peerOf } from '#core/classes';
import { BattleTypeCons as Battle, LineupTypeCons as Lineup } from '#data/enums';
import type { HeroVo } from '#data/HeroVo';
import type { Payload } from '#data/PlayerState';
import { BaseRoleList } from '#data/tables';
import type { LineupArg } from './fightRequests';
import { HeroListVO } from './HeroListVO';

/** The hero trial is for grown heroes. */
const TRIAL_LEVEL = 40;

function entryOf(hero: HeroVo): HeroListVO {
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
  const all = App.HeroData.indexArr.map(entryOf);
  if (type === Battle.SPACE_CAMP)
    return { all, admitted: all.filter((vo) => vo.zhenyingType === Number(data.restrain_lineup_type)) };
  if (type !== Battle.BRAVE_COPY) return { all, admitted: all };
  const admitted = all.filter((vo) => vo.level >= TRIAL_LEVEL);
  for (const vo of admitted) vo.isShowHpBar = true;
  return { all, admitted };
}

/** The team first, then the strongest. */
export const byStrength = (a: HeroListVO, b: HeroListVO): number =>
  Number(b.isInTeam) - Number(a.isInTeam) || b.quality - a.quality || b.combat - a.combat || b.heroId - a.heroId;

interface Asker {
  req10233(uid: number): void;
  reqEnemyZhenrong(uid: number): void;
}

const withoutEnemy = new Set<number>([Battle.ARENA_ZUDUI, Battle.CROSS_SERVER_MATCH]);

/** Draws the enemy's side at once where the client knows it, and asks for it where it is another player's. */
export function askForEnemy(proxy: Asker, { type, lineupType, data }: LineupArg, draw: (data: Payload) => void): void {
  if (type === Battle.VS_FRIEND) proxy.req10233(data.uid);
  else if (type === Battle.ARENA && lineupType === Lineup.ARENA_ATTACK) {
    if (Number(data.isRobot)) draw(data);
    else proxy.req10233(data.uid);
  } else if (type === Battle.ARENA) {
    const opponent = lineupType === Lineup.ARENA_DIANFENG_DEFEND && peerOf('ArenaUtil').type === 3 ? data.data : null;
    if (opponent && Number(opponent.isRobot)) draw(data);
    else if (opponent) proxy.reqEnemyZhenrong(opponent.uid);
  } else if (type === Battle.GUILDBATTLE ? lineupType === Lineup.GUILDBATTLE_ATK : !withoutEnemy.has(type)) draw(data);
}
