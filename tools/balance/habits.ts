/*
 * Plays a visit of a simulated player: a table of errands in the town and a table of fights, both
 * worked off from top to bottom by the same loop. That loop notes which entries had success and
 * books what each of them changed in the purse. The order matters: fusion and stars come before
 * the room for heroes, so heroes of three stars can go into others before the rest are released.
 * Training comes last and can use whatever the errands brought.
 */
import { BaseChipList, BaseMallList, BasePropList, BasePropOptionalList, BaseSceneList } from '#data/tables';
import { ProtocolType as Ask } from '#net/ProtocolType';
import { ESSENCE, TIER_STONE } from '#server/game/costs';
import { starsOf } from '#server/game/heroes';
import * as events from './events';
import { addStars, fuse } from './fuse';
import type { Gamer } from './Gamer';
import { meetFriends, takeAchievements, takeEvents, takeTasks } from './gifts';
import * as modes from './modes';
import { raisePets } from './pets';
import { lacksStones, teamOf, train } from './team';

const GRAND_SCROLL = 5;

/**
 * What a player does in the town, in this order. Each tells whether something came of it; the first time goes into the
 * report. To teach them a new feature, add a line: what isn't open yet the server refuses.
 */
const errands: Record<string, (me: Gamer) => boolean> = {
  'idle chest': (me) => me.does(Ask.SCENE_HOOKGOT_UP),
  'stage chest': (me) =>
    (me.ask(Ask.SCENE_SHOWSCENEBOXPRIZE_UP) as [stage: number, state: number][])
      .filter(([a, state]) => state === 1 && me.does(Ask.SCENE_GOTSCENEBOXPRIZE_UP, { a }))
      .some(([stage]) => stage > 0),
  'check-in': (me) => me.does(Ask.ACTIVITY_GOTPRIZES_UP, { aid: 101, sign_day: (me.data.checkIns ?? 0) + 1 }),
  // Whoever pays has diamonds for more than summons: for all that helps the heroes each day.
  'golden touch': (me) =>
    [0, 1, 2].filter((type) => (!type || me.data.vip) && me.repeats(Ask.MAIN_RECEIVEGOLD_UP, { type }, 2)).length > 0,
  'quick idling': (me) => (me.data.vip > 0 || (me.role.today.quickIdle ?? 0) < 4) && me.does(Ask.SCENE_FASTAFKGOT_UP),
  'online gift': (me) => me.repeats(Ask.MAIN_RECEIVEGIFT_UP),
  market: buyInMarket,
  'coin shops': spendCoins,
  'super market': buyInSuperMarket,
  'free summons': (me) => [1, 3].filter((ty) => me.does(Ask.HERO_SUMMONROLE_UP, { ty })).length > 0,
  'summon scrolls': (me) => me.repeats(Ask.HERO_SUMMONROLE_UP, { ty: 2 }),
  'ten grand scrolls at once': (me) => me.repeats(Ask.HERO_SUMMONROLE_UP, { ty: 6 }),
  'ten summons for diamonds': (me) => me.data.diamonds >= 2400 && me.does(Ask.HERO_SUMMONROLE_UP, { ty: 7 }),
  // Only from VIP 3 on.
  'summons for energy': (me) => me.repeats(Ask.HERO_SUMMONROLE_UP, { ty: 11 }),
  fragments: (me) =>
    Object.entries(me.data.bag.c).filter(([chip, count]) => {
      // As many heroes as the fragments are enough for, ten at most: 65 fragments at 30 a hero
      // make 2. A chip without a row in the table divides by Infinity, which gives 0, and nothing
      // is asked.
      const num = Math.min(10, Math.floor(count / (BaseChipList.getInfo(Number(chip))?.collect_num ?? Infinity)));
      return num > 0 && me.does(Ask.HERO_CHIPCOMPOSE_UP, { cid: Number(chip), num });
    }).length > 0,
  packs: openPacks,
  'wishing tree': (me) => me.repeats(Ask.MYSTICAL_SUMMON_UP, { re: 3, ty: 0 }),
  'wish pool': (me) => me.repeats(Ask.WISH_DRAWWISH_UP, { type: 1, draw_type: 1 }),
  tasks: takeTasks,
  achievements: takeAchievements,
  events: takeEvents,
  'treasure dig': events.digTreasure,
  canyon: events.trekCanyon,
  'event bosses': events.strikeEventBosses,
  stalls: events.visitStalls,
  'free and paid packs': events.buyPacks,
  letters: (me) => me.does(Ask.MAIL_ONECLICK_UP),
  friends: meetFriends,
  dispatch: modes.sendHeroes,
  'for friendship': (me) => me.repeats(Ask.HERO_SUMMONROLE_UP, { ty: 9 }),
  fusion: fuse,
  stars: addStars,
  'room for heroes': makeRoom,
  'hero hall': visitHall,
  pets: raisePets,
  gems: (me) => teamOf(me).filter(({ gem, id }) => !gem && me.does(Ask.GEM_OPEN_UP, { urid: id })).length > 0,
};

/** Fights besides the campaign, once a visit. */
const outings: Record<string, (me: Gamer) => boolean> = {
  'daily dungeons': visitDungeons,
  'trio arena': modes.visitTrioArena,
  arena: modes.visitArena,
  'team arena': modes.visitTeamArena,
  'world boss': modes.visitWorldBoss,
  homestead: modes.visitHomestead,
  guild: modes.visitGuild,
  "friends' bosses": modes.visitBosses,
  "month's bosses": modes.visitMonthBosses,
  'Element Camps': modes.visitCamps,
  'Beast Cave': modes.visitCave,
  'Cloud Tower': (me) => {
    // The arrow is called again before each fight, so the floor moves on with the progress: with 7
    // passed it asks for 20008, and after a victory for the one above. A fixed object would repeat
    // the same floor.
    const won = wins(me, () => ({ ty: 4, fsid: 20_001 + (me.data.tower?.passed ?? 0) }));
    me.ask(Ask.TOWER_GETPRIZESONEKEY_UP);
    return won;
  },
  'hero trial': (me) => {
    const won = wins(me, () => ({ ty: 5, checkpoint_id: (me.data.trial?.passed ?? 0) + 1 }));
    me.ask(Ask.BRAVECOPY_GETBRAVECHEST_UP);
    return won;
  },
};

/**
 * A snapshot of plain numbers, taken before and after each habit. Another entry here is booked by
 * doAll without further changes.
 */
const purse = (me: Gamer): Record<string, number> => ({
  gold: me.data.gold,
  essence: me.has(ESSENCE),
  'tier stones': me.has(TIER_STONE),
  diamonds: me.data.diamonds,
  'grand scrolls': me.has(GRAND_SCROLL),
});

const doAll = (me: Gamer, habits: typeof errands): void => {
  for (const [name, does] of Object.entries(habits)) {
    // Has to be taken before the habit runs, as the difference to the purse afterwards is what
    // gets booked. Gold of 500 before and 800 after adds 300 to the sum of this habit; spending
    // adds a negative number.
    const before = purse(me);
    me.outing = name;
    if (does(me)) me.notes(name);
    // Booked even when the habit reports no success, since it may have spent or gained something
    // all the same. The sums go on growing over all visits.
    const sums = (me.brought[name] ??= {});
    for (const [kind, now] of Object.entries(purse(me))) sums[kind] = (sums[kind] ?? 0) + now - (before[kind] ?? 0);
  }
};
export const goOut = (me: Gamer): void => doAll(me, outings);
export function runErrands(me: Gamer): void {
  doAll(me, errands);
  train(me);
}

/** Fights on until the first defeat. */
function wins(me: Gamer, next: () => object): boolean {
  // Fifteen victories are the most for one call, so a player who keeps winning still comes to an
  // end. A fight that can't take place ends the loop just like a defeat.
  let won = 0;
  while (won < 15 && me.fight(next())?.won) won += 1;
  return won > 0;
}

/** Shops that take coins, and what is worth them there, the best first: heroes, grand scrolls, fruits, fragments. */
const COIN_SHOPS = [2, 4, 5, 6, 7, 14, 17, 18];
/**
 * The patterns search the prizes as JSON text, and their order is the order of buying. They match
 * the first key after the brace, so a good with several props is judged by the first of them.
 */
const WANTED = [/"r":/, /"c":\{"1\d"/, /"p":\{"(5|17)"/, /"c":\{"20"/, /"p":\{"(2|53|54|55|56)"/, /"g":/];

function spendCoins(me: Gamer): boolean {
  // Essence is given for gold only where there is more than the heroes need.
  const hasEssence = me.has(ESSENCE) > 2e6;
  // Without enough essence the goods that give "g" are dropped here already, so the last pattern
  // of WANTED finds nothing.
  const goods = Object.values(BaseMallList.list).filter(
    ({ mall_type, prizes }) => COIN_SHOPS.includes(mall_type) && (hasEssence || !prizes.includes('"g":')),
  );
  // Prop 2 stands in the fifth pattern anyway; when stones are lacking it moves to the front,
  // before coins go to heroes.
  const wishes = lacksStones(me) ? [/"p":\{"2"/, ...WANTED] : WANTED;
  // Going through the wishes first puts all goods of a better wish before those of the next one,
  // whichever shop they are in.
  return (
    wishes
      .flatMap((wanted) => goods.filter(({ prizes }) => wanted.test(prizes)))
      .filter(({ mall_type, goods_id }) =>
        me.repeats(Ask.MAIN_MALLBUY_UP, { type: mall_type, goods_id, place_id: 1, num: 1 }, 10),
      ).length > 0
  );
}

function buyInMarket(me: Gamer): boolean {
  // Both are read once, before anything is bought, so what is wanted doesn't change while the
  // shelves are emptied. Several purchases together can therefore take the purse below a
  // threshold.
  const { gold, diamonds } = me.data;
  const isGrown = me.data.level >= 30 && gold > 2e5;
  // Grand scrolls always; the others when there is enough left.
  const wanted: Record<number, boolean> = {
    1: true,
    4: gold > 2e5,
    5: diamonds > 700,
    10: gold > 3e5,
    12: diamonds > 500,
    17: isGrown,
    18: isGrown,
  };
  const shelves = me.ask(Ask.MARKET_SHOWMARKET_UP).d as { a: number; b: number; c: number }[];
  // A shelf with b set is passed over, and so is a product that has no entry in the table above.
  return (
    shelves.filter(
      ({ a, b, c }) => !b && wanted[c] && me.does(Ask.MARKET_BUYPRODUCT_UP, { place_id: a, market_pid: c }),
    ).length > 0
  );
}

const SUPER_MARKET = 10;
/** Tier stones, and gold by the sack. */
function buyInSuperMarket(me: Gamer): boolean {
  // The closing quote in the pattern keeps 2 from matching 20 or 200.
  const goods = Object.values(BaseMallList.list).filter(
    ({ mall_type, prizes }) => mall_type === SUPER_MARKET && /"p":\{"(2|10002)"/.test(prizes),
  );
  return (
    goods.filter(({ mall_type: type, goods_id }) =>
      me.repeats(Ask.MAIN_MALLBUY_UP, { type, goods_id, place_id: 1, num: 1 }, 10),
    ).length > 0
  );
}

function openPacks(me: Gamer): boolean {
  let opened = 0;
  // The entries are copied before the loop, so opening a pack doesn't disturb it; props that come
  // out of one and weren't in the bag wait for the next visit.
  for (const [id, count] of Object.entries(me.data.bag.p)) {
    const prop = Number(id);
    const kind = BasePropList.getInfo(prop)?.prop_type_id ?? 0;
    if (kind === 2) opened += Number(me.does(Ask.CARD_OPENGIFTPACK_UP, { a: prop, b: count }));
    if (kind < 20 || kind > 22) continue;
    const goods = Object.values(BasePropOptionalList.list)
      .flat()
      .filter((row) => row.prop_id === prop);
    // Kind 20 takes the first good on offer, 21 the first two and 22 the first three, joined as in
    // "7_8". The order of the table decides, not what the goods are worth.
    const gid = goods
      .slice(0, kind - 19)
      .map(({ goods_id }) => goods_id)
      .join('_');
    opened += Number(me.repeats(Ask.CARD_GETOPTIONALGIFTPACKPRIZE_UP, { gid }, count));
  }
  return opened > 0;
}

/** Releases the least heroes, and buys places when that isn't enough. */
function makeRoom(me: Gamer): boolean {
  const team = teamOf(me);
  // Fewest stars first, so that the twenty taken below when room is short are the least ones. The
  // team and locked heroes are never among them.
  const spare = Object.values(me.data.heroes)
    .filter((hero) => !team.includes(hero) && !hero.locked && starsOf(hero) <= 3)
    .sort((one, other) => starsOf(one) - starsOf(other));
  const least = spare.filter((hero) => starsOf(hero) <= 2 || hero.level > 15);
  // With room for fewer than 25, twenty spare heroes go as well, even those of three stars at a
  // low level. The set removes those who are in both lists, so nobody is sent twice.
  const given = me.role.freeRoom < 25 ? [...new Set([...least, ...spare.slice(0, 20)])] : least;
  // Ten go into one request: 23 heroes make three, of 10, 10 and 3.
  for (let at = 0; at < given.length; at += 10) {
    const urids = given
      .slice(at, at + 10)
      .map(({ id }) => id)
      .join('_');
    me.ask(Ask.HERO_DECOMPOSEROLE_UP, { pv: 2, urids });
  }
  // The room is read again after the releases, so places are bought only if it is still short. The
  // result tells of that purchase and not of the releases.
  return me.role.freeRoom < (me.data.vip ? 40 : 12) && me.does(Ask.HERO_BUYHCLIMIT_UP);
}

function visitHall(me: Gamer): boolean {
  for (const base_profession of [1, 2, 3, 4, 5])
    for (const b_role_id of me.ask(Ask.HEROBASE_PROFESSIONBASESHOW_UP, { base_profession })?.c ?? [])
      me.ask(Ask.HEROBASE_GOTLIGHTINGPRIZES_UP, { type: 1, b_role_id, base_profession });
  me.ask(Ask.HEROBASE_GOTLIGHTINGPRIZES_UP, { type: 2 });
  // The first level is an operation of its own.
  return (
    [99, 1, 2, 3, 4, 5].flatMap((base_id) =>
      [1, 2].filter((operation_type) => me.repeats(Ask.HEROBASE_HEROOPERATIONOLOGY_UP, { base_id, operation_type })),
    ).length > 0
  );
}

/** All runs of the day in each: the highest level that can be won, or else sweeps the one below. */
function visitDungeons(me: Gamer): boolean {
  let runs = 0;
  for (const type of [1, 2, 3]) {
    // Highest level first, given that the table lists them in ascending order; the search for a
    // beaten level and the order of the fights both rest on this.
    const levels = Object.values(BaseSceneList.list)
      .filter((row) => row.scene_type === type + 1 && me.data.level >= row.level_r)
      .map((row) => row.scene_id)
      .reverse();
    if (me.data.vip) me.repeats(Ask.ACTIVITYCOPY_BUYTIMESCOPY_UP, { type, num: 1 });
    // Each round is one run. With levels 5 to 1 and 3 as the highest beaten, it tries 5, then 4,
    // and sweeps 3 if both are lost. A victory changes what is beaten, so the next round looks it
    // up again. It ends once neither a victory nor a sweep is to be had.
    for (;;) {
      const beaten = levels.findIndex((scene) => me.data.dungeons?.includes(scene));
      const unbeaten = levels.slice(0, beaten < 0 ? levels.length : beaten);
      const won = unbeaten.some((fsid) => me.fight({ ty: 2, act_copy_ty: type, fsid })?.won);
      if (!won && !me.does(Ask.ACTIVITYCOPY_SWEEP_UP, { a: levels[beaten], b: type })) break;
      runs += 1;
    }
  }
  return runs > 0;
}
