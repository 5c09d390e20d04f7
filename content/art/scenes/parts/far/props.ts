import { at, dark, ellipse, fading, circle, light, path, see } from '#content/art/lib/paint';

const pine = (c: string): string =>
  path('M-6 0V-24H6V0Z', '#6b4a3c') +
  path('M0-128L26-84H16L36-50H22L44-16H-44L-22-50H-36L-16-84H-26Z', c) +
  path('M0-128L26-84H16L36-50H22L44-16H4Z', dark(c, 0.2));

/** Things that stand at 0, 0 and are about 100 high, in one colour with its own shadow and light; no outlines. */
export const props = {
  tree: (c: string) =>
    path('M-7 0L-5-40H6L9 0Z', '#7a5138') +
    path('M-44-52Q-52-84-24-92Q-14-122 14-112Q44-110 42-82Q56-56 30-44Q2-30-20-40Q-40-36-44-52Z', c) +
    path('M-40-62Q-20-46 6-54Q30-50 46-68Q50-52 30-44Q2-30-20-40Q-42-38-40-62Z', dark(c, 0.24)) +
    path('M-22-88Q-14-108 8-106Q-2-98-8-88Q-18-82-22-88Z', light(c, 0.4)),
  pine,
  snowPine: (c: string): string =>
    pine(c) +
    path(
      'M0-128L26-84Q16-90 10-82Q2-92-6-82Q-16-90-26-84ZM-36-50L-18-80Q0-70 18-80L36-50Q24-58 14-48Q2-60-10-48Q-24-58-36-50ZM-44-16L-26-44Q0-34 26-44L44-16Q26-26 12-15Q0-26-14-15Q-28-26-44-16Z',
      '#f4faff',
    ),
  palm: (c: string) =>
    path('M-6 0Q4-44-4-92H6Q14-44 10 0Z', '#a8703c') +
    [-150, -118, -60, -28, -90]
      .map((turn, index) =>
        at(1, -94, path('M0 0Q26-16 56 4Q30 0 4 10Z', index % 2 ? dark(c, 0.2) : c), 1, turn + (turn < -90 ? 30 : 0)),
      )
      .join('') +
    circle(-4, -88, 5, '#7a4a2a') +
    circle(6, -86, 5, '#8a5a34'),
  rock: (c: string) =>
    path('M-40 0L-34-28L-12-44L16-38L36-18L40 0Z', c) +
    path('M-34-28L-12-44L16-38L2-24Z', light(c, 0.4)) +
    path('M-40 0L-36-16L2-24L16-38L36-18L40 0Z', dark(c, 0.18)),
  tuft: (c: string) => path('M-16 0Q-20-14-26-18Q-12-16-9-4Q-10-22-4-32Q2-20 1-4Q6-18 16-22Q12-10 14 0Z', c),
  flower: (c: string) =>
    path('M-1.5 0V-16H1.5V0Z', '#5a9a3a') +
    [0, 72, 144, 216, 288].map((turn) => at(0, -20, ellipse(0, -6.4, 4.6, 5.6, c), 1, turn)).join('') +
    circle(0, -20, 3.6, '#ffd23a'),
  cactus: (c: string) =>
    path(
      'M-12 0V-84Q-12-98 0-98Q12-98 12-84V-44H22V-62Q22-70 30-70Q38-70 38-62V-38Q38-26 26-26H12V0ZM-12-36H-24Q-36-36-36-48V-66Q-36-74-28-74Q-20-74-20-66V-54H-12Z',
      c,
    ) + path('M2 0V-96Q12-98 12-84V-44H22V-38H12V0ZM30-70Q38-70 38-62V-38Q38-26 26-26H22Q30-32 30-40Z', dark(c, 0.24)),
  crystal: (c: string) =>
    path('M-24 0L-30-34L-20-48L-8-30V0ZM-10 0L-12-66L4-88L18-62L14 0ZM12 0L18-30L30-38L36-24L26 0Z', c) +
    path('M-10 0L-12-66L4-88L2 0ZM-24 0L-30-34L-20-48L-18 0Z', light(c, 0.55)),
  spike: (c: string) =>
    path('M-34 0L-22-50L-8-26L4-96L20-34L30-56L40 0Z', c) + path('M4-96L20-34L30-56L40 0H8Z', dark(c, 0.25)),
  lamp: (c: string) =>
    path('M-4 0V-92H4V0ZM-12 0H12V-6H-12ZM-10-92H10V-96H-10Z', c) +
    circle(0, -108, 46, fading('#ffc95a', 0.75)) +
    path('M-11-96L-14-118H14L11-96Z', '#ffdf8a') +
    path('M-18-118L0-132L18-118Z', c),
  stone: (c: string) =>
    path('M-22 0V-40Q-22-62 0-62Q22-62 22-40V0Z', c) +
    path('M4 0V-62Q22-62 22-40V0Z', dark(c, 0.22)) +
    path('M-12-38H8V-33H-12ZM-4-46H1V-20H-4Z', dark(c, 0.35)),
  mushroom: (c: string) =>
    circle(0, -34, 50, fading(c, 0.4)) +
    path('M-8 0Q-6-16-8-26H8Q6-14 9 0Z', '#f4e6d0') +
    path('M-28-24Q-26-52 0-52Q26-52 28-24Q0-16-28-24Z', c) +
    ellipse(-10, -36, 5, 4, '#fff4e0') +
    ellipse(9, -40, 4, 3.4, '#fff4e0') +
    ellipse(14, -28, 3.4, 2.6, '#fff4e0'),
  bones: (c: string) => path('M-30-2L20-14L22-19Q28-20 28-14Q34-10 28-7L24-9L-24 3L-28 8Q-34 6-32 2Q-36-4-30-2Z', c),
  shell: (c: string) =>
    path('M-18 0Q-24-26 0-28Q24-26 18 0Q0 8-18 0Z', c) +
    path('M0-27V2M-9-25L-12 1M9-25L12 1', 'none', `stroke="${dark(c)}" stroke-width="2"`),
  barrel: (c: string) =>
    path('M-16 0Q-22-20-16-40H16Q22-20 16 0Z', c) +
    path('M4 0Q10-20 4-40H16Q22-20 16 0Z', dark(c, 0.2)) +
    path('M-19-12H19V-7H-19ZM-19-33H19V-28H-19Z', '#6b6478'),
  puddle: (c: string) => ellipse(0, 0, 44, 11, c) + ellipse(-12, -3, 16, 3, '#ffffff', see(0.45)),
  plume: (c: string) =>
    path('M-60 0Q-82 0-80-18Q-78-36-56-34Q-46-58-20-54Q-2-74 24-60Q48-62 52-40Q80-42 82-18Q82 0 60 0Z', c) +
    path('M-60 0Q-80 0-80-16Q-40-6-20-14Q10-4 40-14Q60-6 82-16Q82 0 60 0Z', dark(c, 0.08)),
} satisfies Record<string, (colour: string) => string>;
export type Prop = keyof typeof props;
