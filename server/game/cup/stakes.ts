import { readReward } from '#data/PrizeParser';
import { BasePvpMatchStageList } from '#data/tables';
import * as words from '#data/words';
import type { StakeRecord, StakeReply } from '#modules/crossserver/cup/replies';
import type { Game } from '#server/game/Game';
import type { Player } from '#server/game/Player';
import { isBig, MATCHES, phaseOf } from './calendar';
import { type Cup, keep } from './Cup';
import { crowdFor, divisionOf, nextPairs } from './plan';

export const [PREDICTION, FLOWER, EGG] = [1, 2, 3] as const;
export type Kind = typeof PREDICTION | typeof FLOWER | typeof EGG;
const things = { [FLOWER]: 401, [EGG]: 402 };
/** Predictions of a player in a cup. */
const MOST = 5;
/** A right one pays its price and a fifth more. */
const PAYS = 1.2;
const LETTER = { title: words.cupPredictions422800, about: 2006 };
const RIGHT = words.youSawItComing422801;
const HOUR = 3600;

export const knockoutOf = (cup: Cup): 4 | 7 => (isBig(cup.number) ? 7 : 4);

const predictionsOf = ({ stakes }: Cup, by: number): number =>
  stakes.filter((stake) => stake.by === by && stake.kind === PREDICTION).length;

/** What spectators have given somebody for a round until now. */
export function stakesOn(game: Game, cup: Cup, round: number, on: number, by: number): StakeRecord {
  const phase = phaseOf(game, cup.number);
  const isNext = phase.kind === 'knockout' && divisionOf(cup, 1, 0).matches.length - MATCHES + 1 === round;
  // They come little by little, the last ones just before the match.
  const left = isNext ? (phase.until - game.now() / 1000) / (4 * HOUR) : 0;
  const crowd = crowdFor(cup, round, on, Math.max(0.1, Math.min(1, 1 - left)));
  const given = cup.stakes.filter((stake) => stake.on === on && stake.round === round);
  const [st, fl, eg] = [PREDICTION, FLOWER, EGG].map((kind, at) => {
    const all = given.filter((stake) => stake.kind === kind);
    return { a: (crowd[at] ?? 0) + all.length, b: all.filter((stake) => stake.by === by).length };
  }) as [StakeRecord['st'], StakeRecord['fl'], StakeRecord['eg']];
  return { st, fl, eg, abs: predictionsOf(cup, by) };
}

export interface Asked {
  kind: Kind;
  on: number;
  round: number;
  match: number;
  division: number;
}

/** Takes a stake on somebody whose match comes next; refused with `ok` 0 when there is no such match any more. */
export function stake(player: Player, cup: Cup, { kind, on, round, match, division }: Asked): StakeReply {
  const { game, data } = player;
  const next = divisionOf(cup, division, 0).matches.length - MATCHES + 1;
  const isOpen =
    phaseOf(game, cup.number).kind === 'knockout' &&
    match === knockoutOf(cup) &&
    round === next &&
    nextPairs(cup, division).some((pair) => pair[1] && pair.some((one) => one?.id === on)) &&
    (kind !== PREDICTION || predictionsOf(cup, data.id) < MOST);
  if (!isOpen) return { ok: 0, uid: on, ty: kind, data: { a: 0, b: 0 } };
  const price =
    kind === PREDICTION
      ? (readReward(BasePvpMatchStageList.getDiamondCostData(match, round)) ?? {})
      : { p: { [things[kind]]: 1 } };
  player.pay(price);
  cup.stakes.push({ by: data.id, on, round, kind, cost: price.d ?? 0 });
  keep(game, cup);
  const { st, fl, eg, abs } = stakesOn(game, cup, round, on, data.id);
  const { a, b } = { [PREDICTION]: st, [FLOWER]: fl, [EGG]: eg }[kind];
  return { ok: 1, uid: on, ty: kind, data: { a, b, ...(kind === PREDICTION && { c: abs }) } };
}

/** Pays for all right predictions of rounds that are over, each once. */
export function settleStakes(game: Game, cup: Cup, rounds: number): boolean {
  const over = cup.stakes.filter((one) => !one.isSettled && one.round <= rounds);
  const won = new Map<number, number>();
  for (const one of over) {
    one.isSettled = true;
    const isRight = [1, 2].some((division) =>
      divisionOf(cup, division, 0).matches[MATCHES + one.round - 1]?.some(({ winner }) => winner.id === one.on),
    );
    if (one.kind === PREDICTION && isRight) won.set(one.by, (won.get(one.by) ?? 0) + Math.floor(one.cost * PAYS));
  }
  for (const [id, d] of won) game.player(id)?.mail({ ...LETTER, text: [RIGHT, d], gifts: { d } });
  return over.length > 0;
}
