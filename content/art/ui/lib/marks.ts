import { circle, ink, line, path, radial, rect, see, shade, symbol } from '#content/art/lib/paint';

const classes = ['crossed-swords', 'bow-arrow', 'daggers', 'wizard-staff', 'healing'];
/** The sign of a profession, 28 units wide: warrior, archer, assassin, mage, priest. */
export const classMark = (profession: number): string =>
  rect(-14, -14, 28, 28, 9, ink) +
  rect(-11.6, -11.6, 23.2, 23.2, 7, shade(['#6E7FA8', '#3B4670'])) +
  symbol(classes[profession - 1]!, 0, 0, 19, '#FFF4D0');

const places = [
  ['M-4 0L1 -4V12', '#FFF3A0', '#FFC21F', '#D9821A'],
  ['M-5 -1A5 5 0 1 1 3 4L-5 12H6', '#FFFFFF', '#C3CBDB', '#7D88A3'],
  ['M-5 -3H5L0 2A5 5 0 1 1 -5 9', '#FFD9B0', '#D98A4E', '#96522A'],
] as const;
/** The medal of the first, second or third place. */
export function medal(place: number): string {
  const [digit, light, middle, dark] = places[place - 1]!;
  return (
    path('M-14 -8L-20 -26H-6L0 -12L6 -26H20L14 -8Z', shade(['#F2553E', '#A92B2E']), line(ink, 3)) +
    circle(0, 4, 20, ink) +
    circle(0, 4, 17, shade([light, middle, dark])) +
    circle(0, 4, 12.4, shade([dark, middle])) +
    path(digit, 'none', line('#FFFDF0', 4.4))
  );
}

export const discs: Record<string, readonly [string, string, string]> = {
  gold: ['#FFEB94', '#F5A62A', '#C0701A'],
  blue: ['#A6E6FF', '#3F9CEC', '#225CAE'],
  green: ['#C9F584', '#57B93A', '#2C7A30'],
  red: ['#FFB79B', '#EF5540', '#A9252A'],
  purple: ['#E6C2FF', '#9C5CE4', '#5F2EA4'],
  teal: ['#A8F5E4', '#2FB9A4', '#17756C'],
  grey: ['#E4E0E6', '#A79DB0', '#6E6379'],
};
/** The golden ring that icons of activities stand in, 64 units wide. */
export const activityDisc = (colour: string): string =>
  circle(0, 4, 31, '#150A20', see(0.35)) +
  circle(0, 0, 32, ink) +
  circle(0, 0, 29.5, shade(['#FFF4B4', '#F0B036', '#B96F1A'])) +
  circle(0, 0, 26, ink) +
  circle(0, 0, 24.5, radial(discs[colour] ?? discs.gold!, 0.42, 0.34, 0.75));
