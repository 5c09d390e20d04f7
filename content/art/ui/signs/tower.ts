import type { Drawing } from '#content/art/lib/atlas';
import { at, circle, fading, ink, line, path, random, rect, see, shade, symbol } from '#content/art/lib/paint';
import { goldRim } from '#content/art/ui/lib/palette';
import { type Drawings, box } from '#content/art/ui/lib/shapes';

const [width, height] = [640, 224];

const torch = (x: number): string =>
  at(
    x,
    92,
    circle(0, -14, 46, fading('#FFD98A', 0.55)) +
      path('M-5 0H5L3 30H-3Z', shade(['#B5733C', '#7A4322']), line(ink, 2.6)) +
      path(
        'M0 -30Q13 -14 7 -2H-7Q-13 -12 -5 -18Q-5 -24 0 -30Z',
        shade(['#FFF6B8', '#FFB02E', '#F0522B']),
        line(ink, 2.6),
      ),
  );

const pillar = (x: number): string =>
  rect(x, 0, 44, 190, 0, shade(['#C9D0E8', '#9FA9CC', '#5E6A96'], 1, 0), line(ink, 3)) +
  rect(x - 6, 0, 56, 16, 3, shade(['#DCE2F4', '#8E99C0']), line(ink, 3)) +
  rect(x - 6, 174, 56, 16, 3, shade(['#DCE2F4', '#8E99C0']), line(ink, 3));

/** One storey: its wall, what hangs there, and the floor that all stand on at 190. */
function storey(seed: number, wall: readonly string[], banner: readonly [string, string], sign: string): string {
  const dice = random(seed);
  const bricks = Array.from({ length: 22 }, () => {
    const [row, column] = [Math.floor(dice() * 8), Math.floor(dice() * 12)];
    return rect(
      40 + column * 42 + (row % 2) * 21,
      8 + row * 22,
      36,
      16,
      4,
      dice() > 0.5 ? '#fff' : '#1C1440',
      see(0.08),
    );
  });
  const cloth = `M0 0H54V74L27 58L0 74Z`;
  return (
    rect(20, 0, 600, 192, 0, shade(wall)) +
    bricks.join('') +
    rect(
      20,
      0,
      600,
      26,
      0,
      shade([
        [0, '#150A20', 0.4],
        [1, '#150A20', 0],
      ]),
    ) +
    at(
      452,
      18,
      path(cloth, shade(banner), line(ink, 3)) +
        path('M4 4H50', 'none', 'stroke="#FFD873" stroke-width="4"') +
        symbol(sign, 27, 32, 34, '#FFF4D0'),
    ) +
    torch(120) +
    torch(400) +
    torch(552) +
    pillar(14) +
    pillar(582) +
    rect(0, 188, width, 36, 8, ink) +
    rect(3, 191, width - 6, 8, 4, shade(goldRim)) +
    rect(3, 201, width - 6, 20, 5, shade(['#8FA0D4', '#55628F'])) +
    path('M90 201V221M210 201V221M330 201V221M450 201V221M560 201V221', 'none', `${line('#2E3560', 2.4)} ${see(0.6)}`)
  );
}

/** A gate, 118 px wide, with its number plate above. */
function gate(open: boolean): Drawing {
  const arch = 'M10 150V64Q10 26 59 26Q108 26 108 64V150Z';
  const inner = 'M22 150V68Q22 38 59 38Q96 38 96 68V150Z';
  const planks =
    path('M40 42V150M59 38V150M78 42V150', 'none', line('#5E3318', 2.6)) +
    path('M22 78H96M22 122H96', 'none', line(ink, 9)) +
    path('M22 78H96M22 122H96', 'none', 'stroke="#F5B93A" stroke-width="4.6"') +
    circle(84, 102, 5, '#FFD35A', line(ink, 2.4));
  const light =
    circle(59, 104, 42, fading('#FFF3A0', 0.95)) +
    path('M34 150L48 66M84 150L70 66', 'none', `${line('#fff', 5)} ${see(0.3)}`);
  return box(
    118,
    152,
    path(arch, shade(['#DCE2F4', '#8E99C0', '#5E6A96']), line(ink, 4)) +
      path(inner, open ? shade(['#5F2EA4', '#C58CFF']) : shade(['#B5733C', '#7A4322']), line(ink, 3.4)) +
      (open ? light : planks) +
      rect(30, 2, 58, 30, 15, ink) +
      rect(33, 5, 52, 24, 12, shade(goldRim)) +
      rect(37, 9, 44, 16, 8, '#3A2159'),
  );
}

/** The tower's storeys: odd ones, even ones, and every fifth with its champion. */
export const tower: Drawings = {
  tower_b1: box(width, height, storey(3, ['#7480AC', '#5E6A9C', '#4D5885'], ['#5FA8E8', '#1F5CB5'], 'shield')),
  tower_b2: box(width, height, storey(8, ['#8478B4', '#6E62A0', '#574C88'], ['#63CC34', '#2B7F2C'], 'tower-flag')),
  tower_b3: box(width, height, storey(14, ['#B0708A', '#8E4A72', '#5E2E5E'], ['#FF7A5C', '#A92B2E'], 'crowned-skull')),
  tower_a1: gate(true),
  tower_a2: gate(false),
};
