import { readTsv } from '#content/tables/tsv';
import { allLanguages, type Language, type Text } from '#content/texts/texts';

/** Somebody who was made up: what never changes about them. */
export interface Person {
  number: number;
  name: string;
  language: Language;
  gender: number;
  /** The favourite hero, by its native form. */
  hero: number;
  temperament: string;
  /** When they play, in minutes of the day; what ends after midnight ends beyond 1440. */
  hours: readonly (readonly [from: number, to: number])[];
  /** From 0 to 1: the share of days on which they play, and how fast they grow. */
  diligence: number;
  /** Counts from 1; 0 is none. */
  guild: number;
}

export interface GuildStory {
  number: number;
  name: Text;
  notice: Text;
}

const minutes = (time: string): number => {
  const [hour = 0, minute = 0] = time.split(':').map(Number);
  return 60 * hour + minute;
};
const span = (text: string): [number, number] => {
  const [from = 0, to = 0] = text.split('-').map(minutes);
  return [from, to > from ? to : to + 24 * 60];
};

export const persons: readonly Person[] = readTsv('people/neighbours.tsv').map((line) => ({
  number: Number(line.number),
  name: line.nickname ?? '',
  language: line.language as Language,
  gender: Number(line.gender),
  hero: Number(line.hero),
  temperament: line.temperament ?? '',
  hours: (line.hours ?? '').split(' ').map(span),
  diligence: Number(line.diligence),
  guild: Number(line.guild),
}));

export const NEWCOMER = 'newcomer';
export const newcomers = persons.filter(({ temperament }) => temperament === NEWCOMER);

export const guildStories: readonly GuildStory[] = readTsv('people/guilds.tsv').map((line) => ({
  number: Number(line.number),
  name: allLanguages((language) => line[`name_${language}`] ?? ''),
  notice: allLanguages((language) => line[`notice_${language}`] ?? ''),
}));

/** Something that neighbours say. What it is about must be true when it is said. */
export interface Line {
  number: number;
  kind: string;
  /** Only people of this temperament say it; empty for all. */
  temperament: string;
  about: string;
  /** Players below this level don't know what it means. */
  level: number;
  /** "morning", "evening" or "night"; empty for always. */
  when: string;
  text: Text;
}

export const lines: readonly Line[] = readTsv('people/lines.tsv').map((line) => ({
  number: Number(line.number),
  kind: line.kind ?? '',
  temperament: line.temperament ?? '',
  about: line.about ?? '',
  level: Number(line.level),
  when: line.when ?? '',
  text: allLanguages((language) => line[language] ?? ''),
}));
