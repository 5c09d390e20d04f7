import { at, circle, dark, fading, mix, path, rect, round, see, shade } from '#content/art/lib/paint';
import { landmarks } from './landmarks';
import { props } from './props';
import type { Theme } from './themes';

const cloudShape = 'M-70 0Q-92 0-90-20Q-86-38-62-36Q-54-64-22-60Q-4-82 24-68Q50-72 56-46Q86-50 90-22Q90 0 66 0Z';
const cloudFoot = 'M-70 0Q-92 0-90-18Q-60-10-30-18Q0-8 30-18Q60-10 90-20Q90 0 66 0Z';

function ridge(next: () => number, width: number, y: number, high: number, count: number, jagged = false): string {
  const wide = (width + 40) / count;
  const humps = Array.from({ length: count }, (_, index) => {
    const x = index * wide - 20;
    const peak = y - high * (0.35 + 0.65 * next());
    return jagged
      ? `L${round(x + wide * 0.45)} ${round(peak)}L${round(x + wide)} ${round(y - high * 0.1 * next())}`
      : `Q${round(x + wide * 0.5)} ${round(peak - high * 0.3)} ${round(x + wide)} ${y}`;
  });
  return `M-20 ${y + 260}V${y}${humps.join('')}V${y + 260}Z`;
}

function heaven(theme: Theme, next: () => number, width: number, horizon: number): string {
  const squeeze = horizon / 470;
  let svg = rect(
    0,
    0,
    width,
    horizon + 60,
    0,
    shade([
      [0, theme.sky[0]],
      [0.62, theme.sky[1]],
      [1, theme.sky[2]],
    ]),
  );
  if (theme.stars) {
    for (let index = 0; index < 80; index += 1) {
      const [x, y, size] = [next() * width, next() * horizon * 0.85, next()];
      svg +=
        size > 0.9
          ? at(x, y, path('M0-7Q1-1 6 0Q1 1 0 7Q-1 1-6 0Q-1-1 0-7Z', '#fff'))
          : circle(x, y, 0.8 + size * 1.4, '#fff', see(0.4 + size * 0.6));
    }
  }
  if (theme.sun) {
    const [place, high, r, colour, moon] = theme.sun;
    const [x, y] = [(place * width) / 640, high * squeeze];
    svg += circle(x, y, r * 3.4, fading(colour, 0.75)) + circle(x, y, r, colour);
    if (moon) {
      const craters = [
        [-16, -10, 11],
        [18, 14, 8],
        [8, -24, 6],
        [-12, 22, 5],
      ] as const;
      svg += craters.map(([dx, dy, size]) => circle(x + dx, y + dy, size, dark(colour, 0.14))).join('');
    }
  }
  const clouds = [
    [90, 170, 1],
    [420, 126, 0.7],
    [590, 280, 1.15],
    [250, 290, 0.8],
    [60, 350, 0.6],
  ] as const;
  return (
    svg +
    clouds
      .map(([x, y, size]) =>
        at((x * width) / 640, y * squeeze, path(cloudShape, theme.clouds[0]) + path(cloudFoot, theme.clouds[1]), size),
      )
      .join('')
  );
}

/** Everything up to the horizon: sky, ridges, the area's landmark and a row of things before it. */
export function distance(theme: Theme, next: () => number, width: number, horizon: number): string {
  const { far, jagged } = theme;
  let svg = heaven(theme, next, width, horizon);
  svg += path(ridge(next, width, horizon - 40, jagged ? 170 : 120, 4, jagged), far[0]);
  svg += at((width - 640) / 2, horizon, landmarks[theme.landmark]());
  svg += path(ridge(next, width, horizon - 4, jagged ? 60 : 50, 5, jagged), far[1]);
  svg += path(ridge(next, width, horizon + 14, 34, 3), theme.hill);
  const [prop, colour, count] = theme.row;
  for (let index = 0; index < count; index += 1) {
    const x = ((index + 0.2 + next() * 0.6) * width) / count;
    svg += at(x, horizon + 20 + next() * 10, props[prop](mix(colour, far[1], 0.25)), 0.42 + next() * 0.34);
  }
  return svg;
}
