import { within } from './limbs';
import { type Foot, type Pose, leaning, posed } from './pose';
import type { CreatureRecipe } from './recipe';
import { type Point, at, dark, filled, ink, light, line, outlined, piece, shaded, trim } from './shapes';

const body = 'M-44,-88L-18,-104L22,-104L46,-86L44,-50L26,-22L-20,-20L-40,-46Z';
const bodyMoss =
  'M-46,-86Q-44,-104 -20,-108Q-2,-112 0,-104Q-6,-98 -12,-100Q-16,-90 -22,-94Q-26,-82 -32,-86Q-38,-78 -46,-86Z';
const headMoss = 'M-30,-26L-18,-46Q-4,-54 6,-46Q0,-40 -6,-42Q-12,-34 -18,-36Q-22,-28 -30,-26Z';

/** A crystal as high as its size says, standing on a point. */
const crystal = (x: number, y: number, turn: number, size: number, colour: string): string =>
  at(
    x,
    y,
    turn,
    shaded(
      'M-12,8L-15,-34L-2,-60L13,-38L12,8Z',
      colour,
      filled('M2,10L1,-30L13,-38H20V10Z', dark(colour, 0.3)) +
        filled('M-15,-34L-2,-60L13,-38L1,-30Z', light(colour, 0.6)),
    ),
    size,
  );

const crests = {
  crystals: (colour: string): string =>
    crystal(-38, -84, -46, 0.86, colour) +
    crystal(-22, -98, -24, 1.2, colour) +
    crystal(44, -86, 40, 0.8, colour) +
    crystal(32, -98, 20, 0.95, colour),
  fire: (colour: string): string =>
    shaded(
      'M-34,-96Q-48,-118 -36,-142Q-32,-128 -24,-130Q-26,-160 -2,-178Q-2,-158 10,-154Q18,-164 16,-174Q40,-152 36,-126Q44,-128 46,-138Q56,-112 42,-94Z',
      colour,
      filled(
        'M-26,-96Q-34,-112 -28,-126Q-20,-116 -16,-118Q-16,-140 0,-156Q4,-138 16,-136Q28,-124 26,-108L36,-112V-90H-26Z',
        '#ffd24a',
      ),
    ),
};

/** Stones around a glowing heart. */
export function drawGolem(look: CreatureRecipe, pose: Pose): string {
  const { main, second: moss, element: glow = '#7df0ff', rank, crest } = look;
  const metal = trim(rank);
  const bright = (path: string, part: number): string => filled(path, light(main, part), 'opacity=".8"');
  const onHip = (inner: string): string => leaning(pose, 26, inner);
  const foot = ([x, y, turn]: Foot, colour: string): string =>
    at(
      x,
      y,
      turn,
      piece(
        shaded(
          'M-15,-22L10,-24L18,-12L20,0L16,3H-15L-18,-6Z',
          colour,
          filled('M-20,-8L20,-6V6H-20Z', dark(colour, 0.3)) +
            filled('M-12,-20L8,-22L4,-16L-12,-14Z', light(colour, 0.4), 'opacity=".7"'),
        ),
      ),
    );
  const arm = (from: Point, to: Point, colour: string, scale: number): string => {
    const [x, y] = within(from, to, 62);
    const stone =
      shaded('M-12,-8L0,-14L12,-7L12,8L0,13L-12,7Z', dark(colour, 0.15)) +
      (metal ? line('M-9,2Q0,8 9,2', ink, 13) + line('M-9,2Q0,8 9,2', metal, 7) : '');
    const fist = shaded(
      'M-20,-12L-6,-21L12,-19L22,-6L20,12L6,21L-13,18L-22,4Z',
      colour,
      filled('M-24,4L0,10L24,2V24H-24Z', dark(colour, 0.3)) +
        filled('M-16,-11L-5,-18L8,-16L-4,-9L-14,-4Z', light(colour, 0.45), 'opacity=".8"'),
    );
    return (
      at((from[0] + x) / 2, (from[1] + y) / 2, 0, piece(stone)) +
      at(x, y, 0, piece(fist + line('M2,-4L8,2L4,8', glow, 3)), scale)
    );
  };
  const chest =
    shaded(
      body,
      main,
      filled('M-50,-40L0,-30L50,-46V0H-50Z', dark(main)) +
        filled('M-50,-110H-24L-34,-60L-20,-10H-50Z', dark(main, 0.2)) +
        bright('M-8,-100L20,-100L36,-86L6,-88Z', 0.45) +
        line('M-40,-70L-22,-62L-26,-46M40,-60L28,-54', dark(main, 0.45), 2.6),
    ) +
    (metal ? outlined('M6,-84L31,-60L6,-33L-19,-60Z', metal) : '') +
    outlined('M6,-74L22,-60L6,-42L-10,-60Z', glow) +
    filled('M6,-68L14,-60L6,-56Z', '#fff', 'opacity=".8"') +
    line('M-10,-60L-24,-54M22,-60L34,-68M6,-42L4,-28', glow, 3);
  const closed = pose.eyes === 'hurt' || pose.eyes === 'blink';
  const shouts = pose.jaw > 0.05;
  const head =
    shaded(
      'M-26,-4L-30,-26L-16,-44L14,-46L32,-32L32,-6L16,4L-12,4Z',
      main,
      filled('M-34,-10L34,-8V10H-34Z', dark(main)) + bright('M-14,-42L12,-43L24,-33L-6,-34Z', 0.45),
    ) +
    filled('M-10,-28L12,-24L12,-14L-6,-14ZM18,-24L32,-28L32,-14L20,-14Z', ink) +
    (closed ? line('M-5,-19H9M21,-19H29', glow, 3) : filled('M-5,-23L9,-21V-16H-3ZM21,-21L30,-24V-16H22Z', glow)) +
    line(shouts ? 'M2,-5H24' : 'M4,-5L10,-7L16,-4L22,-6', ink, shouts ? 6 : 2.6) +
    (moss ? outlined(headMoss, moss, 2.6) : '');
  return posed(
    pose,
    (crest ? onHip(piece(crests[crest](glow))) : '') +
      onHip(arm([34, -78], pose.far, dark(main, 0.2), 0.95)) +
      foot(pose.foot2, dark(main, 0.2)) +
      foot(pose.foot1, main) +
      onHip(
        piece(chest) +
          at(8, -98, pose.head - pose.lean * 0.6, piece(head), 1.05) +
          (moss ? piece(outlined(bodyMoss, moss, 2.8)) : '') +
          arm([-34, -80], pose.near, main, 1.08),
      ),
  );
}
