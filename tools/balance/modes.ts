/*
 * Plays the modes besides the campaign, one function for each, called once a visit. Most of them
 * follow the same path: ask the server for the state, put heroes in place where the mode has a
 * lineup of its own, fight until a limit, a refusal or a defeat, then claim the prizes. State is
 * asked for again after each step that changes it, as rivals, stages and attempts move on. The
 * result tells whether the visit brought something, by a measure that differs from mode to mode.
 */
import { BaseGuildOlogyCostList, BaseMissionList, BaseMissionRandomList } from '#data/tables';
import type { MissionRecord } from '#modules/herosides/missions/replies';
import type { ContestReply } from '#data/CrossData';
import { isProducing, HomesteadType as Type } from '#data/HomesteadType';
import type { TeamRival, TeamState } from '#modules/arena/replies';
import { Operation } from '#modules/modes/cave/replies';
import { ProtocolType as Ask } from '#net/ProtocolType';
import { stageRow } from '#server/game/camps/progress';
import { openPoints } from '#server/game/cave/map';
import { roleOf, starsOf } from '#server/game/heroes';
import type { HeroData } from '#server/game/RoleData';
import type { Gamer } from './Gamer';
import { powerOf, standInThrees, standReady, worth } from './team';

const ELEMENT = 1;
const ARENA_TICKET = 9;
/** Seconds that a match of three fights takes. */
const MATCH = 120;
const WEEK_PRIZES = Array.from({ length: 15 }, (_, at) => at + 1);

/** Sends out whoever fits, the least first. */
export function sendHeroes(me: Gamer): boolean {
  // The board is asked for once, before finished missions are claimed. Those missions and their
  // heroes therefore still count as taken below, and are free again on the next visit.
  const { b: board = [] } = (me.ask(Ask.MISSION_SHOW_UP) ?? {}) as { b?: MissionRecord[] };
  for (const { a: umid, d } of board) if (d) me.ask(Ask.MISSION_FINISH_UP, { umid, ty: 1 });
  const away = new Set(board.flatMap(({ d }) => d?.b.flat() ?? []));
  const free = Object.values(me.data.heroes)
    .filter(({ id }) => !away.has(id))
    .sort((one, other) => worth(one) - worth(other));
  let sent = 0;
  for (const { a: umid, b: what, c: asks, d } of board) {
    const row = BaseMissionList.getInfo(what);
    if (d || !row) continue;
    // One test for the stars and one for each thing the mission asks for. A group is complete when
    // for each test somebody in it passes; it needn't be the same hero.
    const wanted: ((hero: HeroData) => boolean)[] = [
      (hero) => starsOf(hero) >= row.star_r,
      ...asks.map((ask) => (hero: HeroData) => {
        const asked = BaseMissionRandomList.getInfo(ask);
        const { role_element, role_profession } = roleOf(hero);
        // The ask names either an element or a profession, and its type decides which of the two
        // is compared.
        return asked?.type_id === (asked?.type === ELEMENT ? role_element : role_profession);
      }),
    ];
    const group: HeroData[] = [];
    // A test that somebody in the group already passes adds nobody. Otherwise the first free hero
    // who fits joins, which is the least one, as free is sorted by worth.
    for (const fits of wanted) {
      const found = group.some(fits) ? undefined : free.find((hero) => fits(hero) && !group.includes(hero));
      if (found) group.push(found);
    }
    // Fills the group up to its size with the least who are left: with 3 wanted and 2 chosen, one
    // more. The max matters when the tests chose more than the size, as a negative end would make
    // slice take nearly everybody.
    group.push(...free.filter((hero) => !group.includes(hero)).slice(0, Math.max(0, row.role_num - group.length)));
    // After a refusal the heroes stay in free and can go on the next mission; they are taken out
    // only once they have left.
    if (!me.does(Ask.MISSION_START_UP, { umid, urids: group.map(({ id }) => id).join('_') })) continue;
    for (const hero of group) free.splice(free.indexOf(hero), 1);
    sent += 1;
  }
  return sent > 0;
}

/** Fights whoever stands highest among those who aren't stronger, as long as it costs nothing but tickets. */
export function visitArena(me: Gamer): boolean {
  me.ask(Ask.ARENACRYSTAL_SHOWARENACRYSTAL_UP);
  let fights = 0;
  while (fights < 6) {
    const rivals = (me.ask(Ask.ARENACRYSTAL_EXTRACTCHALLENGERARENA_UP)?.a ?? []) as {
      d: number;
      f: number;
      h: number;
    }[];
    // Sorted into a copy, and used when nobody is within reach. With a power of 100 and rivals of
    // 120 and 150, the one of 120 is fought.
    const [weakest] = rivals.toSorted((one, other) => one.h - other.h);
    const [best] = rivals.filter(({ h }) => h <= powerOf(me)).sort((one, other) => other.f - one.f);
    const rival = best ?? weakest;
    // A defeat doesn't end the loop, only a fight that doesn't take place.
    if (!rival || !me.fight({ ty: 3, uid: rival.d })) break;
    fights += 1;
  }
  for (const item_id of [1, 2, 3, 4, 5]) me.ask(Ask.ARENACRYSTAL_GETWEEKARENAPRIZE_UP, { item_id });
  return fights > 0;
}

/** Fights for three tickets each, with eighteen heroes. */
export function visitTrioArena(me: Gamer): boolean {
  if (!me.ask(Ask.ARENACHAMPION_SHOWARENACHAMPION_UP)) return false;
  standInThrees(me);
  // Asked a second time because the heroes have just been placed anew; the first reply only told
  // whether the arena is open.
  const power = me.ask(Ask.ARENACHAMPION_SHOWARENACHAMPION_UP)?.a as number;
  let fights = 0;
  while (me.has(ARENA_TICKET) >= 3) {
    const rivals = (me.ask(Ask.ARENACHAMPION_EXTRACTCHALLENGERARENA_UP)?.a ?? []) as { c: number; e: number }[];
    // The first in the order of the reply who isn't stronger, or else the weakest of them.
    const rival = rivals.find(({ e }) => e <= power) ?? rivals.toSorted((one, other) => one.e - other.e)[0];
    if (!rival || !me.does(Ask.ARENACHAMPION_FIGHTARENACHAMPION_UP, { uid: rival.c })) break;
    me.plays(MATCH);
    fights += 1;
  }
  for (const item_id of WEEK_PRIZES) me.ask(Ask.ARENACHAMPION_GETWEEKARENAPRIZE_UP, { item_id });
  return fights > 0;
}

/** Follows whoever invites them, or goes to the strongest team that takes them, and fights until all are tired. */
export function visitTeamArena(me: Gamer): boolean {
  // Each call asks the server, so the conditions below see what joining, submitting and fighting
  // have changed.
  const state = () => me.ask(Ask.ARENATEAM_SHOWARENATEAM_UP) as TeamState;
  if (!me.does(Ask.ARENATEAM_SHOWARENATEAM_UP)) return false; // it isn't open yet
  if (!state().f) {
    const invited = (me.ask(Ask.ARENATEAM_REQUESTFRIENDSTEAM_UP)?.b ?? []) as { c: number }[];
    const teams = (me.ask(Ask.ARENATEAM_ORGANIZETEAMHALL_UP)?.a.lst ?? []) as { td: number }[];
    // Stops at the first team that takes them; the hall is tried only when no invitation worked
    // out.
    const isIn =
      invited.some(({ c: uid }) => me.does(Ask.ARENATEAM_REQUESTOPERATIONTEAM_UP, { type: 1, uid })) ||
      teams.some(({ td: team_id }) => me.ask(Ask.ARENATEAM_APPLYJOINTEAM_UP, { team_id })?.team_id);
    if (!isIn) return false;
  }
  if (!state().a) me.ask(Ask.ARENATEAM_SUBMITTEAMARENA_UP);
  let fights = 0;
  while (state().a && state().o > 0) {
    const { b: power, d: rivals } = me.ask(Ask.ARENATEAM_EXTRACTTEAMARENA_UP) as { b: number; d: TeamRival[] };
    // Both sides are compared by the power of the whole team, which comes with the rivals and not
    // from the heroes of this player.
    const rival = rivals.find(({ e }) => e <= power) ?? rivals.toSorted((one, other) => one.e - other.e)[0];
    const uids = me
      .ask(Ask.ARENATEAM_SHOWLINEUPTEAM_UP)
      ?.b.map(({ tg }: { tg: number }) => tg)
      .join('_');
    if (!rival || !me.does(Ask.ARENATEAM_FIGHTARENATEAM_UP, { uids, team_id: rival.c })) break;
    me.plays(MATCH);
    fights += 1;
  }
  for (const item_id of WEEK_PRIZES) me.ask(Ask.ARENATEAM_GETWEEKARENAPRIZE_UP, { item_id });
  return fights > 0;
}

/** Attacks the boss of all worlds while he is there. In the cups everybody takes part without doing anything. */
export function visitWorldBoss(me: Gamer): boolean {
  const contest = me.ask(Ask.PVPARENACROSS_SHOWPVPARENA_UP) as ContestReply | undefined;
  // The reply has several shapes, and only one with an object in c carries a boss. All others give
  // 0, and the visit ends before the heroes are placed.
  const boss_id = contest && 'c' in contest && typeof contest.c === 'object' ? contest.c.b : 0;
  if (!boss_id) return false;
  standReady(me);
  let fights = 0;
  while (fights < 3 && me.fight({ ty: 15, boss_id })) fights += 1;
  return fights > 0;
}

/** Joins a guild, and does what a member does in a day. */
export function visitGuild(me: Gamer): boolean {
  if (!me.data.guild) {
    const [guild] = (me.ask(Ask.GUILD_RECOMMEND_UP) ?? []) as { a: number }[];
    if (!guild || !me.does(Ask.GUILD_APPLYJOIN_UP, { guild_id: guild.a })) return false;
  }
  // Signing in decides the result of the whole visit; what follows is done either way but doesn't
  // count.
  const isNew = me.does(Ask.GUILD_SIGN_UP);
  if (me.data.gold > 5e5) me.ask(Ask.GUILD_STARTDONATE_UP, { type: 1 });
  for (const chest_id of [1, 2, 3, 4]) me.ask(Ask.GUILD_GOTDONATEPRIZES_UP, { chest_id });
  me.ask(Ask.GUILD_COLLECTORDER_UP, { collect_type: 1 });
  me.ask(Ask.GUILD_GAINORDER_UP);
  for (const { oa, ob } of (me.ask(Ask.GUILD_SHOWORDER_UP)?.c ?? []) as { oa: number; ob: number }[])
    if (ob === 1) me.ask(Ask.GUILD_STARTORDER_UP, { order_id: oa });
  const { a: chapter, c: chests } = me.ask(Ask.GUILD_GUILDBOSSLIST_UP) as {
    a: number;
    c: { wa: number; wb: number }[];
  };
  // A chest with wb set is passed over. For the others the places from 1 to 35 are tried until one
  // is granted, since some may be refused.
  for (const { wa: check_id, wb } of chests)
    for (let wish_place = 1; !wb && wish_place <= 35; wish_place += 1)
      if (me.does(Ask.GUILD_GETBOSSWISHPRIZE_UP, { check_id, wish_place })) break;
  // The condition does all the work, so the body is empty. It stops after two fights of the day,
  // counted over all visits, or when a fight doesn't take place.
  while ((me.role.today.guildBoss ?? 0) < 2 && me.fight({ ty: 6, boss_check_id: chapter }));
  for (const profession_id of [1, 2, 3, 4, 5])
    for (const g_skill_id of BaseGuildOlogyCostList.skills)
      me.repeats(Ask.GUILD_STUDYGUILDOLOGY_UP, { g_skill_id, profession_id });
  return isNew;
}

/** Collects, builds whatever can be paid, and explores the wilds. */
export function visitHomestead(me: Gamer): boolean {
  const home = me.ask(Ask.HOMESTEAD_SHOW_UP) as { lst: { a: string; b: number }[]; a: number } | undefined;
  if (!home) return false;
  // Plots without an id are left out, and the rest are collected in one request, joined by a bar.
  const stores = home.lst.filter(({ a, b }) => a && isProducing(b)).map(({ a }) => a);
  me.ask(Ask.HOMESTEAD_GOT_UP, { a: stores.join('|'), b: 0 });
  const factory = home.lst.find(({ b }) => b === Type.Factory)?.a;
  if (factory) {
    for (const b of [1, 2, 3, 4]) me.ask(Ask.HOMESTEAD_GOT_UP, { a: factory, b });
    me.ask(Ask.HOMESTEAD_AUTOMACHINING_UP, { a: factory });
  }
  for (const { a } of home.lst) if (a) me.repeats(Ask.HOMESTEAD_UPGRADE_UP, { a });
  // From the highest area down to 1, so the farthest is explored first.
  for (let area = home.a; area > 0; area -= 1) {
    me.ask(Ask.HOMESTEAD_DIAMONDREFRESH_UP, { a: 1, b: area });
    const { lst: found = [] } = (me.ask(Ask.HOMESTEAD_SHOWAREA_UP, { a: area }) ?? {}) as { lst?: { a: number }[] };
    // What can't be opened as a box is taken for an enemy and fought.
    for (const { a } of found) if (!me.does(Ask.HOMESTEAD_OPENBOX_UP, { a })) me.fight({ ty: 13, wild_apid: a });
  }
  return true;
}

/** Goes on in each camp with the best heroes of its element, and sweeps what is behind. */
export function visitCamps(me: Gamer): boolean {
  let won = 0;
  for (let camp = 1; camp <= 6; camp += 1) {
    // The first stage of a camp tells which element it is for, and the six best heroes of that
    // element go.
    const team = Object.values(me.data.heroes)
      .filter((hero) => roleOf(hero).role_element === stageRow(camp, 1)?.restrain_lineup_type)
      .sort((one, other) => worth(other) - worth(one))
      .slice(0, 6);
    // Always six places, with 0 for an empty one: four heroes give four ids and then "0_0".
    const urids = Array.from({ length: 6 }, (_, place) => team[place]?.id ?? 0).join('_');
    // Each camp has a lineup of its own, 18 for the first to 23 for the sixth; 17 is the one for
    // the cave.
    if (!team.length || !me.does(Ask.HERO_EMBATTLE_UP, { ty: 17 + camp, urids })) continue;
    for (;;) {
      const next = me.ask(Ask.LINEUPCHALLENGE_SHOWCHALLENGELIST_UP, { lineup_type: camp });
      if (!next?.a) break;
      if (!me.fight({ ty: 11, lineup_type: camp, check_id: next.a, check_child_id: next.f })?.won) break;
      won += 1;
    }
    // Asked again after the fights, so that the sweep goes to the stage reached just now.
    const { b: check_id } = me.ask(Ask.LINEUPCHALLENGE_SHOWCHALLENGELIST_UP, { lineup_type: camp }) ?? {};
    if (check_id)
      me.repeats(Ask.LINEUPCHALLENGE_SWEEPLINEUPCHALLENGE_UP, { lineup_type: camp, check_id, sweep_num: 1 });
  }
  return won > 0;
}

/** Finds a boss, and fights him and those of friends until the stamina is gone. */
export function visitBosses(me: Gamer): boolean {
  me.ask(Ask.FRIEND_SEARCH_UP);
  const friends = (me.ask(Ask.FRIEND_SHOW_UP)?.c ?? []) as { w: number }[];
  const own = me.ask(Ask.FRIEND_SHOWSEARCH_UP)?.a as number;
  let fights = 0;
  // The count runs across all bosses, so ten fights are the most for a visit and the own boss
  // comes first. An id of 0 or none is skipped.
  for (const boss_id of [own, ...friends.map(({ w }) => w)])
    while (boss_id && fights < 10 && me.fight({ ty: 8, boss_id })) fights += 1;
  return fights > 0;
}

export function visitMonthBosses(me: Gamer): boolean {
  return (
    [1, 2, 3].filter((type) => {
      // Half of a, rounded up, is spent at once: 5 gives 3. As a has to be above 0, the number is
      // at least 1.
      const boss = me.ask(Ask.ACTIVITYBOSS_SHOWBOSSMONTHDETAILS_UP, { type });
      return (
        boss?.a > 0 &&
        me.does(Ask.ACTIVITYBOSS_ACTBOSSMONTHSWEEP_UP, { boss_check_id: boss.d, prop_num: Math.ceil(boss.a / 2) })
      );
    }).length > 0
  );
}

/** Walks straight through the caves with the five best, until nobody can fight on. */
export function visitCave(me: Gamer): boolean {
  const five = Object.values(me.data.heroes)
    .sort((one, other) => worth(other) - worth(one))
    .slice(0, 5);
  me.ask(Ask.HERO_EMBATTLE_UP, { ty: 17, urids: five.map(({ id }) => id).join('_') });
  const { FIGHT, DRAW, ENTER, LEAVE } = Operation;
  let passed = 0;
  for (let tries = 0; tries < 6 && me.does(Ask.DUNGEON_SHOWDUNGEONMAP_UP); tries += 1) {
    // Read anew in each round, after the request in the loop's condition. The last of the open
    // points is taken, and 0 where there is no map yet.
    const map = me.data.cave?.map;
    const fields = { point_id: map ? openPoints(map).at(-1) : 0, checkpoint_id: map?.cave };
    // What waits at the point isn't looked up: the four operations are tried in this order, and
    // the first whose reply has g counts as passing.
    const hasPassed = [FIGHT, DRAW, ENTER, LEAVE].some(
      (operation) => me.ask(Ask.DUNGEON_TRIGGEREVENTDUNGEON_UP, { ...fields, operation })?.g,
    );
    me.plays(20);
    // Only once its boss is beaten.
    me.ask(Ask.DUNGEON_CLOSECURRENTCHECK_UP, { checkpoint_id: map?.cave });
    if (!hasPassed) continue;
    // Progress restores the patience. The loop then adds 1, so after a passed point five failures
    // in a row end the walk, and at the very start six.
    tries = 0;
    passed += 1;
  }
  me.ask(Ask.DUNGEON_GOTCHECKCHEST_UP, { checkpoint_id: 0 });
  return passed > 0;
}
