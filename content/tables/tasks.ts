/*
 * Turns short hand-written lists into table rows for achievements, daily tasks, check-ins, timed
 * gifts, dispatches, the boot camp, invitations and the Hero Road. Prizes are written as strings
 * such as "diamonds 10, item 5" and go through `rewards`. Where a row has a text of its own, the
 * text is put into the shared `Texts` under an area and a number, and the row keeps the id that
 * comes back; a second text with the same area and number replaces the first. Many row ids are
 * worked out from places in the lists, so an entry put in the middle renumbers those after it.
 */
import { phrase } from '#content/texts/phrases';
import { type Text, type Texts, textId } from '#content/texts/texts';
import type { Row } from './archive';
import { goalText } from './goals';
import { rewardMap, rewards } from './rewards';
import { stageName } from './stages';
import { type MakeTables, range, roundish } from './tables';
import { featureName } from './unlocks';

/** Achievements of the five tabs. `kind` decides where their button leads; each step follows the one before. */
const ladders: {
  /**
   * Becomes `ach_type` and the thousands of the row's id, so a ladder moved to another tab gets
   * new ids.
   */
  tab: number;
  kind: number;
  /**
   * `goal.stage` is the one key treated apart: its text gets the name of a stage instead of the
   * bare number.
   */
  goal: string | number;
  /**
   * What has to be reached, in rising order; each number makes one row.
   */
  steps: number[];
  /**
   * Gets the step's place in its ladder, counted from 1, not the number to be reached.
   */
  prize: (step: number) => string;
}[] = [
  {
    tab: 1,
    kind: 31,
    goal: 'goal.heroes',
    steps: [5, 10, 20, 30, 40, 50, 60],
    // The third step, 20 heroes, has i = 3 and so pays 54 diamonds and item 4 x3.
    prize: (i) => `diamonds ${18 * i}, item 4 x${i}`,
  },
  {
    tab: 1,
    kind: 31,
    goal: 'goal.heroStar',
    steps: [4, 5, 6, 7, 8, 9, 10, 12, 14],
    // Only the diamonds grow here: the ninth step, 14 stars, pays 216 of them and the same item 5
    // as the first.
    prize: (i) => `diamonds ${24 * i}, item 5`,
  },
  {
    tab: 1,
    kind: 31,
    goal: 'goal.heroLevel',
    steps: [20, 40, 60, 80, 100, 140, 180, 220, 300],
    prize: (i) => `gold ${20000 * i}, diamonds ${12 * i}`,
  },
  { tab: 1, kind: 6, goal: 'goal.release', steps: [5, 20, 50, 100, 300], prize: (i) => `item 3 x${50 * i}` },
  { tab: 1, kind: 58, goal: 23244, steps: [1, 10, 50, 100, 300], prize: (i) => `item 18 x${5 * i}` },
  {
    tab: 2,
    kind: 20,
    goal: 'goal.make',
    steps: [3, 10, 30, 100, 300, 600],
    prize: (i) => `gold ${15000 * i}, item 10012`,
  },
  {
    tab: 3,
    kind: 22,
    goal: 'goal.stage',
    steps: [5, 10, 20, 35, 50, 70, 100, 150, 200, 300, 400, 500, 600, 700, 850],
    // This is the seventh ladder, so its fifteen steps get the ids 3601 to 3615. A ladder has room
    // for 99 steps within its hundred.
    prize: (i) => `diamonds ${18 * i}, item 2 x${20 * i}`,
  },
  {
    tab: 3,
    kind: 44,
    goal: 'goal.tower',
    steps: [10, 25, 50, 100, 200, 300, 400, 600, 850],
    prize: (i) => `diamonds ${18 * i}, item 4 x2`,
  },
  {
    tab: 4,
    kind: 10,
    goal: 'goal.arena',
    steps: [5, 20, 60, 150, 400],
    prize: (i) => `item 9 x${2 * i}, diamonds ${12 * i}`,
  },
  { tab: 4, kind: 11, goal: 'goal.arenaWin', steps: [3, 15, 50, 120, 300], prize: (i) => `item 16 x${50 * i}` },
  { tab: 4, kind: 60, goal: 'goal.shop', steps: [3, 10, 30, 100], prize: (i) => `gold ${20000 * i}` },
  { tab: 5, kind: 70, goal: 'goal.friends', steps: [1, 5, 10, 20], prize: (i) => `item 13 x${10 * i}` },
  {
    tab: 5,
    kind: 71,
    goal: 'goal.gift',
    steps: [5, 30, 100, 300],
    prize: (i) => `item 13 x${10 * i}, diamonds ${6 * i}`,
  },
];

/**
 * Joins three groups whose ids must not meet: the VIP levels have 21 to 33, the single ones 111,
 * 122 and 123, and the ladders begin above 1000.
 */
function achievementRows(texts: Texts): Row[] {
  // The row's id is also the number of its text, so a clash of ids would lose a name as well.
  const row = (id: number, text: Text, rest: Row): Row => ({
    ach_id: id,
    ach_name: texts.add('achievement', id, text),
    ...rest,
  });
  // Flattens the ladders into one list, a row for each step; `i` is the ladder's place among all
  // ladders, not within its tab.
  const steps = ladders.flatMap((ladder, i) =>
    ladder.steps.map((n, k) => {
      // The hundreds come from the ladder's place modulo ten: the shop ladder, at index 10 in tab
      // 4, starts at 4001, and friends, at index 11 in tab 5, at 5101. Two ladders of the same tab
      // must therefore not stand ten places apart.
      const id = 1000 * ladder.tab + 100 * (i % 10) + k + 1;
      // Each row points to the id after its own and the last one to 0, which ends the chain; this
      // holds because the steps of a ladder have consecutive ids.
      return row(id, goalText(ladder.goal, ladder.goal === 'goal.stage' ? stageName(n) : n), {
        ach_type: ladder.tab,
        ach_type_id: ladder.kind,
        next_ach_id: k + 1 < ladder.steps.length ? id + 1 : 0,
        ach_limit: n,
        ach_prize: rewards(ladder.prize(k + 1)),
      });
    }),
  );
  // VIP 1 has the id 21 and leads to 22, and VIP 13 ends the chain with 0. The VIP table reckons
  // the same `20 + vip` for its `achievement_id`, so both must change together.
  const vips = range(1, 13).map((vip) =>
    row(20 + vip, goalText('goal.vip', vip), {
      ach_type: 4,
      next_ach_id: vip < 13 ? 21 + vip : 0,
      ach_limit: vip,
      ach_prize: rewards(`diamonds ${30 * vip}, item 5 x${vip}`),
    }),
  );
  // These stand alone, without a `next_ach_id`. The kind equals the id except in the last, whose
  // kind is 63.
  const once = [
    row(111, phrase('goal.account'), {
      ach_type: 5,
      ach_type_id: 111,
      ach_limit: 1,
      ach_prize: rewards('diamonds 60, item 4 x2'),
    }),
    row(122, phrase('goal.rename'), { ach_type: 5, ach_type_id: 122, ach_limit: 1, ach_prize: rewards('diamonds 30') }),
    row(123, phrase('goal.gender'), { ach_type: 5, ach_type_id: 63, ach_limit: 1, ach_prize: rewards('diamonds 30') }),
  ];
  return [...vips, ...once, ...steps];
}

/** The day's tasks; their number decides where their button leads. Kind 1 pays gold by level, kind 2 essence. */
const daily: { id: number; goal: string | number; times: number; kind?: number; prize?: string }[] = [
  { id: 1, goal: 23245, times: 1, prize: 'diamonds 10' },
  { id: 2, goal: 'goal.gold', times: 1, kind: 1 },
  { id: 3, goal: 'goal.gift', times: 3, prize: 'diamonds 10' },
  { id: 4, goal: 23243, times: 1, prize: 'diamonds 10' },
  { id: 5, goal: 23242, times: 2, kind: 2 },
  { id: 6, goal: 'goal.dispatch', times: 2, prize: 'diamonds 10' },
  { id: 7, goal: 'goal.market', times: 1, prize: 'diamonds 10' },
  { id: 8, goal: 'goal.grand', times: 1, prize: 'diamonds 10' },
  { id: 9, goal: 'goal.arena', times: 2, prize: 'item 9 x6' },
  { id: 10, goal: 'goal.fight', times: 3, prize: 'diamonds 10' },
  { id: 99, goal: 'goal.chest', times: 5, prize: 'diamonds 20, item 5' },
];

/** Ways to get what makes stronger, by feature; titles are messages or names of items. */
const advice: { title: number; features: number[] }[] = [
  { title: textId('resource', 2), features: [26, 27, 30, 19] },
  { title: textId('resource', 3), features: [8, 28, 4, 32] },
  { title: 20023, features: [28, 17, 16, 24] },
  { title: textId('prop', 1), features: [4, 28, 26, 17] },
  { title: textId('prop', 2), features: [4, 28, 17] },
  { title: 320008, features: [4, 6, 17] },
  { title: 20348, features: [201, 29, 17] },
  { title: 21319, features: [300, 301, 24] },
  { title: textId('prop', 28), features: [1000, 303, 24] },
  { title: 23262, features: [7, 22, 16] },
  { title: 23263, features: [6, 4] },
];

/** The round of thirty check-ins; later rounds pay more. On the first round's third day a hero comes along. */
const checkIn = (round: number, day: number): string => {
  // Must come before the other rules, or day 3 would pay item 2 like any later third day.
  if (round === 1 && day === 3) return 'hero 444';
  // Day 30 can be divided by 10 and by 5 as well, so the rarer case has to be asked first.
  if (day === 30) return 'fragment 10 x50';
  // Reached by days 10 and 20 only.
  if (day % 10 === 0) return 'item 17 x2';
  // Leaves days 5, 15 and 25, since the tens have returned already.
  if (day % 5 === 0) return 'item 5 x2';
  // From the sixth round on the prizes grow no more.
  const more = Math.min(round, 6);
  // For the days with remainder 1 by five: days 1, 11 and 21 give item 1, days 6, 16 and 26 give
  // gold. Day 6 of round 2 pays 40000 gold.
  const first = day % 10 === 1 ? `item 1 x${6000 * more}` : `gold ${20000 * more}`;
  // The remainder picks the entry. Remainder 0 has returned above, so the empty string merely
  // keeps the others in their places. Day 8 of round 2 has remainder 3 and pays item 2 x60.
  return ['', first, 'diamonds 50', `item 2 x${30 * more}`, 'item 4 x2'][day % 5] ?? '';
};

/** Gifts for staying: minutes, and what they hold. The tutorial shows the first; the fourth brings Van Drelren. */
const staying: [number, string][] = [
  [0, 'gold 8000, item 1 x3000'],
  [12, 'item 10011 x2, diamonds 20'],
  [25, 'item 4 x2, gold 15000'],
  [45, 'fragment 10403 x30'],
  [75, 'item 5, item 2 x30'],
  [120, 'item 5, diamonds 100'],
];

/** By their stars: how long heroes are away, how many go, and how many stars one of them needs. */
const dispatches = [
  { star: 3, finish_hours: 3, role_num: 2, star_r: 3 },
  { star: 4, finish_hours: 4, role_num: 3, star_r: 4 },
  { star: 5, finish_hours: 6, role_num: 3, star_r: 4 },
  { star: 6, finish_hours: 8, role_num: 4, star_r: 5 },
  { star: 7, finish_hours: 9, role_num: 4, star_r: 5 },
  { star: 8, finish_hours: 10, role_num: 4, star_r: 5 },
];

/**
 * Makes four missions for each number of stars, alike in their needs and different in their prize;
 * `needs` carries the remaining columns over by their own names.
 */
const dispatchRows = (texts: Texts): Row[] =>
  dispatches.flatMap(({ star, ...needs }) =>
    [`gold ${6500 * star}`, `item 1 x${3200 * star}`, `diamonds ${4 * star}`, `fragment 20 x${2 * star}`].map(
      (prize, at): Row => {
        // Three stars give 301 to 304, so each number of stars has a hundred to itself.
        const mission_id = star * 100 + at + 1;
        // Spreads seven stories over the missions so that the four of one star differ: three stars
        // get the stories 6, 1, 3 and 5.
        const story = ((star + 2 * (at + 1)) % 7) + 1;
        // Several missions share a story. Adding it again is harmless, because the same number
        // gets the same text.
        const title = texts.add('dispatch', story, phrase(`dispatch.${story}`));
        // A mission of three stars costs 15 diamonds, whichever of the four prizes it has.
        return { mission_id, star, title, ...needs, spend_diamond: 5 * star, prizes: rewards(prize) };
      },
    ),
  );

/** What the boot camp sells for diamonds; of the last three, one may be chosen. */
const offer = (id: number, day: number, goods: string, price: number): Row => ({
  mission_id: id,
  mission_type: 13,
  mission_order: id - 21300,
  mission_name: 302279,
  mission_limit: JSON.stringify({ limit: 3, cur_price: price, ori_price: price * 2 }),
  mission_params: JSON.stringify({ days: day }),
  mission_prizes: rewards(goods),
  mission_prizes_preview: rewards(goods),
});
/** The heroes of the growth road, and what it brings them. They stand first. */
const choice = (id: number, hero: number): Row => ({
  ...offer(id, 10, `hero ${hero}`, 1200),
  mission_order: 0,
  mission_limit: JSON.stringify({ limit: 1, cur_price: 1200, ori_price: 2400 }),
  mission_prizes_preview: rewards(`item 2 x200, fragment ${hero} x50, item 17 x5, item 5 x10`),
  act_spec_type: 1,
});
/**
 * Made once when the module loads, as no text has to be collected for it. The ids 21301 to 21306
 * turn into the orders 1 to 6, while the choices put 0 over theirs. The second argument is the
 * day, the last one the price; the first offer costs 125 and shows 250 as its original price.
 */
const campOffers = [
  offer(21301, 1, 'item 5', 125),
  offer(21302, 2, 'item 2 x200', 100),
  offer(21303, 3, 'item 10013', 80),
  offer(21304, 5, 'item 17', 150),
  offer(21305, 7, 'item 5 x3', 350),
  offer(21306, 9, 'fragment 10 x25', 450),
  choice(21311, 518),
  choice(21312, 504),
  choice(21313, 526),
];

/** The boot camp: tracks of missions, one for each of the ten days, and bounties with five chests each. */
function campRows(texts: Texts): { missions: Row[]; types: Row[] } {
  // Each list has ten targets, and the place of a target is its day. A track without a `goal` gets
  // 0 as the name of its missions.
  const tracks: { type: number; targets: number[]; goal?: string }[] = [
    { type: 1, targets: [10, 14, 18, 22, 26, 30, 34, 38, 42, 46] },
    { type: 2, targets: [3000, 6000, 9000, 12000, 15000, 18000, 21000, 24000, 27000, 30000] },
    { type: 3, targets: [10, 20, 40, 60, 80, 100, 115, 130, 145, 160], goal: 'goal.stage' },
    { type: 4, targets: [5, 15, 25, 35, 45, 55, 65, 80, 95, 110] },
    { type: 5, targets: [1, 2, 3, 4, 5, 6, 7, 8, 9, 10], goal: 'goal.heroes' },
    { type: 6, targets: [1000, 1050, 1100, 1150, 1200, 1260, 1320, 1380, 1440, 1500] },
  ];
  // Gives the prize of a day in a track; it is the same for all six tracks.
  const prize = (day: number) => {
    if (day === 1) return 'item 5';
    // Day 2 pays 8000 gold and item 1 x4000; the days 5 and 10 pay 20 diamonds with 10000 and
    // 20000 gold.
    return day % 5 ? `gold ${4000 + 2000 * day}, item 1 x${2000 + 1000 * day}` : `diamonds 20, gold ${2000 * day}`;
  };
  // what a normal player does in ten days reaches the fourth chest, an eager one the last
  const bountyGoals: Record<number, number[]> = {
    7: [1, 3, 6, 10, 15],
    8: [5, 15, 30, 60, 100],
    9: [1, 2, 4, 7, 10],
    10: [2, 5, 10, 15, 20],
    11: [5, 10, 20, 35, 50],
    12: [5, 15, 30, 50, 80],
  };
  // Ids run from 20101 to 20610. Type 5 counts heroes in threes: day 4 has the target 4 and asks
  // for 12. The name and the limit each do this multiplication for themselves, so they must be
  // kept alike.
  const challenge = tracks.flatMap(({ type, targets, goal: text }) =>
    targets.map((min, i) => ({
      mission_id: 20000 + type * 100 + i + 1,
      mission_type: type,
      mission_order: i + 1,
      mission_name: text
        ? texts.add(
            'mission',
            20000 + type * 100 + i + 1,
            goalText(text, text === 'goal.stage' ? stageName(min) : min * 3),
          )
        : 0,
      mission_limit: JSON.stringify({ min: type === 5 ? min * 3 : min }),
      mission_params: JSON.stringify({ days: i + 1 }),
      mission_prizes: rewards(prize(i + 1)),
    })),
  );
  // Ids run from 30701 to 31205, and all of them belong to day 1. The first four chests hold item
  // 1 in growing amounts, the fourth x12000 with 20000 gold; the fifth holds item 5 with 25000
  // gold.
  const bounties = range(7, 12).flatMap((type) =>
    (bountyGoals[type] ?? []).map((min, i) => ({
      mission_id: 30000 + type * 100 + i + 1,
      mission_type: type,
      mission_order: i + 1,
      mission_limit: JSON.stringify({ min }),
      mission_params: JSON.stringify({ days: 1 }),
      mission_prizes: rewards(`${i < 4 ? `item 1 x${3000 * (i + 1)}` : 'item 5'}, gold ${5000 * (i + 1)}`),
    })),
  );
  // The six tracks and type 13, which the offers carry, share one `act_id`.
  const types = [...range(1, 6), 13].map((type) => ({ mission_type_id: type, act_id: 302 }));
  return {
    missions: [...challenge, ...campOffers, ...bounties],
    types: [...types, ...range(21, 26).map((type) => ({ mission_type_id: type, act_id: 303 }))],
  };
}

/**
 * Prizes for inviting: for each friend who comes so far, up to some times. Whoever was invited has a few, too, to be
 * taken once. The client knows the stars that the ids 4000 to 6000 ask for.
 */
function inviteRows(texts: Texts): Row[] {
  // One text serves three rows, so it is added once and its id is used again below.
  const level = texts.add('invite', 1, phrase('invite.level'));
  const stars = texts.add('invite', 2, phrase('invite.stars'));
  const own = texts.add('invite', 3, phrase('goal.level'));
  // Rows with `times` are the prizes for friends; leaving it out marks those for the invited
  // player.
  const rows: [id: number, name: number, goal: number, prizes: string, times?: number][] = [
    [1000, level, 10, 'diamonds 50', 10],
    [2000, level, 20, 'diamonds 100, item 5', 10],
    [3000, level, 30, 'diamonds 150, item 5 x2', 10],
    [4000, stars, 6, 'diamonds 200, item 5 x2', 5],
    [5000, stars, 9, 'diamonds 300, item 5 x3', 5],
    [6000, stars, 10, 'diamonds 500, item 5 x5', 5],
    [7000, own, 10, 'diamonds 100, item 4 x2'],
    [8000, own, 20, 'diamonds 200, item 5 x2'],
    [9000, own, 30, 'diamonds 300, item 5 x5'],
  ];
  // Without `times` the parameters are an empty string and the prize type is 2. With it they are
  // JSON, such as {"got_times":10}, and the type is 1.
  return rows.map(([item_id, item_name, item_num, prizes, times]) => ({
    ...{ item_id, item_name, item_num, item_prizes: rewards(prizes) },
    item_params: times ? JSON.stringify({ got_times: times }) : '',
    prize_type: times ? 1 : 2,
  }));
}

/** The Hero Road: kinds of tasks, each in three steps; `pt` are the points a step gives. */
function heroRoadRows(texts: Texts): Row[] {
  // The kind makes up the ids of its rows, so it must be unique. 203 is left free here because the
  // events below use it as their `p_id`, with ids from 2031.
  const kinds: { kind: number; tab: number; goal: string | number; steps: number[] }[] = [
    { kind: 101, tab: 1, goal: 'goal.home', steps: [5, 15, 40] },
    { kind: 102, tab: 1, goal: 'goal.cave', steps: [10, 30, 80] },
    { kind: 103, tab: 1, goal: 'goal.camp', steps: [3, 10, 30] },
    { kind: 104, tab: 1, goal: 'goal.trial', steps: [5, 20, 60] },
    { kind: 105, tab: 1, goal: 'goal.arena', steps: [5, 20, 60] },
    { kind: 106, tab: 1, goal: 'goal.arenaWin', steps: [3, 12, 40] },
    { kind: 201, tab: 2, goal: 'goal.market', steps: [3, 10, 30] },
    { kind: 205, tab: 2, goal: 'goal.guildTech', steps: [3, 10, 30] },
    { kind: 206, tab: 2, goal: 'goal.home', steps: [10, 30, 80] },
  ];
  // Kind 101 gives the ids 1011, 1012 and 1013, the last leading to 0. Its three steps share one
  // text, stored under the kind. The prize is parsed again after `rewards` so that `pt` can be
  // added beside the goods; the third step has 30 diamonds and 30 points.
  const chains = kinds.flatMap(({ kind, tab, goal: text, steps }, k) =>
    steps.map((condition, i) => ({
      id: kind * 10 + i + 1,
      next_id: i + 1 < steps.length ? kind * 10 + i + 2 : 0,
      color: String(i + 1),
      p_id: kind,
      type: tab,
      task_order: k + 1,
      desc: typeof text === 'number' ? text : texts.add('task', kind, phrase(text)),
      condition,
      prize: JSON.stringify({
        ...JSON.parse(rewards(`gold ${roundish(30000 * (i + 1))}, diamonds ${10 * (i + 1)}`)),
        pt: 10 * (i + 1),
      }),
    })),
  );
  // Four events fall into these weeks; whoever joins one has done it.
  const events = [2002, 2019, 2006, 2020].map((condition, i) => ({
    ...{ id: 2031 + i, next_id: 0, color: '2', p_id: 203, type: 2, task_order: 10 + i },
    ...{ desc: 419500, condition, prize: JSON.stringify({ ...rewardMap('gold 50000, diamonds 15'), pt: 20 }) },
  }));
  // The nine chains take the orders 1 to 9 and the events 10 to 13, so the events come last.
  return [...chains, ...events];
}

/**
 * The camp is made once because it fills two tables. Ids that depend on places begin at 1. An
 * advice's features are numbered within its ten, the second advice from 20, so it can hold at most
 * ten. Twelve rounds of check-ins make the days 1 to 360; day 2 of round 3 is 62. Waiting times
 * are turned from minutes into seconds, 12 into 720. The growth road's fragments belong to the
 * number 100 below the target, 518 for 618, which is the hero sold by the camp's choice.
 */
export const taskTables: MakeTables = (texts) => {
  const camp = campRows(texts);
  return {
    BaseAchievementList: achievementRows(texts),
    BaseDailyMissionList: daily.map(({ id, goal: text, times, kind = 0, prize }) => ({
      mission_id: id,
      mission_desc: texts.add('daily', id, goalText(text, times)),
      mission_limit: times,
      prize_type: kind,
      prize: prize ? rewards(prize) : '',
    })),
    BaseStrongTypesList: advice.map(({ title }, i) => ({ strong_type_id: i + 1, strong_type_name: title })),
    BaseStrongList: advice.flatMap(({ features }, i) =>
      features.map((feature, k) => ({
        auto_id: (i + 1) * 10 + k,
        strong_type_id: i + 1,
        content: featureName(feature),
        func_id: feature,
      })),
    ),
    BaseSignLoginList: range(1, 12).flatMap((round) =>
      range(1, 30).map((day) => ({ sign_day_num: 30 * (round - 1) + day, prize: rewards(checkIn(round, day)) })),
    ),
    BaseOnlineGiftList: staying.map(([minutes, gift], i) => ({
      gift_id: i + 1,
      gift_time: minutes * 60,
      gift_prize: rewards(gift),
    })),
    BaseMissionList: dispatchRows(texts),
    BaseMissionRandomList: [
      ...range(1, 6).map((element) => ({ random_id: element, type: 1, type_id: element })),
      ...range(1, 5).map((profession) => ({ random_id: 10 + profession, type: 2, type_id: profession })),
    ],
    BaseActivityMissionList: camp.missions,
    BaseActivityMissionTypeList: camp.types,
    BaseActivityTaskList: heroRoadRows(texts),
    // the growth road's heroes with six stars; they are bought with five
    BaseAdvancedList: [618, 604, 626].map((hero, i) => ({
      type: i + 1,
      target_role: hero,
      prize1: rewards('item 2 x50'),
      prize5: rewards(`fragment ${hero - 100} x50`),
      prize6: rewards('item 17 x5, item 5 x10'),
      mission1_limit: 20,
      mission2_limit: 30,
      mission3_limit: 20,
      mission4_limit: 50,
      mission5_limit: 4,
      mission6_limit: 1,
    })),
    BaseShareInviteItemList: inviteRows(texts),
    BaseLoginPrizeList: [],
  };
};
