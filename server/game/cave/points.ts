import type { RewardMap } from '#data/PrizeParser';
import { MokuPoinTypeCons as Kind } from '#modules/modes/cave/cavePlans';
import { BaseDungeonBuffPoolList } from '#data/tables';
import { Operation, type PointReply } from '#modules/modes/cave/replies';
import { below } from '#server/fight/random';
import type { Call } from '#server/game/feature';
import { need } from '#server/game/Refusal';
import { fightAt, foesAt } from './fights';
import type { CaveMap } from './map';
import { merchant } from './merchants';
import type { CaveSeason } from './state';

/** Somebody does something at a point that they may enter. */
export interface Visit {
  call: Call;
  cave: CaveSeason;
  map: CaveMap;
  point: number;
  /** What waits there: a mystery has turned into something by now. */
  kind: number;
  operation: number;
}
/** Tells what comes of it. With `g: 1` the point is passed. */
export type Rule = (visit: Visit) => Pick<PointReply, 'f' | 'g' | 'i' | 'j' | 'k' | 'l' | 'n' | 'o' | 'q' | 'r'>;

/** What lies in the chests on the way. */
const finds: readonly RewardMap[] = [{ g: 10_000 }, { p: { 1: 3000 } }, { p: { 2: 30 } }, { p: { 4: 1 } }];
const WHEEL = 8;
/** The screen has room for this many different boosts. */
const MOST_BOOSTS = 6;

const chest: Rule = ({ call: { game, award }, operation }) => {
  need(operation === Operation.ENTER);
  const reward = finds[below(game.random, finds.length)]!;
  award(reward);
  return { g: 1 };
};

const potion: Rule = ({ cave, operation }) => {
  need(operation === Operation.ENTER);
  cave.potions += 1;
  return { i: cave.potions, g: 1 };
};

const foes: Rule = (visit) => {
  if (visit.operation === Operation.ENTER) return { j: foesAt(visit) };
  need(visit.operation === Operation.FIGHT);
  return fightAt(visit);
};

/**
 * Those who hold as many boosts as there is room for only get more of the same, even if they have looked at the wheel before they
 * won the last of them elsewhere.
 */
function wheelAt({ call: { game }, map, point }: Visit): number[] {
  const held = map.boosts.map(([boost]) => boost);
  const left =
    held.length < MOST_BOOSTS ? Object.values(BaseDungeonBuffPoolList.list).map(({ buff_id }) => buff_id) : held;
  const known = map.wheels[point];
  if (known?.every((boost) => left.includes(boost))) return known;
  return (map.wheels[point] = Array.from({ length: WHEEL }, () => left[below(game.random, left.length)]!));
}

const wheel: Rule = (visit) => {
  const { call, map, operation } = visit;
  const q = wheelAt(visit);
  if (operation === Operation.ENTER) return { q };
  need(operation === Operation.DRAW);
  const r = q[below(call.game.random, q.length)]!;
  const known = map.boosts.find(([boost]) => boost === r);
  if (known) known[1] += 1;
  else map.boosts.push([r, 1]);
  return { q, r, n: map.boosts, g: 1 };
};

/** By what waits at a point. */
export const rules: Record<number, Rule> = {
  [Kind.BUSINESSMAN]: merchant,
  [Kind.SENIRO_BUSINESSMAN]: merchant,
  [Kind.TREASURE_CHEST]: chest,
  [Kind.ADD_HP]: potion,
  [Kind.ENEMY]: foes,
  [Kind.ELITE_ENEMY]: foes,
  [Kind.BOSS]: foes,
  [Kind.TURNTABLE_BUFF]: wheel,
};

/** What a mystery may turn out to be. */
export const mysteries = [Kind.BUSINESSMAN, Kind.TREASURE_CHEST, Kind.ADD_HP, Kind.ENEMY, Kind.TURNTABLE_BUFF];
