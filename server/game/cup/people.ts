import type { Fighter, Rival, Seat, Side, StakeRecord } from '#modules/crossserver/cup/replies';
import type { Game } from '#server/game/Game';
import type { Player } from '#server/game/Player';
import type { Cup, Entrant } from './Cup';
import { fighterOf, petsOf, slotsOf } from './lineups';

// One entrant, in each of the forms in which the client reads him.

const guildOf = (game: Game, { data }: Player): string => (data.guild && game.guilds.get(data.guild)?.data.name) || '';
/** As somebody fought in a match; whoever plays may have changed his line-up since. */
export const powerAt = ({ power, powers }: Entrant, match: number): number =>
  Math.round(powers?.[match - 1] ?? powers?.at(-1) ?? power);

interface Meant {
  game: Game;
  cup: Cup;
  entrant: Entrant;
  match: number;
}

export function rivalOf({ game, cup, entrant, match }: Meant, isKnockout: boolean, attacks: boolean): Rival | null {
  const one = fighterOf(game, cup, entrant);
  if (!one) return null;
  const { id, avatar, level, nickname, world } = one.data;
  return {
    ...{ a: avatar, b: level, c: id, d: nickname, e: guildOf(game, one), h: slotsOf(one, isKnockout).slice(0, 6) },
    ...{ i: petsOf(one, isKnockout)[0] ?? 0, j: powerAt(entrant, match), k: world, l: id, m: Number(attacks) },
  };
}

export function sideOf(
  { game, cup, entrant, match }: Meant,
  { reports, isUpper, stakes }: { reports: readonly string[]; isUpper: boolean; stakes: StakeRecord },
): Side | null {
  const one = fighterOf(game, cup, entrant);
  if (!one) return null;
  const { id, avatar, level, nickname, world, gender } = one.data;
  return {
    ...{ a: id, b: level, c: nickname, d: avatar, g: world, h: powerAt(entrant, match), l: reports.join('_') },
    ...{ m: slotsOf(one, true), n: guildOf(game, one), o: JSON.stringify(petsOf(one, true)), p: id },
    ...{ q: Number(isUpper), s: gender, sk: stakes },
  };
}

export function recordOf(
  { game, cup, entrant, match }: Meant,
  isKnockout: boolean,
  { attacks, points }: { attacks: boolean; points: number },
): Fighter | null {
  const one = fighterOf(game, cup, entrant);
  if (!one) return null;
  const { id, avatar, level, nickname, world, gender } = one.data;
  const pets = petsOf(one, isKnockout);
  return {
    ...{ a: avatar, b: level, c: id, d: nickname, e: guildOf(game, one), g: points, k: world, s: gender },
    h: { combat: powerAt(entrant, match), pos: slotsOf(one, isKnockout) },
    ...{ i: pets[0] ?? 0, m: Number(attacks), sk: [] },
  };
}

export function seatOf(game: Game, cup: Cup, entrant: Entrant | undefined, key: number): Seat {
  const one = entrant && fighterOf(game, cup, entrant);
  if (!one) return { a: 0, b: '', d: 0, s: 0, e: key };
  const { id, nickname, avatar, gender } = one.data;
  return { a: id, b: nickname, d: avatar, s: gender, e: key };
}
