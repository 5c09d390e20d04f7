import type { Applicant, GuildEntry, GuildMember, GuildShow } from '#modules/guild/replies';
import { lastHere } from '#server/game/world/habits';
import { isNeighbour } from '#server/game/world/Neighbours';
import type { Somebody } from '#server/game/Game';
import { oneLine } from '#ui/oneLine';
import type { Guild } from './Guild';
import { attacksMade } from './war/War';

// Guilds and their members as the client reads them. The letters are its own.

/** When somebody was here last, and whether they are here now. */
function presence(guild: Guild, who: number): { isHere: boolean; seen: number } {
  const { game } = guild;
  const now = Math.floor(game.now() / 1000);
  const { members, applications } = guild.data;
  // A neighbour who has come into the guild, or asked to, was here for it.
  const came = members[who]?.since ?? applications.find((one) => one.who === who)?.at ?? 0;
  const data = game.read(who)?.data;
  const seen = data ? Math.max(isNeighbour(who) ? came : 0, lastHere({ data, game, now })) : 0;
  return { isHere: seen === now, seen };
}

function memberOf(guild: Guild, who: number): GuildMember[] {
  const data = guild.game.read(who)?.data;
  if (!data) return [];
  const { isHere, seen } = presence(guild, who);
  const { nickname: d, avatar: e, level: f, gender } = data;
  return [{ a: who, d, e, f, i: guild.placeOf(who), j: Number(isHere), k: seen, gender }];
}

/** The leader first, then the deputies; those of one place by their levels. */
export const membersOf = (guild: Guild): GuildMember[] =>
  guild.memberIds.flatMap((who) => memberOf(guild, who)).sort((one, other) => one.i - other.i || other.f - one.f);

/** Who wants to come in, the first first. */
export const applicantsOf = (guild: Guild): Applicant[] =>
  guild.data.applications.flatMap(({ who }) => {
    const data = guild.game.read(who)?.data;
    if (!data) return [];
    const { isHere, seen } = presence(guild, who);
    return [{ a: who, d: data.nickname, e: data.avatar, f: data.level, is_online: Number(isHere), k: seen }];
  });

export const entryOf = ({ data, level, memberIds, takesAll }: Guild): GuildEntry => ({
  a: data.id,
  c: data.name,
  d: data.flag,
  f: level,
  h: memberIds.length,
  l: data.language,
  m: Number(takesAll),
});

/** The guild to one of its members. */
export function shown(guild: Guild, reader: number): GuildShow {
  const { data, level, game } = guild;
  const role = game.read(reader)?.data;
  const today = game.clock.today(game.now() / 1000);
  const hasSigned = role?.day === today && (role.today.guildSign ?? 0) > 0;
  const members = membersOf(guild);
  return {
    a: data.id,
    b: guild.placeOf(reader),
    c: data.name,
    d: data.flag,
    e: data.notice,
    f: level,
    g: data.exp,
    h: members.length,
    i: members,
    j: hasSigned ? game.clock.startOf(today + 1) : 0,
    k: data.language,
    l: data.endsAt ?? 0,
    m: Number(data.isOpen),
    n: attacksMade(game, data.id, reader) ?? undefined,
  };
}

/** The guild that stands in the records of a player or neighbour: its number, its name, and what they are there. */
export function guildPart(guild: Guild | null, { data }: Somebody): { g: number; h: string; i: number } {
  return { g: guild?.data.id ?? 0, h: guild?.data.name ?? '', i: guild?.placeOf(data.id) ?? 0 };
}

const plain = (words: string): string => oneLine(words).replace(/[_<>]/g, ' ');

/** A call for members, as a line of the chat that has a button to apply. */
export const callOf = ({ data, level }: Guild, words: string): string =>
  `<recruit>${[data.id, plain(data.name), level, plain(words)].join('_')}</recruit>`;
