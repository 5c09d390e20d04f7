import { FunctionType } from '#data/FunctionType';
import { BaseHeroPreheatList } from '#data/tables';
import { starsOf, statsOf } from './heroes';
import type { Player } from './Player';
import { isOpen } from './unlocks';

export interface RoadStage {
  points: number;
  /** In seconds, as when it has ended. */
  opened: number;
  ended?: number;
  claimed?: boolean;
  /** What each hero has done for it, and how he was then. */
  heroes: Record<number, { role: number; level: number; points: number }>;
}

declare module '#server/game/RoleData' {
  interface RoleData {
    /** The stages of the expedition road that have opened so far. */
    road?: RoadStage[];
  }
}

export const STAGES = 7;
/** Heroes with this many stars get no further before the road has been walked. */
export const SEALED_STARS = 10;

export const isWalked = ({ data }: Player): boolean => data.road?.[STAGES - 1]?.claimed ?? false;

/** Those who have broken the limit in earlier days keep what they have. */
export const isSealed = (player: Player): boolean =>
  !isWalked(player) && Object.values(player.data.heroes).every((hero) => starsOf(hero) <= SEALED_STARS);

/** When the next stage opens; 0 while the one before isn't over, or when there is none. */
export function nextOpens({ data: { road = [] }, game: { clock } }: Player): number {
  const { ended } = road.at(-1) ?? {};
  return ended && road.length < STAGES ? clock.startOf(clock.dayAt(ended) + 1) : 0;
}

/** A stage that is over leads to the next one on the day after. */
export function roadOf(player: Player): RoadStage[] {
  const { data, day, now, game } = player;
  const road = (data.road ??= []);
  if (!isOpen(player, FunctionType.YZROAD)) return road;
  const next = nextOpens(player);
  if (!road.length || (next && next <= now)) road.push({ points: 0, opened: game.clock.startOf(day), heroes: {} });
  return road;
}

/** A won fight leads on: it counts as much as the team is strong. */
export function walkOn(player: Player, lineup: number): void {
  const road = roadOf(player);
  const stage = road.at(-1);
  if (!stage || stage.ended) return;
  for (const id of player.data.lineups[lineup]?.heroes ?? []) {
    const hero = player.data.heroes[id];
    if (!hero) continue;
    const { combat } = statsOf(player, hero);
    const { role, level } = hero;
    stage.heroes[id] = { role, level, points: (stage.heroes[id]?.points ?? 0) + combat };
    stage.points += combat;
  }
  const goal = BaseHeroPreheatList.getInfo(road.length)?.job_achieve_integral ?? Infinity;
  if (stage.points >= goal) stage.ended = player.now;
}
