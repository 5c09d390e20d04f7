import { BaseFriendSearchList, BaseSceneItemsList } from '#data/tables';
import { seeded } from '#server/fight/random';
import { firstDayOf, seasonAt } from './calendar/seasons';
import { combatOf, CAMPAIGN_LINEUP } from './features/lineups';
import { friendIds, friendsOf } from './friends';
import type { Somebody } from './Game';
import type { Player } from './Player';
import { refilled } from './refill';
import { hoursOn } from './world/habits';
import { isNeighbour } from './world/Neighbours';

/** A boss that somebody has found. Friends help to beat him. */
export interface Found {
  id: number;
  /** His row among the bosses. */
  search: number;
  hp: number;
  since: number;
  /** Damage, by who did it. */
  hurts: Record<number, number>;
}

declare module './RoleData' {
  interface RoleData {
    friendBosses?: {
      stamina: number;
      staminaAt: number;
      /** When the next search is allowed, and how many there were. */
      searchAt: number;
      searches: number;
      boss?: Found;
      /** The little monster that is there instead: its scene, and how much of its health it has left. */
      monster?: { scene: number; left: number };
      /** Of one week. */
      score?: { week: number; points: number };
    };
  }
}
declare module '#server/store' {
  interface Sections {
    /** What players have done to the bosses of a world's neighbours, by boss and player. */
    [bosses: `friendBosses/${number}`]: Record<number, Record<number, number>>;
  }
}

const HOUR = 3600;
const STAMINA = 10;
const STAMINA_EVERY = 2 * HOUR;
const SEARCH_EVERY = 8 * HOUR;
/** Then he has had enough. */
const [STAYS, NEIGHBOURS_STAYS] = [24 * HOUR, 8 * HOUR];
/** Two of three searches find a boss. */
const FOUND = 2 / 3;
/** The scenes of little monsters follow this number; they are as strong as the boss of the same search. */
export const BEFORE_MONSTERS = 51100;
const [STRONGEST, STAGES_EACH] = [20, 30];
/** A boss's id holds who has found him, and in which search. */
const SEARCHES = 100_000;
/** No day of a neighbour has more hours of play. */
const SPANS = 4;

export function bossesOf(player: Player) {
  const { data, now } = player;
  const own = (data.friendBosses ??= { stamina: STAMINA, staminaAt: now, searchAt: 0, searches: 0 });
  const pace = { now, most: STAMINA, every: STAMINA_EVERY };
  [own.stamina, own.staminaAt] = refilled(own.stamina, own.staminaAt, pace);
  if (own.boss && own.boss.since + STAYS <= now) delete own.boss;
  if (own.searchAt <= now) delete own.monster;
  // Until the next search one is about wherever no boss is: the search has found it, or the boss was beaten.
  else if (!own.boss) own.monster ??= { scene: BEFORE_MONSTERS + searchOf(player), left: 1 };
  return own;
}

/** When the next stamina comes; 0 while none is missing. */
export function staminaBack(player: Player): number {
  const { stamina, staminaAt } = bossesOf(player);
  return stamina < STAMINA ? staminaAt + STAMINA_EVERY : 0;
}

const searchOf = ({ data }: Somebody): number =>
  Math.min(STRONGEST, Math.max(1, Math.round(data.campaign.passed / STAGES_EACH)));

export const healthOf = (search: number): number => BaseFriendSearchList.getInfo(search)?.hp_max ?? 0;
export const monsterHealth = (scene: number): number => BaseSceneItemsList.getMapInfos(scene)?.[0]?.hp_max ?? 0;

export const ownerOf = (boss: number): number => Math.floor(boss / SEARCHES);

export function search(player: Player): void {
  const { data, game, now } = player;
  const own = bossesOf(player);
  own.searches += 1;
  own.searchAt = now + SEARCH_EVERY;
  const found = searchOf(player);
  const id = data.id * SEARCHES + (own.searches % SEARCHES);
  // The first one is a boss: there is something to show to friends.
  if (own.searches === 1 || game.random() < FOUND)
    own.boss = { id, search: found, hp: healthOf(found), since: now, hurts: {} };
}

/** Neighbours leave at least half of a boss to the player, and each strikes him once. */
const [HELP, LEAST_HELP, MORE_HELP] = [0.5, 0.03, 0.05];

/** Friends among the neighbours have struck the player's boss when they were here. */
export function letFriendsStrike(player: Player): void {
  const { game, now } = player;
  const { boss } = bossesOf(player);
  if (!boss) return;
  const most = healthOf(boss.search);
  let left = HELP * most;
  for (const id of Object.keys(boss.hurts).map(Number)) if (isNeighbour(id)) left -= boss.hurts[id] ?? 0;
  for (const id of friendIds(player)) {
    const person = game.neighbours.person(id);
    if (!person || boss.hurts[id] || (friendsOf(player).bonds[id]?.since ?? 0) > player.day) continue;
    const hours = [player.day - 1, player.day].flatMap((day) => hoursOn(game.neighbours, person, day));
    if (!hours.some(([from, to]) => to > boss.since + HOUR / 2 && Math.max(from, boss.since) + HOUR / 2 <= now))
      continue;
    const hurt = Math.floor(most * (LEAST_HELP + MORE_HELP * seeded(boss.id + id)()));
    if (hurt > left || hurt >= boss.hp) return;
    left -= hurt;
    boss.hp -= hurt;
    boss.hurts[id] = hurt;
  }
}

/** A neighbour finds a boss when beginning to play, and strikes it now and then, too. */
function bossOfNeighbour({ game, now, day, data: { world } }: Player, id: number): Found | null {
  const { neighbours } = game;
  const person = neighbours.person(id);
  const somebody = neighbours.read(id);
  if (!person || !somebody) return null;
  const spans = [day - 1, day].flatMap((one) =>
    hoursOn(neighbours, person, one).map(([from], at) => ({ from, number: (one * SPANS + at) % SEARCHES })),
  );
  const last = spans.findLast(({ from }) => from <= now);
  if (!last || last.from + NEIGHBOURS_STAYS <= now) return null;
  const boss = id * SEARCHES + last.number;
  if (seeded(boss)() >= FOUND) return null;
  const found = searchOf(somebody);
  const most = healthOf(found);
  const hurts = { ...game.store.get(`friendBosses/${world}`)?.[boss] };
  hurts[id] = Math.floor((most / 2) * ((now - last.from) / NEIGHBOURS_STAYS));
  const hp = most - Object.values(hurts).reduce((sum, hurt) => sum + hurt, 0);
  return hp > 0 ? { id: boss, search: found, hp, since: last.from, hurts } : null;
}

/** The boss that a friend has found, if he still stands. */
export function bossOfFriend(player: Player, id: number): Found | null {
  if (isNeighbour(id)) return bossOfNeighbour(player, id);
  const boss = player.game.read(id)?.data.friendBosses?.boss;
  return boss && boss.since + STAYS > player.now ? boss : null;
}

/** Until when somebody's boss stays. */
export const leavesAt = ({ id, since }: Found): number => since + (isNeighbour(ownerOf(id)) ? NEIGHBOURS_STAYS : STAYS);

/** Notes what the player has done to a boss, and takes one who is beaten away. */
export function strike(player: Player, boss: Found, hurt: number): void {
  const { data, game } = player;
  const owner = ownerOf(boss.id);
  if (isNeighbour(owner)) {
    const name = `friendBosses/${data.world}` as const;
    const today = (player.day * SPANS) % SEARCHES;
    const all = Object.entries(game.store.get(name) ?? {}).filter(
      ([id]) => Math.abs(today - (Number(id) % SEARCHES)) <= 2 * SPANS,
    );
    const bosses: Record<number, Record<number, number>> = Object.fromEntries(all);
    const hurts = (bosses[boss.id] ??= {});
    hurts[data.id] = (hurts[data.id] ?? 0) + hurt;
    game.store.set(name, bosses);
    return;
  }
  const finder = game.player(owner);
  const found = finder?.data.friendBosses?.boss;
  if (!finder || found?.id !== boss.id) return;
  found.hp -= hurt;
  found.hurts[data.id] = (found.hurts[data.id] ?? 0) + hurt;
  if (found.hp <= 0) delete finder.data.friendBosses?.boss;
}

/** Damage is counted in thousands, so that those who begin score too. */
export const pointsFor = (hurt: number): number => Math.ceil(hurt / 1000);

export function score(player: Player, points: number): void {
  const own = bossesOf(player);
  const week = seasonAt('week', player.day).number;
  const known = own.score?.week === week ? own.score.points : 0;
  own.score = { week, points: known + points };
}

/** What a diligent neighbour does on a day: this many fights, each with some times their power. */
const [FIGHTS, DAMAGE] = [12, 4];

/** Somebody's points in a week, up to now. */
export function scoreIn({ game, now }: Player, { data }: Somebody, week: number): number {
  const { neighbours } = game;
  const person = neighbours.person(data.id);
  if (!person) return data.friendBosses?.score?.week === week ? data.friendBosses.score.points : 0;
  const somebody = neighbours.read(data.id);
  if (!somebody) return 0;
  const days = Array.from({ length: 7 }, (_, at) => firstDayOf('week', week) + at).filter((day) => {
    const [hours] = hoursOn(neighbours, person, day);
    return hours && hours[0] <= now;
  });
  return days.length * pointsFor(FIGHTS * person.diligence * DAMAGE * combatOf(somebody, CAMPAIGN_LINEUP));
}
