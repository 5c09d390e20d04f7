import { expect, it } from 'vitest';
import { BaseRoleSkinList, BaseVipMallList } from '#data/tables';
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
  // It comes with its pack, as long as that is for sale.
  const event = BaseVipMallList.getInfo(10_000_000 + card)?.act_id ?? 0;
  expect(player.ask(P.PAY_TRADE_UP, { a: 10_000_000 + card })).toEqual(refused);
  game.switches.events = [event];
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

const CARD = 1050707;
const dressed = (role: number, more = {}) => ({ role, card: CARD, cardHidden: true, ...more });
const stones = { p: { 2: 100_000, 18: 100, 28: 100 } };

it.each<[string, (number | object)[], (ids: number[]) => [request: number, fields: object][]]>([
  ['is released', [dressed(502), 503], ([urid]) => [[P.HERO_DECOMPOSEROLE_UP, { pv: 2, urids: `${urid}` }]]],
  [
    'is fused',
    [dressed(461), 445, 367, 368, 445],
    ([a, b, c, d, e]) => [[P.HERO_COMPOSE_UP, { rid: 561, attr: JSON.stringify([[a], [b], [c, d], [e]]) }]],
  ],
  [
    'is spent on a star',
    [{ role: 602, level: 100, tier: 6 }, dressed(502), 503, 504, 507],
    ([urid, ...others]) => [[P.HERO_UPGRADESTAR_UP, { urid, attr: JSON.stringify([others]) }]],
  ],
  ['goes back', [dressed(1002)], ([urid]) => [[P.HERO_GOBACK_UP, { pv: 2, urid }]]],
  [
    'becomes another',
    [dressed(502)],
    ([urid]) => [
      [P.MYSTICAL_COVERT_UP, { urid }],
      [P.MYSTICAL_SAVE_UP, { urid }],
    ],
  ],
])('gives the card back when the hero who wears it %s', (_, heroes, requests) => {
  const { player, ids } = play({ level: 60, heroes: heroes as never, rewards: stones });
  for (const [request, fields] of requests(ids)) expect(player.ask(request, fields)).toEqual(expect.any(Object));
  expect(player.ask(P.SKIN_USERRMBSKINLIST_UP)).toEqual([{ skin_id: CARD, num: 1 }]);
  expect(player.role.data.cards).toEqual({ [CARD]: 1 });
});
