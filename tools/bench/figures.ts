/** One line of the table: what was measured, and the most that it may be. */
export interface Figure {
  where: string;
  what: string;
  value: number;
  unit: string;
  budget: number;
  note: string;
  /** What the player feels at once: any excess is a fault. */
  isLimit?: true;
}

export const figure = (
  where: string,
  what: string,
  value: number,
  unit: string,
  budget: number,
  note = '',
): Figure => ({ where, what, value, unit, budget, note });

export const limit = (...line: Parameters<typeof figure>): Figure => ({ ...figure(...line), isLimit: true });

/** Figures differ from run to run, so only what is far beyond its budget counts as a fault. Limits hold: the best run of several counts. */
export const isFault = ({ value, budget, isLimit }: Figure): boolean => value > (isLimit ? budget : budget * 1.5 + 1);

/** Others may work on this machine, and only make things slower: each figure's best run counts. Ends once all is well. */
export async function bestOf(rounds: number, measure: () => Promise<Figure[]>): Promise<Figure[]> {
  let best: Figure[] = [];
  for (let round = 0; round < rounds && (!round || best.some(isFault)); round += 1) {
    const found = await measure(); // oxlint-disable-line no-await-in-loop -- one run after the other
    best = found.map((one, at) => {
      const before = best[at];
      return before && before.value < one.value ? before : one;
    });
  }
  return best;
}

const text = (value: number, unit: string): string => {
  const digits = Number.isInteger(value) || value >= 100 ? 0 : value >= 10 ? 1 : 2;
  return `${value.toFixed(digits)} ${unit}`.trim();
};

/** Columns of the same width; the first stands left, the others right unless they end a line. */
function lines(rows: readonly (readonly string[])[]): string {
  const last = (rows[0]?.length ?? 0) - 1;
  const widths = Array.from({ length: last }, (_, column) => Math.max(...rows.map((row) => row[column]?.length ?? 0)));
  const pad = (cell: string, column: number): string =>
    column === last ? cell : column ? cell.padStart(widths[column] ?? 0) : cell.padEnd(widths[column] ?? 0);
  return rows.map((row) => row.map(pad).join('  ').trimEnd()).join('\n');
}

const verdict = (missed: readonly Figure[]): string =>
  missed.length ? `MISSED: ${missed.map((one) => [one.what, one.note].filter(Boolean).join(' ')).join('; ')}` : 'ok';

const missed = (figures: readonly Figure[]): Figure[] => figures.filter(({ value, budget }) => value > budget);

/** One line for each figure. */
export const table = (figures: readonly Figure[]): string =>
  lines([
    ['', 'measured', 'at most', ''],
    ...figures.map((one) => [
      `${one.where}: ${one.what}`,
      text(one.value, one.unit),
      text(one.budget, one.unit),
      verdict(missed([one])),
    ]),
  ]);

function groups(figures: readonly Figure[]): Map<string, Figure[]> {
  const found = new Map<string, Figure[]>();
  for (const one of figures) found.set(one.where, [...(found.get(one.where) ?? []), one]);
  return found;
}

/** One line for each place, all of which have the same figures. */
export function grid(figures: readonly Figure[]): string {
  const places = [...groups(figures)];
  const head = places[0]?.[1] ?? [];
  return lines([
    ['', ...head.map((one) => one.what), ''],
    ['at most', ...head.map((one) => text(one.budget, one.unit)), ''],
    ...places.map(([where, row]) => [where, ...row.map((one) => text(one.value, one.unit)), verdict(missed(row))]),
  ]);
}
