import type { RankReply, RankRow } from '#modules/crossserver/ranks/replies';
import type { Somebody } from './Game';
import type { Player } from './Player';

/** Longer lists nobody reads; the whole of a world fits in. */
const LISTED = 100;

/**
 * Everybody in the player's world by a number, the highest first. Who has none isn't ranked. `tell` says it where the
 * number itself wouldn't mean anything.
 */
export function ranking(
  player: Player,
  scoreOf: (one: Somebody) => number,
  tell: (score: number) => number | string = (score) => score,
): RankReply {
  const rows = player.game
    .people(player.data.world)
    .map((one) => ({ data: one.data, score: scoreOf(one) }))
    .filter(({ score }) => score > 0)
    .sort((one, other) => other.score - one.score || one.data.id - other.data.id)
    .map(({ data, score }, at): RankRow => ({
      a: data.id,
      b: data.level,
      c: data.nickname,
      d: data.avatar,
      e: at + 1,
      f: tell(score),
      gender: data.gender,
    }));
  return { ra: rows.slice(0, LISTED), rb: rows.find(({ a }) => a === player.data.id) };
}
