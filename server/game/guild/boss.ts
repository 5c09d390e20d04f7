import { curve } from '#content/tables/curves';
import { readReward, type RewardMap } from '#data/PrizeParser';
import { BaseGuildBossList, BaseSceneItemsList, BaseSceneList } from '#data/tables';
import * as words from '#data/words';
import { seeded, shuffled } from '#server/fight/random';
import { seasonAt } from '#server/game/calendar/seasons';
import { times } from '#server/game/costs';
import { isNeighbour } from '#server/game/world/Neighbours';
import { CHESTS } from '#modules/guild/boss/replies';
import type { Guild } from './Guild';
import { type GuildDeed, relive } from './life';

/** What a beaten boss has left behind. */
interface Treasure {
  /** When he fell. */
  at: number;
  /** Deals what is in the chests. */
  seed: number;
  /** Who has opened which chest. */
  taken: Record<number, number>;
}

/** The chain of bosses that a guild fights, one after the other. */
export interface BossBook {
  week: number;
  /** The one that is fought; one past the last when all are beaten. */
  chapter: number;
  hp: number;
  /** Damage, by chapter and member. */
  hurts: Record<number, Record<number, number>>;
  treasures: Record<number, Treasure>;
}

declare module './Guild' {
  interface GuildData {
    /** From when a member has first looked at it. */
    boss?: BossBook;
  }
}

/** How many chapters rise again on Mondays. */
const BACK = 6;
/** A chapter is as strong as this many stages of the campaign. */
const STAGES_EACH = 20;
/** A blow does this many times somebody's power, less where the boss is out of their reach. */
const [BLOW, REACH, STEEP] = [8, 0.6, 1.5];
/** Those who hurt a boss most have more of the prize. */
const SHARES = [1.5, 1.3, 1.1];
/** Texts: a letter's title and what it says, and a line of the log. */
const [TITLE, SHARE, BEATEN] = [words.guildBoss21167, words.yourGuildHasBeaten421400, words.theGuildBeatThe421404];
const ABOUT_BOSSES = 319;

export const sceneOf = (chapter: number): number => BaseGuildBossList.getInfo(chapter)?.scene_id ?? 0;
/** Each of them stands alone. */
const unitOf = (chapter: number) => BaseSceneItemsList.getMapInfos(sceneOf(chapter))?.[0];
export const healthOf = (chapter: number): number => unitOf(chapter)?.hp_max ?? 0;
export const placeOf = (chapter: number): number => unitOf(chapter)?.role_pos ?? 0;
export const isOver = ({ chapter }: BossBook): boolean => chapter > BaseGuildBossList.maxid;

/** What a place in a boss's damage ranking brings when he falls. */
export const shareOf = (chapter: number, rank: number): RewardMap =>
  times(readReward(BaseSceneList.getInfo(sceneOf(chapter))?.boss_kill_prizes) ?? {}, SHARES[rank - 1] ?? 1);

/** Who has hurt a boss, the strongest first. */
export const hurtsOf = ({ hurts }: BossBook, chapter: number): [who: number, hurt: number][] =>
  Object.entries(hurts[chapter] ?? {})
    .map(([who, hurt]): [number, number] => [Number(who), hurt])
    .sort((one, other) => other[1] - one[1] || one[0] - other[0]);

/** From a chapter on everything begins anew. */
function riseFrom(book: BossBook, chapter: number): void {
  book.chapter = chapter;
  book.hp = healthOf(chapter);
  for (const past of [book.hurts, book.treasures])
    for (const number of Object.keys(past).map(Number)) if (number >= chapter) delete past[number];
}

const weekOf = ({ game }: Guild, at: number): number => seasonAt('week', game.clock.dayAt(at)).number;

function turn(guild: Guild, book: BossBook, at: number): BossBook {
  const week = weekOf(guild, at);
  const weeks = week - book.week;
  book.week = week;
  if (weeks > 0) riseFrom(book, Math.max(1, book.chapter - BACK * weeks));
  return book;
}

/** The bosses as they are now. */
export function bossesOf(guild: Guild): BossBook {
  const { data, game } = guild;
  const now = Math.floor(game.now() / 1000);
  if (!data.boss) {
    const first = data.founded ? game.clock.dayAt(data.founded) : game.neighbours.firstDay;
    const week = seasonAt('week', first).number;
    data.boss = { week, chapter: 1, hp: healthOf(1), hurts: {}, treasures: {} };
    relive(guild, first, bossDeeds);
    guild.save();
  }
  return turn(guild, data.boss, now);
}

function fall(guild: Guild, book: BossBook, at: number): void {
  const { chapter } = book;
  const { game, data } = guild;
  // Nobody can work it out from what the log tells.
  book.treasures[chapter] = { at, seed: Math.floor(game.random() * 2 ** 31), taken: {} };
  if (at >= data.livedUntil) guild.note([BEATEN, chapter], at);
  for (const [index, [who]] of hurtsOf(book, chapter).entries()) {
    if (isNeighbour(who)) continue;
    const rank = index + 1;
    const gifts = shareOf(chapter, rank);
    game.player(who)?.mail({ title: TITLE, text: [SHARE, chapter, rank], gifts, about: ABOUT_BOSSES });
  }
  book.chapter += 1;
  book.hp = healthOf(book.chapter);
}

/** Somebody hurts the boss who is fought. Nobody can take more from him than he has. */
export function strike(guild: Guild, book: BossBook, who: number, hurt: number, at: number): void {
  const done = Math.min(book.hp, Math.round(hurt));
  if (done <= 0) return;
  const hurts = (book.hurts[book.chapter] ??= {});
  hurts[who] = (hurts[who] ?? 0) + done;
  book.hp -= done;
  if (book.hp <= 0) fall(guild, book, at);
}

// The chests

/** What is in a chest, by the number of its row. */
export const prizeIn = ({ seed }: Treasure, chest: number): number =>
  shuffled(
    seeded(seed),
    Array.from({ length: CHESTS }, (_, at) => at + 1),
  )[chest - 1] ?? 0;

export const hasOpened = ({ taken }: Treasure, who: number): boolean => Object.values(taken).includes(who);

/** Only those who were there when he fell have a part in it. */
export const hasPart = ({ data }: Guild, { at }: Treasure, who: number): boolean =>
  (data.members[who]?.since ?? Infinity) <= at;

// What neighbours do

const powerAt = (stage: number): number => curve('stage')[Math.max(1, stage) - 1]?.power ?? 0;

const fight: GuildDeed['do'] = (guild, { id }, at) => {
  const { boss } = guild.data;
  if (!boss) return;
  const book = turn(guild, boss, at);
  if (isOver(book)) return;
  const { neighbours, clock } = guild.game;
  const power = powerAt(neighbours.stageOn(id, clock.dayAt(at)));
  const ratio = power / powerAt(STAGES_EACH * book.chapter);
  strike(guild, book, id, BLOW * power * Math.min(1, REACH * ratio ** STEEP), at);
};

/** They leave a chest to each player. */
const openChests: GuildDeed['do'] = (guild, { id }, at) => {
  const { boss } = guild.data;
  if (!boss) return;
  for (const treasure of Object.values(turn(guild, boss, at).treasures)) {
    const { taken, seed } = treasure;
    if (!hasPart(guild, treasure, id) || hasOpened(treasure, id)) continue;
    const free = Array.from({ length: CHESTS }, (_, chest) => chest + 1).filter((chest) => !taken[chest]);
    const waiting = guild.playerIds.filter((player) => !hasOpened(treasure, player));
    const chest = free[Math.floor(seeded(seed + id)() * free.length)];
    if (chest && free.length > waiting.length) taken[chest] = id;
  }
};

/** On a day when they play, neighbours fight twice. */
export const bossDeeds: readonly GuildDeed[] = [
  { after: 6, do: openChests },
  { after: 9, do: fight },
  { after: 15, do: fight },
];
