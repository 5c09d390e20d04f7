import {
  type Stop,
  across,
  circle,
  clipTo,
  ellipse,
  emoji,
  group,
  ink,
  line,
  path,
  random,
  rect,
  round,
  see,
  shade,
  symbol,
} from '#content/art/lib/paint';
import { bark, edge } from './land';

export const walls = {
  cream: ['#FFF3D6', '#F3D9AC', '#D3A878'],
  stone: ['#E6E2F0', '#BFB8D2', '#8E85AA'],
  wood: ['#D79A5C', '#B5733C', '#8A5028'],
  violet: ['#D9C4F2', '#B294DC', '#7E5FB0'],
  rose: ['#FFD9C4', '#F0B096', '#C37C68'],
  white: ['#FFFFFF', '#E8EAF6', '#B9BEDA'],
  slate: ['#9FA9CC', '#7480AC', '#4D5885'],
} as const;
export const roofs = {
  red: ['#FF9A72', '#E9523A', '#A92B2E'],
  blue: ['#86D2FF', '#3C8DE4', '#2459A6'],
  teal: ['#8CF0D0', '#2FB39B', '#17766F'],
  violet: ['#D2A4FF', '#8C52D6', '#57299A'],
  gold: ['#FFEB94', '#F7B52E', '#BF7418'],
  straw: ['#FBE08C', '#E0A94A', '#A8702C'],
} as const;
export type Roof = keyof typeof roofs;

/** The shadow on the grass below a building. */
export const footing = (width: number, height = 15): string =>
  ellipse(0, 2, width / 2 + 12, height, '#1E4D2E', see(0.32));

/** x is its middle, y its foot. Round ones are towers. */
export function wall(
  x: number,
  y: number,
  w: number,
  h: number,
  kind: keyof typeof walls = 'cream',
  round_ = false,
): string {
  const [light, middle, dark] = walls[kind];
  const left = x - w / 2;
  const next = random(Math.round(w * 7 + h * 13 + x));
  const marks =
    kind === 'wood'
      ? Array.from({ length: Math.ceil(w / 11) - 1 }, (_, at) =>
          path(`M${round(left + (at + 1) * 11)} ${y - h}V${y}`, 'none', line(dark, 1.6) + see(0.7)),
        )
      : Array.from({ length: Math.round((w * h) / 620) }, () => {
          const brickX = left + 5 + next() * (w - 22);
          const brickY = y - h + 6 + Math.floor((next() * (h - 12)) / 8) * 8;
          return rect(brickX, brickY, 8 + next() * 6, 4.6, 1.8, next() > 0.5 ? dark : light, see(0.55));
        });
  const tower: Stop[] = [
    [0, middle],
    [0.22, light],
    [0.6, middle],
    [1, dark],
  ];
  const flat: Stop[] = [
    [0, light],
    [0.65, middle],
    [1, dark],
  ];
  return (
    path(`M${left} ${y}V${y - h}H${left + w}V${y}Z`, round_ ? across(tower) : shade(flat, 0.55, 1), edge(2.8)) +
    marks.join('') +
    (round_
      ? ''
      : path(`M${left + w * 0.84} ${y - h + 1}H${left + w - 1.4}V${y - 1.4}H${left + w * 0.84}Z`, dark, see(0.38))) +
    path(`M${left + 1.4} ${y - h + 1}H${left + w - 1.4}V${y - h + 8}H${left + 1.4}Z`, '#3B1E45', see(0.28))
  );
}

/** A roof seen from its long side, with rows of tiles. */
export function gable(x: number, y: number, w: number, h: number, kind: Roof = 'red'): string {
  const [light, middle, dark] = roofs[kind];
  const [left, right, inset] = [x - w / 2, x + w / 2, w * 0.16];
  const shape = `M${left} ${y}L${left + inset} ${y - h}H${right - inset}L${right} ${y}Q${x} ${y + 5} ${left} ${y}Z`;
  const rows = Math.max(2, Math.round(h / 12));
  const tiles = Array.from({ length: rows }, (_, at) => {
    const part = (at + 1) / rows;
    const start = left + inset * (1 - part);
    const count = Math.round((w - (start - left) * 2) / 13);
    const size = (w - (start - left) * 2) / count;
    const scallops = `q${round(size / 2)} 7 ${round(size)} 0`.repeat(count);
    return path(`M${round(start)} ${round(y - h + h * part - 3)}${scallops}`, 'none', line(dark, 2) + see(0.75));
  });
  const over =
    tiles.join('') +
    path(`M${x + w * 0.16} ${y - h}H${right}V${y + 6}H${x + w * 0.26}Z`, dark, see(0.32)) +
    path(`M${left + inset + 4} ${y - h + 5}H${x + w * 0.1}`, 'none', line('#fff', 3.4) + see(0.6));
  return (
    path(shape, shade([light, middle, middle]), edge(3)) +
    group(over, `clip-path="${clipTo(path(shape))}"`) +
    path(shape, 'none', edge(3))
  );
}

const bulge = ([light, middle, dark]: readonly [string, string, string]): string =>
  across([
    [0, middle],
    [0.3, light],
    [0.6, middle],
    [1, dark],
  ]);

/** A pointed roof with a golden ball. */
export function cone(x: number, y: number, w: number, h: number, kind: Roof = 'blue'): string {
  const shape = `M${x - w / 2} ${y}Q${x - w * 0.2} ${y - h * 0.3} ${x} ${y - h}Q${x + w * 0.2} ${y - h * 0.3} ${x + w / 2} ${y}Q${x} ${y + w * 0.12} ${x - w / 2} ${y}Z`;
  const tiles = Array.from({ length: Math.ceil(h / 14) - 1 }, (_, at) => {
    const high = (at + 1) * 14;
    const half = w * 0.5 * (1 - high / h) + 6;
    const foot = y - high + 8;
    return path(
      `M${round(x - half)} ${foot}Q${x} ${round(foot + w * 0.13)} ${round(x + half)} ${foot}`,
      'none',
      `stroke="${roofs[kind][2]}" stroke-width="2" stroke-dasharray="9 2.4" ${see(0.7)}`,
    );
  });
  return (
    path(shape, bulge(roofs[kind]), edge(3)) +
    group(tiles.join(''), `clip-path="${clipTo(path(shape))}"`) +
    circle(x, y - h - 1, 4.6, shade(['#FFF0A8', '#E99C22']), edge(2.2))
  );
}

export function dome(x: number, y: number, w: number, h: number, kind: Roof = 'gold'): string {
  const ribs = [-1, 1].map(
    (side) => `M${x} ${y - h * 1.08}Q${x + side * w * 0.3} ${y - h * 0.5} ${x + side * w * 0.16} ${y}`,
  );
  return (
    path(
      `M${x - w / 2} ${y}C${x - w * 0.56} ${y - h * 0.8} ${x - w * 0.16} ${y - h * 0.86} ${x} ${y - h * 1.12}C${x + w * 0.16} ${y - h * 0.86} ${x + w * 0.56} ${y - h * 0.8} ${x + w / 2} ${y}Z`,
      bulge(roofs[kind]),
      edge(3),
    ) +
    path(ribs.join(''), 'none', line(roofs[kind][2], 1.8) + see(0.6)) +
    circle(x, y - h * 1.14, 4.4, '#FFE27A', edge(2.2))
  );
}

export function merlons(
  x: number,
  y: number,
  w: number,
  h = 12,
  kind: keyof typeof walls = 'stone',
  count = 4,
): string {
  const unit = round(w / (count * 2 - 1));
  const teeth = Array.from(
    { length: count },
    (_, at) => `V${y - h}h${unit}V${y - h * 0.4}${at < count - 1 ? `h${unit}` : ''}`,
  );
  return path(`M${x - w / 2} ${y}${teeth.join('')}V${y}Z`, shade([walls[kind][0], walls[kind][1]], 1, 0.4), edge());
}

const arch = (x: number, y: number, w: number, h: number): string =>
  `M${x - w / 2} ${y}V${y - h + w / 2}A${w / 2} ${w / 2} 0 0 1 ${x + w / 2} ${y - h + w / 2}V${y}Z`;
export const panes = (
  x: number,
  y: number,
  w = 14,
  h = 20,
  colours: readonly Stop[] = ['#FFF6B8', '#FFC445'],
): string =>
  path(arch(x, y, w, h), shade(colours), edge()) +
  path(`M${x} ${y - h + 1}V${y}M${x - w / 2} ${y - h * 0.45}H${x + w / 2}`, 'none', line('#8A5028', 1.8)) +
  rect(x - w / 2 - 3, y - 1, w + 6, 4, 1.4, '#F7E2B8', edge(1.8));
export const door = (x: number, y: number, w = 26, h = 38): string =>
  path(arch(x, y, w + 8, h + 4), shade(['#EFE6F5', '#A79CBE']), edge(2.4)) +
  path(arch(x, y, w, h), shade(['#A5612F', '#70391F']), edge(2.2)) +
  path(`M${x} ${y - h + 2}V${y}`, 'none', line('#4F2616', 2)) +
  circle(x + 5, y - h * 0.42, 2.2, '#FFD24A') +
  circle(x - 5, y - h * 0.42, 2.2, '#FFD24A');
export const gate = (x: number, y: number, w: number, h: number, fill: string): string =>
  path(arch(x, y, w, h), fill, edge(2.8));

export function awning(x: number, y: number, w: number, h = 18, kind: Roof = 'red'): string {
  const count = Math.round(w / 13);
  const unit = round(w / count);
  const strips = Array.from({ length: count }, (_, at) =>
    path(
      `M${round(x - w / 2 + at * unit)} ${y}h${unit}v${h * 0.7}a${unit / 2} ${unit / 2} 0 0 1 ${-unit} 0Z`,
      at % 2 ? '#FFF8E8' : roofs[kind][1],
      edge(2),
    ),
  );
  return strips.join('') + path(`M${x - w / 2} ${y}h${w}v4h${-w}Z`, '#3B1E45', see(0.2));
}
export const banner = (x: number, y: number, w: number, h: number, kind: Roof, mark: string): string =>
  path(`M${x - w / 2} ${y}h${w}v${h}l${-w / 2} -7l${-w / 2} 7Z`, shade([roofs[kind][0], roofs[kind][1]]), edge(2.2)) +
  symbol(mark, x, y + h * 0.42, w * 0.8, '#FFF1D0') +
  path(`M${x - w / 2 - 3} ${y}h${w + 6}`, 'none', line(bark, 5)) +
  path(`M${x - w / 2 - 2} ${y}h${w + 4}`, 'none', line('#F2A92A', 2.4));
/** A round golden sign with a picture that tells the use. */
export const sign = (x: number, y: number, r: number, picture: string): string =>
  circle(x, y, r + 2.6, ink) +
  circle(x, y, r, shade(['#FFEFA4', '#E9A42E'])) +
  circle(x, y, r - 4, shade(['#FFFAEC', '#F4E2BA'])) +
  emoji(picture, x, y, r * 1.32);
export const barrel = (x: number, y: number): string =>
  rect(x - 11, y - 20, 22, 20, 4, across(['#C98A4C', '#8A5028']), edge(2.4)) +
  path(`M${x - 11} ${y - 14}h22M${x - 11} ${y - 6}h22`, 'none', line('#5E3418', 2));
