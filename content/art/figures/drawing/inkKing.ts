import { crown } from './crown';
import { type Pose, posed } from './pose';
import type { CreatureRecipe } from './recipe';
import { at, dark, filled, gold, ink, light, line, outlined, oval, piece, rigid, shaded } from './shapes';

/** Drips run along its foot. */
const drop =
  'M-66,-20C-68,-54 -46,-70 -26,-84Q-10,-98 6,-108Q16,-94 36,-82C60,-66 74,-48 68,-20Q78,-8 66,2Q54,6 50,-4Q44,8 32,6Q20,6 18,-2Q8,10 -6,6Q-18,4 -18,-4Q-28,6 -42,4Q-52,2 -52,-6Q-62,4 -74,0Q-80,-10 -66,-20Z';
const cloak = 'M-34,-84Q-78,-66 -96,-8Q-84,2 -70,-2Q-56,6 -40,0H44Q62,6 76,-2Q86,2 90,-6Q78,-62 40,-84Z';
const fur =
  'M-50,-60Q-60,-70 -46,-78Q-42,-92 -28,-86Q-16,-96 -6,-86Q6,-94 16,-86Q28,-94 36,-84Q52,-86 52,-72Q64,-64 52,-56Q44,-46 32,-52Q20,-44 8,-50Q-6,-42 -16,-50Q-30,-42 -36,-52Q-48,-48 -50,-60Z';

const shut = { blink: 'M-10,-34Q0,-26 10,-34M24,-34Q34,-26 44,-34', hurt: 'M-8,-42L6,-34L-8,-26M42,-42L28,-34L42,-26' };

function face({ eyes: mood, jaw }: Pose, glow: string, pupil: string): string {
  const closed = mood === 'hurt' ? shut.hurt : mood === 'blink' || mood === 'happy' ? shut.blink : null;
  const looks = closed
    ? line(closed, glow, 5)
    : filled('M-14,-48L14,-38Q14,-20 0,-20Q-14,-22 -14,-48Z', glow) +
      filled('M48,-48L22,-38Q22,-20 34,-20Q48,-22 48,-48Z', glow) +
      oval(4, -30, 4.6, 6, pupil) +
      oval(31, -30, 4.6, 6, pupil);
  const grin =
    jaw > 0.05
      ? 'M-8,-14Q18,-8 42,-14Q40,8 17,8Q-6,8 -8,-14Z'
      : 'M-10,-15Q18,-4 44,-15L38,-4L32,-8L25,0L18,-5L11,0L4,-7L-2,-3Z';
  return looks + filled(grin, glow) + (jaw > 0.05 ? filled('M-2,-6Q18,-2 36,-6Q32,4 17,4Q2,4 -2,-6Z', pupil) : '');
}

/** A quill as long as he is high. */
const sceptre = (colour: string): string =>
  outlined('M-3,44L0,62L3,44Z', gold, 2.6) +
  shaded(
    'M-4,46V10Q-26,-6 -22,-44Q-18,-76 6,-96Q22,-66 18,-36Q16,-4 4,10V46Z',
    colour,
    filled('M0,-110H40V50H0Z', dark(colour, 0.22)) +
      line('M-26,-20L0,-8M-26,-44L2,-30M20,-50L4,-40', dark(colour, 0.5), 2.4),
  ) +
  line('M0,40Q-2,-30 5,-84', ink, 2.4);

/** The king of all ink: cloaked and crowned, with a quill for a sceptre. */
export function drawInkKing(
  { main, crown: jewel = '#ff4a6a', second = '#c82a48', eyes: glow = '#ffd9f0' }: CreatureRecipe,
  pose: Pose,
  sway: number,
): string {
  const shine =
    filled('M-80,-22Q0,8 80,-22V12H-80Z', dark(main, 0.4)) +
    filled('M-52,-36Q-46,-58 -30,-70Q-40,-48 -42,-32Q-50,-26 -52,-36Z', '#fff', 'opacity=".7"') +
    oval(56, -34, 4, 5, light(main, 0.6), 'opacity=".7"');
  const swing = rigid() ? 0 : sway;
  return posed(
    pose,
    `<g transform="scale(1.04 1.04)">${
      at(
        0,
        0,
        -swing * 0.3,
        piece(shaded(cloak, second, filled('M-100,-16Q0,-2 100,-16V10H-100Z', gold)) + shaded(fur, '#fff4e8')),
      ) +
      at(70, -50, 12 + swing * 0.6, piece(sceptre('#f6ecff')), 0.92) +
      piece(
        shaded(drop, main, shine) +
          at(0, 0, rigid() ? 0 : pose.head, face(pose, glow, main)) +
          at(5, -98, swing, crown(jewel), 1.7),
      )
    }</g>`,
  );
}
