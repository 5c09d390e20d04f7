import { at, circle, dark, light, line, path, round, see } from '#content/art/lib/paint';
import { type Element, bits, cores, elements, full, halo, jag, many, outline, polar, ray, spark } from './pieces';

/** A lump of each element, as wide as twice `r`: blasts are heaps of them. */
export const lumps: Record<Element, (r: number, tone: string) => string> = {
  fire: (r, tone) => at(0, 0, path('M0-15Q12-5 10 5Q7 11 0 11Q-8 11-10 4Q-9-2-5-5Q-4 0-1-2Q2-7 0-15Z', tone), r / 10),
  water: (r, tone) => at(0, 0, path('M0-16Q9-4 10 2Q9 11 0 11Q-9 11-10 2Q-9-4 0-16Z', tone), r / 10),
  wind: (r, tone) =>
    circle(0, 0, r, tone) + at(0, 0, path('M-9-5Q-2-17 16-15Q7-12 9-3ZM9 5Q2 17-16 15Q-7 12-9 3Z', tone), r / 10),
  earth: (r, tone) => at(0, 0, path('M-10 3L-8-7L1-11L10-6L11 5L3 11L-7 10Z', tone), r / 10),
  light: (r, tone) => spark(0, 0, r * 1.6, tone) + circle(0, 0, r * 0.66, tone),
  dark: (r, tone) =>
    at(
      0,
      0,
      path(
        'M-10 0Q-12-8-5-9Q0-15 5-9Q13-8 10 0Q13 6 7 8Q7 18 4 18Q1 16 2 10Q-2 12-4 9Q-5 14-7 13Q-9 10-8 7Q-13 5-10 0Z',
        tone,
      ),
      r / 10,
    ),
};

/** What bursts out of a body when it is hit; `r` is how far it reaches. */
export const bursts: Record<Element, (r: number, tone: string) => string> = {
  fire: (r, tone) =>
    many(9, (index) =>
      at(
        0,
        0,
        path(
          `M${round(-r * 0.2)} 0Q${round(-r * 0.26)} ${round(-r * 0.5)} ${round(r * 0.1)} ${round(-r)}Q${round(r * 0.28)} ${round(-r * 0.4)} ${round(r * 0.2)} 0Z`,
          tone,
        ),
        1,
        index * 40,
      ),
    ),
  water: (r, tone) =>
    circle(0, 0, r * 0.5, tone) +
    many(8, (index) =>
      at(...polar(index * 45, r * 0.7), lumps.water(r * (index % 2 ? 0.16 : 0.24), tone), 1, index * 45 + 90),
    ),
  wind: (r, tone) =>
    many(4, (index) =>
      at(
        0,
        0,
        path(
          `M0 ${round(-r * 0.2)}Q${round(r * 0.75)} ${round(-r * 0.9)} ${round(r)} ${round(r * 0.1)}Q${round(r * 0.55)} ${round(-r * 0.4)} 0 ${round(r * 0.2)}Z`,
          tone,
        ),
        1,
        index * 90,
      ),
    ),
  earth: (r, tone) =>
    at(0, 0, path('M-6 2L-5-5L1-7L7-3L6 5L-1 7Z', tone), r / 13) +
    many(7, (index) =>
      at(...polar(index * 51 + 12, r * 0.8), lumps.earth(r * (index % 2 ? 0.13 : 0.2), tone), 1, index * 70),
    ),
  light: (r, tone) =>
    circle(0, 0, r * 0.3, tone) +
    many(12, (index) => ray(index * 30, r * 0.26, r * (index % 2 ? 0.72 : 1.12), 15, tone)),
  dark: (r, tone) =>
    circle(0, 0, r * 0.52, tone) +
    many(7, (index) => {
      const far = r * (index % 2 ? 0.7 : 0.92);
      const [[x, y], [dx, dy]] = [polar(index * 51, far), polar(index * 51 + 90, r * 0.1)];
      return (
        path(`M${round(dx)} ${round(dy)}L${round(x)} ${round(y)}L${round(-dx)} ${round(-dy)}Z`, tone) +
        circle(x, y, r * (index % 2 ? 0.1 : 0.15), tone)
      );
    }),
};

const flame = (r: number, long: number, sway: number, tone: string): string => {
  const tips = [
    [-long * 0.72, -r * 0.62 + Math.sin(sway) * 5],
    [-long * 0.5, -r * 0.24],
    [-long, Math.sin(sway * 2) * 5],
    [-long * 0.52, r * 0.28],
    [-long * 0.76, r * 0.66 + Math.cos(sway) * 5],
    [-r * 1.1, r * 0.9],
  ] as const;
  const back = tips.map(([x, y]) => `L${round(x)} ${round(y)}`).join('');
  return path(
    `M${r} 0C${r} ${round(-r * 1.05)} ${round(-r * 0.4)} ${round(-r * 1.25)} ${round(-r * 1.1)} ${round(-r * 0.9)}${back}C${round(-r * 0.4)} ${round(r * 1.25)} ${r} ${round(r * 1.05)} ${r} 0Z`,
    tone,
  );
};
/** A drop that flies to the right, with a tail that wags. */
const drop = (r: number, long: number, sway: number, tone: string): string =>
  path(
    `M${r} 0C${r} ${round(-r * 1.35)} ${round(-r * 0.7)} ${round(-r * 1.2)} ${round(-long * 0.5)} ${round(-r * 0.4 + Math.sin(sway) * 5)}L${-long} ${round(Math.sin(sway) * 9)}L${round(-long * 0.5)} ${round(r * 0.5 + Math.sin(sway) * 5)}C${round(-r * 0.7)} ${round(r * 1.2)} ${r} ${round(r * 1.35)} ${r} 0Z`,
    tone,
  );

/** What each element throws; `part` goes round once. */
export const missiles: Record<Element, (part: number) => string> = {
  fire: (part) => {
    const [sway, colour] = [part * full, elements.fire];
    return (
      flame(31, 98, sway, dark(colour, 0.12)) +
      flame(25, 76, sway + 1, light(colour, 0.18)) +
      flame(18, 52, sway + 2, cores.fire) +
      circle(2, 0, 11, '#fff')
    );
  },
  water: (part) => {
    const [sway, colour] = [part * full, elements.water];
    return (
      drop(31, 88, sway, dark(colour, 0.2)) +
      drop(27, 70, sway, colour) +
      drop(18, 40, sway, cores.water) +
      path('M-6-18Q12-22 19-6', 'none', line('#fff', 6)) +
      circle(4, 10, 4, '#fff')
    );
  },
  wind: (part) => {
    const colour = elements.wind;
    const blade = (r: number, tone: string): string =>
      many(3, (index) => at(0, 0, path('M0-6Q28-40 38 4Q22-14 0 6Z', tone), r, index * 120 + part * 120));
    return (
      many(3, (index) =>
        path(
          `M-20 ${index * 18 - 18}Q-56 ${round(index * 18 - 18 + Math.sin(part * full + index) * 9)} ${-78 - (index % 2) * 20} ${index * 18 - 18}`,
          'none',
          line(index % 2 ? '#fff' : colour, 5) + see(0.8),
        ),
      ) +
      blade(1, dark(colour, 0.26)) +
      blade(0.86, colour) +
      blade(0.56, '#fff') +
      circle(0, 0, 8, cores.wind)
    );
  },
  earth: (part) => {
    const colour = elements.earth;
    const rock =
      path('M-28 6L-24-18L-4-30L20-24L31-2L22 20L0 30L-20 24Z', colour, line(outline, 3.4)) +
      path('M-24-18L-4-30L20-24L8-8L-12-6Z', light(colour, 0.5)) +
      path('M31-2L22 20L0 30L8-8Z', dark(colour, 0.3)) +
      path('M-12-6L-14 12M8-8L2 8', 'none', line(dark(colour, 0.5), 3));
    return (
      many(4, (index) => {
        const way = (part + index / 4) % 1;
        return circle(
          -26 - way * 66,
          Math.sin(index * 4) * 14,
          13 * (1 - way) + 2,
          '#f4e2c4',
          see(round(0.8 * (1 - way), 2)),
        );
      }) + at(0, 0, rock, 1, part * 360)
    );
  },
  light: (part) =>
    many(3, (index) =>
      path(
        `M-14 ${index * 13 - 13}L${-96 + Math.abs(index - 1) * 26} 0L-14 ${index * 13 - 5}Z`,
        index === 1 ? '#fff' : cores.light,
        see(0.85),
      ),
    ) +
    at(
      0,
      0,
      many(8, (index) => ray(index * 45, 8, index % 2 ? 30 : 44, 9, elements.light)),
      1,
      part * 45,
    ) +
    circle(0, 0, 21, elements.light) +
    circle(0, 0, 16, cores.light) +
    jag(4, 18, 6, '#fff', -90 + part * 90),
  dark: (part) => {
    const colour = '#3a2260';
    const wobble = (index: number): number => Math.sin(part * full + index * 2) * 4;
    const ball = (size: number, tone: string): string =>
      circle(0, 0, 27 * size, tone) +
      many(4, (index) => {
        const [x, y] = [-22 - index * 19, (index % 2 ? 9 : -9) + wobble(index)];
        return circle(x, y, (17 - index * 3.4) * size, tone);
      }) +
      path(
        `M-14 16Q-12 ${round(38 + wobble(1))} -8 ${round(38 + wobble(1))}Q-3 36-2 20ZM-40 8Q-38 ${round(28 + wobble(2))} -35 ${round(28 + wobble(2))}Q-32 26-30 8Z`,
        tone,
      );
    return (
      ball(1.16, elements.dark) +
      ball(1, colour) +
      path('M2-16Q16-14 18-1', 'none', line(cores.dark, 5)) +
      circle(8, 8, 3.6, cores.dark)
    );
  },
};

/** A missile with its light, and small pieces that stay behind. */
export const flying = (element: Element, part: number): string =>
  halo(0, 0, 44, elements[element], 0.7) +
  missiles[element](part) +
  many(3, (index) => {
    const way = (part + index / 3) % 1;
    const y = (index - 1) * 20 * (0.6 + way * 0.5);
    return at(-30 - way * 72, y, bits[element](elements[element]), 0.55 * (1 - way) + 0.1, part * 360);
  });
