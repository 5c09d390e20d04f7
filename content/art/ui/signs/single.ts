import {
  type Stop,
  at,
  circle,
  ellipse,
  finish,
  ink,
  line,
  path,
  radial,
  random,
  rect,
  see,
  shade,
  starPath,
} from '#content/art/lib/paint';
import { draw, toWebp } from '#content/art/lib/picture';
import { goldRim } from '#content/art/ui/lib/palette';
import { wheels } from './wishes';
import type { Made } from '#content/job';

const glow = (colour: string): Stop[] => [
  [0, colour, 0.95],
  [0.5, colour, 0.4],
  [1, colour, 0],
];

/** A stage for one figure that stands at `foot`, with curtains at its sides. */
function stage(
  width: number,
  height: number,
  foot: number,
  [light, middle, dark]: readonly [string, string, string],
  curtain: readonly [string, string],
): string {
  const [x, dice] = [width / 2, random(height)];
  const rays = Array.from({ length: 16 }, (_, ray) =>
    path(
      'M0 0L-26 -800H26Z',
      '#fff',
      `${see(0.12)} transform="translate(${x} ${foot - 150}) rotate(${ray * 22.5 + 6})"`,
    ),
  );
  const lights = Array.from({ length: 30 }, () =>
    circle(dice() * width, dice() * foot, 1.5 + dice() * 4, '#fff', see(0.3 + dice() * 0.5)),
  );
  const drape = (side: number): string =>
    `<g transform="translate(${side > 0 ? 0 : width} 0) scale(${side} 1)">${
      path(
        `M0 0H120Q104 ${foot * 0.45} 34 ${foot * 0.72}Q60 ${foot} 44 ${height}H0Z`,
        shade([curtain[0], curtain[1]], 1, 0),
        line(ink, 4),
      ) +
      path(
        `M28 0Q30 ${foot * 0.4} 12 ${foot * 0.7}M62 0Q58 ${foot * 0.4} 22 ${foot * 0.7}M94 0Q84 ${foot * 0.4} 30 ${foot * 0.7}`,
        'none',
        `${line(ink, 3)} ${see(0.3)}`,
      ) +
      rect(-4, foot * 0.68, 52, 20, 8, shade(goldRim), line(ink, 3))
    }</g>`;
  return (
    rect(0, 0, width, height, 0, shade([dark, middle, light, middle])) +
    rays.join('') +
    circle(x, foot - 150, 260, radial(glow('#FFF9D8'))) +
    lights.join('') +
    rect(0, foot + 4, width, height - foot, 0, shade([middle, dark])) +
    rect(0, foot + 2, width, 4, 0, light, see(0.6)) +
    ellipse(x, foot + 46, 188, 34, '#150A20', see(0.3)) +
    path(
      `M${x - 170} ${foot}V${foot + 30}A170 36 0 0 0 ${x + 170} ${foot + 30}V${foot}Z`,
      shade([dark, middle, light, middle, dark], 1, 0),
      line(ink, 3.4),
    ) +
    path(`M${x - 168} ${foot + 16}A168 36 0 0 0 ${x + 168} ${foot + 16}`, 'none', 'stroke="#FFD35A" stroke-width="4"') +
    ellipse(x, foot, 170, 36, shade([light, middle]), line(ink, 3.4)) +
    ellipse(x, foot, 138, 27, 'none', `stroke="#fff" stroke-width="3" ${see(0.8)}`) +
    drape(1) +
    drape(-1) +
    rect(-4, -6, width + 8, 26, 0, shade(goldRim), line(ink, 4))
  );
}

/** Light that turns behind a hero who has just come. */
const turning =
  Array.from({ length: 12 }, (_, ray) =>
    path(
      'M0 -40L-42 -270Q0 -282 42 -270Z',
      shade([
        [0.12, '#FFF3A0', 0],
        [0.6, '#FFE27A', 0.4],
        [1, '#FFF9D8', 0.75],
      ]),
      `transform="rotate(${ray * 30})"`,
    ),
  ).join('') +
  circle(0, 0, 150, radial(glow('#FFF9D8'))) +
  path(starPath(12, 96, 44), '#fff', see(0.2));

const pictures: Record<string, { box: readonly [number, number, number, number]; scale: number; svg: () => string }> = {
  base_skinbg_png: {
    box: [0, 0, 640, 700],
    scale: 1.5,
    svg: () => stage(640, 700, 420, ['#E2B6FF', '#8C5AD0', '#3E2272'], ['#A868F0', '#4C2288']),
  },
  base_skinbg_h_png: {
    box: [0, 0, 640, 700],
    scale: 1.5,
    svg: () => stage(640, 700, 420, ['#FFE9A0', '#E88A3A', '#7A2A3A'], ['#F2553E', '#8E1C22']),
  },
  battlegift_di_png: {
    box: [0, 0, 600, 480],
    scale: 1.5,
    svg: () => stage(600, 480, 390, ['#C8F4FF', '#4FA4E8', '#23488E'], ['#45AEF5', '#1B5199']),
  },
  will_wheel: { box: [-300, -300, 600, 600], scale: 1.5, svg: wheels.usual },
  will_wheel_super: { box: [-300, -300, 600, 600], scale: 1.5, svg: wheels.super },
  xuanzhuanguang02: { box: [-280, -280, 560, 560], scale: 1, svg: () => at(0, 0, turning) },
};

export async function singles(): Promise<Made> {
  const made: Made = { files: {}, resources: {} };
  for (const [name, { box, scale, svg }] of Object.entries(pictures)) {
    const url = `art/${name}.webp`;
    made.files[url] = await toWebp(draw(finish(svg()), box, scale), 84);
    made.resources[name] = { kind: 'image', url, scale };
  }
  return made;
}
