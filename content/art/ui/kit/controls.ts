import { at, circle, ink, line, path, rect, see, shade } from '#content/art/lib/paint';
import { goldRim, tints } from '#content/art/ui/lib/palette';
import { type Drawings, box, buttonFace, centred, cross, disc, signed } from '#content/art/ui/lib/shapes';
import { pictograms } from './pictograms';

const sizes = { l: [72, 26], m: [58, 22], s: [46, 18] } as const;

const buttons: Drawings = {};
for (const [colour, tint] of Object.entries(tints)) {
  for (const [size, [height, inset]] of Object.entries(sizes)) {
    const width = inset * 2 + 12;
    const grid: [number, number, number, number] = [
      inset,
      Math.floor(height / 2) - 3,
      inset,
      Math.floor(height / 2) - 1,
    ];
    buttons[`btn_${colour}_${size}`] = box(width, height, buttonFace(width, height, tint), grid);
    buttons[`btn_${colour}_${size}_down`] = box(width, height, buttonFace(width, height, tint, true), grid);
  }
  buttons[`btn_${colour}_square`] = box(52, 52, buttonFace(52, 52, tint), [18, 24, 18, 22]);
  buttons[`disc_${colour}`] = centred(60, disc(27, tint));
}

/** Round buttons with their sign: colour and sign. */
const rounds: Record<string, readonly [colour: string, sign: string]> = {
  back: ['blue', 'back'],
  next: ['blue', 'next'],
  info: ['blue', 'info'],
  help: ['blue', 'help'],
  plus: ['green', 'plus'],
  minus: ['blue', 'minus'],
  check: ['green', 'check'],
  search: ['blue', 'search'],
  refresh: ['blue', 'refresh'],
  edit: ['gold', 'edit'],
  share: ['green', 'share'],
  chat: ['purple', 'chat'],
  play: ['green', 'play'],
  pause: ['gold', 'pause'],
};
for (const [name, [colour, sign]] of Object.entries(rounds)) {
  const tint = tints[colour]!;
  buttons[`btn_${name}`] = centred(
    60,
    disc(27, tint, at(0, -2, signed(pictograms[sign]!, '#FFFDF0', 3.4, tint[4]), 1.16)),
  );
}
const close = (r: number): string =>
  disc(
    r,
    tints.red!,
    path(cross(r * 0.32), 'none', line('#7A161D', r * 0.46)) + path(cross(r * 0.32), 'none', line('#FFFDF0', r * 0.25)),
  );

const square = (sign: string, colour: string): string => {
  const tint = tints[colour]!;
  return buttonFace(52, 52, tint) + at(26, 21.5, signed(pictograms[sign]!, '#FFFDF0', 3.6, tint[4]), 1.05);
};

const tabOn = (w: number, h: number): string =>
  path(`M0 ${h}V16Q0 0 16 0H${w - 16}Q${w} 0 ${w} 16V${h}Z`, ink) +
  path(`M3 ${h}V16Q3 3 16 3H${w - 16}Q${w - 3} 3 ${w - 3} 16V${h}Z`, shade(['#FFE27A', '#FFC63A', '#FFD873'])) +
  path(`M6 18Q6 6 18 6H${w - 18}Q${w - 6} 6 ${w - 6} 18`, 'none', line('#FFF7C8', 3));
const tabOff = (w: number, h: number): string =>
  path(`M0 ${h}V20Q0 6 14 6H${w - 14}Q${w} 6 ${w} 20V${h}Z`, ink) +
  path(`M3 ${h}V20Q3 9 14 9H${w - 14}Q${w - 3} 9 ${w - 3} 20V${h}Z`, shade(['#9C7BD0', '#6A4C98']));
const pill = (w: number, h: number, colours: readonly string[], edge: string): string =>
  rect(0, 0, w, h, h / 2, ink) +
  rect(2.6, 2.6, w - 5.2, h - 5.2, h / 2 - 2.6, edge) +
  rect(4.6, 4.6, w - 9.2, h - 9.2, h / 2 - 4.6, shade(colours));

const fills: Record<string, readonly [string, string, string]> = {
  green: ['#D2F77E', '#6BCB35', '#3E9A2B'],
  gold: ['#FFF0A0', '#FFC22E', '#EE901A'],
  blue: ['#B3ECFF', '#42AFF5', '#2678D2'],
  red: ['#FFB79B', '#F4543C', '#C42B2B'],
  purple: ['#E9C3FF', '#A864EE', '#7637C0'],
};
const bars: Drawings = {};
for (const [size, h] of Object.entries({ l: 28, m: 20, s: 12 })) {
  const trough = h + 8;
  const edge = h > 12 ? 2.5 : 2;
  bars[`bar_${size}`] = box(
    trough,
    h,
    rect(0, 0, trough, h, h / 2, ink) +
      rect(edge, edge, trough - 2 * edge, h - 2 * edge, h / 2 - edge, shade(['#2A1A3C', '#4B3566'])),
    [h / 2 + 2, h / 2 - 1, h / 2 + 2, h / 2 - 1],
  );
  const inside = h > 12 ? h - 8 : h - 5;
  const w = inside + 6;
  for (const [colour, [light, middle, dark]] of Object.entries(fills)) {
    const [x, strip] = [inside * 0.28, Math.max(1.6, inside * 0.28)];
    bars[`bar_${size}_${colour}`] = box(
      w,
      inside,
      rect(0, 0, w, inside, inside / 2, shade([middle, middle, dark])) +
        rect(x, inside * 0.12, w - 2 * x, strip, strip / 2, light, see(0.9)),
      [inside / 2 + 1, 2, inside / 2 + 1, 2],
    );
  }
}

const field = (edge: string, inside: string, shadow = '#7A5A3A'): string =>
  rect(0, 0, 48, 50, 14, ink) +
  rect(2.6, 2.6, 42.8, 44.8, 11.6, edge) +
  rect(5, 5, 38, 40, 9.5, inside) +
  rect(6, 5, 36, 5, 2.5, shadow, see(0.14));

const toggle = (on: boolean): string =>
  rect(0, 0, 78, 38, 19, ink) +
  rect(3, 3, 72, 32, 16, shade(on ? ['#43A52C', '#8BDB48'] : ['#6B5F78', '#9C90A8'])) +
  circle(on ? 58 : 20, 19, 18, ink) +
  circle(on ? 58 : 20, 18, 15.4, shade(['#FFFFFF', '#DDD2E8']));

const tick =
  path('M10 19L17 26L29 12', 'none', line('#1F5A1C', 9)) + path('M10 19L17 26L29 12', 'none', line('#FFFDF0', 5));

export const controls: Drawings = {
  ...buttons,
  btn_close: centred(60, close(27)),
  btn_close_s: centred(48, close(21)),
  btn_square_minus: box(52, 52, square('minus', 'blue')),
  btn_square_plus: box(52, 52, square('plus', 'blue')),
  btn_square_most: box(52, 52, square('most', 'gold')),

  tab_on: box(56, 54, tabOn(56, 54), [22, 22, 22, 8]),
  tab_off: box(56, 54, tabOff(56, 54), [22, 26, 22, 8]),
  tab_rail: box(
    16,
    12,
    rect(-2, 0, 20, 3, 0, ink) + rect(-2, 3, 20, 6.5, 0, '#FFD873') + rect(-2, 9.5, 20, 2.5, 0, '#D9A23C'),
    [4, 4, 4, 4],
  ),
  tab_side_on: box(56, 60, at(0, 58, tabOn(58, 56), 1, -90), [22, 22, 8, 22]),
  tab_side_off: box(56, 60, at(0, 58, tabOff(58, 56), 1, -90), [26, 22, 8, 22]),
  pill_on: box(54, 42, pill(54, 42, ['#FFE27A', '#FFB92E'], '#FFF7C8'), [22, 20, 22, 20]),
  pill_off: box(54, 42, pill(54, 42, ['#7C5CB0', '#5A3F82'], '#9C7BD0'), [22, 20, 22, 20]),

  ...bars,

  field: box(48, 50, field('#D9BE8A', '#FFFCF2'), 18),
  field_focus: box(48, 50, field('#FFC63A', '#FFFCF2'), 18),
  field_dark: box(48, 50, field('#8A66BE', '#2E1C47', '#000000'), 18),
  check_off: box(38, 38, rect(0, 0, 38, 38, 10, ink) + rect(3, 3, 32, 32, 7, shade(['#E6D0A0', '#FFF7E0']))),
  check_on: box(38, 38, rect(0, 0, 38, 38, 10, ink) + rect(3, 3, 32, 32, 7, shade(['#9BE552', '#43A52C'])) + tick),
  toggle_on: box(78, 38, toggle(true)),
  toggle_off: box(78, 38, toggle(false)),
  slider_thumb: centred(
    40,
    circle(0, 2, 18, '#1C0F28', see(0.3)) +
      circle(0, 0, 18, ink) +
      circle(0, 0, 15, shade(goldRim)) +
      circle(0, -0.6, 10.5, shade(['#FFFFFF', '#E9DBF7'])),
  ),
};
