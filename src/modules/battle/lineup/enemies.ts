import { BaseFormula } from '#data/BaseFormula';
import { BattleTypeCons } from '#data/enums';
import { GuardedJSON } from '#data/GuardedJSON';
import type { Payload } from '#data/PlayerState';
import { BaseArenaRCrossItemsList, BaseArenaRobotItemsList, BaseSceneItemsList } from '#data/tables';
import { HeroListVO } from './HeroListVO';

interface Fighter {
  role_id: number;
  role_level: number;
  role_pos: number;
  hp_max: number;
  attack: number;
  armor: number;
}

export const monster = (values: Partial<HeroListVO>): HeroListVO =>
  Object.assign(new HeroListVO(), { combat: 0 }, values);

/** The combat power of a monster or robot. */
export const combatOf = ({ hp_max, attack, armor, role_level }: Fighter): number =>
  BaseFormula.calcFightingCapacity(hp_max, attack, BaseFormula.calcArmorUp(armor, role_level), 0);

const fromRow = (row: Fighter, hp: number, hpMax: number): HeroListVO =>
  monster({ heroId: row.role_id, level: row.role_level, pos: row.role_pos, combat: combatOf(row), hp, hpMax });

type Health = (row: Fighter) => [hp: number, most: number];

/** Those who were hurt before come with what they have left. */
function healthIn(battle: number, data: Payload): Health {
  const whole: Health = ({ hp_max }) => [hp_max, hp_max];
  if (battle === BattleTypeCons.VS_FRIEND_BOSS || battle === BattleTypeCons.MONTH_BOSS)
    return () => [data?.hp ?? 0, data?.maxHp ?? 0];
  if (battle === BattleTypeCons.HOMESTEAD_MONSTER) {
    const info: unknown = data?.monsterHpInfo;
    const rows = typeof info === 'string' && info ? GuardedJSON.parse<unknown>({}, info) : info;
    if (!Array.isArray(rows)) return whole;
    return ({ role_pos }) => {
      const row = (rows as number[][]).find((one) => Number(one?.[1]) === role_pos);
      return [row?.[3] ?? 0, row?.[2] ?? 0];
    };
  }
  const left =
    battle === BattleTypeCons.UNION_COPY ? (data?.bossHpInfo as Record<string, number> | undefined) : undefined;
  if (!left || !Object.keys(left).length) return whole;
  return ({ role_pos, hp_max }) => (role_pos in left ? [left[role_pos] ?? 0, hp_max] : [0, 0]);
}

export function enemiesOfScene(battle: number, scene: number, data: Payload): HeroListVO[] {
  const health = healthIn(battle, data);
  return (BaseSceneItemsList.getMapInfos(scene) ?? []).map((row) => fromRow(row, ...health(row)));
}

/** An arena robot, or one team of a robot with three. */
export const robots = (uid: number, team = 0): HeroListVO[] =>
  team
    ? (BaseArenaRCrossItemsList.getInfosByRuid(uid) ?? [])
        .filter((row) => row.army_sort === team)
        .map((row) => fromRow(row, 100, 100))
    : (BaseArenaRobotItemsList.getInfosByRuid(uid) ?? []).map((row) => fromRow(row, row.hp_max, row.hp_max));

/** A list by place, with gaps: `a` role, `b` level. The side's combat power stands with the first hero. */
export function rosterOf(heroes: ArrayLike<Payload>, combat = 0): HeroListVO[] {
  const team = Array.from(heroes, (one, place) =>
    one?.a ? [monster({ heroId: one.a, level: one.b, hp: 100, hpMax: 100, pos: place + 7 })] : [],
  ).flat();
  if (team[0]) team[0].combat = combat;
  return team;
}

/** The line-up in another player's public record. */
export function enemiesOfPlayer(record: Payload): HeroListVO[] {
  const team = Array.from((record?.v ?? []) as ArrayLike<Payload>, (one, place) =>
    one
      ? [
          monster({
            heroId: one.b,
            level: one.c,
            hp: 100,
            hpMax: 100,
            pos: place + 7,
            special_skin_id: one.ha,
            skin_hide: one.hb,
          }),
        ]
      : [],
  ).flat();
  if (team[0]) team[0].combat = record.u;
  return team;
}
