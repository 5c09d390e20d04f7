import { type Course, layers } from '#content/art/effects/strokes';
import { reach } from './items';
import { between, through, turned, within } from './limbs';
import type { Motion } from './motion';
import { armLength, farShoulder, hipHeight, nearShoulder } from './person';
import type { Pose } from './pose';
import type { Recipe } from './recipe';
import { type Point, at, dark, filled, light, line, mix, oval, short } from './shapes';

type Poses = (frame: number) => Pose;

/** What a kind of light needs: its colour and a paler one, the moment, and how much of it has passed, from 0 to 1. */
interface Glow {
  look: Recipe;
  colour: string;
  pale: string;
  pose: Poses;
  frame: number;
  part: number;
}

const { PI, cos, max, min, sin } = Math;
const degree = PI / 180;
const list = (length: number): number[] => Array.from({ length }, (_, index) => index);
const ring = (x: number | string, y: number | string, rx: number, ry: number, colour: string, width: number): string =>
  oval(x, y, short(rx), short(ry), 'none', `stroke="${colour}" stroke-width="${short(width)}"`);
/** Comes and goes smoothly. */
const rising = (part: number): number => sin(PI * min(1, part));
/** Comes and goes fast, and lasts in between. */
const lasting = (part: number, speed: number): number => min(1, part * speed, (1 - part) * speed);

export function sparkle(x: number, y: number, size: number, colour: string): string {
  if (size < 0.3) return '';
  const [wide, high, waist] = [size * 1.5, size * 1.9, size * 0.3];
  const corner = (dx: number, dy: number, toX: number, toY: number): string =>
    `Q${short(x + dx * waist)},${short(y + dy * waist)} ${short(x + toX)},${short(y + toY)}`;
  return filled(
    `M${short(x)},${short(y - high)}${corner(1, -1, wide, 0)}${corner(1, 1, 0, high)}${corner(-1, 1, -wide, 0)}${corner(-1, -1, 0, -high)}Z`,
    colour,
  );
}

/** Where the weapon's tip is; `part` 0 is the hand. */
function tip(look: Recipe, pose: Pose, part = 1): Point {
  if (look.kind !== 'person') return [pose.x, pose.y];
  // What covers or advises the near hand's owner doesn't strike.
  const near = !!look.near && look.near !== 'wall' && look.near !== 'book';
  const hand = within(near ? nearShoulder : farShoulder, near ? pose.near : pose.far, armLength);
  const length = (reach[(near ? look.near : look.far) ?? 'sword'] ?? 50) * (look.itemScale ?? 1) * part;
  const out = turned([length, 0], near ? pose.nearTurn : pose.farTurn);
  const [x, y] = turned([hand[0] + out[0], hand[1] + out[1]], pose.lean);
  const [wide, tall] = look.build ?? [1, 1];
  const whole = turned([(x + pose.hipX) * pose.wide * wide, (y + pose.hipY - hipHeight) * pose.tall * tall], pose.turn);
  return [whole[0] + pose.x, whole[1] + pose.y];
}

/** What a blade leaves behind: a crescent in the form of the element. */
function trail({ look, pose, frame }: Glow, [from, to]: readonly [number, number]): string {
  const [start, end] = [max(from, frame - 2.4), min(frame, to - 0.6)];
  if (end <= start) return '';
  const edges = (along: number): readonly [Point, Point] => {
    const now = pose(start + (end - start) * along);
    return [tip(look, now, 1.06), tip(look, now, 1.06 - 0.46 * max(0, along) ** 0.8)];
  };
  const apart = ([a, b]: readonly [Point, Point]): number => Math.hypot(a[0] - b[0], a[1] - b[1]);
  const course: Course = {
    place(along, off) {
      const [outer, inner] = edges(along);
      return between(outer, inner, 0.5 - off / max(1, apart([outer, inner])));
    },
    long: list(12).reduce((sum, step) => sum + apart([edges(step / 12)[0], edges((step + 1) / 12)[0]]), 0),
    grain: 9,
    fat: (along) => apart(edges(along)) * (look.force === 'earth' ? 0.22 : 0.42),
  };
  return layers(look.force ?? 'light', course, 0);
}

/** The flash of a thrust or a shot. */
function streak({ look, colour, pose, frame, part }: Glow): string {
  const now = pose(frame);
  const [x, y] = tip(look, now);
  const rest = 1 - part;
  return at(
    x,
    y,
    now.farTurn + now.lean,
    filled(`M${short(16 + 20 * part)},0L-70,${short(-9 * rest)}L-44,0L-70,${short(9 * rest)}Z`, colour) +
      filled(`M${short(12 + 20 * part)},0L-50,${short(-4 * rest)}L-50,${short(4 * rest)}Z`, '#fff') +
      ring(-6, 0, 6 + 6 * part, 22 * (1.2 - rest * 0.4), '#fff', 5 * rest + 1),
  );
}

/** Three nested flames behind the body, and sparks that rise from the ground. */
function aura({ look, colour, pale, frame, part }: Glow): { behind: string; before: string } {
  const strength = rising(part);
  const flame = (size: number, phase: number): string => {
    const points = list(15).map((step): Point => {
      const angle = (180 - (step * 180) / 14) * degree;
      const jag = (step % 2 ? 1 : 0.8) * (step === 7 || step === 8 ? 1.06 : 1);
      const high = (jag + 0.07 * sin(frame * 2.1 + step * 2.7 + phase)) * size;
      return [cos(angle) * 70 * high, -34 * size - sin(angle) * 128 * high];
    });
    return `${through([0, 0], [-46 * size, -4], ...points, [46 * size, -4])}Z`;
  };
  const wide = (0.6 + 0.4 * strength) * (look.kind === 'person' ? 1 : 1.3);
  let before = '';
  let behind =
    `<g opacity="${short(0.35 + 0.6 * strength)}" transform="scale(${short(wide)} ${short(strength)})">` +
    filled(flame(1, 0), colour, 'opacity=".8"') +
    filled(flame(0.84, 2), mix(colour, '#fff6c0', 0.55), 'opacity=".9"') +
    filled(flame(0.66, 4), '#fffbe6', 'opacity=".85"') +
    '</g>' +
    oval(0, -2, short(66 * strength), short(15 * strength), colour, 'opacity=".35"') +
    ring(0, -2, 58 * strength, 13 * strength, pale, 3);
  for (const spark of list(9)) {
    const up = (frame * 0.13 + spark * 0.37) % 1;
    const x = -62 + spark * 15.5 + sin(spark * 7) * 4;
    const length = (20 + ((spark * 37) % 23)) * strength;
    const half = spark % 2 ? 2.6 : 4;
    const foot = spark % 2 ? -up * 120 - 4 : -up * 130;
    const path = `M${short(x - half)},${short(foot)}L${short(x)},${short(foot - length - 14)}L${short(x + half)},${short(foot)}Z`;
    if (spark % 2) before += filled(path, pale, `opacity="${short(1 - up)}"`);
    else behind = filled(path, colour, `opacity="${short(1 - up)}"`) + behind;
  }
  return { behind, before };
}

/** A star that turns on the ground, and stars that rise from it. */
function circle({ colour, pale, frame, part }: Glow): { behind: string; before: string } {
  const strength = lasting(part, 5);
  const corner = (step: number): Point => [46 * cos(step * 60 * degree), 46 * sin(step * 60 * degree)];
  const triangle = (first: number): string =>
    line(`${through(corner(first), corner(first + 2), corner(first + 4))}Z`, pale, 2.6);
  const star =
    oval(0, 0, 62, 62, colour, 'opacity=".28"') +
    ring(0, 0, 62, 62, colour, 6) +
    ring(0, 0, 62, 62, '#fff', 2) +
    ring(0, 0, 46, 46, pale, 2.6) +
    triangle(0) +
    triangle(1);
  const stars = list(8).map((one) => {
    const up = (frame * 0.06 + one * 0.31) % 1;
    return sparkle(cos(one * 2.4) * 56, -8 - up * 125, (5.5 * (1 - up) + 1.2) * strength, one % 2 ? '#fff' : pale);
  });
  return {
    behind: `<g transform="scale(${short(strength)} ${short(strength * 0.27)}) rotate(${frame * 9})">${star}</g>`,
    before: stars.join(''),
  };
}

/** A burst of rays at the tip of a staff or on an arrow; before those who have no hands. */
function glow({ look, colour, pale, pose, frame, part }: Glow): string {
  const now = pose(frame);
  const ahead = { beast: [88, -64], fellow: [86, -46] }[String(look.kind)] ?? [62, -58];
  const [x, y] =
    look.kind === 'person' ? tip(look, now, look.far === 'bow' ? 1.35 : 0.93) : [now.x + ahead[0]!, now.y + ahead[1]!];
  const strength = rising(part * 0.9 + 0.06);
  const rays = list(10).map((ray) => {
    const angle = ray * 36 + frame * 11;
    const point = (turn: number, far: number): Point => turned([far * strength, 0], angle + turn);
    return filled(`${through(point(-8, 9), point(0, ray % 2 ? 22 : 34), point(8, 9))}Z`, ray % 2 ? pale : colour);
  });
  const ball = (size: number, fill: string, more = ''): string =>
    oval(0, 0, short(size * strength), short(size * strength), fill, more);
  return at(x, y, 0, ball(24, colour, 'opacity=".35"') + rays.join('') + ball(12, pale) + ball(7.5, '#fff'));
}

function claw({ colour, pose, frame, part }: Glow): string {
  const fade = 1 - max(0, part - 0.4) / 0.6;
  const length = min(1, part * 2.4) * 44;
  const cuts = [-20, 0, 20].map((x) => {
    const wide = (x ? 6.4 : 8) * fade;
    const path = `M${x - 4},-46Q${short(x + wide + 5)},${short(length - 46)} ${x - 2},${short(2 * length - 46)}Q${short(x - wide)},${short(length - 46)} ${x - 4},-46Z`;
    return filled(path, '#fff', `stroke="${colour}" stroke-width="${short(3 * fade)}"`);
  });
  return at(pose(frame).x + 72, -56, 24, cuts.join(''));
}

/** Something heavy hits the ground: a ring, splinters and dust. */
function burst({ look, colour, pale, part }: Glow, radius: number): { behind: string; before: string } {
  const spread = 1 - (1 - min(1, part * 1.25)) ** 2;
  const fade = max(0, 1 - part);
  const x = { slime: 26, inkKing: 26, fellow: 26, phoenix: 62, golem: 46, person: 62, beast: 62, dragon: 62, owl: 62 }[
    look.kind
  ];
  const spikes = list(9).map((spike) => {
    const angle = (-172 + spike * 20.5) * degree;
    const far = radius * (0.45 + 0.75 * spread) * (spike % 2 ? 0.78 : 1);
    const close = far * (0.2 + 0.75 * part * part);
    const half = 0.17 * fade + 0.03;
    const point = (turn: number, away: number): Point => [cos(turn) * away, sin(turn) * away * 0.85];
    const edge = `stroke="${colour}" stroke-width="${short(1 + 5 * fade)}" stroke-linejoin="round"`;
    const path = `${through(point(angle - half, close), point(angle, far), point(angle + half, close))}Z`;
    return filled(path, spike % 2 ? pale : '#fff', edge);
  });
  const puffs = [
    [-1, 0, 15],
    [-0.78, -9, 11],
    [0.78, -9, 12],
    [1.02, 0, 16],
    [0.5, -3, 9],
    [-0.52, -3, 9],
  ] as const;
  const dust = puffs.map(([far, y, size]) => {
    const edge = `stroke="${mix(colour, '#8a6a5a', 0.5)}" stroke-width="${short(3 * fade)}"`;
    const round = short(size * min(1, fade * 1.5));
    return oval(short(far * radius * spread), short(y - 9 * spread), round, round, '#fff6e4', edge);
  });
  const [rx, ry] = [radius * 1.05 * spread, radius * 0.25 * spread];
  return {
    behind: at(
      x,
      0,
      0,
      oval(0, 0, short(rx), short(ry), colour, `opacity="${short(0.55 * fade)}"`) +
        ring(0, 0, rx, ry, '#fff', 7 * fade + 0.5),
    ),
    before: at(x, -2, 0, spikes.join('') + dust.join('')),
  };
}

/** What comes out of a dragon's mouth. */
function breath({ look, colour, pale, pose, frame, part }: Glow): string {
  const strength = lasting(part, 4);
  const puffs = list(9)
    .map((puff) => {
      const way = (frame * 0.16 + puff / 9) % 1;
      return { way, x: way * 108 * strength, y: sin(puff * 5 + frame) * 8 * way, size: (7 + way * 20) * strength };
    })
    .toSorted((a, b) => b.way - a.way);
  const layer = (fill: string, size: (own: number) => number, shift = 0, most = 1): string =>
    puffs
      .filter(({ way }) => way < most)
      .map((puff) => {
        const round = short(size(puff.size));
        return oval(short(puff.x - shift), short(puff.y), round, round, fill);
      })
      .join('');
  const { x, lean } = pose(frame);
  return at(
    x + 66,
    lean * 0.8 - 78,
    10,
    layer(dark(colour, 0.12), (size) => size + 3) +
      layer(colour, (size) => size) +
      layer('frost' in look && look.frost ? pale : mix(colour, '#ffe45a', 0.75), (size) => size * 0.62, 3) +
      layer('#fffbe0', (size) => size * 0.36, 3, 0.5),
  );
}

function gust({ colour, frame, part }: Glow): string {
  const strength = lasting(part, 4);
  return list(5)
    .map((curl) => {
      const way = (frame * 0.12 + curl / 5) % 1;
      const [x, y, length] = [48 + way * 70, -110 + curl * 22, 26 * strength];
      const start = `M${short(x)},${y}Q${short(x + length)},${y - 9} ${short(x + length * 1.6)},${y}`;
      const end = `Q${short(x + length * 1.9)},${y + 8} ${short(x + length * 1.4)},${y + 8}`;
      return (
        line(start + end, colour, short(7 * strength * (1 - way) + 1)) +
        line(start, '#fff', short(3 * strength * (1 - way) + 0.5))
      );
    })
    .join('');
}

/** Light and dust of one frame, behind the figure and before it. */
export function drawLight(
  look: Recipe,
  motion: Motion,
  pose: Poses,
  frame: number,
): { behind: string; before: string } {
  const all = { behind: '', before: '' };
  const colour = look.light ?? ('element' in look ? look.element : undefined) ?? '#ffd24a';
  const base = { look, colour, pale: light(colour, 0.75), pose, frame };
  const during = (
    span: readonly [number, number, ...number[]] | undefined,
    make: (glow: Glow) => string | { behind: string; before: string },
    early = 0,
  ): void => {
    if (!span || frame < span[0] + early || frame > span[1]) return;
    const made = make({ ...base, part: (frame - span[0]) / (span[1] - span[0]) });
    all.behind += typeof made === 'string' ? '' : made.behind;
    all.before += typeof made === 'string' ? made : made.before;
  };
  const { trail: blade, burst: blow } = motion;
  if (blade) during([blade[0], blade[1] + 1], (one) => trail(one, blade), 0.5);
  for (const span of motion.streaks ?? []) during(span, streak, 0.5);
  during(motion.aura, aura);
  during(motion.circle, circle);
  during(motion.glow, glow);
  during(motion.claw, claw, 0.5);
  if (blow) {
    const early = 1.3;
    const part = (frame - blow[0] + early) / (blow[1] - blow[0] + early);
    during(blow, (one) => burst({ ...one, part }, blow[2]));
  }
  during(motion.breath, breath);
  during(motion.gust, gust);
  return all;
}
