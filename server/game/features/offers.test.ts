import { expect, it } from 'vitest';
import { ActType as A } from '#data/ActType';
import { ProtocolType as P } from '#net/ProtocolType';
import { DAY } from '#server/days';
import { ownDay } from '#server/game/calendar/runs';
import { play } from '#server/game/testPlayer';

/** A player who goes from day to day, what they are offered of some events, and how they pay for it. */
function visit(level: number, events: readonly number[]) {
  const { game, player, pass } = play({ level });
  const { role } = player;
  return {
    player,
    role,
    listed: () =>
      (player.ask(P.ACTIVITY_SHOW_UP).lst as { a: number }[])
        .map(({ a }) => a)
        .filter((event) => events.includes(event)),
    goTo(own: number) {
      pass((own - ownDay(role)) * DAY);
      player.ask(P.USER_LOGINAFTER_UP);
    },
    buy: (product: number) => game.paid(player.ask(P.PAY_TRADE_UP, { a: product }).c, ''),
  };
}

it('opens a pack for what was reached from the fourth day on, one a week, and tells of it once', () => {
  const { player, role, listed, goTo, buy } = visit(20, [3003, 3004, 3005, 3006, 3008]);
  const told = (level: number) => {
    player.frames.length = 0;
    while (role.data.level < level) role.give({ e: 1000 });
    return [player.last(P.PUSH_DOPUSHLEVELACT_DOWN), listed()];
  };
  expect(told(24)).toEqual([undefined, []]);
  goTo(4);
  expect([player.last(P.PUSH_DOPUSHLEVELACT_DOWN), listed()]).toEqual([undefined, [3003]]);
  expect(told(32)).toEqual([undefined, [3003]]);
  expect([buy(30_031), listed()]).toEqual([true, []]);
  // What was reached so long ago is forgotten.
  goTo(11);
  expect(told(48)).toEqual([{ act_id: 3005, level: 48 }, [3005]]);
  goTo(13);
  expect(listed()).toEqual([]);
});

it('opens the stage pack with the stage that it praises, and tells of it', () => {
  const strong = [601, 602, 603, 607, 615].map((role) => ({ role, level: 110, tier: 6 }));
  const { player, pass } = play({ level: 27, stage: 28, heroes: strong });
  pass(4 * DAY);
  const win = (fsid: number) => {
    player.ask(P.SCENE_FIGHT_UP, { ty: 1, fsid });
    const told = player.last(P.PUSH_DOPUSHACTGIFTS_DOWN);
    player.ask(P.SCENE_HOOK_UP, { hsid: fsid + 1 });
    return [player.role.data.campaign.passed, told];
  };
  expect([win(29), win(30)]).toEqual([
    [29, undefined],
    [30, { act_id: A.GiftPackGuanKa }],
  ]);
});

it('has a hero for the first top-up, another a week later, and gifts for all that is paid meanwhile', () => {
  const events = [A.FirstCharge, A.FirstRecharge, A.SecondCharge];
  const { player, role, listed, goTo, buy } = visit(20, events);
  const heroes = (id: number) => Object.values(role.data.heroes).filter(({ role: one }) => one === id).length;
  const track = () => player.ask(P.ACTIVITY_DETAIL_UP, { aid: A.FirstRecharge });
  const claim = (aiid: number) => player.ask(P.ACTIVITY_GOTPRIZES_UP, { aid: A.FirstRecharge, aiid });
  goTo(3);
  expect([listed(), claim(20_101)]).toEqual([[A.FirstCharge, A.FirstRecharge], expect.any(Number)]);
  // 30, and 68 three days later.
  buy(4);
  goTo(6);
  buy(5);
  expect([heroes(532), track()]).toMatchObject([1, { recharge: 98, days: 1 }]);
  goTo(10);
  expect([listed(), track().days]).toEqual([[A.FirstRecharge, A.SecondCharge], 5]);
  expect([claim(20_105), claim(20_105)]).toEqual([expect.anything(), expect.any(Number)]);
  expect([heroes(502), buy(30_071), heroes(524), listed()]).toEqual([1, true, 1, [A.FirstRecharge]]);
});

it('goes on with the chain of legends in the season after a purchase', () => {
  const { listed, goTo, buy } = visit(30, [3062, 3063, 3064]);
  const [first, season] = [25, 56];
  goTo(first);
  expect(listed()).toEqual([3062]);
  goTo(first + season);
  expect([listed(), buy(30_621), listed()]).toEqual([[3062], true, []]);
  goTo(first + 2 * season);
  expect(listed()).toEqual([3063]);
});
