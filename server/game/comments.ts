import { type CommentEntry, LIKED, type Vote } from '#modules/social/comment/replies';
import { oneLine } from '#ui/oneLine';
import type { Player } from './Player';
import { need } from './Refusal';
import { lastHere } from './world/habits';
import { type Line, lines, type Person } from './world/people';
import { wordsOf } from './world/speech';

/** What players have written, the latest first. */
interface Comment {
  id: number;
  from: number;
  at: number;
  text: string;
  language: string;
}

declare module '#server/store' {
  interface Sections {
    /** By world, and by what they are about. */
    [board: `comments/${string}`]: Comment[];
    /** How many players like a comment, and how many don't; by world and comment. */
    [votes: `commentVotes/${string}`]: [likes: number, dislikes: number];
  }
}
declare module './RoleData' {
  interface RoleData {
    /** How the player has voted, by comments. */
    commentVotes?: Record<number, Vote>;
  }
}

/** A place for comments, and which neighbours have something to say there. */
export interface Board {
  name: string;
  /** Their lines about it; such a comment has the number of its line, which is lower than any id. */
  kind: 'hero_comment' | 'stage_comment';
  about: string;
  /** 0 when somebody knows nothing of it; of all others those with most have the first word. */
  knows(other: Player, person: Person): number;
}

const [KEPT, EACH_DAY, LONGEST] = [100, 20, 80];
/** Comments that this many like stand on top, the best ones only. */
const [HOT, MOST_HOT] = [10, 3];

const sectionOf = ({ data }: Player, { name }: Board) => `comments/${data.world}.${name}` as const;
const votesOn = ({ data }: Player, id: number) => `commentVotes/${data.world}.${id}` as const;

const part = (value: number): number => value - Math.floor(value);

/** Each line stands once, and nobody says two things in one place. */
function linesOn(player: Player, { kind, about, knows }: Board): { line: Line; who: number }[] {
  const { neighbours } = player.game;
  const spoken = new Set<number>();
  const people = neighbours.in(player.data.world).flatMap((other) => {
    const person = neighbours.person(other.data.id);
    const weight = person ? knows(other, person) : 0;
    return person && weight ? [{ id: other.data.id, person, weight }] : [];
  });
  return lines.flatMap((line) => {
    if (line.kind !== kind || line.about !== about) return [];
    const order = ({ person, weight }: (typeof people)[number]): number =>
      2 * weight + Number(person.temperament === line.temperament) + part(0.618034 * person.number * line.number);
    const [author] = people.filter(({ id }) => !spoken.has(id)).toSorted((one, other) => order(other) - order(one));
    if (!author) return [];
    spoken.add(author.id);
    return [{ line, who: author.id }];
  });
}

/** Nobody has read a comment as soon as it stands there. */
const READING = 60;
/** How neighbours vote who have come since: many not at all, some like it, few don't. */
function neighbourVotes(id: number, at: number, seen: readonly [number: number, at: number][]): [number, number] {
  const moods = seen.filter(([, last]) => last > at + READING).map(([number]) => part(0.618034 * number * (id % 991)));
  return [moods.filter((mood) => mood < 0.3).length, moods.filter((mood) => mood > 0.96).length];
}

/** All that stands on a board, as this player sees it: what many like first, then the latest. */
export function commentsOn(player: Player, board: Board, language: string): CommentEntry[] {
  const { game, data } = player;
  const written = game.store.get(sectionOf(player, board)) ?? [];
  const said = linesOn(player, board).map(({ line, who }): Comment => ({
    id: line.number,
    from: who,
    at: 0,
    text: wordsOf({ line }, language),
    language,
  }));
  const seen = game.neighbours
    .in(data.world)
    .map((other) => [other.data.id, lastHere(other)] as [number: number, at: number]);
  const entries = [...written, ...said].map(({ id, from, at, text, language: own }): CommentEntry => {
    const votes = game.store.get(votesOn(player, id)) ?? [0, 0];
    const others = neighbourVotes(id, at, seen);
    return {
      ...{ a: false, b: game.read(from)?.data.nickname ?? '', c: votes[0] + others[0], d: votes[1] + others[1] },
      ...{ e: text, f: data.commentVotes?.[id] ?? 0, g: id, h: own, i: from === data.id },
    };
  });
  const hot = entries.filter(({ c }) => c >= HOT).toSorted((one, other) => other.c - one.c);
  for (const entry of hot.splice(0, MOST_HOT)) entry.a = true;
  return entries.toSorted((one, other) => Number(other.a) - Number(one.a) || (one.a ? other.c - one.c : 0));
}

/** Puts a player's comment on a board, and gives it back as it stands there. */
export function comment(player: Player, board: Board, words: string, language: string): string {
  const { store } = player.game;
  const text = oneLine(words).trim();
  need(text && [...text].length <= LONGEST);
  player.countToday('comments', EACH_DAY);
  const section = sectionOf(player, board);
  const id = store.nextId();
  const all = [{ id, from: player.data.id, at: player.now, text, language }, ...(store.get(section) ?? [])];
  for (const old of all.splice(KEPT)) store.delete(votesOn(player, old.id));
  store.set(votesOn(player, id), [0, 0]);
  store.set(section, all);
  return text;
}

/** Everybody votes once on a comment. */
export function vote(player: Player, id: number, choice: Vote): void {
  const { data, game } = player;
  const name = votesOn(player, id);
  const isLine = lines.some(({ number, kind }) => number === id && kind.endsWith('_comment'));
  const votes = game.store.get(name) ?? (isLine ? ([0, 0] as [number, number]) : undefined);
  need(votes && !data.commentVotes?.[id]);
  data.commentVotes = { ...data.commentVotes, [id]: choice };
  const [likes, dislikes] = votes;
  game.store.set(name, choice === LIKED ? [likes + 1, dislikes] : [likes, dislikes + 1]);
}
