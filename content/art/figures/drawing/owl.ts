import { type Foot, type Pose, leaning, posed } from './pose';
import type { CreatureRecipe } from './recipe';
import { at, dark, disc, filled, gold, ink, line, outlined, oval, piece, shaded } from './shapes';

const body =
  'M-44,-52C-46,-84 -38,-100 -44,-124Q-28,-120 -18,-112Q6,-118 28,-112Q42,-120 54,-124C48,-100 54,-84 52,-52C50,-20 30,-8 4,-8C-24,-8 -42,-22 -44,-52Z';
const feathers =
  'M-8,-44Q-3,-38 2,-44M8,-44Q13,-38 18,-44M24,-44Q29,-38 34,-44M0,-32Q5,-26 10,-32M16,-32Q21,-26 26,-32M8,-20Q13,-14 18,-20';

function eye({ eyes: mood }: Pose, x: number, part: number, iris: string): string {
  const white = oval(x, -6, 19 * part, 19, '#fff4dc', `stroke="${ink}" stroke-width="3"`);
  if (mood === 'hurt') return white + line(`M${x - 8},-12L${x + 5},-6L${x - 8},0`, ink, 3.6);
  if (mood === 'blink' || mood === 'happy') return white + line(`M${x - 9},-6Q${x},2 ${x + 9},-6`, ink, 3.6);
  return (
    white +
    oval(x + 2, -6, 12 * part, 12, iris, `stroke="${ink}" stroke-width="2"`) +
    oval(x + 3, -6, 7 * part, 7.4, ink) +
    disc(x, -10, 3, '#fff', 0)
  );
}

export function drawOwl({ main, second = '#fff', eyes: iris = '#ffb52e' }: CreatureRecipe, pose: Pose): string {
  const onHip = (inner: string): string => leaning(pose, 10, inner);
  const foot = ([x, y, turn]: Foot): string =>
    at(
      x,
      y,
      turn,
      piece(outlined('M-9,3Q-10,-7 0,-8Q10,-7 11,3L6,0L1,4L-4,0Z', gold, 2.8) + line('M0,-8V-16', gold, 5)),
    );
  const wing = (x: number, turn: number, colour: string, side: 1 | -1): string => {
    const path = 'M4,-8Q-20,-8 -30,14Q-36,34 -30,50Q-24,46 -20,50Q-14,42 -8,46Q-2,38 4,38Q14,12 4,-8Z';
    const shape = piece(shaded(path, colour, filled('M-40,24Q-14,30 10,14V60H-40Z', dark(colour))));
    return at(x, -72, turn, `<g transform="scale(${side} 1)">${shape}</g>`);
  };
  const chest =
    filled('M-60,-130H-30Q-44,-60 -20,0H-60Z', dark(main, 0.25)) +
    oval(10, -32, 31, 32, second) +
    line(feathers, dark(second, 0.35), 2.6) +
    filled('M-40,-122Q6,-92 52,-122L56,-100Q30,-104 8,-84Q-16,-104 -44,-96Z', dark(main, 0.35));
  const { jaw } = pose;
  const beak =
    jaw > 0.05
      ? `M3,0Q9,-4 15,0L10,8Z M4,${6 + 8 * jaw}L10,${10 + 10 * jaw}L14,${6 + 8 * jaw}Z`
      : 'M3,0Q9,-4 15,0L9,13Z';
  const face = eye(pose, -12, 1, iris) + eye(pose, 26, 0.86, iris) + outlined(beak, gold, 2.8);
  return posed(
    pose,
    onHip(wing(36, -pose.wing, dark(main, 0.2), -1)) +
      foot(pose.foot2) +
      foot(pose.foot1) +
      onHip(piece(shaded(body, main, chest)) + at(4, -78, pose.head, piece(face)) + wing(-32, pose.wing, main, 1)),
  );
}
