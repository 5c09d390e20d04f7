import { at, circle, ellipse, line, path, round, see } from '#content/art/lib/paint';
import { strikes } from './blows';
import type { Plan } from './clip';
import { type Element, bits, clamp, full, halo, hoop, hump, many, out, outline, polar, ray } from './pieces';

const spikes = [
  [-50, -26, 44, 0.1],
  [48, 26, 48, 0.16],
  [-24, -10, 84, 0],
  [26, 12, 78, 0.08],
  [0, 0, 112, 0.04],
] as const;
/** Spikes that break out of the ground, of ice or of rock. */
function growing(part: number, tones: readonly [string, string, string], dust: string): string {
  const now = part + 0.07;
  const left = now > 0.72 ? clamp((1 - now) / 0.28) : 1;
  const foot = ellipse(0, 8, 78 * Math.min(1, now * 3), 18 * Math.min(1, now * 3), dust, see(0.6 * left));
  const grown = spikes.map(([x, lean, high, start]) => {
    const up = clamp((now - start) * 5);
    if (up <= 0) return '';
    const h = high * (up < 1 ? up * 1.12 : 1) * (now > 0.72 ? left : 1);
    const piece =
      path(`M-13 6L-9 ${round(-h * 0.7)}L0 ${round(-h)}L10 ${round(-h * 0.66)}L14 6Z`, tones[1], line(outline, 2.6)) +
      path(`M-12 5L-8 ${round(-h * 0.7)}L0 ${round(-h + 2)}L-2 5Z`, tones[0]) +
      path(`M6 5L5 ${round(-h * 0.62)}L9 ${round(-h * 0.64)}L13 5Z`, tones[2]);
    return at(x, 8, piece, 1, lean);
  });
  return (
    foot +
    grown.join('') +
    many(8, (index) => {
      const [x, y] = polar(-170 + index * 23, 86 * out(now * 1.3));
      return circle(x, y * 1.1 + 40 * now * now, 5 * (1 - part), index % 2 ? tones[0] : dust);
    })
  );
}

const spiky = (tones: readonly [string, string, string], dust: string): Omit<Plan, 'events'> => ({
  frames: 14,
  box: [-110, -140, 220, 180],
  draw: (part) => growing(part, tones, dust),
});

/** Where waves rise, how wide and high they are (they curl to the side they are wide to), and when. */
const surges = [
  [-4, -0.8, 0.95, 0.1],
  [4, 0.8, 0.95, 0.06],
  [-12, -0.86, 0.62, 0],
  [12, 0.86, 0.66, 0.03],
] as const;
/** Waves that break out of the ground and fall to both sides. */
function surge(part: number): string {
  const now = part + 0.07;
  const left = now > 0.72 ? clamp((1 - now) / 0.28) : 1;
  return surges
    .map(([x, wide, high, start]) => {
      const up = clamp((now - start) * 4.4);
      if (up <= 0) return '';
      const h = round(high * (up < 1 ? up * 1.1 : 1) * left + 0.01);
      const wave = (form: string, tone: string, more = ''): string =>
        `<g transform="translate(${x} 10) scale(${wide} ${h})">${path(form, tone, more)}</g>`;
      return (
        wave(
          'M-16 0C-10-52-2-104 36-128C66-142 96-124 94-96C93-78 74-74 70-88C52-86 46-46 50 0Z',
          '#3fa0e8',
          line(outline, 3),
        ) +
        wave('M-9-4C-4-52 6-100 40-121C62-131 84-118 87-100C74-112 54-108 42-92C28-72 24-40 26-4Z', '#8fdcff') +
        wave('M2-20C4-60 14-94 42-113C54-119 66-116 74-110C56-112 42-104 32-88C22-70 16-44 14-20Z', '#f2fdff')
      );
    })
    .join('');
}

/** The great blow of each element, from the ground. */
const great: Record<Element, Omit<Plan, 'events'>> = {
  water: {
    frames: 14,
    box: [-100, -140, 200, 170],
    draw: (part) =>
      ellipse(
        0,
        8,
        88 * Math.min(1, part * 3 + 0.2),
        20 * Math.min(1, part * 3 + 0.2),
        '#bfeaff',
        see(0.7 * hump(part)),
      ) +
      surge(part) +
      // Foam where they break out.
      many(7, (index) =>
        ellipse(
          index * 20 - 60,
          10 + (index % 2) * 3,
          17 * hump(part * 0.9 + 0.1),
          9 * hump(part * 0.9 + 0.1),
          '#f2fdff',
        ),
      ) +
      many(9, (index) => {
        const [x, y] = polar(-168 + index * 19.5, 108 * out(part * 1.3));
        return at(x * 0.8, y + 60 * part * part, bits.water('#8fdcff'), (1 - part) * (index % 2 ? 0.9 : 0.6) + 0.01);
      }),
  },
  earth: spiky(['#f0ce90', '#b67a35', '#6f4518'], '#d8b078'),
  light: {
    frames: 11,
    box: [-70, -250, 140, 280],
    draw(part, frame) {
      const alpha = [1, 1, 0.3, 1, 1, 0.9, 0.8, 0.5, 0.3, 0.16, 0.06][frame] ?? 0;
      const side = frame < 3 ? 1 : -1;
      const bolt = `M8-245L${-26 * side}-178L${6 * side}-168L${-30 * side}-96L${10 * side}-92L0 0L${30 * side}-110L0-114L${26 * side}-188L-2-192L28-245Z`;
      return (
        path(bolt, '#ffb52a', line('#ffb52a', 13) + see(0.45 * alpha)) +
        path(bolt, '#ffd23a', line('#ffd23a', 6) + see(alpha)) +
        path(bolt, '#fff', see(alpha)) +
        ellipse(0, 4, 54 * out(part), 14 * out(part), '#ffe45a', see((1 - part) * 0.8)) +
        many(9, (index) =>
          ray(
            -170 + index * 20,
            14,
            (34 + (index % 3) * 14) * out(part * 2 + 0.2),
            7,
            index % 2 ? '#fff' : '#ffd23a',
            1 - part,
          ),
        )
      );
    },
  },
  fire: {
    frames: 14,
    box: [-90, -200, 180, 230],
    draw(part) {
      const strong = hump(part * 0.94 + 0.06);
      const column = (width: number, high: number, phase: number, tone: string): string => {
        const side = (sign: number): string[] =>
          Array.from({ length: 8 }, (_, index) => {
            const up = index / 7;
            const wobble = Math.sin(index * 1.9 - part * full * 3 + phase) * 7 * up;
            return `${round(sign * width * strong * (1 - up * 0.86) + wobble)} ${round(-high * strong * up)}`;
          });
        return path(`M${[...side(-1), ...side(1).reverse()].join('L')}Z`, tone, line(tone, 6));
      };
      return (
        halo(0, 0, 84 * strong, '#ff6a2a', 0.9, 0.3) +
        column(52, 176, 0, '#d8381a') +
        column(40, 150, 1, '#ff7a2a') +
        column(26, 112, 2, '#ffc23a') +
        column(13, 70, 3, '#fffbe0') +
        many(9, (index) => {
          const way = (part * 1.4 + index * 0.23) % 1;
          return at(((index * 37) % 130) - 65, -way * 180, bits.fire('#ff8a2a'), 0.8 * strong * (1 - way) + 0.02, 0);
        })
      );
    },
  },
  wind: {
    frames: 14,
    box: [-96, -180, 192, 210],
    draw(part) {
      const strong = hump(part * 0.94 + 0.06);
      return (
        halo(0, 2, 78 * strong, '#4fd08a', 0.8, 0.3) +
        many(7, (index) => {
          const up = index / 6;
          const r = (24 + up * 56) * strong;
          const shift = Math.sin(part * full * 2 + index * 0.9) * 8;
          const start = ((part * 3 + index * 0.17) % 1) * full;
          const points = Array.from({ length: 15 }, (_, step) => {
            const angle = start + (step / 14) * 4.4;
            return `${round(shift + Math.cos(angle) * r)} ${round(-up * 160 + Math.sin(angle) * r * 0.24)}`;
          });
          const d = `M${points.join('L')}`;
          return (
            path(d, 'none', line('#27a86a', 11 * strong)) +
            path(d, 'none', line(index % 2 ? '#b8ffd8' : '#5fe09a', 7 * strong)) +
            path(d, 'none', line('#fff', 2 * strong))
          );
        }) +
        many(7, (index) => {
          const way = (part * 1.3 + index / 7) % 1;
          return at(
            Math.cos(way * 13 + index) * (20 + way * 60),
            -way * 160,
            bits.wind('#7fe8a8'),
            0.8 * strong + 0.02,
            way * 500,
          );
        })
      );
    },
  },
  dark: {
    frames: 14,
    box: [-100, -160, 200, 200],
    draw(part) {
      const strong = hump(part * 0.92 + 0.08);
      const claw = (x: number, lean: number, high: number): string => {
        const h = high * out(part * 2.6) * (part > 0.75 ? (1 - part) * 4 : 1);
        return at(
          x,
          6,
          path(
            `M-14 0Q-22 ${round(-h * 0.6)} ${round(h * 0.1)} ${round(-h)}Q2 ${round(-h * 0.5)} 14 0Z`,
            '#4a1e8c',
            line(outline, 3),
          ) +
            path(
              `M-8 0Q-15 ${round(-h * 0.55)} ${round(h * 0.05)} ${round(-h * 0.88)}Q-4 ${round(-h * 0.5)} 0 0Z`,
              '#b98aff',
            ),
          1,
          lean,
        );
      };
      return (
        ellipse(0, 8, 88 * strong, 24 * strong, '#24104a') +
        ellipse(0, 8, 70 * strong, 18 * strong, '#6a3fd0') +
        hoop(0, 8, 78 * strong, '#d3a6ff', 4, 1, 0.27) +
        halo(0, -40, 84 * strong, '#9a5aff', 0.7) +
        claw(-52, 18, 92) +
        claw(-20, 8, 128) +
        claw(20, -6, 132) +
        claw(54, -20, 96) +
        many(8, (index) => {
          const way = (part * 1.2 + index / 8) % 1;
          return at(
            ((index * 53) % 140) - 70,
            4 - way * 140,
            bits.dark('#c08aff'),
            0.9 * strong * (1 - way) + 0.02,
            way * 200,
          );
        })
      );
    },
  },
};
export const greatBlow = (element: Element): Plan => ({ ...great[element], events: strikes(4) });
/** Ice that breaks out of the ground. */
export const frost = (): Plan => ({ ...spiky(['#f2fdff', '#8fdcff', '#3f8fe0'], '#e4f8ff'), events: strikes(4) });
