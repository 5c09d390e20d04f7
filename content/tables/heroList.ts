import { allLanguages, type Text } from '#content/texts/texts';
import { type Line, readTsv } from './tsv';

/** A hero or monster as `heroes.tsv` holds it: its native form, with the fewest stars. */
export interface Hero {
  id: number;
  name: Text;
  /** Stars of the native form, and of the last. */
  star: number;
  topStar: number;
  element: number;
  /** 1 warrior, 2 archer, 3 assassin, 4 mage, 5 priest. */
  profession: number;
  shape: string;
  health: number;
  attack: number;
  armor: number;
  speed: number;
  figure: string;
  /** The skills of slots 1 to 5. Their names are in `hero-texts.tsv`, as `skill.ID.SLOT`. */
  skills: { slot: number; script: string; symbol: string }[];
  summoned: boolean;
  at: string;
}

function hero(line: Line): Hero {
  const number = (column: string) => Number(line[column]);
  const cells = [line.attack_skill, line.active_skill, line.passive_1, line.passive_2, line.passive_3];
  const symbols = line.symbols?.split(' ') ?? [];
  const skills = cells.flatMap((script, i) => (script ? [{ slot: i + 1, script, symbol: symbols[i] ?? '' }] : []));
  if (symbols.length !== skills.length)
    throw new Error(`${line.at}: ${skills.length} skills, but ${symbols.length} symbols for their icons`);
  return {
    id: number('id'),
    name: allLanguages((language) => line[language] ?? ''),
    star: number('star'),
    topStar: number('top_star'),
    element: number('element'),
    profession: number('class'),
    shape: line.shape ?? '',
    health: number('health'),
    attack: number('attack'),
    armor: number('armor'),
    speed: number('speed'),
    figure: line.figure ?? '',
    skills,
    summoned: line.from?.includes('summons') ?? false,
    at: line.at,
  };
}

export const heroes: readonly Hero[] = readTsv('tables/heroes.tsv').map(hero);
/** Only those who are born with five stars or more change their clothes. */
export const dressed = heroes.filter(({ star, summoned }) => star >= 5 && summoned);
const byId = new Map(heroes.map((one) => [one.id, one]));

export function heroOf(id: number): Hero {
  const found = byId.get(id);
  if (!found) throw new Error(`content/tables/heroes.tsv has no hero ${id}`);
  return found;
}

/** The id of a hero's form with that many stars. */
export const formOf = ({ id, star }: Hero, stars: number): number => id + 100 * (stars - star);

/** All stars a hero can have. */
export const starsOf = ({ star, topStar }: Hero): number[] =>
  Array.from({ length: topStar - star + 1 }, (_, i) => star + i);

/** The name of a hero's pictures and clips, the same for all its forms. */
export const artOf = ({ id }: Hero): string => `m${id}`;
