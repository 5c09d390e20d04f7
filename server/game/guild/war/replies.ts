/*
 * Builds the client's replies about a guild war from the stored war and the current records of
 * players. Rounds count from 1 and the last one begun is the running one, so its number is the
 * length of the list of rounds. The builders assign nothing to the war; names, levels and power
 * are read anew, even for a past round. Most share one power lookup per reply, which spares
 * working out a fighter twice.
 */
import type * as Reply from '#modules/guild/war/replies';
import type { Game, Somebody } from '#server/game/Game';
import { CAMPAIGN_LINEUP } from '#server/game/features/lineups';
import type { Player } from '#server/game/Player';
import { DEFENCE, powers } from './fighting';
import { byPoints } from './rounds';
import { reportOf } from './reports';
import * as wars from './War';

// The war as the client reads it.

const PLACES = 6;
const LISTED = 50;
/**
 * Only the length is read: one stage for each playoff round, 23 to 26.
 */
const BRACKET = [8, 4, 2, 1];

const lineupOf = ({ data }: Somebody) => data.lineups[DEFENCE] ?? data.lineups[CAMPAIGN_LINEUP];
/**
 * An empty place stays in the list as null, so that the index still tells the place.
 */
const standsOf = (one: Somebody): Reply.Stand[] =>
  Array.from({ length: PLACES }, (_, place) => {
    const hero = one.data.heroes[lineupOf(one)?.heroes[place] ?? 0];
    return hero ? { a: hero.role, b: hero.level } : null;
  });

const flag = (is: boolean): 0 | 1 => (is ? 1 : 0);
const sum = (values: readonly number[]): number => values.reduce((all, value) => all + value, 0);

export function showOf(player: Player, war: wars.War): Reply.WarShow {
  const { game, data } = player;
  const guild = wars.entrantOf(war, data.guild ?? 0);
  const round = war.rounds.length;
  const match = guild && wars.matchOf(war, round, guild.id);
  const power = powers(game);
  const shown = (id: number): Reply.ShownGuild => {
    const { name: a, flag: b, world: e } = wars.entrantOf(war, id) as wars.Entrant;
    const side = match?.guilds.indexOf(id) ?? 0;
    return { a, b, c: sum((match?.teams[side] ?? []).map(power)), d: match?.wins[side] ?? 0, e };
  };
  const foe = match?.guilds.find((id) => id !== guild?.id);
  // Against a foe, the round's fixed team decides, so somebody chosen during round 5 doesn't count
  // before round 6. Without a foe, the list for the next round is what matters.
  const fights = match && foe ? wars.isFighter(match, guild.id, data.id) : !!guild?.fighters.includes(data.id);
  // Before the first round the number is 0, so the time given is the start of round 1.
  return {
    a: round ? 2 : 1,
    b: wars.startOfRound(game, war.season, round + 1),
    c: flag(!!guild),
    d: flag(fights),
    e: guild ? byPoints(war).indexOf(guild) + 1 : 0,
    f: round,
    ...(guild && foe && { g: { a: shown(guild.id), b: shown(foe) } }),
    h: flag(!!guild && round > wars.LEAGUE_ROUNDS && !match),
    i: war.season,
  };
}

export function candidatesOf(game: Game, members: readonly number[], chosen: readonly number[]): Reply.Candidate[] {
  const power = powers(game);
  return members
    .flatMap((id): Reply.Candidate[] => {
      const one = game.read(id);
      if (!one) return [];
      const { nickname: b, level: c, avatar: d } = one.data;
      return [{ a: id, b, c, d, e: power(id), f: flag(chosen.includes(id)), g: standsOf(one) }];
    })
    .sort((one, other) => other.e - one.e);
}

/**
 * A caller that answers many readers at once can pass its own power lookup, so that fighters
 * aren't worked out again for each reader.
 */
export function roundOf({ game, data }: Player, war: wars.War, ty: number, power = powers(game)): Reply.WarRound {
  // In round 5, ty 1 gives round 5 and ty 2 gives round 4. Before the first round it gives 0, for
  // which no match is found, and the bare reply goes out.
  const f = Math.max(0, war.rounds.length + 1 - ty);
  const reply = { ty, a: wars.startOfRound(game, war.season, war.rounds.length + 1), e: 0, f };
  const match = wars.matchOf(war, f, data.guild ?? 0);
  if (!match) return reply;
  const ours = match.guilds.indexOf(data.guild ?? 0);
  const sides = [ours, 1 - ours];
  const own = wars.attacksBy(match, data.id);
  const [a, b] = sides.map((side): Reply.RoundGuild | undefined => {
    const guild = wars.entrantOf(war, match.guilds[side] ?? 0);
    if (!guild) return undefined;
    const { id, name, flag: c, world } = guild;
    return { a: id, b: name, c, d: match.teams[side]?.length ?? 0, f: match.wins[side] ?? 0, g: world };
  });
  // A resting guild has no other side: the second lookup finds no entrant, and the reply ends with
  // the reader's own guild.
  if (!a || !b) return { ...reply, b: { a } };
  const [c = [], d = []] = sides.map((side) =>
    (match.teams[side] ?? []).flatMap((id): Reply.RoundFighter[] => {
      // A fighter without a record gets no row and adds nothing to the summed power, but still
      // counts in the team's size above.
      const one = game.read(id);
      if (!one) return [];
      const { nickname, avatar, level, gender: s } = one.data;
      // Results are told from this fighter's side: an attack on them that failed gives 1. The
      // count taken from own is how often the reader has attacked them.
      return [
        {
          ...{ a: id, b: nickname, c: avatar, d: level, e: power(id) },
          f: wars.attacksBy(match, id).map(({ won }) => Number(won)),
          g: wars.attacksOn(match, id).map(({ won }) => Number(!won)),
          ...{ h: standsOf(one), j: war.points[id] ?? 0, k: own.filter(({ on }) => on === id).length },
          ...{ m: lineupOf(one)?.pets[0] ?? 0, s },
        },
      ];
    }),
  );
  const [j, k] = [c, d].map((side) => sum(side.map(({ e }) => e)));
  return { ...reply, b: { a, b }, c, d, e: own.length, h: a.f, i: b.f, j, k };
}

export function bracketOf(war: wars.War, grade: number): Reply.Bracket {
  const stages = war.rounds.slice(wars.LEAGUE_ROUNDS);
  // Stages that haven't begun give empty lists, so there are always four.
  const items = BRACKET.map((_, stage) =>
    (stages[stage] ?? []).map(({ guilds, winner }, place) => {
      const [a, b] = guilds.map((id): Reply.BracketGuild => {
        const { name = '', flag: c = 0 } = wars.entrantOf(war, id) ?? {};
        return { a: id, b: name, c, d: flag(id === winner), e: place + 1 };
      });
      return { a, b };
    }),
  );
  return { grade, items };
}

/** The final's winner, once it is over; until then the league's first. */
const championOf = (war: wars.War): wars.Entrant | undefined =>
  wars.entrantOf(war, war.rounds[wars.ROUNDS - 1]?.[0]?.winner ?? 0) ?? byPoints(war)[0];

/** All who have fought, the best first. */
export const fightersByPoints = ({ points }: wars.War): number[] =>
  Object.entries(points)
    .sort(([one, ours], [other, theirs]) => theirs - ours || Number(one) - Number(other))
    .map(([id]) => Number(id));

export function guildRanks({ game, data }: Player, war: wars.War, isBest: boolean): Pick<Reply.WarRanks, 'a' | 'b'> {
  const order = byPoints(war);
  const power = powers(game);
  // The place is found by identity, so byPoints has to return the war's own entrants, not copies.
  const row = (guild: wars.Entrant): Reply.RankedGuildRow => ({
    ...{ a: guild.world, b: guild.name, c: guild.flag, d: sum(guild.fighters.map(power)), e: guild.points },
    ...{ f: order.indexOf(guild) + 1, g: guild.language, h: guild.id },
  });
  const best = championOf(war);
  // The place is set to 1 because the winner of the final may stand lower in the league's order.
  if (isBest) return { a: best ? [{ ...row(best), f: 1 }] : [] };
  const own = wars.entrantOf(war, data.guild ?? 0);
  // The reader's own guild gets its row even when it is beyond the first 50.
  return { a: order.slice(0, LISTED).map(row), ...(own && { b: row(own) }) };
}

export function playerRanks({ game, data }: Player, war: wars.War, isBest: boolean): Pick<Reply.WarRanks, 'a' | 'b'> {
  const order = fightersByPoints(war);
  const power = powers(game);
  // The place comes from the full order, so a player who can't be read leaves a gap and the others
  // keep their numbers.
  const row = (id: number): Reply.RankedPlayerRow[] => {
    const one = game.read(id);
    if (!one) return [];
    const { world: a, nickname: b, avatar: c, level: g, gender: s } = one.data;
    return [{ a, b, c, d: power(id), e: war.points[id] ?? 0, f: order.indexOf(id) + 1, g, h: id, s }];
  };
  const [own] = order.includes(data.id) ? row(data.id) : [];
  return { a: order.slice(0, isBest ? 1 : LISTED).flatMap(row), ...(own && !isBest && { b: own }) };
}

/** The fights of one fighter, the last one first. */
export function recordsOf(game: Game, war: wars.War, ty: number, guild: number, uid: number): Reply.WarRecords {
  const round = war.rounds.length + 1 - ty;
  const matches = war.rounds[round - 1] ?? [];
  const at = matches.findIndex(({ guilds }) => guilds.includes(guild));
  const match = matches[at];
  if (!match) return { ty, a: { a: 0, b: 0 }, b: [] };
  const side = match.guilds.indexOf(guild);
  // The index must count all attacks of the match, not just this fighter's, because reportOf finds
  // a fight by it. Filtering the list first would point to other fights.
  const b = match.attacks.flatMap(({ by, on, won, report }, number): Reply.WarRecord[] => {
    const isAttack = by === uid;
    if (!isAttack && on !== uid) return [];
    const other = isAttack ? on : by;
    const [one, foe] = [game.read(uid)?.data, game.read(other)?.data];
    if (!one || !foe) return [];
    const placeOf = (id: number): number => (match.teams[wars.sideOf(match, id)]?.indexOf(id) ?? -1) + 1;
    // A fight counts as won for uid when they attacked and won, or when they were attacked and the
    // attacker lost; both make won equal to isAttack.
    return [
      {
        ...{ a: one.nickname, b: one.avatar, c: one.level, d: war.points[uid] ?? 0, e: placeOf(uid) },
        ...{ f: foe.nickname, g: foe.avatar, h: foe.level, i: war.points[other] ?? 0, j: placeOf(other) },
        ...{ k: flag(won === isAttack), l: flag(isAttack) },
        m: report ?? reportOf(war.season, round, at, number),
      },
    ];
  });
  // Attacks are stored in the order they were counted, so a reversed copy puts the latest first
  // and leaves the match as it is.
  return { ty, a: { a: match.wins[side] ?? 0, b: match.wins[1 - side] ?? 0 }, b: b.toReversed() };
}
