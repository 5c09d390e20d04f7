import { eyes } from './eyes';
import { jaws } from './jaws';
import { crown } from './crown';
import { type Pose, posed } from './pose';
import type { CreatureRecipe } from './recipe';
import { at, dark, filled, ink, light, line, oval, piece, rigid, shaded } from './shapes';

export function drawSlime(
  { main, crown: jewel, eyes: iris = '#7a2fc9' }: CreatureRecipe,
  pose: Pose,
  sway: number,
): string {
  const shiny =
    filled('M-70,-22Q0,10 70,-22V10H-70Z', dark(main)) +
    filled('M-44,-36Q-36,-58 -16,-66Q-30,-48 -34,-32Q-42,-26 -44,-36Z', '#fff', 'opacity=".75"') +
    oval(-36, -20, 4, 5, '#fff', 'opacity=".7"') +
    oval(30, -58, 5, 6, light(main, 0.6), 'opacity=".6"') +
    oval(44, -36, 3.4, 4, light(main, 0.6), 'opacity=".6"');
  const drop =
    'M-58,-14C-62,-44 -40,-58 -22,-74Q-8,-92 6,-104Q12,-84 30,-72C52,-58 66,-40 60,-14Q56,3 2,3Q-54,3 -58,-14Z';
  return posed(
    pose,
    piece(
      shaded(drop, main, shiny) +
        at(0, 6, rigid() ? 0 : pose.head, eyes(pose.eyes, iris, dark(main, 0.7))) +
        (pose.jaw > 0.05 ? jaws(pose.jaw * 0.5, 20, -11) : line('M12,-10Q20,-4 28,-10', ink, 2.8)) +
        (jewel ? at(6, -96, rigid() ? 0 : sway, crown(jewel)) : ''),
    ),
  );
}
