import { expect, it } from 'vitest';
import { ProtocolType as P } from '#net/ProtocolType';
import { DAY } from '#server/days';
import { addMonth, SMALL_CARD } from '#server/game/monthCards';
import { play } from '#server/game/testPlayer';

const [PACKS, TRACK, NOTHING] = [110, 912, 21710];

const week = (aid: number) => {
  const { player, pass } = play({ level: 40 });
  const detail = () => player.ask(P.ACTIVITY_DETAIL_UP, { aid });
  return {
    ...{ pass, detail, role: player.role },
    states: () => detail().lst.map(({ b }: { b: number }) => b),
    claim: (place: number) => player.ask(P.ACTIVITY_GOTPRIZES_UP, { aid, aiid: aid * 100 + place }),
    listed: () => player.ask(P.ACTIVITY_SHOW_UP).lst.find(({ a }: { a: number }) => a === aid),
  };
};

it('has a pack for everybody, one for VIPs and one with each monthly card', () => {
  const { role, pass, states, claim, listed } = week(PACKS);
  expect([listed(), claim(1)]).toEqual([undefined, NOTHING]);
  pass(7 * DAY);
  expect([states(), listed().e]).toEqual([[1, 0, 0, 0], 1]);
  expect([claim(2), claim(1).aid, claim(1), listed().e]).toEqual([NOTHING, PACKS, NOTHING, 0]);
  role.data.vip = 1;
  addMonth(role, SMALL_CARD);
  expect(states()).toEqual([2, 1, 1, 0]);
});

it('opens a gift on each day after enough was topped up, also when the week is over', () => {
  const { role, pass, detail, states, claim, listed } = week(TRACK);
  role.data.paid = 600;
  pass((14 + 5 * 7 + 5) * DAY);
  role.did('topUp', 6800);
  expect([detail().recharge, states(), listed().h]).toEqual([68, [0, 0, 0, 0, 0], { a: 68 }]);
  role.did('topUp', 3000);
  expect([claim(1).days, claim(2), claim(1)]).toEqual([1, NOTHING, NOTHING]);
  pass(4 * DAY);
  // What is paid after the week doesn't count any more.
  role.did('topUp', 3000);
  expect([detail().recharge, states(), listed().e]).toEqual([98, [2, 1, 1, 1, 1], 1]);
  claim(5);
  expect(Object.values(role.data.heroes).some(({ role }) => role === 502)).toBe(true);

  const late = week(TRACK);
  late.role.data.paid = 600;
  late.pass((14 + 5 * 7 + 6) * DAY);
  late.role.did('topUp', 6800);
  expect(late.listed().h).toEqual({ a: 68 });
  late.pass(DAY);
  expect(late.listed()).toBeUndefined();
});
