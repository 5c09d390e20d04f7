import type { RewardMap } from '#data/PrizeParser';
import type { Player } from '#server/game/Player';
import { looksLikeOurs } from '#server/names';
import { lines } from './people';
import { wordsOf } from './speech';

/**
 * A text by its number, so that all readers get their own language: alone, or with what stands in its gaps, which are words
 * or other texts. What a player wrote is a plain text, and neighbours have their lines.
 */
export type Words =
  | number
  | readonly [text: number, ...gaps: (string | number | { text: number })[]]
  | string
  | { line: number };

export interface Letter {
  /** For letters of players, who need none. */
  title?: Words;
  text: Words;
  /** What is enclosed; it can be taken once. */
  gifts?: RewardMap;
  /** The id of the player or neighbour who writes. Without it the letter comes from the game. */
  from?: number;
  /** What it is about, by the numbers of the list's icons: 2002, 2006, 2019, 2020, 27 (arena), 317 to 319 (bosses). */
  about?: number;
  /** After this many days it is gone, with what wasn't taken. */
  days?: number;
}

export interface Mail extends Omit<Letter, 'days'> {
  id: number;
  at: number;
  until: number;
  read?: boolean;
  taken?: boolean;
}

declare module '#server/game/RoleData' {
  interface RoleData {
    /** The newest first. */
    mails?: Mail[];
  }
}

/** In days and seconds; days that the settings shorten don't hurry letters. */
const [KEPT, DAY] = [30, 24 * 3600];
/** How many letters are kept of friends, of strangers, and of any one stranger. */
const [OF_FRIENDS, OF_STRANGERS, OF_ONE] = [50, 50, 5];

/** The letters that are still there, the newest first. */
export function mailsOf({ data, now }: Player): Mail[] {
  const mails = data.mails ?? [];
  return mails.some(({ until }) => until <= now) ? (data.mails = mails.filter(({ until }) => until > now)) : mails;
}

export const hasGifts = ({ gifts, taken }: Mail): boolean => !!gifts && !taken;

/** Those that are too many, the newest first: whatever was read goes before the others. */
const surplus = (mails: readonly Mail[], most: number): Mail[] =>
  [...mails.filter(({ read }) => !read), ...mails.filter(({ read }) => read)].slice(most);

/** `player.mail({…})` is the way to write to somebody, whether they are here or not. */
export function deliver(player: Player, { days = KEPT, ...letter }: Letter): void {
  const { data, game, now } = player;
  const mails = [{ ...letter, id: game.store.nextId(), at: now, until: now + days * DAY }, ...mailsOf(player)];
  const isFriend = ({ from = 0 }: Mail): boolean => !!data.friends?.bonds[from];
  const strangers = mails.filter((mail) => mail.from && !isFriend(mail));
  const gone = new Set([
    ...surplus(mails.filter(isFriend), OF_FRIENDS),
    ...surplus(strangers, OF_STRANGERS),
    ...surplus(
      strangers.filter(({ from }) => from === letter.from),
      OF_ONE,
    ),
  ]);
  data.mails = mails.filter((mail) => !gone.has(mail));
}

/** Short news of what others have done to somebody. Said again, it takes the place of the first letter. */
export function inform(player: Player, title: number, text: Words): void {
  player.data.mails = mailsOf(player).filter((mail) => JSON.stringify(mail.text) !== JSON.stringify(text));
  deliver(player, { title, text });
}

/** Signs with a meaning in what follows would cut a name short, and make markup of it. */
const safe = (word: string | number): string =>
  String(word)
    .replace(/[|_<>]/g, ' ')
    .replaceAll('[', '(')
    .replaceAll(']', ')');

/** As the client puts texts together: "<MSG_20043|0_word|1_20020>". */
export function wordsFor(words: Words, language: string): string {
  // With a blank behind it, it is no text of the game any more.
  if (typeof words === 'string') return looksLikeOurs(words) ? `${words} ` : words;
  if (typeof words === 'number') return `<MSG_${words}>`;
  if ('line' in words) {
    const line = lines.find(({ number }) => number === words.line);
    return line ? wordsOf({ line }, language) : '';
  }
  const [text, ...gaps] = words;
  const parts = gaps.map((gap) => (typeof gap === 'object' ? `1_${gap.text}` : `0_${safe(gap)}`));
  return `<${[`MSG_${text}`, ...parts].join('|')}>`;
}
