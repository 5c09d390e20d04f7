import { dark, define, mix, symbol } from '#content/art/lib/paint';
import { stuck } from './shapes';

const metals: Record<string, readonly [string, string, string]> = {
  silver: ['#FFFFFF', '#C9D3EA', '#7F8DB5'],
  pearl: ['#FFFFFF', '#FFFFFF', '#C9D3EA'],
  gold: ['#FFF6B8', '#FFC633', '#D9821A'],
  steel: ['#DCEBFF', '#7FA6DC', '#3F64A6'],
  leather: ['#F2B77C', '#B8713C', '#7A4322'],
  leaf: ['#DDF98E', '#7CC83E', '#3D8A33'],
  rose: ['#FFD0E4', '#F277AC', '#B43A78'],
};

/** A one-colour symbol around the origin as if cut from metal or enamel: a metal's name, or any colour. */
export function metal(name: string, size: number, what = 'silver', outline = 1.7): string {
  const colours = metals[what] ?? [mix(what, '#ffffff', 0.66), what, dark(what, 0.42)];
  const stops = colours.map((colour, index) => `<stop offset="${index / 2}" stop-color="${colour}"/>`).join('');
  const fill = define(
    (id) =>
      `<linearGradient id="${id}" gradientUnits="userSpaceOnUse" x1="120" y1="20" x2="330" y2="500">${stops}</linearGradient>`,
  );
  return stuck(symbol(name, 0, 0, size, fill), outline, 2);
}
