import type { Game, Somebody } from '#server/game/Game';
import { CAMPAIGN_LINEUP } from '#server/game/features/lineups';
import { need } from '#server/game/Refusal';
import { powerOf } from './fighters';
import { LINEUP, type Squad } from './teams';

// How replies tell of people in teams. The letters are the client's, and differ from reply to reply.

/** What settings are called. */
export const [ON, OFF] = [1, 2];
const PLACES = 6;

export const peopleOf = (game: Game, ids: readonly number[]): Somebody[] => ids.flatMap((uid) => game.read(uid) ?? []);

const lineupOf = ({ data }: Somebody) => data.lineups[LINEUP] ?? data.lineups[CAMPAIGN_LINEUP];
/** Who stands in each place of somebody's line-up, as `draw` tells it. */
export const heroesOf = <Drawn, Empty>(
  one: Somebody,
  draw: (role: number, level: number, place: number) => Drawn,
  empty: Empty,
): (Drawn | Empty)[] =>
  Array.from({ length: PLACES }, (_, place) => {
    const hero = one.data.heroes[lineupOf(one)?.heroes[place] ?? 0];
    return hero ? draw(hero.role, hero.level, place + 1) : empty;
  });
export const petOf = (one: Somebody): number => lineupOf(one)?.pets[0] ?? 0;
export const strip = (one: Somebody) => ({ tg: heroesOf(one, (b, c) => ({ b, c }), null), th: petOf(one) });

export const worldOf = (game: Game, { members }: Squad): number => game.read(members[0] ?? 0)?.data.world ?? 0;

function somebody(game: Game, uid: number): Somebody {
  const one = game.read(uid);
  need(one, 'nobody');
  return one;
}

/** Somebody who might come, or is asked to. */
export const guest = (game: Game, uid: number) => {
  const one = somebody(game, uid);
  const { level: a, nickname: b, avatar: d, world: f } = one.data;
  return { a, b, c: uid, d, e: powerOf(game, one, LINEUP), f, ...strip(one) };
};
