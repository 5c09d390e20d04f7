/** One line of the table: what was measured, and the most that it may be. */
export interface Figure {
  where: string;
  what: string;
  value: number;
  unit: string;
  budget: number;
  note: string;
}

export const figure = (
  where: string,
  what: string,
  value: number,
  unit: string,
  budget: number,
  note = '',
): Figure => ({ where, what, value, unit, budget, note });

/** Figures differ from run to run, so only what is far beyond its budget counts as a fault. */
export const isFarOff = ({ value, budget }: Figure): boolean => value > budget * 1.5 + 1;

const text = (value: number, unit: string): string => {
  const digits = Number.isInteger(value) || value >= 100 ? 0 : value >= 10 ? 1 : 2;
  return `${value.toFixed(digits)} ${unit}`.trim();
};

export function table(figures: readonly Figure[]): string {
  const rows = figures.map((one) => [
    one.where,
    one.what,
    text(one.value, one.unit),
    text(one.budget, one.unit),
    one.value <= one.budget ? 'ok' : `MISSED${one.note && `: ${one.note}`}`,
  ]);
  const all = [['', '', 'measured', 'at most', ''], ...rows];
  const widths = [0, 1, 2, 3].map((column) => Math.max(...all.map((row) => row[column]?.length ?? 0)));
  const line = (row: string[], above?: string[]): string => {
    const cells = row.map((cell, column) => {
      if (!column && cell === above?.[0]) return ' '.repeat(widths[0] ?? 0);
      return column === 2 || column === 3 ? cell.padStart(widths[column] ?? 0) : cell.padEnd(widths[column] ?? 0);
    });
    return cells.join('  ').trimEnd();
  };
  return all.map((row, at) => line(row, all[at - 1])).join('\n');
}
