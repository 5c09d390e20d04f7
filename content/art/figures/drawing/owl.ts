import { items } from './items';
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

/** A square cap with its tassel, lying on 0,0. */
const cap = (colour: string, tassel: string): string =>
  shaded('M-32,4V-12H36V4Q2,14 -32,4Z', dark(colour, 0.2)) +
  shaded('M-58,-14L2,-32L62,-16L4,4Z', colour, filled('M-60,-14L4,4L62,-16V10H-60Z', dark(colour, 0.15))) +
  line('M2,-15L-44,-8V14', ink, 7) +
  line('M2,-15L-44,-8V14', tassel, 3.4) +
  outlined('M-50,12H-38L-36,30H-52Z', tassel, 2.6) +
  disc(2, -15, 4, tassel, 2.4);

const glasses =
  line('M-34,-4Q-12,30 9,-4ZM8,-4Q27,28 45,-4ZM-34,-4L-46,-12M6,-4H10', ink, 6.4) +
  line('M-34,-4Q-12,30 9,-4ZM8,-4Q27,28 45,-4ZM-34,-4L-46,-12M6,-4H10', gold, 2.8);

const tie = (colour: string): string =>
  shaded('M8,0L-14,-12Q-18,0 -14,12ZM8,0L30,-12Q34,0 30,12Z', colour) + disc(8, 0, 5.4, dark(colour, 0.2), 2.6);

/** Held under a wing. */
const book = (colour: string): string =>
  outlined('M-14,-20H18V22H-14Z', '#fff4dc') +
  shaded('M-18,-22H12Q16,-22 16,-18V20Q16,24 12,24H-18Z', colour, filled('M-20,-24H-10V26H-20Z', dark(colour))) +
  outlined('M2,-10L5,-3L12,-2L7,3L8,10L2,6L-4,10L-3,3L-8,-2L-1,-3Z', gold, 2);

export function drawOwl(look: CreatureRecipe, pose: Pose): string {
  const { main, second = '#fff', eyes: iris = '#ffb52e', learned } = look;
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
      onHip(
        piece(shaded(body, main, chest)) +
          (learned ? at(0, -52, 0, piece(tie(learned))) : '') +
          at(4, -78, pose.head, piece(face + (learned ? glasses + at(0, -36, -4, cap('#3d3566', gold)) : ''))) +
          (learned ? at(-26, -34, -14, piece(book(learned))) : '') +
          (look.wand ? at(44, -30, -62 + jaw * 50, piece(items.wand(look.light ?? iris))) : '') +
          wing(-32, pose.wing, main, 1),
      ),
  );
}
