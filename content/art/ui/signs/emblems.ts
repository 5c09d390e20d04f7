import type { Drawing } from '#content/art/lib/atlas';
import { ink, line, path, see, shade, symbol } from '#content/art/lib/paint';
import { word } from '#content/art/ui/lib/letters';
import { goldRim, tints } from '#content/art/ui/lib/palette';
import { type Drawings, centred } from '#content/art/ui/lib/shapes';

const shield = 'M0 -36Q16 -28 31 -29V2Q30 24 0 37Q-30 24 -31 2V-29Q-16 -28 0 -36Z';

function emblem(colour: string, pattern: string, sign: string): Drawing {
  const [light, middle, dark] = tints[colour]!;
  return centred(
    84,
    path(shield, '#150A20', `${see(0.3)} transform="translate(0 4)"`) +
      path(shield, ink, line(ink, 5)) +
      path(shield, shade(goldRim)) +
      `<g transform="scale(.84)">${path(shield, ink)}</g>` +
      `<g transform="scale(.78)">${path(shield, shade([light, middle, dark]))}${path(pattern, '#fff', see(0.26))}</g>` +
      sign,
  );
}

/** A stripe across, a cross, an edge, halves: all inside the shield. */
const patterns = [
  'M-30 -4L30 -26V-8L-30 14Z',
  'M-6 -34H6V-6H30V6H6V35H-6V6H-30V-6H-6Z',
  'M0 -18L30 14L18 28L0 8L-18 28L-30 14Z',
  'M0 -36Q16 -28 31 -29V2Q30 24 0 37Z',
];
const signs = [
  ['gold', 'lion'],
  ['blue', 'eagle-head'],
  ['red', 'dragon-head'],
  ['green', 'oak-leaf'],
  ['purple', 'moon'],
  ['blue', 'anchor'],
  ['red', 'crossed-swords'],
  ['green', 'deer-head'],
  ['gold', 'crown'],
  ['purple', 'owl'],
  ['red', 'fire'],
  ['blue', 'whale-tail'],
  ['gold', 'bee'],
  ['green', 'frog'],
  ['purple', 'cat'],
  ['red', 'rose'],
  ['blue', 'snowflake-1'],
  ['gold', 'sun'],
  ['green', 'beer-stein'],
  ['purple', 'star-formation'],
] as const;

/** The flags that guilds choose from. */
export const emblems: Drawings = Object.fromEntries(
  signs.map(([colour, sign], index) => {
    const drawing = symbol(sign, 0, 2, 39, tints[colour]![4]) + symbol(sign, 0, -1, 38, '#FFF9E0');
    return [`guild_hui${index + 1}`, emblem(colour, patterns[index % patterns.length]!, drawing)];
  }),
);
export const unknownEmblem = emblem(
  'grey',
  patterns[0]!,
  word('?', 38, { fill: ['#fff', '#E4E0E6'], outline: ink, thick: 3 }),
);
