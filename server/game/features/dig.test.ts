import { expect, it } from 'vitest';
import { ActType } from '#data/ActType';
import { FunctionType } from '#data/FunctionType';
import { ProtocolType as P } from '#net/ProtocolType';
import { DAY } from '#server/days';
import { play } from '#server/game/testPlayer';

it('rests when the last place of the last layer was dug', () => {
  const { player, pass } = play({ level: 30, rewards: { p: { 38: 5 } } });
  const { role } = player;
  // The first season's third week.
  pass(31 * DAY);
  const dig: number[] = [ActType.TreasureDig, ActType.TreasureMission, ActType.TreasureGift];
  const listed = (): number[] =>
    player.ask(P.ACTIVITY_SHOW_UP).lst.flatMap(({ a }: { a: number }) => (dig.includes(a) ? a : []));
  const dug = Object.fromEntries(Array.from({ length: 35 }, (_, at) => [at + 1, [1801 + at, 0] as [number, number]]));
  role.data.dig = { layer: 18, grand: 7, found: false, dug, won: {} };
  expect(listed()).toEqual(dig);
  expect(player.ask(P.NEWDGFLOP_USERFLOP_UP, { place: 36, checkpoint: 18 })).toMatchObject({ d: 1, e: 36 });
  expect(listed()).toEqual([]);
  expect(role.game.redPoints[FunctionType.TREASURE]?.(role)).toBe(false);
});
