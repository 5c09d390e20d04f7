import { ActType } from '#data/ActType';
import { type RewardMap, readReward } from '#data/PrizeParser';
import { BaseAdvancedList } from '#data/tables';
import type { AdvancedPush } from '#modules/main/screen/pushes';
import {
  BOUGHT,
  LAST_GOAL,
  LAST_PRIZE,
  MISSIONS,
  OPEN,
  PRICE,
  READY,
  type RoadRecord,
  STAGE_PRIZE,
  TAKEN,
  WAITS,
} from '#modules/tasks/advancedRoad/replies';
import { ProtocolType } from '#net/ProtocolType';
import { begin } from '#server/game/calendar/runs';
import { done } from '#server/game/deeds';
import { eventsOf } from '#server/game/events';
import { type Feature, on } from '#server/game/feature';
import { id, oneOf } from '#server/game/fields';
import { goals } from '#server/game/goals';
import { needRoom } from '#server/game/offers';
import type { Player } from '#server/game/Player';
import { need } from '#server/game/Refusal';

interface Road {
  /** Whose road it is. */
  type: number;
  /** When it was accepted, and how often the player had done by then what its missions ask for. */
  start?: number;
  before: number[];
  /** What was claimed: the missions 1 to 4, the prize for them, the last one. */
  taken: number[];
}

declare module '#server/game/RoleData' {
  interface RoleData {
    growthRoad?: Road;
  }
}

const ROAD = ActType.AdvancedRoad;
const deeds = Object.values(goals.growthRoad);
const places = deeds.map((_, at) => at + 1);

const rowOf = (type: number) => {
  const row = BaseAdvancedList.getInfo(type);
  need(row);
  return row;
};
/** The hero for sale is one form below the one that the road leads to. */
const heroOf = (target: number): number => Number(target) - 100;
const counts = (player: Player): number[] => deeds.map((deed) => done(player, deed, 'ever'));

function recordOf(player: Player): RoadRecord {
  const road = player.data.growthRoad;
  need(road);
  const { type, start = 0, before, taken } = road;
  const row = rowOf(type);
  const targets = [row.mission1_limit, row.mission2_limit, row.mission3_limit, row.mission4_limit].map(Number);
  const now = counts(player);
  const steps = targets.map((target, at) => (start ? Math.min(target, (now[at] ?? 0) - (before[at] ?? 0)) : 0));
  const stateOf = (prize: number, isReached: boolean): number =>
    taken.includes(prize) ? TAKEN : isReached ? READY : OPEN;
  const [e = OPEN, f = OPEN, g = OPEN, h = OPEN] = places.map((place, at) =>
    stateOf(place, start > 0 && player.now >= start + (WAITS[at] ?? 0) && steps[at] === targets[at]),
  );
  const [k = 0, l = 0, m = 0, n = 0] = steps;
  // Only what was claimed counts: the missions go when their common prize is taken.
  const o = places.filter((place) => taken.includes(place)).length;
  const isAtEnd = taken.includes(STAGE_PRIZE);
  // Whoever has had a hero's higher form has its portrait, even after letting it go.
  const p = Number(player.data.avatars.includes(Number(row.target_role)));
  return {
    a: type,
    b: Number(taken.includes(LAST_PRIZE)),
    c: isAtEnd ? LAST_GOAL : start ? MISSIONS : BOUGHT,
    d: start,
    ...{ e, f, g, h, k, l, m, n, o, p },
    i: stateOf(STAGE_PRIZE, o >= row.mission5_limit),
    j: stateOf(LAST_PRIZE, isAtEnd && p >= row.mission6_limit),
  };
}

function isDue(player: Player): boolean {
  if (!player.data.growthRoad) return false;
  const { e, f, g, h, i, j } = recordOf(player);
  return [e, f, g, h, i, j].includes(READY);
}
const isOver = ({ data }: Player): boolean => data.growthRoad?.taken.includes(LAST_PRIZE) ?? false;

/** Whether its icon stands in the town, and asks for attention. */
export const growthRoadIcon = (player: Player): AdvancedPush => {
  const isOpen = Number(eventsOf(player).has(ROAD));
  return { a: isOpen, b: isOpen, c: Number(isDue(player)) };
};

/** The road of a hero who was just bought, here or elsewhere. Everybody walks one of them, once. */
export function beginGrowthRoad(player: Player, hero: number): void {
  const row = Object.values(BaseAdvancedList.list).find(({ target_role }) => heroOf(target_role) === hero);
  if (!row || player.data.growthRoad) return;
  player.data.growthRoad = { type: row.type, before: [], taken: [] };
  begin(player, ROAD);
}

/** A hero to buy, and missions that lead to his higher form. It is offered for some days; whoever begins it keeps it. */
export const advancedRoad = {
  events: {
    [ROAD]: {
      isDue,
      isOver,
      icon: (player) => ({ a: 1, b: Number(player.data.growthRoad !== undefined), c: 0 }),
      did(player, deed) {
        if (!player.data.growthRoad?.start || !deeds.some((one) => one === deed) || !isDue(player)) return;
        player.game.push({ role: player.data.id }, ProtocolType.PUSH_DOPUSHADVANCED_DOWN, growthRoadIcon(player));
      },
    },
  },

  [ProtocolType.ADVANCEDROAD_BUYHERO_UP]: on({ type: id }, ({ type }, { player, award }) => {
    const hero = heroOf(rowOf(type).target_role);
    need(eventsOf(player).has(ROAD) && !player.data.growthRoad);
    const reward: RewardMap = { r: { [hero]: 1 } };
    needRoom(player, reward);
    player.pay({ d: PRICE });
    beginGrowthRoad(player, hero);
    award(reward);
  }),

  [ProtocolType.ADVANCEDROAD_ACCEPTMISSION_UP]: (_, { player }) => {
    const road = player.data.growthRoad;
    need(road);
    // It may be asked for again when the answer got lost.
    if (!road.start) Object.assign(road, { start: player.now, before: counts(player) });
  },

  [ProtocolType.ADVANCEDROAD_SHOWMISSON_UP]: (_, { player }): RoadRecord => recordOf(player),

  [ProtocolType.ADVANCEDROAD_GETPRIZE_UP]: on(
    { ty: oneOf(...places, STAGE_PRIZE, LAST_PRIZE) },
    ({ ty }, { player, award, push }): RoadRecord => {
      const { a: type, e, f, g, h, i, j } = recordOf(player);
      need([e, f, g, h, i, j][ty - 1] === READY, 'nothing');
      const { prize1, prize5, prize6 } = rowOf(type);
      const reward = readReward(ty === STAGE_PRIZE ? prize5 : ty === LAST_PRIZE ? prize6 : prize1) ?? {};
      player.data.growthRoad?.taken.push(ty);
      award(reward);
      push(ProtocolType.PUSH_DOPUSHADVANCED_DOWN, growthRoadIcon(player));
      return recordOf(player);
    },
  ),
} satisfies Feature;
