import { BaseDailyMissionList, BaseRoleList } from '#data/tables';
import { type Deed, done, type Span } from './deeds';
import { bestCombat } from './bestTeam';
import type { Player } from './Player';

/** Every form that a hero ever had has left its portrait. */
export const heroesMet = ({ data }: Player): number =>
  new Set(data.avatars.flatMap((role) => BaseRoleList.getInfo(role)?.b_role_id ?? [])).size;

/** Of today's tasks, the chest for them apart. */
const tasksDone = (player: Player): number =>
  Object.values(BaseDailyMissionList.list).filter(({ mission_id: task, mission_limit: limit }) => {
    const goal: Goal = goals.daily[task as keyof typeof goals.daily];
    return goal !== 'tasksToday' && progress(player, goal, 'today') >= limit;
  }).length;

/** Goals that ask how far somebody has come, not how often they did something. */
const standings = {
  arenaPoints: ({ data }: Player) => data.arenas?.solo?.points ?? 0,
  /** Whether one was chosen. */
  gender: ({ data }: Player) => data.genderChoices ?? 0,
  friends: ({ data }: Player) => Object.keys(data.friends?.bonds ?? {}).length,
  heroes: heroesMet,
  highestLevel: ({ data }: Player) =>
    Math.max(data.highestLevel ?? 1, ...Object.values(data.heroes).map(({ level }) => level)),
  level: ({ data }: Player) => data.level,
  power: bestCombat,
  stage: ({ data }: Player) => data.campaign.passed,
  stars: ({ data }: Player) =>
    Math.max(0, ...data.avatars.map((role) => BaseRoleList.getInfo(role)?.role_quality ?? 0)),
  tasksToday: tasksDone,
  tower: ({ data }: Player) => data.tower?.passed ?? 0,
  vip: ({ data }: Player) => data.vip,
};

declare module '#server/game/RoleData' {
  interface RoleData {
    /** Of any hero, even if he has left since. */
    highestLevel?: number;
  }
}

/** What counts by rules of its own has none. */
type Goal = Deed | keyof typeof standings | null;

/** What the goals of the tables ask for: `progress(player, goals.events[2002], run)`. */
export const goals = {
  /** By `mission_id`. */
  daily: {
    1: 'summon',
    2: 'goldenTouch',
    3: 'heart',
    4: 'wish',
    5: 'dungeonFight',
    6: 'dispatch',
    7: 'market',
    8: 'advancedSummon',
    9: 'arenaFight',
    10: 'campaignFight',
    99: 'tasksToday',
  },
  /** By the hundreds of `ach_id`, whose steps follow each other; those without steps by `ach_id`. */
  achievements: {
    0: 'vip',
    10: 'heroes',
    11: 'stars',
    12: 'highestLevel',
    13: 'release',
    14: 'treeSummon',
    25: 'forge',
    36: 'stage',
    37: 'tower',
    40: 'shop',
    48: 'arenaFight',
    49: 'arenaWin',
    51: 'friends',
    52: 'heart',
    111: 'register',
    122: 'rename',
    123: 'gender',
  },
  /** Challenges and bounties, by `mission_type`. */
  camp: {
    1: 'level',
    2: 'power',
    3: 'stage',
    4: 'tower',
    5: 'heroes',
    6: 'arenaPoints',
    7: 'treeSummon',
    8: 'summon',
    9: 'superWish',
    10: 'wish',
    11: 'arenaFight',
    12: 'heart',
  },
  /** By `p_id`. */
  heroRoad: {
    101: 'harvest',
    102: 'cavePoint',
    103: 'campStage',
    104: 'trialWin',
    105: 'arenaFight',
    106: 'arenaWin',
    201: 'market',
    205: 'guildTech',
    206: 'harvest',
  },
  /** By the place of its missions. */
  growthRoad: { 1: 'dungeonFight', 2: 'wish', 3: 'treeSummon', 4: 'summon' },
  /** By the place of its tasks. */
  newYear: {
    1: 'dailyTask',
    2: 'arenaFight',
    3: 'dispatch',
    4: 'summon',
    5: 'fuse',
    6: 'dailyTask',
    7: 'arenaFight',
  },
  /** By the place of the tasks beside the treasure dig. */
  dig: {
    1: 'login',
    2: 'dailyTask',
    3: 'dailyTask',
    4: 'dailyTask',
    5: 'campaignFight',
    6: 'campaignFight',
    7: 'arenaFight',
    8: 'arenaFight',
    9: 'dispatch',
    10: 'dispatch',
    11: 'summon',
    12: 'summon',
  },
  /** By `act_id`. */
  events: {
    111: 'level',
    112: 'level',
    120: null, // likes
    202: 'login',
    203: 'login',
    301: 'login',
    911: 'vip',
    912: 'login',
    1001: 'dailyTask',
    2001: 'arenaFight',
    2002: 'advancedSummon',
    2004: 'fuse',
    2005: 'dispatch',
    2006: 'treeSummon',
    2012: 'spend',
    2019: 'canyonStep',
    2020: 'eventBoss',
    3666: 'dispatch',
    3966: 'advancedSummon',
    4004: 'level',
    4005: 'wish',
    4101: 'topUp',
    4102: 'topUp',
    4103: 'topUp',
    7001: 'login',
    9001: 'arenaWin',
    9004: 'fuse',
    9005: 'dispatch',
    9008: null, // the month's permit
  },
} as const satisfies Record<string, Record<number, Goal>>;

const isStanding = (goal: Deed | keyof typeof standings): goal is keyof typeof standings => goal in standings;

/** How far a player has come with a goal, counted over a while if it is a deed. */
export function progress(player: Player, goal: Goal, span: Span): number {
  if (!goal) return 0;
  return isStanding(goal) ? standings[goal](player) : done(player, goal, span);
}
