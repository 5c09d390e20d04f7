import { at, circle, ellipse, ink, radial, rect, see, shade } from '#content/art/lib/paint';
import { type Drawings, box, centred, gameStar } from '#content/art/ui/lib/shapes';

const spinner = Array.from({ length: 8 }, (_, index) => {
  const [angle, k] = [(index * Math.PI) / 4, index / 7];
  const [x, y] = [26 * Math.cos(angle), 26 * Math.sin(angle)];
  return (
    circle(x, y, 26 * (0.12 + 0.13 * k), ink, see(0.25 + 0.75 * k)) +
    circle(x, y, 26 * (0.07 + 0.12 * k), k > 0.6 ? '#FFD24A' : '#C9A6FF', see(0.35 + 0.65 * k))
  );
}).join('');

/** Fills, soft edges, lines and the sign for waiting. */
export const basics: Drawings = {
  white: box(8, 8, rect(-1, -1, 10, 10, 0, '#fff'), 2),
  dim: box(8, 8, rect(-1, -1, 10, 10, 0, '#160C26', see(0.68)), 2),
  glow: centred(
    160,
    circle(
      0,
      0,
      80,
      radial([
        [0, '#FFF3A0', 0.95],
        [0.5, '#FFF3A0', 0.42],
        [1, '#FFF3A0', 0],
      ]),
    ),
  ),
  shadow: centred(
    120,
    ellipse(
      0,
      0,
      60,
      15,
      radial([
        [0, '#150A20', 0.5],
        [0.7, '#150A20', 0.36],
        [1, '#150A20', 0],
      ]),
    ),
    30,
  ),
  fade_top: box(
    8,
    64,
    rect(
      -1,
      0,
      10,
      64,
      0,
      shade([
        [0, '#150A20', 0.62],
        [1, '#150A20', 0],
      ]),
    ),
    [2, 0, 2, 0],
  ),
  fade_bottom: box(
    8,
    64,
    rect(
      -1,
      0,
      10,
      64,
      0,
      shade([
        [0, '#150A20', 0],
        [1, '#150A20', 0.62],
      ]),
    ),
    [2, 0, 2, 0],
  ),
  line: box(40, 4, rect(0, 0.5, 40, 3, 1.5, '#DCC495'), [4, 1, 4, 1]),
  line_dark: box(
    40,
    4,
    rect(0, 0, 40, 2.4, 1, '#2E1C47', see(0.7)) + rect(0, 2.4, 40, 1.6, 0.8, '#9C7BD0', see(0.5)),
    [4, 1, 4, 1],
  ),

  spinner: centred(72, spinner),
  spinner_star: centred(28, at(0, 0.6, gameStar(10))),
};
