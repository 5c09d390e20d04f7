import { at, circle, dark, line, path, round } from '#content/art/lib/paint';
import { type Element, cores, elements, many, outline, polar, spark } from './pieces';

/** What a blow leaves behind: a band along some course, drawn in the form of its element. */
export interface Course {
  /** A point along the way, from 0 to 1, and so far to its left. */
  place: (along: number, off: number) => readonly [x: number, y: number];
  /** How long it is and half as wide as it is drawn at its strongest: they give the number of its waves. */
  long: number;
  grain: number;
  /** Half as wide as the band is there. */
  fat: (along: number) => number;
}
type Points = readonly (readonly [along: number, off: number])[];

/** One tooth of each edge; they follow one another and lean back like what is blown by the wind. */
const teeth: Partial<Record<Element, { pitch: number; over: Points; under: Points }>> = {
  fire: {
    pitch: 3,
    over: [
      [0.1, 0.7],
      [0, 1.5],
      [-0.3, 2.5],
      [0.3, 2],
      [0.6, 1.2],
    ],
    under: [
      [0.1, 0.6],
      [-0.1, 1.6],
      [0.5, 1.1],
    ],
  },
  water: {
    pitch: 3.4,
    over: [
      [0, 0.5],
      [0.04, 1.1],
      [0.16, 1.7],
      [0.36, 2],
      [0.56, 1.9],
      [0.68, 1.5],
      [0.6, 1.2],
      [0.74, 0.8],
    ],
    under: [
      [0, 0.7],
      [0.25, 1.1],
      [0.5, 1.2],
      [0.75, 1.1],
    ],
  },
  dark: {
    pitch: 3,
    over: [
      [0, 0.8],
      [0.25, 1.15],
      [0.5, 1.25],
      [0.75, 1.1],
    ],
    under: [
      [0.1, 0.9],
      [0.22, 1.4],
      [0.24, 2.4],
      [0.34, 2.8],
      [0.44, 2.4],
      [0.46, 1.4],
      [0.6, 0.9],
    ],
  },
};
const rocks = [
  'M-11 3L-8-7L2-10L9-5L11 5L2 10L-8 9Z',
  'M-10-2L-2-10L10-7L8 7L-4 9Z',
  'M-12 5L-3-9L6-8L12 3L5 8Z',
] as const;
const drawn = (points: readonly (readonly [number, number])[], tone: string, more = ''): string =>
  path(`M${points.map(([x, y]) => `${round(x)} ${round(y)}`).join('L')}Z`, tone, more);

/** Draws the band at some of its full width; `phase` moves its waves on, a whole one at 1. */
function stroke(element: Element, { place, long, grain, fat }: Course, size: number, tone: string, phase = 0): string {
  const thick = Math.max(fat(0.5), fat(0.2), 0.5);
  const wide = (along: number): number => fat(along) * size;
  const lens = (from: number, to: number, half: number, shift: (along: number) => number): string => {
    const steps = Array.from({ length: 13 }, (_, step) => step / 12);
    const side = (way: number) =>
      steps.map((step) => {
        const along = from + (to - from) * step;
        return place(along, shift(along) + way * half * Math.sin(Math.PI * (0.04 + step * 0.92)) * size);
      });
    return drawn([...side(1), ...side(-1).reverse()], tone);
  };
  const turn = (((0.5 + phase) % 1) + 1) % 1;
  const tooth = teeth[element];
  if (tooth) {
    const count = Math.max(2, Math.round(long / (tooth.pitch * grain)));
    const edge = (points: Points, way: number) =>
      Array.from({ length: count + 1 }, (_, index) =>
        points.map(([step, off]) => {
          const along = Math.min(1, Math.max(0, (index - 0.5 + turn + step) / count));
          return place(along, way * off * wide(along));
        }),
      ).flat();
    return drawn([...edge(tooth.over, 1), ...edge(tooth.under, -1).reverse()], tone);
  }
  if (element === 'earth') {
    const count = Math.max(3, Math.round(long / (2.1 * grain)));
    return many(count, (index) => {
      const along = (index + turn) / count;
      const r = fat(along) * (index % 2 ? 1.15 : 1.75) * size;
      const [x, y] = place(along, (index % 3 ? 0.5 : -0.7) * fat(along));
      const edge = size === 1 ? line(outline, Math.min(3, thick * 0.4)) : '';
      const rock = path(rocks[index % rocks.length]!, tone, edge);
      // Lit from above.
      return r > 0.6 ? at(x, y - (1 - size) * r * 0.7, rock, r / 10, (index % 5) * 13 - 26) : '';
    });
  }
  if (element === 'wind') {
    // Three gusts side by side; long ones follow one another.
    const count = Math.max(1, Math.round(long / (24 * grain)));
    return many(count * 3, (index) => {
      const [row, nth] = [(index % 3) - 1, Math.floor(index / 3)];
      const shift = count > 1 ? ((phase % 1) + 1) % 1 : 0;
      const part = (along: number) => Math.min(1, (nth + along + shift - (count > 1 ? 0.4 + row * 0.2 : 0)) / count);
      const [from, to] = row ? [0.16 + 0.05 * row, 0.92 - 0.08 * row] : [0, 1];
      return lens(Math.max(0, part(from)), part(to), thick * (row ? 0.42 : 0.62), () => row * thick * 1.6);
    });
  }
  // Light runs straight, in stars.
  const count = Math.max(2, Math.round(long / (6 * grain)));
  return (
    lens(0, 1, thick * 0.6, () => 0) +
    many(count, (index) => {
      const along = (index + turn) / count;
      return spark(...place(along, 0), fat(along) * (index % 2 ? 2.2 : 3) * (0.3 + 0.7 * size), tone);
    })
  );
}

/** Rim, body and light of a stroke: rocks and ink aren't white inside. */
const tones = (element: Element): readonly [string, string, string] => {
  if (element === 'earth') return ['#7a4a1e', elements.earth, '#f4d49a'];
  if (element === 'dark') return [elements.dark, '#3a2260', '#c8a0ff'];
  return [dark(elements[element], 0.16), cores[element], '#fff'];
};
/** A whole stroke. */
export const layers = (element: Element, course: Course, phase: number): string =>
  tones(element)
    .map((tone, at) => stroke(element, course, [1.15, 0.8, element === 'dark' ? 0.25 : 0.42][at]!, tone, phase))
    .join('');

/** The heads of arrows, their tip at 26 and their back at 0. */
export const heads: Record<Element, string> = {
  fire: path('M-6-9Q4-14 10-8Q16-9 28 0Q16 9 10 8Q4 14-6 9Q-16 9-24 12Q-16 5-18 0Q-16-5-24-12Q-16-9-6-9Z', '#ffcf5a'),
  water: path('M-4 0Q0-11 10-10Q20-8 29 0Q20 8 10 10Q0 11-4 0Z', '#b8f0ff'),
  wind: path('M-8-1Q-2-15 12-10Q4-6 28 0Q4 6 12 10Q-2 15-8 1L-1 0Z', '#eafff0'),
  earth: path('M-3-8L8-12L19-7L28 1L18 8L6 11L-4 7Z', '#d8a860'),
  light: path('M28 0L11 4L6 13L1 4L-12 0L1-4L6-13L11-4Z', '#fffbe0'),
  dark: path('M28 0Q12-3 0-14Q-1-5 4 0Q-1 5 0 14Q12 3 28 0Z', '#c8a0ff') + circle(-6, 9, 3, '#c8a0ff'),
};

/** A ring of the element, to be laid on the ground. */
export const ring = (r: number): Course => ({
  place: (along, off) => polar(along * 360, r + off),
  long: r * 6.28,
  grain: 7,
  fat: () => 7,
});
