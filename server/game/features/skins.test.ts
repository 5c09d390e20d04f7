import { expect, it } from 'vitest';
import { BaseRoleSkinList } from '#data/tables';
import { ProtocolType as P } from '#net/ProtocolType';
import { play } from '#server/game/testPlayer';

it('dresses heroes: one card for one hero, and the look that he was born with for nothing', () => {
  const { game, player, ids } = play({ heroes: [10507, 10507, 502] });
  const [first, second, other] = ids;
  const card = Object.values(BaseRoleSkinList.GetSpecialList()).find((row) => row.b_role_id === 10507)?.skin_id ?? 0;
  const wear = (urid: number | undefined, ty: number, skin_id = card) =>
    player.ask(P.SKIN_SKINROLEEQUIP_UP, { urid, ty, skin_id });
  const held = () => player.ask(P.SKIN_USERRMBSKINLIST_UP);
  const refused = expect.any(Number);

  expect(wear(first, 1)).toEqual(refused);
  // It comes with its pack.
  game.paid(player.ask(P.PAY_TRADE_UP, { a: 10_000_000 + card }).c, '');
  expect(wear(other, 1)).toEqual(refused);
  expect(wear(first, 1)).toEqual({ a: first, b: { a: 0, b: card, c: 0 } });
  expect([wear(second, 1), held()]).toEqual([refused, [{ skin_id: card, num: 1 }]]);
  // A worn card can't be taken apart.
  expect(player.ask(P.SKIN_SKINDECOMPOSE_UP, { skin_id: card })).toEqual(refused);
  wear(first, 2);
  expect(wear(second, 1)).toMatchObject({ b: { b: card } });

  const looks = player.ask(P.SKIN_SKINROLELISTSHOW_UP, { urid: first });
  expect(looks.b).toEqual([{ a: 1050700, b: 1, c: 1, d: 0 }]);
  expect(wear(first, 0, 1050700)).toEqual({ a: first, b: { a: 0, b: 0, c: 0 } });
});
