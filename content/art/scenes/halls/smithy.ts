import {
  at,
  circle,
  ellipse,
  emoji,
  fading,
  line,
  path,
  random,
  rect,
  round,
  see,
  shade,
} from '#content/art/lib/paint';
import { type Pieces, flicker, rise } from '#content/art/scenes/parts/figure';
import { edge } from '#content/art/scenes/parts/land';

/** Rows of stones, some of them lit. */
function stones(width: number, height: number): string {
  const next = random(31);
  let svg = '';
  for (let y = 0, row = 0; y < height; y += 46, row += 1)
    for (let x = row % 2 ? -44 : 0; x < width; x += 88)
      svg += rect(x + 3, y + 3, 82, 40, 8, next() > 0.55 ? '#FFC9A0' : '#2A1236', see(round(0.05 + next() * 0.1)));
  return svg;
}

const furnace =
  circle(0, -110, 230, fading('#FFA23F', 0.85)) +
  path('M-46-210V-470H46V-210Z', shade(['#6B769F', '#4D5885']), edge(3.4)) +
  path('M-92 0V-150Q-88-236 0-240Q88-236 92-150V0Z', shade(['#A8B2D4', '#6B769F', '#4D5885']), edge(3.8)) +
  path('M-60 0V-104Q-56-160 0-162Q56-160 60-104V0Z', shade(['#7A2418', '#E2502A', '#FFB13A']), edge(3.4)) +
  rect(-104, -12, 208, 18, 6, shade(['#8E9AC4', '#4D5885']), edge(3.2));

const anvil =
  path('M-26 0L-16-34H16L26 0Z', shade(['#8A5028', '#5E3418']), edge(3)) +
  path('M-58-62H46V-50Q18-46 16-34H-16Q-18-46-40-48Q-58-50-58-62Z', shade(['#C9D3EA', '#6B769F']), edge(3.2)) +
  path('M-50-58H40', 'none', line('#fff', 3) + see(0.6));

/** Tools hang from a beam. */
const rack = (x: number, y: number, tools: readonly string[]): string =>
  rect(x, y, tools.length * 58 + 8, 12, 5, shade(['#E0A468', '#9C5E30']), edge(3)) +
  tools.map((tool, index) => emoji(tool, x + 33 + index * 58, y + 42, 44, 2)).join('');

/** The town's smithy, 640 x 560; a card stands in its middle. */
export const smithy = (): string =>
  rect(0, 0, 640, 560, 0, shade(['#3A2148', '#6A3A4E', '#A85C48'])) +
  stones(640, 440) +
  rect(-4, 436, 648, 130, 0, shade(['#8A5A4E', '#4A2840']), edge(3.4)) +
  path(
    'M60 440L10 560M190 440L160 560M320 440V560M450 440L480 560M580 440L630 560',
    'none',
    line('#3A2148', 3) + see(0.5),
  ) +
  at(72, 452, furnace) +
  rack(514, 176, ['hammer', 'axe']) +
  ellipse(566, 456, 74, 12, '#1C1030', see(0.4));

/** What stands before the smith, and lives: the fire, 72, 452 in his smithy, with its sparks, and the anvil. */
export const forge: Pieces = [
  {
    svg: path('M-42 0Q-54-52-24-84Q-22-54-6-48Q-16-100 12-128Q10-84 34-66Q54-40 40 0Z', shade(['#FFF3A0', '#FF9A2A'])),
    y: -12,
    move: flicker(),
  },
  { svg: path('M-20 0Q-26-34-4-54Q2-28 18-24Q26-10 20 0Z', '#FFFBE0', see(0.9)), y: -12, move: flicker(0.4) },
  ...[-30, 24, -4, 38].map((x, index) => ({
    svg: circle(0, 0, 2.4, '#FFD36A') + circle(0, 0, 7, fading('#FFB04A', 0.7)),
    x,
    y: -70,
    move: rise(150, index / 4, 12, 0.6),
  })),
  { svg: anvil, x: 468, y: 26, scale: 0.8 },
];
