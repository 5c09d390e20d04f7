import { App } from '#core/App';
import type * as Reply from '#modules/guild/war/replies';
import { ProtocolType as P } from '#net/ProtocolType';
import { members } from './previewGuild';

// For previews: a season of the guild war as the local server tells it.

const heroes = [
  [557, 520, 518, 526, 433, 461],
  [512, 502, 503, 508, 515, 511],
];
const stands = (at: number): Reply.Stand[] => (heroes[at % 2] ?? []).map((a) => ({ a, b: 100 }));
/** Attacks and defences: 1 well, 0 badly. */
const results = [[], [1, 1, 0], [1, 0], [0, 0, 1, 0], [1], [0, 0, 0, 0, 0], [1, 1, 1], [0, 1]];

const fighters = (first: number, count: number): Reply.RoundFighter[] =>
  Array.from({ length: count }, (_, at) => {
    const one = members()[(3 * at + first) % 8]!;
    const own = at === 3 && !first;
    return {
      ...{ a: own ? 1 : 100 * (first + 1) + at, b: own ? 'Mira' : one.d, c: one.e, d: one.f, e: 131_400 - 4310 * at },
      f: results[(5 * at + 1) % 8],
      g: results[(3 * at + first) % 8],
      ...{ h: stands(at), j: 216 - 9 * at, k: at === 2 ? 3 : 0, m: 0, s: at % 3 },
    };
  });

const hours = (count: number): number => App.getServerTime() + 3600 * count - 900;
const [ours, theirs] = [
  { id: 1024, name: 'Teapots', flag: 19, world: 1, wins: 24 },
  { id: 2048, name: 'Big Bonk 3', flag: 7, world: 3, wins: 19 },
];

/** In a round, or while guilds sign up. */
export const warShow = (more: Partial<Reply.WarShow> = {}): Reply.WarShow => {
  const guild = ({ name, flag, wins, world }: typeof ours) => ({ a: name, b: flag, c: 1_182_400, d: wins, e: world });
  return { a: 2, b: hours(14), c: 1, d: 1, e: 4, f: 4, g: { a: guild(ours), b: guild(theirs) }, h: 0, i: 735, ...more };
};

export const warRound = (ty: number): Reply.WarRound => {
  const guild = ({ id, name, flag, wins, world }: typeof ours) => ({
    a: id,
    b: name,
    c: flag,
    d: 18,
    f: wins,
    g: world,
  });
  const b = { a: guild(ours), b: guild(theirs) };
  return {
    ty,
    a: hours(14),
    b,
    c: fighters(0, 18),
    d: fighters(1, 20),
    e: 2,
    f: 5 - ty,
    h: 24,
    i: 19,
    j: 1_182_400,
    k: 1_377_100,
  };
};

export const candidates = (): Reply.Candidate[] =>
  members().map(({ a, d, e, f }, at) => ({
    a,
    b: d,
    c: f,
    d: e,
    e: 131_400 - 4310 * at,
    f: at % 3 === 2 ? 0 : 1,
    g: stands(at),
  }));

/** What the war's screens ask for, in a round. */
export const warReplies = {
  [P.GUILD_WARSHOW_UP]: () => warShow(),
  [P.GUILD_WARFIGHTTEAM_UP]: ({ ty }: { ty: number }) => warRound(ty),
  [P.GUILD_WARTERMSELECT_UP]: candidates,
};
