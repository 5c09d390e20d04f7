import { at, circle, dark, ellipse, light, line, path, round, see, shade } from '#content/art/lib/paint';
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
      [-32, 0, 78],
      [34, 0.14, 70],
      [2, 0.3, 84],
    ] as const;
    const slashes = cuts.map(([turn, start, long]) => {
      const now = (part - start) * 2.1;
      if (now <= 0 || now >= 1.25) return '';
      const [reach, thin] = [long * out(now * 2), 9 * Math.max(0, 1.1 - now)];
      const blade = (half: number, tone: string): string =>
        path(
          `M${round(-reach)} 0Q0 ${round(-half)} ${round(reach)} 0Q0 ${round(half * 0.6)} ${round(-reach)} 0Z`,
          tone,
        );
      return at(
        0,
        0,
        blade(thin * 1.9, colour) + blade(thin * 1.1, light(colour, 0.6)) + blade(thin * 0.6, '#fff'),
        1,
        turn - 20,
      );
    });
    return (
      halo(0, 0, 60, colour, 0.6 * hump(part + 0.1)) +
      slashes.join('') +
      many(7, (index) =>
        spark(...polar(index * 51 + 10, 18 + 62 * out(part * 1.4)), 9 * (1 - part), index % 2 ? '#fff' : colour),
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
  draw(part, frame) {
    const colour = elements[element];
    const jitter = [0, 4, -2, 3][frame] ?? 0;
    return (
      path(`M24-2L${-86 - jitter}-13L-62 0L${-86 + jitter} 13L24 2Z`, colour, see(0.75)) +
      path(`M10-1L${-60 - jitter}-5V5Z`, '#fff', see(0.9)) +
      path(`M-20-12H${-62 - jitter * 2}M-24 12H${-70 + jitter * 2}`, 'none', line('#fff', 3)) +
      path('M-30 0H34', 'none', line(outline, 6)) +
      path('M-30 0H34', 'none', line('#e8c89a', 2.6)) +
      path('M30-8L50 0L30 8L35 0Z', shade(['#ffffff', '#b8c4e0']), line(outline, 2.6)) +
      path('M-38-8L-24 0L-38 8L-32 0Z', colour, line(outline, 2.4))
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
    const wavy = (half: number, phase: number, tone: string, alpha = 1): string => {
      const edge = (side: number): string[] =>
        Array.from({ length: 25 }, (_, index) => {
          const sway = Math.sin(index * 1.1 - part * full * 2 + phase + side) * half * 0.22;
          return `${index * 25 - 6} ${round(side * half * strong + sway)}`;
        });
      return path(`M${[...edge(-1), ...edge(1).reverse()].join('L')}Z`, tone, see(alpha));
    };
    return (
      wavy(18, 0, colour, 0.5) +
      wavy(13, 1, colour) +
      wavy(8, 2, light(colour, 0.7)) +
      wavy(4, 3, '#fff') +
      halo(0, 0, 30 * strong, colour, 0.9) +
      circle(0, 0, 11 * strong, '#fff') +
      many(9, (index) =>
        at(
          ((index * 71 + part * 420) % 580) + 10,
          (index % 2 ? -1 : 1) * (11 + (index % 3) * 2),
          bits[element](light(colour, 0.4)),
          0.55 * strong,
          part * 360 + index * 50,
        ),
      )
    );
  },
});

/** A wide arc of the blade before the attacker. */
export const slash = (element: Element): Plan => ({
  frames: 8,
  box: [-100, -90, 200, 180],
  events: strikes(3),
  draw(part) {
    const colour = elements[element];
    const now = part + 0.06;
    const [from, to] = [-200 + Math.max(0, now - 0.35) * 250, -200 + Math.min(1, now * 2.1) * 185];
    const fat = 46 * (now < 0.5 ? 1 : 1 - (now - 0.5) * 1.9);
    if (fat <= 1 || from >= to) return '';
    const arc = (r: number, width: number): string => {
      const steps = Array.from({ length: 23 }, (_, index) => index / 22);
      const point = (step: number, inner: boolean): string => {
        const [x, y] = polar(
          from + (to - from) * step,
          r - (inner ? Math.sin(Math.PI * Math.min(1, step * 0.85 + 0.02)) * width : 0),
        );
        return `${round(x)} ${round(y)}`;
      };
      return `M${[...steps.map((step) => point(step, false)), ...[...steps].reverse().map((step) => point(step, true))].join('L')}Z`;
    };
    const art =
      path(arc(88, fat * 1.25), colour, see(0.55)) +
      path(arc(86, fat), colour) +
      path(arc(84, fat * 0.62), '#fff') +
      [0.3, 0.6, 0.9].map((step) => spark(...polar(from + (to - from) * step, 92), 10)).join('');
    return at(0, 18, art, 1, 24, 0.82);
  },
});
