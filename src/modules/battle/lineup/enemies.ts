import { BaseFormula } from '#data/BaseFormula';
import { BaseArenaRCrossItemsList, BaseArenaRobotItemsList, BaseSceneItemsList } from '#data/tables';
import { HeroListVO } from './HeroListVO';
import type { LineupPlace } from './replies';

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

/** What one of them has left of his health. */
export type Health = (row: Fighter) => [hp: number, most: number];

const BOSS_ITEM = 2;

const whole: Health = ({ hp_max }) => [hp_max, hp_max];

export const enemiesOfScene = (scene: number, health: Health = whole): HeroListVO[] =>
  (BaseSceneItemsList.getMapInfos(scene) ?? []).map((row) =>
    Object.assign(fromRow(row, ...health(row)), { isBoss: row.scene_item_type === BOSS_ITEM }),
  );

/** An arena robot, or one team of a robot with three. */
export const robots = (uid: number, team = 0): HeroListVO[] =>
  team
    ? (BaseArenaRCrossItemsList.getInfosByRuid(uid) ?? [])
        .filter((row) => row.army_sort === team)
        .map((row) => fromRow(row, 100, 100))
    : (BaseArenaRobotItemsList.getInfosByRuid(uid) ?? []).map((row) => fromRow(row, row.hp_max, row.hp_max));

/** A list by place, with gaps. The side's combat power stands with the first hero. */
export function rosterOf(heroes: ArrayLike<LineupPlace | null>, combat = 0): HeroListVO[] {
  const team = Array.from(heroes, (one, place) =>
    one?.a ? [monster({ heroId: one.a, level: one.b ?? 1, hp: 100, hpMax: 100, pos: place + 7 })] : [],
  ).flat();
  if (team[0]) team[0].combat = combat;
  return team;
}

/** The line-up in another player's public record. */
export interface PlayerLineup {
  /** By place: role, level, and how he looks. */
  v?: ArrayLike<{ b: number; c: number; ha?: number; hb?: number } | null>;
  /** Its combat power. */
  u?: number;
  /** Their pet. */
  w?: number;
}

/** The line-up in another player's public record. */
export function enemiesOfPlayer(record?: PlayerLineup): HeroListVO[] {
  const team = Array.from(record?.v ?? [], (one, place) =>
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
  if (team[0]) team[0].combat = record?.u ?? 0;
  return team;
}
