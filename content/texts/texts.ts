import { readTsv } from '#content/tables/tsv';
import { type Language, languages } from './languages';

export { type Language, languages };
/** One text in all languages. */
export type Text = Record<Language, string>;

/**
 * What rows of the tables are called and say. A text's id is its area's number times ten million plus the row's own
 * number, so it stays the same whatever else is added. Never renumber an area.
 */
const areas = {
  hero: 1,
  heroStory: 2,
  skill: 3,
  skillText: 4,
  resource: 5,
  resourceText: 6,
  prop: 7,
  propText: 8,
  fragment: 9,
  fragmentText: 10,
  equipment: 11,
  equipmentText: 12,
  artifact: 13,
  artifactText: 14,
  gem: 15,
  set: 16,
  pet: 17,
  skin: 18,
  skinText: 19,
  avatar: 20,
  avatarText: 21,
  stage: 22,
  map: 23,
  state: 24,
  propType: 25,
  featureText: 26,
  activity: 27,
  goal: 28,
  opening: 29,
  goods: 30,
  achievement: 31,
  daily: 32,
  dispatch: 33,
  mission: 34,
  task: 35,
  invite: 36,
  guide: 37,
  building: 38,
  buff: 39,
} as const;
export type Area = keyof typeof areas;

export const textId = (area: Area, id: number): number => areas[area] * 10_000_000 + id;

export const allLanguages = (write: (language: Language) => string): Text =>
  Object.fromEntries(languages.map((language) => [language, write(language)])) as Text;

/** Puts values in place of "{name}". */
export const fill = (text: string, values: Record<string, string | number>): string =>
  text.replace(/\{(\w+)\}/g, (hole, name: string) => `${values[name] ?? hole}`);

/** Texts collected while the tables are made. */
export class Texts {
  readonly list = new Map<number, Text>();

  /** Keeps a text and gives its id. */
  add(area: Area, id: number, text: Text): number {
    const number = textId(area, id);
    this.list.set(number, text);
    return number;
  }
}

/** The texts that the client names by number. */
export function messages(): Map<number, Text> {
  return new Map(
    readTsv('texts/messages.tsv').map((line) => [Number(line.id), allLanguages((language) => line[language] ?? '')]),
  );
}
