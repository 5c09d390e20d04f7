import { makeBackdrops } from '#content/art/scenes/parts/backdrop';
import type { Place } from '#content/art/scenes/parts/stage';
import type { Prize } from '#content/art/scenes/parts/treasure';
import { discs } from '#content/art/ui/lib/marks';
import type { Make } from '#content/job';
import { readTsv } from '#content/tables/tsv';
import { type Form, forms } from './forms';

const columns = ['form', 'names', 'scene', 'cast', 'sign', 'colour', 'prize'] as const;
/** A line of `../stages.tsv`. */
type Row = Record<(typeof columns)[number], string>;
/** Where a line stands doesn't matter: one more above it changes nothing. */
export const rows = (): Row[] =>
  readTsv('art/scenes/stages.tsv').map(
    (line) => Object.fromEntries(columns.map((column) => [column, line[column]])) as Row,
  );

/** The names of those whom it shows. */
export const castOf = ({ cast }: Row): string[] =>
  cast.split(' ').flatMap((who) => (who && who !== 'vs' ? [who.split('/')[0]!] : []));

export const make: Make<Row> = ({ form, names, scene, cast, sign, colour, prize }) => {
  const draw = forms[form as Form];
  if (!draw) throw new Error(`There is no form named ${form}`);
  const colours = discs[colour || 'gold'];
  if (!colours) throw new Error(`There is no colour named ${colour}`);
  const [key = '', ...also] = names.split(' ');
  const view = { scene: scene as Place, cast: cast ? cast.split(' ') : [], sign, colours, prize: prize as Prize };
  return makeBackdrops({ [key]: { ...draw(view), also } });
};
