import type { Drawing } from '#content/art/lib/atlas';
import { at, circle, ellipse, ink, line, path, radial, see, shade } from '#content/art/lib/paint';
import { icon } from './icon';
import { word } from './letters';
import { goldRim } from './palette';
import { type Drawings, box, centred } from './shapes';

const cream = { fill: ['#FFFFFF', '#FFE9A0'], outline: '#5E1018' };

/** Badges of rising VIP levels; the level's number stands right of the letters. */
const tints = [
  ['#A6E6FF', '#2A82DE', '#17447E'],
  ['#B8F06A', '#3EA82A', '#1B5A1A'],
  ['#E2B6FF', '#8C46D8', '#431C78'],
  ['#FFEE8A', '#F59A1B', '#8A4310'],
  ['#FFB08A', '#E0402F', '#7A161D'],
] as const;
export const vipBadges: Drawings = Object.fromEntries(
  tints.map(([light, middle, dark], index) => {
    const shape = 'M16 16H104L116 34L104 52H16L4 34Z';
    const drawing =
      path(shape, ink, line(ink, 8)) +
      path(shape, shade([light, middle, dark]), line('#F5BE45', 3)) +
      at(32, 16, icon('crown', 34)) +
      at(38, 38, word('VIP', 22, { ...cream, outline: dark }));
    return [`vip_vipbg${index}`, box(120, 60, drawing)];
  }),
);

/** The round badge of the town with the player's VIP level. */
export const vipButton = (level: number): Drawing =>
  centred(
    72,
    circle(0, 3, 32, '#150A20', see(0.35)) +
      circle(0, 0, 32, ink) +
      circle(0, 0, 29.4, shade(goldRim)) +
      circle(0, 0, 25.4, radial(['#FF9A78', '#E0402F', '#8E1C22'], 0.42, 0.3, 0.8)) +
      ellipse(0, -14, 16, 7, '#fff', see(0.18)) +
      at(0, -7, icon('crown', 30)) +
      at(0, 16, word(`VIP ${level}`, level > 9 ? 15 : 17, { ...cream, thick: 2.6 })),
  );
