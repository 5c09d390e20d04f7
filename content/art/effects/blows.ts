import { at, circle, dark, ellipse, light, line, path, round, see } from '#content/art/lib/paint';
import type { Plan } from './clip';
import { bursts, flying, lumps } from './forms';
import {
  type Element,
  bits,
  cores,
  elements,
  full,
  halo,
  hoop,
  hump,
  many,
  out,
  outline,
  polar,
  spark,
} from './pieces';
import { type Course, heads, layers } from './strokes';

/** What waits for the blow is told at its strongest frame. */
export const strikes = (frame: number): Plan['events'] => [[frame, '@attack']];

export const hit = (element: Element): Plan => ({
  frames: 8,
  box: [-80, -80, 160, 160],
  events: strikes(2),
  draw(part) {
    const now = part + 0.07;
    const [grow, left, colour] = [out(now * 1.7), 1 - now, elements[element]];
    const size = Math.min(1, 0.45 + now * 2) * (now > 0.45 ? 1 - (now - 0.45) * 2 : 1);
    const form = bursts[element];
    const burst = form(62, dark(colour, 0.12)) + form(50, cores[element]) + form(32, '#fff');
    return (
      halo(0, 0, 74 * grow, colour, 0.75 * left) +
      (now < 0.75 ? at(0, 0, burst, size, 14) : '') +
      hoop(0, 0, 18 + 48 * grow, '#fff', 9 * left) +
      many(8, (index) => spark(...polar(index * 45 + 20, 20 + 50 * grow), 12 * left, index % 2 ? colour : '#fff'))
    );
  },
});

/** Three cuts across the body, one after the other. */
export const cut = (element: Element): Plan => ({
  frames: 9,
  box: [-90, -80, 180, 160],
  events: strikes(3),
  draw(part) {
    const colour = elements[element];
    const cuts = [
      [-32, 0, 72],
      [34, 0.14, 66],
      [2, 0.3, 78],
    ] as const;
    const slashes = cuts.map(([turn, start, long]) => {
      const now = (part - start) * 2.1;
      if (now <= 0 || now >= 1.25) return '';
      const [reach, thin] = [long * out(now * 2), 9 * Math.max(0, 1.15 - now)];
      const course: Course = {
        place: (along, off) => [(along * 2 - 1) * reach, -off],
        long: reach * 2,
        grain: 9,
        fat: (along) => thin * Math.sin(Math.PI * along) ** 0.7,
      };
      return at(0, 0, layers(element, course, now), 1, turn - 20);
    });
    return (
      halo(0, 0, 60, colour, 0.6 * hump(part + 0.1)) +
      slashes.join('') +
      many(7, (index) =>
        at(
          ...polar(index * 51 + 10, 18 + 56 * out(part * 1.4)),
          bits[element](index % 2 ? cores[element] : colour),
          0.85 * (1 - part) + 0.05,
          index * 70 + part * 200,
        ),
      )
    );
  },
});

export const blast = (element: Element): Plan => ({
  frames: 12,
  box: [-110, -140, 220, 180],
  events: strikes(3),
  draw(part) {
    const colour = elements[element];
    const now = part + 0.05;
    const [grow, left] = [out(now * 1.5), 1 - now];
    const puffs = [
      [0, -36, 40],
      [-34, -22, 28],
      [34, -24, 30],
      [-18, -62, 26],
      [22, -66, 24],
      [-46, -48, 18],
      [48, -52, 18],
    ] as const;
    const layer = (size: number, tone: string): string =>
      puffs
        .map(([x, y, r]) => {
          const fat = r * size * (now < 0.5 ? 0.5 + now : 1 - (now - 0.5) * 1.9);
          return fat > 0.5
            ? at(x * (0.4 + grow * 0.85), -22 + (y + 22) * (0.4 + grow * 0.95), lumps[element](fat, tone))
            : '';
        })
        .join('');
    return (
      ellipse(0, 14, 84 * grow, 20 * grow, colour, see(0.45 * left)) +
      halo(0, -26, 90 * grow, colour, 0.8 * left) +
      layer(1.12, dark(colour, 0.3)) +
      layer(0.96, colour) +
      layer(0.7, cores[element]) +
      layer(0.4, '#fff') +
      many(9, (index) => {
        const [x, y] = polar(-170 + index * 20, (50 + ((index * 29) % 26)) * grow * 1.15);
        return left > 0.1
          ? at(
              x * 1.1,
              -22 + y + 30 * now * now,
              bits[element](index % 2 ? light(colour, 0.4) : colour),
              0.95 * left + 0.05,
              part * 360 + index * 40,
            )
          : '';
      })
    );
  },
});

export const ball = (element: Element): Plan => ({
  frames: 8,
  box: [-112, -46, 160, 92],
  draw: (part) => flying(element, part),
});

export const arrow = (element: Element): Plan => ({
  frames: 4,
  box: [-96, -24, 150, 48],
  draw(part) {
    const colour = elements[element];
    const wake: Course = {
      place: (along, off) => [20 - along * 112, -off],
      long: 112,
      grain: 8,
      fat: (along) => 8 * (1 - along) ** 0.6 * Math.min(1, along * 6),
    };
    return (
      layers(element, wake, part) +
      path('M-30 0H30', 'none', line(outline, 6)) +
      path('M-30 0H30', 'none', line('#e8c89a', 2.6)) +
      at(24, 0, heads[element].replaceAll('/>', `${line(outline, 2.6)}/>`)) +
      path('M-40-8L-26 0L-40 8L-34 0Z', colour, line(outline, 2.4))
    );
  },
});

/** Runs along x from the caster; the client cuts it at the target, in a band 40 high. */
export const beam = (element: Element): Plan => ({
  frames: 9,
  box: [-20, -34, 620, 68],
  draw(part) {
    const colour = elements[element];
    const strong = part < 0.15 ? 0.5 + part * 3.4 : part > 0.7 ? (1 - part) / 0.3 : 1;
    const course: Course = {
      place: (along, off) => [along * 606 - 6, -off + Math.sin(along * 18 - part * full * 2) * 2.5],
      long: 606,
      grain: 8,
      fat: () => 8 * strong,
    };
    return (
      path(`M0 ${round(-7 * strong)}H600V${round(7 * strong)}H0Z`, colour, see(0.45)) +
      layers(element, course, part * 3) +
      halo(0, 0, 30 * strong, colour, 0.9) +
      circle(0, 0, 11 * strong, '#fff')
    );
  },
});
