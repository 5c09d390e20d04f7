import { App } from '#core/App';
import type { GuildEntry, GuildMember, GuildShow } from '#modules/guild/replies';

// For previews: a guild and its people as the local server has them.

const HOUR = 3600;
const people: readonly [name: string, avatar: number, level: number, place: number, hoursAway: number][] = [
  ['Mira', 319, 60, 1, 0],
  ['Marigold', 433, 64, 2, 0],
  ['Old Uncle Bartholomew', 557, 91, 2, 3],
  ['Cà Phê Sáng', 520, 57, 3, 0],
  ['아침형인간아님', 526, 73, 3, 1],
  ['Señor Ümlaut', 553, 49, 3, 26],
  ['ดึกดื่นไม่นอน', 10412, 66, 3, 9],
  ['Wobblethumper III.', 518, 38, 3, 72],
];

export const members = (): GuildMember[] =>
  people.map(([d, e, f, i, away], at) => {
    const k = App.getServerTime() - away * HOUR;
    return { a: at + 1, d, e, f, i, j: Number(!away), k, gender: at % 3 };
  });

/** To a leader (1), a deputy (2) or a member (3). */
export const sampleGuild = (place = 1): GuildShow => ({
  a: 1024,
  b: place,
  c: 'Teapots',
  d: 19,
  e: "Shoes off, kettle on. Play when you like, rest when you like. If you're away, just leave a word.",
  f: 8,
  g: 240_000,
  h: people.length,
  i: members(),
  j: place === 1 ? 0 : App.getServerTime() + 5 * HOUR,
  k: '',
  l: 0,
  m: 1,
  n: 2,
});

export const guilds: GuildEntry[] = [
  ['Bookworm', 1, 14, 29, 1],
  ['Teapots', 19, 12, 11, 0],
  ['Bốp Chát', 7, 9, 28, 1],
  ['Lanterns', 12, 7, 25, 0],
  ['Page One', 14, 2, 2, 1],
  ['ชอบงีบ', 5, 3, 4, 1],
].map(([c, d, f, h, m], at) => ({
  a: 1020 + at,
  c: String(c),
  d: Number(d),
  f: Number(f),
  h: Number(h),
  l: ['', 'vi'][at % 2] ?? '',
  m: Number(m),
}));
