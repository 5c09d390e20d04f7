import type { RewardMap } from '#data/PrizeParser';
import { readReward } from '#data/PrizeParser';
import { BaseSceneItemsList, BaseSceneList } from '#data/tables';
import { fight, INK, type Outcome, type Team } from '#server/fight/fight';
import { below } from '#server/fight/random';
import type { BattleReport } from '#modules/battle/replay/report';
import { monsterFor } from '#server/fight/roster';
import { id, optional } from './fields';
import type { Game } from './Game';
import { teamOf } from './features/lineups';
import type { Player } from './Player';
import { need } from './Refusal';

type Unit = { role_id: number; role_level: number; role_pos: number; hp_max: number; attack: number; armor: number };

/** Tables may count the places of monsters as if they stood on the left side. */
export const placeInFight = (place: number): number => (place > 6 ? place : place + 6);

/** How many rounds there are to hurt a boss who stands alone. */
const BOSS_ROUNDS = 3;

/** Monsters as tables hold them. */
export const monsterTeam = (units: readonly (Unit & { scene_item_type?: number })[]): Team => ({
  fighters: units.map((unit) =>
    monsterFor({
      role: unit.role_id,
      place: placeInFight(unit.role_pos),
      level: unit.role_level,
      hp: unit.hp_max,
      attack: unit.attack,
      armor: unit.armor,
      boss: unit.scene_item_type === 2,
    }),
  ),
  ...(units.length === 1 && units[0]?.scene_item_type === 2 && { rounds: BOSS_ROUNDS }),
});

export const sceneTeam = (scene: number): Team => monsterTeam(BaseSceneItemsList.getMapInfos(scene) ?? []);

/** Where a boss stands, alone. */
const BOSS_PLACE = 8;
/** He comes with the wounds that he has: this part of his health is left. */
export const woundedTeam = (scene: number, left: number): Team => wounded(sceneTeam(scene), () => left);
/** The part that is left after a fight. In it he has a little more health than his table says, as all whom an aura helps. */
export function partLeft({ health, report }: Outcome): number {
  const most = report.frs.find(([, , place]) => place === BOSS_PLACE)?.[4] ?? 1;
  return Math.max(0, health.get(BOSS_PLACE) ?? 0) / most;
}

/** The same team with the wounds of earlier fights; the fallen stay away. */
export function wounded(team: Team, leftAt: (place: number) => number): Team {
  const fighters = team.fighters.map((one) => ({ ...one, left: leftAt(one.place) }));
  return { ...team, fighters: fighters.filter(({ left }) => left > 0) };
}

/** How much health each of them has left, by place. */
export const leftAfter = ({ report, health }: Outcome): Map<number, number> =>
  new Map(
    report.frs.flatMap(([, , place, , maximum]) => {
      const hp = health.get(place);
      return hp === undefined ? [] : [[place, hp / maximum]];
    }),
  );

/** What requests for a fight may name: a stage, an opponent, a boss … */
export const asks = {
  fsid: optional(id, 0),
  act_copy_ty: optional(id, 0),
  uid: optional(id, 0),
  guid: optional(id, 0),
  checkpoint_id: optional(id, 0),
  boss_id: optional(id, 0),
  boss_check_id: optional(id, 0),
  lineup_type: optional(id, 0),
  check_id: optional(id, 0),
  check_child_id: optional(id, 0),
  wild_apid: optional(id, 0),
};
export type Asked = { [Name in keyof typeof asks]: number };

/** One fight: who stands on the other side, and what comes of it. */
export interface Battle {
  /** The kind of line-up that the player fights with. */
  lineup: number;
  /** The player's team, where it isn't simply that line-up. */
  own?: Team;
  enemy: Team;
  scene?: number;
  /** Monsters of the stories are inked, other players aren't. */
  inked?: boolean;
  /** The ids of the reports among which this one is kept, where it isn't the player's last fights. */
  shelf?: string[];
  /** Counts the result, gives the rewards, and tells what else the report says. `report` is its id. */
  finish?(outcome: Outcome, report: string): Partial<BattleReport>;
}

declare module '#server/store' {
  interface Sections {
    [report: `reports/${string}`]: BattleReport;
  }
}
declare module '#server/game/RoleData' {
  interface RoleData {
    /** The ids of the last fights' reports, the oldest first. */
    reports?: string[];
  }
}

/** How many of each player's reports can be seen again. */
const KEPT_REPORTS = 10;

export function keptReport(game: Game, id: string): BattleReport {
  const [kind = '', ...numbers] = id.split('.');
  const tell = Object.hasOwn(game.retold, kind) ? game.retold[kind] : undefined;
  const report = tell ? { ...tell(game, ...numbers.map(Number)), wrid: id } : game.store.get(`reports/${id}`);
  need(report);
  return report;
}

/** Puts a report on a shelf that has room for this many. */
export function keepReport({ store }: Game, shelf: string[], report: BattleReport, room = KEPT_REPORTS): void {
  const id = String(report.wrid);
  shelf.push(id);
  store.set(`reports/${id}`, report);
  for (const old of shelf.splice(0, Math.max(0, shelf.length - room))) store.delete(`reports/${old}`);
}

/** The cards after a victory are turned only once. */
export function withoutCards({ prize_list: _cards, winner: _winner, ...report }: BattleReport): BattleReport {
  return report;
}

/** A report for somebody who wants to see it. That of a match has its cards until the winner does. */
export function watchReport({ game, data }: Player, id: string): BattleReport {
  const report = keptReport(game, id);
  const rest = withoutCards(report);
  if (report.winner !== data.id) return rest;
  game.store.set(`reports/${id}`, rest);
  return report;
}

/** Fights it out, and keeps the report under an id of its own. */
export function play(player: Player, { lineup, own, enemy, scene, inked, shelf, finish }: Battle): BattleReport {
  const { game } = player;
  const left = own ?? teamOf(player, lineup);
  need(left.fighters.length > 0, 'heroes');
  const seed = below(game.random, 2 ** 31);
  const outcome = fight({ left, right: enemy, seed, scene, ink: inked ? INK : 1 });
  const wrid = String(game.store.nextId());
  const report = { ...outcome.report, ...finish?.(outcome, wrid), wrid };
  keepReport(game, shelf ?? (player.data.reports ??= []), withoutCards(report));
  return game.switches.reports.shift() ?? report;
}

/** Against the monsters of a stage. */
export const stageBattle = (lineup: number, scene: number, finish: Battle['finish']): Battle => ({
  lineup,
  enemy: sceneTeam(scene),
  scene,
  inked: true,
  finish,
});

/** What a scene pays when it is won. */
export const sceneReward = (scene: number): RewardMap => readReward(BaseSceneList.getInfo(scene)?.prizes) ?? {};

const ATTEMPTS = 30;

/**
 * How somebody has won a stage: the same numbers give the same fight. `teamAt` makes the team, which grows by some percent
 * with each attempt.
 */
export function victory(teamAt: (growth: number) => Team, scene: number, seed: number): BattleReport {
  const right = sceneTeam(scene);
  for (let attempt = 0; attempt < ATTEMPTS; attempt += 1) {
    const left = teamAt(1 + attempt / 20);
    const { won, report } = fight({ left, right, seed: seed + attempt, scene, ink: INK });
    if (won) return { ...report, prizes: sceneReward(scene) };
  }
  throw new Error(`Nobody wins at ${scene}`);
}
