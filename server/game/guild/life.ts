import { isNeighbour } from '#server/game/world/Neighbours';
import { playsOn } from '#server/game/world/habits';
import type { Person } from '#server/game/world/people';
import type { Guild } from './Guild';

/** What every neighbour does for the guild on each day when they play. Features enter theirs as `guildDeeds`. */
export interface GuildDeed {
  /** How many minutes after they have come. */
  after: number;
  do(guild: Guild, who: { id: number; person: Person }, at: number): void;
}

interface Happening {
  at: number;
  run(): void;
}

/** A guild with players has at least this many neighbours; until then one comes at each of these hours, in minutes. */
const COMPANY = 10;
const COMING = [10 * 60, 19 * 60 + 30];
/** The first ones come while the founder still looks: this many seconds after. */
const FIRST_COMING = [60, 240];
/** How many neighbours wait at most for an answer. */
const WAITING = 4;
/** The level at which guilds open. */
const GUILD_LEVEL = 23;
const MINUTES = 24 * 60;

/** A minute of a day, in seconds: days may be shorter where the settings say so. */
function momentOn({ game: { clock } }: Guild, day: number, minute: number): number {
  const start = clock.startOf(day);
  return Math.floor(start + ((clock.startOf(day + 1) - start) * minute) / MINUTES);
}

/** Who comes next: those without a guild first, then people of the smallest guilds in which no player is. */
function nextToCome(guild: Guild): number | undefined {
  const { game, data } = guild;
  const { world, sentAway = [], applications } = data;
  const isBusy = (id: number): boolean =>
    guild.has(id) || sentAway.includes(id) || applications.some(({ who }) => who === id);
  const sizes = new Map<number, number>();
  const people = game.neighbours.in(world);
  for (const { data: one } of people) sizes.set(one.guild ?? 0, (sizes.get(one.guild ?? 0) ?? 0) + 1);
  sizes.set(0, 0);
  return people
    .filter(({ data: one }) => one.level >= GUILD_LEVEL && !isBusy(one.id) && !game.guilds.isKept(one.guild ?? 0))
    .sort((one, other) => (sizes.get(one.data.guild ?? 0) ?? 0) - (sizes.get(other.data.guild ?? 0) ?? 0))[0]?.data.id;
}

function somebodyComes(guild: Guild, at: number): void {
  const { data, game } = guild;
  const company = guild.memberIds.filter(isNeighbour).length;
  const waiting = data.applications.filter(({ who }) => isNeighbour(who)).length;
  if (!guild.playerIds.length || !guild.hasRoom || company + waiting >= COMPANY || waiting >= WAITING) return;
  const who = nextToCome(guild);
  if (who === undefined) return;
  if (guild.takesAll) game.guilds.enter(guild, who, at);
  else data.applications.push({ who, at });
}

/** Whoever isn't there any more never came. */
const sinceOf = ({ data }: Guild, id: number): number => data.members[id]?.since ?? Infinity;

function deedsOn(guild: Guild, day: number, deeds: readonly GuildDeed[] = guild.game.guildDeeds): Happening[] {
  const { neighbours } = guild.game;
  return guild.memberIds.flatMap((id) => {
    const person = neighbours.person(id);
    if (!person || !playsOn(person, day)) return [];
    const comes = person.hours[0]?.[0] ?? 0;
    return deeds.map((deed) => {
      const at = momentOn(guild, day, comes + deed.after);
      return { at, run: () => void (sinceOf(guild, id) <= at && deed.do(guild, { id, person }, at)) };
    });
  });
}

function comingsOn(guild: Guild, day: number): Happening[] {
  const { founded } = guild.data;
  const isFirst = guild.game.clock.dayAt(founded) === day;
  const moments = isFirst
    ? FIRST_COMING.map((after) => founded + after)
    : COMING.map((minute) => momentOn(guild, day, minute));
  return moments.map((at) => ({ at, run: () => somebodyComes(guild, at) }));
}

/**
 * For what is kept only once somebody has looked at it: has the neighbours do all that they have done since a day. What
 * comes after `livedUntil` is left to `live`.
 */
export function relive(guild: Guild, from: number, deeds: readonly GuildDeed[]): void {
  const { data, game } = guild;
  const last = game.clock.dayAt(data.livedUntil);
  for (let day = from; day <= last; day += 1) {
    const past = deedsOn(guild, day, deeds).filter(({ at }) => at <= data.livedUntil);
    for (const { run } of past.sort((one, other) => one.at - other.at)) run();
  }
}

/** Lets everything happen that is due since the last time, in its order. False when nothing was. */
export function live(guild: Guild): boolean {
  const { data, game } = guild;
  const now = Math.floor(game.now() / 1000);
  const today = game.clock.dayAt(now);
  let hasLived = false;
  // Whoever plays after midnight began the day before.
  for (let day = game.clock.dayAt(data.livedUntil) - 1; day <= today; day += 1) {
    const due = [...comingsOn(guild, day), ...deedsOn(guild, day)]
      .filter(({ at }) => at > data.livedUntil && at <= now)
      .sort((one, other) => one.at - other.at);
    for (const { run } of due) run();
    hasLived ||= due.length > 0;
  }
  if (hasLived) data.livedUntil = now;
  return hasLived;
}
