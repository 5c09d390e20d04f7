import type { ChatRecord } from '#modules/social/chat/replies';
import { callOf } from '#server/game/guild/records';
import type { Player } from '#server/game/Player';
import { lines } from './people';
import { type Channel, noticeOn, type Said, saidOn, wordsOf } from './speech';

/** The channels of the chat, as the client counts them. The last one is that of all worlds. */
export const rooms = { world: 1, guild: 2, game: 3, everybody: 4 } as const;
export type Room = (typeof rooms)[keyof typeof rooms];
const all: readonly Room[] = Object.values(rooms);

/** What neighbours talk about in each. */
const topics: Record<Room, Channel> = { 1: 'world', 2: 'guild', 3: 'recruiting', 4: 'language' };

/** What was said by a player, or to one by a neighbour, whose lines have numbers. */
export interface Spoken {
  who: number;
  at: number;
  language: string;
  words: string;
  line?: number;
  /** The id of a fight's report that is kept for it. */
  report?: string;
}

declare module '#server/store' {
  interface Sections {
    /** By channel, and by world or guild; the oldest first. */
    [chat: `chat/${string}`]: Spoken[];
  }
}
declare module '#server/game/RoleData' {
  interface RoleData {
    /** The language of the game when the player last said which, and when they last read what others say. */
    language?: string;
    chatRead?: number;
    /** Nobody sees their VIP level. */
    hidesVip?: boolean;
    /** Nor the heroes of their line-up. */
    hidesHeroes?: boolean;
  }
}

const KEPT = 50;
const NOTICE = 2;
/** The portrait beside notices. */
const HERALD = 100_001;

const placeOf = ({ data }: Player, room: Room): number =>
  room === rooms.guild ? (data.guild ?? 0) : room === rooms.everybody ? 0 : data.world;
const nameOf = (player: Player, room: Room) => `chat/${room}.${placeOf(player, room)}` as const;

/** Keeps what was said, and the last lines before it. */
export function keepSaying(player: Player, room: Room, spoken: Spoken): void {
  const { store } = player.game;
  const name = nameOf(player, room);
  const said = [...(store.get(name) ?? []), spoken];
  for (const { report } of said.splice(0, said.length - KEPT)) if (report) store.delete(`reports/${report}`);
  store.set(name, said);
}

/** A whole day's talk takes a while to make up, and never changes. */
const made = new WeakMap<object, Map<string, Said[]>>();

function neighboursOn(player: Player, room: Room, day: number): Said[] {
  const { neighbours } = player.game;
  const place = placeOf(player, room);
  const people = neighbours.in(player.data.world).filter(({ data }) => room !== rooms.guild || data.guild === place);
  if (!people.length || (room === rooms.guild && !place)) return [];
  const days = made.get(neighbours) ?? new Map<string, Said[]>();
  made.set(neighbours, days);
  const key = [room, player.data.world, place, day, people.length].join('.');
  const known = days.get(key);
  if (known) return known;
  if (days.size > 100) days.clear();
  const said = saidOn(neighbours, people, topics[room], day);
  if (room === rooms.game) said.unshift(noticeOn(neighbours, day));
  days.set(key, said);
  return said;
}

/** A line as the client shows it; null where whoever said it is gone. */
export function recordOf(reader: Player, room: Room, { who, at, language, words }: Spoken): ChatRecord | null {
  const speaker = reader.game.read(who)?.data;
  if (!speaker) return null;
  const { nickname: d, avatar: e, level: f, vip, hidesVip, gender, world } = speaker;
  const z = room === rooms.everybody ? world : 0;
  return { a: room, c: who, d, e, f, g: hidesVip ? 0 : vip, h: words, i: language, j: at, l: 0, z, gender };
}

function recordOfNeighbour(reader: Player, room: Room, said: Said): ChatRecord | null {
  const { language: own = 'en' } = reader.data;
  const { who, at, line, isForeign } = said;
  if (line.level > reader.data.level) return null;
  const language = (isForeign && reader.game.neighbours.person(who)?.language) || own;
  const guild = line.kind === 'recruiting' ? reader.game.guilds.of(reader.game.read(who) ?? reader) : null;
  const words = guild ? callOf(guild, wordsOf(said, language)) : wordsOf(said, language);
  if (!who) return { a: room, c: 0, d: '', e: HERALD, f: 0, g: 0, h: words, i: language, j: at, l: NOTICE };
  return recordOf(reader, room, { who, at, language, words });
}

/** What neighbours have said between two moments, in the reader's language. */
function heard(reader: Player, room: Room, after: number, until: number): ChatRecord[] {
  const { day } = reader;
  const said = [day - 1, day].flatMap((one) => neighboursOn(reader, room, one));
  const answers = (reader.game.store.get(nameOf(reader, room)) ?? []).flatMap(({ line: number, who, at }) => {
    const line = number && lines.find((one) => one.number === number);
    return line ? [{ who, at, line }] : [];
  });
  // Nobody has spoken in a guild before coming there.
  const members = room === rooms.guild ? reader.game.guilds.of(reader)?.data.members : undefined;
  return [...said, ...answers]
    .filter(({ who, at }) => at > Math.max(after, members?.[who]?.since ?? 0) && at <= until)
    .flatMap((one) => recordOfNeighbour(reader, room, one) ?? []);
}

/** The last lines of a channel, the oldest first. */
export function talkIn(reader: Player, room: Room): ChatRecord[] {
  const players = (reader.game.store.get(nameOf(reader, room)) ?? []).filter(({ line }) => !line);
  return [...players.flatMap((one) => recordOf(reader, room, one) ?? []), ...heard(reader, room, 0, reader.now)]
    .sort((one, other) => one.j - other.j)
    .slice(-KEPT);
}

/** What neighbours say now, while the player is here: each line once. */
export function newsFor(reader: Player, after: number): ChatRecord[] {
  return all.flatMap((room) => heard(reader, room, after, reader.now));
}

/** Since the player last read, somebody has spoken in the guild, or a player or an answer in the world: small talk can wait. */
export function hasUnread(player: Player): boolean {
  const { chatRead = player.data.created, id, friends } = player.data;
  // Answers are known before they are spoken.
  const isNew = (who: number, at: number): boolean =>
    who !== id && at > chatRead && at <= player.now && !friends?.blocked.includes(who);
  const inWorld = player.game.store.get(nameOf(player, rooms.world)) ?? [];
  return inWorld.some(({ who, at }) => isNew(who, at)) || talkIn(player, rooms.guild).some(({ c, j }) => isNew(c, j));
}
