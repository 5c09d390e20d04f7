import { at, circle, ellipse, emoji, line, path, rect, round, see, shade, star, symbol } from '#content/art/lib/paint';
import type { Plan } from './clip';
import { beams, clamp, confetti, full, halo, hoop, hump, many, out, outline, polar, spark, turnOf } from './pieces';

/** Overshoots a little and comes to rest. */
const pop = (part: number): number =>
  part <= 0 ? 0 : part < 0.6 ? 1.18 * out(part / 0.6) : 1 + 0.18 * (1 - clamp((part - 0.6) / 0.4));

const laurel = (tone: readonly [string, string]): string =>
  many(2, (side) =>
    at(
      0,
      0,
      many(7, (index) => {
        const angle = 128 + index * 17;
        const [x, y] = polar(angle, 92);
        return at(x, y * 0.95 + 4, path('M0 0Q14-14 34-8Q22 10 0 0Z', shade(tone), line(outline, 3)), 1, angle + 62);
      }),
      side ? -1 : 1,
      0,
      1,
    ),
  );
const ribbon = (tones: readonly [string, string, string], fold: string): string =>
  path(
    'M-170 2L-134-20V28L-170 42L-154 21ZM170 2L134-20V28L170 42L154 21Z',
    shade([tones[2], fold]),
    line(outline, 5),
  ) +
  path('M-140-24Q0 8 140-24V28Q0 60-140 28Z', shade(tones), line(outline, 5)) +
  path('M-131-14Q0 17 131-14M-131 20Q0 51 131 20', 'none', line('#ffd97a', 3));
const shieldPath = 'M-62-64Q0-88 62-64V6Q58 60 0 90Q-58 60-62 6Z';

/** The sign over a won fight: it jumps in, then its stars light up. */
const won = (part: number): string => {
  const size = pop(part * 2.2);
  if (size < 0.02) return '';
  const stars = [-72, 0, 72].map((x, index) => {
    const up = pop((part - 0.42 - index * 0.09) * 5);
    return up > 0.02 ? at(x, 30 - Math.abs(x) * 0.09 + 8, star(0, 0, index === 1 ? 26 : 21), up) : '';
  });
  return (
    halo(0, -10, 150 * size, '#ffe98a', 0.55) +
    at(
      0,
      0,
      laurel(['#d8f78c', '#4fa83a']) +
        path(shieldPath, outline, line(outline, 13)) +
        path(shieldPath, shade(['#fff2a8', '#f5b433', '#b96f1a'])) +
        at(0, 0, path(shieldPath, shade(['#6fc8ff', '#2f78d8', '#2a3f98']), line(outline, 4)), 0.82) +
        path('M-50-52Q0-70 0-70V73Q-48 49-50 5Z', '#fff', see(0.15)) +
        emoji('crossed-swords', 0, -14, 96, 3) +
        at(0, -92, emoji('crown', 0, 0, 62, 3)) +
        at(0, 42, ribbon(['#ff9a78', '#f2553e', '#cf332e'], '#8e1c22')),
      size,
    ) +
    at(0, 14, stars.join('')) +
    many(12, (index) => spark(...polar(index * 30 + 8, 90 + 70 * out(part * 1.5)), 14 * hump(part * 1.2 - 0.1)))
  );
};
/** Over a lost one: it drops and hangs crooked. */
const lost = (part: number): string => {
  const fall = out(part * 2.4);
  const tilt = -7 * clamp(part * 3 - 1) + 5 * Math.sin(part * 20) * clamp(1 - part * 1.2);
  return at(
    0,
    -70 + 70 * fall,
    laurel(['#b8b0c8', '#7a7094']) +
      path(shieldPath, outline, line(outline, 13)) +
      path(shieldPath, shade(['#e4e0ec', '#a59cb4', '#6b6180'])) +
      at(0, 0, path(shieldPath, shade(['#9a90b8', '#6a5f8c', '#453c66']), line(outline, 4)), 0.82) +
      path('M-4-72L10-40L-12-14L12 16L-6 46L4 78', 'none', line(outline, 8)) +
      path('M-4-72L10-40L-12-14L12 16L-6 46L4 78', 'none', line('#2a1b3d', 4)) +
      emoji('broken-heart', 0, -8, 74, 3) +
      at(0, 42, ribbon(['#a8a0c0', '#7a7096', '#5a5078'], '#3a3054')),
    0.4 + 0.6 * fall,
    tilt,
  );
};
const title = (draw: Plan['draw'], more: Partial<Plan> = {}): Plan => ({
  frames: 16,
  fps: 15,
  box: [-196, -150, 392, 290],
  draw,
  ...more,
});

/** The rod at the lower end of the banner that unrolls. */
const rod = (tones: readonly [string, string, string], cloth: string): Plan => ({
  frames: 12,
  fps: 15,
  box: [-318, -26, 636, 76],
  draw: (part) =>
    many(25, (index) =>
      at(
        -288 + index * 24,
        6,
        path('M-9 0H9L7 18Q0 24-7 18Z', index % 2 ? tones[1] : cloth, line(outline, 2.4)),
        1,
        5 * Math.sin(part * full + index * 0.6),
      ),
    ) +
    rect(-298, -10, 596, 20, 10, shade(tones), line(outline, 4)) +
    rect(-286, -6, 572, 4, 2, '#fff', see(0.55)) +
    many(
      2,
      (side) =>
        circle(side ? 300 : -300, 0, 14, shade(tones), line(outline, 4)) +
        circle(side ? 297 : -303, -4, 4, '#fff', see(0.7)),
    ),
});

const sadRain = (part: number): string =>
  many(14, (index) => {
    const way = turnOf(part, index * 5, 14, 2);
    return path('M0 0V13', 'none', line('#a8b8e8', 3) + see(0.7 * hump(way))).replace(
      '<path',
      `<path transform="translate(${round(-150 + ((index * 67) % 300))} ${round(-60 + way * 130)})"`,
    );
  });

export const swords = (part: number): string => {
  const clash = Math.abs(Math.sin(part * Math.PI * 2));
  const one = (side: number): string =>
    at(
      side * (4 + 9 * clash),
      0,
      emoji(side < 0 ? 'dagger' : 'dagger', 0, 0, 40, 2.4),
      side,
      (side < 0 ? -1 : 1) * (10 + 12 * clash),
    );
  return (
    halo(0, 0, 34, '#ffd23a', 0.5 + 0.4 * (1 - clash)) +
    one(-1) +
    one(1) +
    (clash < 0.35 ? spark(0, -6, 22 * (1 - clash * 2.4)) : '')
  );
};

/** The last stage of a map: a keep's gate with a skull over it. */
const lastStage: Plan = {
  frames: 20,
  fps: 15,
  box: [-62, -104, 124, 136],
  draw: (part) =>
    halo(0, -30, 58, '#ff6a4a', 0.5 + 0.2 * Math.sin(part * full)) +
    ellipse(0, 10, 48, 16, '#8e1c22', line(outline, 5)) +
    ellipse(0, 4, 48, 16, shade(['#ffc09a', '#e9432f']), line(outline, 3)) +
    ellipse(0, 4, 36, 10, 'none', line('#fffde8', 2.4)) +
    many(2, (side) =>
      at(
        side ? 34 : -34,
        0,
        emoji('fire', 0, -16, 30, 1.8),
        1,
        4 * Math.sin(part * full * 2 + side),
        1 + 0.1 * Math.sin(part * full * 3 + side * 2),
      ),
    ) +
    emoji('skull', 0, -32 - 4 * Math.sin(part * full), 62, 2.8) +
    at(0, -70 - 4 * Math.sin(part * full), emoji('crown', 0, 0, 34, 2.2)),
};
const arrow: Plan = {
  frames: 16,
  fps: 18,
  box: [-46, -118, 92, 130],
  draw(part) {
    const up = Math.abs(Math.sin(part * Math.PI)) * 22;
    return (
      ellipse(0, 0, 26 - up * 0.5, 8 - up * 0.15, '#1e1030', see(0.35)) +
      at(
        0,
        -10 - up,
        path('M-13-76H13V-38H32L0-2L-32-38H-13Z', shade(['#fff2a8', '#ffc62e', '#f08a1a']), line(outline, 5)) +
          path('M-7-70V-34', 'none', line('#fff', 5) + see(0.7)),
      )
    );
  },
};
/** Coins that spill over a chest that is full. */
const coins: Plan = {
  frames: 20,
  fps: 15,
  box: [-120, -120, 240, 180],
  draw: (part) =>
    halo(0, 0, 100, '#ffe45a', 0.5 + 0.15 * Math.sin(part * full)) +
    beams(10, 112, '#fff3a0', part * 72, 0.4) +
    many(9, (index) => {
      const way = turnOf(part, index, 9);
      const [x, y] = [(((index * 53) % 150) - 75) * (0.4 + way), -70 * hump(way * 1.2) + 40 * way * way];
      return at(
        x,
        y,
        circle(0, 0, 11, shade(['#fff0a0', '#ffc52b', '#f09a14']), line(outline, 2.6)) +
          symbol('round-star', 0, 0, 13, '#fff6c4'),
        1,
        way * 200,
        Math.abs(Math.cos(way * 8 + index)) * 0.8 + 0.2,
      );
    }),
};
const flourish: Plan = {
  frames: 20,
  fps: 20,
  box: [-230, -110, 460, 220],
  draw(part) {
    const size = pop(part * 2.4) * (part > 0.85 ? (1 - part) / 0.15 : 1);
    return (
      halo(0, 0, 200 * clamp(part * 4) * clamp((1 - part) * 4), '#ffe98a', 0.6, 0.5) +
      (size > 0.02
        ? at(
            0,
            0,
            emoji('crossed-swords', 0, 0, 120, 4) +
              many(2, (side) => at(side ? 92 : -92, 12, star(0, 0, 28), 1, side ? 12 : -12)),
            size,
          )
        : '') +
      many(22, (index) => {
        const [x, y] = polar(index * 137.5, 60 + 130 * out(part * 1.3));
        return at(
          x * 1.15,
          y * 0.6 + 40 * part * part,
          rect(-5, -3, 10, 6, 1, confetti[index % confetti.length] ?? ''),
          1.1 * clamp((1 - part) * 3) + 0.01,
          index * 50 + part * 600,
        );
      }) +
      hoop(0, 0, 180 * out(part), '#fff', 9 * (1 - part), 1 - part, 0.5)
    );
  },
};

export const emblems: Record<string, Plan> = {
  ui_1029: arrow,
  ui_1030: lastStage,
  ui_1072: { frames: 16, fps: 15, box: [-52, -44, 104, 88], draw: swords },
  ui_1081: title(won),
  ui_1185: title(won, { shownAt: 2 }),
  ui_1083: title(lost),
  ui_1186: title(lost, { shownAt: 2 }),
  ui_1082: rod(['#fff0a8', '#f5b433', '#b96f1a'], '#e9523a'),
  ui_1084: rod(['#e4e0ec', '#a59cb4', '#6b6180'], '#5a5078'),
  ui_1088: { frames: 16, fps: 15, box: [-170, -80, 340, 170], draw: sadRain },
  ui_1116: coins,
  ui_1224: flourish,
};
