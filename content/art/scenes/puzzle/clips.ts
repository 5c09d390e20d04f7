import { type Plan, makeClip } from '#content/art/effects/clip';
import { clamp, full, halo, hump, many, out, outline, spark, turnOf } from '#content/art/effects/pieces';
import { at, circle, ellipse, fading, line, path, see, shade } from '#content/art/lib/paint';
import type { Make } from '#content/job';

/** Burns behind a ball of fire, whichever way it rolls. */
const flame: Plan = {
  frames: 12,
  fps: 15,
  box: [-24, -24, 48, 48],
  sharp: 1.5,
  draw: (part) =>
    circle(0, 0, 21, fading('#ff9a2e', 0.55 + 0.15 * Math.sin(part * full))) +
    many(7, (index) => {
      const long = 1 + 0.28 * Math.sin((part + index * 0.37) * full);
      return at(
        0,
        0,
        path('M-5-9Q-5-15 0-20Q5-15 5-9Z', index % 2 ? '#ffcf4a' : '#ff7a2a'),
        1,
        (index * 360) / 7 + part * 51,
        long,
      );
    }),
};

const ghost = (): string =>
  path(
    'M-19 20V-4Q-19-27 0-27Q19-27 19-4V20Q14 12 9 20Q4 27 0 19Q-5 27-10 19Q-14 12-19 20Z',
    shade(['#ffffff', '#e9e2ff', '#b9aee6']),
    line(outline, 3.2),
  ) +
  path('M-11-8l6 6m0-6l-6 6M5-8l6 6m0-6l-6 6', 'none', line(outline, 3)) +
  ellipse(0, 7, 4, 3, outline) +
  ellipse(0, -36, 13, 4, 'none', line('#ffcf3a', 4));

/** A puff, and out of it rises a small ghost that stays. */
const spirit: Plan = {
  frames: 22,
  fps: 15,
  box: [-60, -110, 120, 130],
  draw(part) {
    const [puff, rise] = [clamp(part / 0.5), out(clamp((part - 0.15) / 0.8))];
    return (
      halo(0, -34 - 12 * rise, 46 * rise, '#c9b0ff', 0.55) +
      (rise > 0.02 ? at(0, -20 - 26 * rise, ghost(), 0.4 + 0.6 * rise) : '') +
      (puff < 1
        ? many(6, (index) => {
            const side = Math.cos(index * 1.05) * (14 + 30 * out(puff));
            const high = -22 + Math.sin(index * 1.05) * 16 - 10 * puff;
            return circle(side, high, 17 * (1 - puff) + 1, '#fff', line('#cfc4e8', 4) + see(1 - puff * 0.6));
          })
        : '') +
      many(3, (index) =>
        spark(-34 + index * 34, -30 - index * 14, 8 * hump(turnOf(rise * 0.99, index, 3)) * (1 - rise)),
      )
    );
  },
};

/** Fire becomes stone under a puff of steam. */
const steam: Plan = {
  frames: 12,
  fps: 18,
  box: [-40, -64, 80, 90],
  draw: (part) =>
    many(6, (index) => {
      const [x, y] = [Math.cos(index * 1.7) * 15 * (0.6 + out(part)), -Math.sin(index * 1.1 + 0.4) * 6];
      return circle(
        x,
        y - 30 * part,
        11 * (0.6 + 0.5 * out(part * 2)) * (1 - part * part),
        '#f4f8ff',
        line('#b9c8e6', 2.4) + see(0.85 * (1 - part)),
      );
    }),
};

export const plans: Record<string, Plan> = { puzzle_flame: flame, puzzle_steam: steam, dead002: spirit };
export const make: Make<string> = (name) => makeClip(name, plans[name]!);
