import { at, circle, ellipse, ink, line, path, radial, see, shade, symbol } from '#content/art/lib/paint';
import { elements, goldRim } from '#content/art/ui/lib/palette';
import { type Drawings, centred, gameStar, stud } from '#content/art/ui/lib/shapes';

const around = (count: number, draw: (index: number) => string, turn = 0): string =>
  Array.from({ length: count }, (_, index) => at(0, 0, draw(index), 1, (index * 360) / count + turn)).join('');

/** One of eight parts, its middle straight up. */
const slice = (r: number): string => {
  const [x, y] = [r * Math.sin(Math.PI / 8), -r * Math.cos(Math.PI / 8)];
  return `M0 0L${-x} ${y}A${r} ${r} 0 0 1 ${x} ${y}Z`;
};

/** The wheel of a wish pool: eight places, their middles on a circle of 208. */
function wheel([light, dark]: readonly [string, string], [other, deep]: readonly [string, string]): string {
  const lamps = around(24, (index) => circle(0, -276, 7, ink) + circle(0, -276, 5, index % 2 ? '#FFF6C0' : '#FF8A5C'));
  const parts = around(
    8,
    (index) => path(slice(258), index % 2 ? shade([light, dark]) : shade([other, deep]), line(ink, 3)),
    22.5,
  );
  return (
    circle(0, 8, 290, '#150A20', see(0.35)) +
    circle(0, 0, 290, ink) +
    circle(0, 0, 286, shade(goldRim)) +
    circle(0, 0, 264, ink) +
    parts +
    around(8, () => stud(0, -258, 0.9)) +
    circle(
      0,
      0,
      262,
      radial([
        [0, '#fff', 0.35],
        [0.6, '#fff', 0.05],
        [1, '#150A20', 0.25],
      ]),
    ) +
    lamps +
    circle(0, 0, 112, ink) +
    circle(0, 0, 108, shade(goldRim)) +
    circle(0, 0, 98, ink) +
    circle(0, 0, 95, radial(['#8FD6FF', '#4A93E4', '#23448E'], 0.4, 0.3, 0.8))
  );
}

/** Turns around the wheel's middle; it points up. */
const needle =
  path('M0 -146L26 -84H12V-40H-12V-84H-26Z', ink, line(ink, 8)) +
  path('M0 -146L26 -84H12V-40H-12V-84H-26Z', shade(['#FFB08A', '#F2553E', '#A92B2E'])) +
  path('M0 -138L-14 -92', 'none', `${line('#fff', 4)} ${see(0.6)}`) +
  circle(0, 0, 58, ink) +
  circle(0, 0, 54, shade(goldRim)) +
  circle(0, 0, 44, ink) +
  circle(0, 0, 41, radial(['#FFEB94', '#F5A62A', '#C0701A'], 0.4, 0.3, 0.8)) +
  gameStar(24);

export const wheels = {
  usual: (): string => wheel(['#A6E6FF', '#45AEF5'], ['#FFF4D0', '#F2CF86']),
  super: (): string => wheel(['#E2B6FF', '#8C46D8'], ['#FFE79A', '#F59A1B']),
};
export const wheelParts: Drawings = { will_needle: centred(320, needle) };

/** The elements that one can call a hero of. */
export const factions: Drawings = Object.fromEntries(
  [1, 2, 3, 4, 5].map((id) => {
    const { symbol: sign, colours } = elements[id]!;
    const drawing =
      ellipse(0, 74, 58, 9, '#150A20', see(0.3)) +
      circle(0, 0, 78, ink) +
      circle(0, 0, 74, shade(goldRim)) +
      circle(0, 0, 62, ink) +
      circle(0, 0, 59, radial(colours, 0.4, 0.28, 0.85)) +
      ellipse(0, -32, 40, 17, '#fff', see(0.18)) +
      at(0, 3, symbol(sign, 0, 0, 86, colours[2])) +
      symbol(sign, 0, 0, 86) +
      stud(0, -70, 1) +
      stud(0, 70, 1);
    return [`smsj_${id}`, centred(166, drawing)];
  }),
);
