import { expect, it } from 'vitest';
import { ProtocolType as P } from '#net/ProtocolType';
import { DAY } from '#server/days';
import { play } from '#server/game/testPlayer';

const [EARTH, WIND] = [3, 4];
const [BADGE, STAR] = [26, 27];
const [SWEEP, FIGHT] = [1, 2];

function visit(level = 100, diamonds = 0) {
  const start = {
    level: 60,
    heroes: [502, 504, 507, 511].map((role) => ({ role, level, tier: 5 })),
    rewards: { d: diamonds },
  };
  const { player, ids, pass } = play(start);
  const [one = 0, two = 0, three = 0, fire = 0] = ids;
  const { role } = player;
  const stand = (camp: number, ...heroes: number[]): void =>
    void (role.data.lineups[17 + camp] = { heroes: [...heroes, 0, 0, 0].slice(0, 6), pets: [0] });
  stand(WIND, one, two, three);
  return {
    ...{ player, role, pass, stand, fire, team: [one, two, three] },
    all: () => player.ask(P.LINEUPCHALLENGE_SHOWLINEUPCHALLENGE_UP),
    camp: (lineup_type = WIND) => player.ask(P.LINEUPCHALLENGE_SHOWCHALLENGELIST_UP, { lineup_type }),
    fight: (check_id: number, check_child_id: number, lineup_type = WIND) =>
      player.ask(P.SCENE_FIGHT_UP, { ty: 11, lineup_type, check_id, check_child_id }),
    sweep: (check_id: number, sweep_num: number) =>
      player.ask(P.LINEUPCHALLENGE_SWEEPLINEUPCHALLENGE_UP, { lineup_type: WIND, check_id, sweep_num }),
    buy: (buy_type: number, buy_num: number) =>
      player.ask(P.LINEUPCHALLENGE_BUYLINEUPCHALLENGECARD_UP, { buy_type, buy_num }),
  };
}

it('leads through a camp fight by fight, for heroes of its element', () => {
  const { player, role, pass, stand, fire, team, all, camp, fight, sweep } = visit();
  expect(all()).toEqual({ a: 1, b: 3, c: 0, d: [] });
  expect(camp()).toEqual({ a: 1, b: 0, d: 1, e: WIND, f: 1, g: [[[106, 0.1, 502]], [106, 0.1, 503]] });
  // Until the player has chosen, the strongest of its element are proposed.
  delete role.data.lineups[17 + WIND];
  const { pos } = player.ask(P.HERO_SHOWEMBATTLE_UP, { ty: 17 + WIND });
  expect(new Set(pos)).toEqual(new Set([0, ...team]));
  stand(EARTH, ...team);
  stand(WIND, ...team, fire);
  expect([fight(1, 1, EARTH), fight(1, 1), fight(1, 2), fight(2, 1), fight(1, 1, 7)]).toEqual([
    ...[190433, 190433],
    ...[30001, 30001, 30001],
  ]);
  stand(WIND, ...team);
  expect([1, 2, 3].map((at) => fight(1, at).won)).toEqual([1, 1, 1]);
  expect([fight(2, 1), all(), role.count('p', BADGE)]).toEqual([202343, { a: 1, b: 0, c: 0, d: [{ a: 4, b: 1 }] }, 36]);
  expect([sweep(2, 1), sweep(1, 2), JSON.parse(sweep(1, 1).d).p, sweep(1, 1)]).toEqual([
    ...[30001, 202342],
    { [BADGE]: 24 },
    202342,
  ]);

  // Coupons gather while nobody comes, up to ten. Every third stage pays more.
  pass(9 * DAY);
  expect(all()).toMatchObject({ a: 9, b: 10 });
  role.data.camps![WIND]!.cleared = 2;
  expect([1, 2, 3].map((at) => 'additional_prizes' in fight(3, at))).toEqual([false, false, true]);
  expect([role.count('p', STAR), role.data.deeds?.ever.campStage]).toEqual([3, 2]);
  Object.assign(role.data.camps![WIND]!, { cleared: 20 });
  expect([camp(), fight(20, 3), fight(21, 1)]).toMatchObject([{ a: 0, b: 20, f: 0 }, 30001, 30001]);
});

it('has foes who tire of winning, and coupons that cost more each time', () => {
  const { role, pass, all, camp, fight, buy } = visit(1, 10_000);
  role.data.camps = { [WIND]: { cleared: 15, won: 1, foes: 0.93 } };
  expect([fight(16, 2).won, camp().d, fight(16, 2).won, camp().d]).toEqual([0, 0.91, 0, 0.9]);
  expect(role.data.campCoupons?.fight).toBe(1);

  const price = (kind: number, count: number): number => {
    const { diamonds } = role.data;
    return buy(kind, count).a === undefined ? NaN : diamonds - role.data.diamonds;
  };
  expect([price(SWEEP, 4), price(SWEEP, 1), price(SWEEP, 6), price(SWEEP, 5), price(SWEEP, 1)]).toEqual([
    ...[500, 200, NaN],
    ...[1500, NaN],
  ]);
  expect([price(FIGHT, 10), price(FIGHT, 100), price(FIGHT, -1), price(FIGHT, 1.5)]).toEqual([300, NaN, NaN, NaN]);
  expect(all()).toMatchObject({ a: 11, b: 11, c: 10 });
  // What is held above ten stays, and a new week sells anew.
  pass(7 * DAY);
  expect([all(), price(SWEEP, 1)]).toMatchObject([{ a: 11, b: 11, c: 0 }, 100]);
});
