import { filled, ink, line, oval } from './shapes';

/** A creature's mouth around x, y: closed at 0, wide open at 1. */
export function jaws(open: number, x: number, y: number): string {
  if (open <= 0.05)
    return line(`M${x - 10},${y}Q${x - 4},${y + 5} ${x},${y}Q${x + 5},${y + 5} ${x + 10},${y - 1}`, ink, 2.8);
  const right = `Q${x},${y - 3} ${x + 14},${y - 1}Q${x + 12},${y + 4 + 14 * open} ${x},${y + 5 + 16 * open}`;
  const path = `M${x - 14},${y}${right}Q${x - 11},${y + 4 + 13 * open} ${x - 14},${y}Z`;
  const teeth = `M${x - 9},${y + 0.5}L${x - 6},${y + 6}L${x - 3},${y}ZM${x + 5},${y}L${x + 8},${y + 6}L${x + 11},${y}Z`;
  return (
    filled(path, '#8c1d3f', `stroke="${ink}" stroke-width="2.8" stroke-linejoin="round"`) +
    filled(teeth, '#fff') +
    oval(x, y + 3 + 12 * open, 6, 3 * open, '#ff7d8f')
  );
}
