import { eyes } from './eyes';
import { joint, limb, within } from './limbs';
import { type Foot, type Pose, leaning, posed } from './pose';
import type { CreatureRecipe } from './recipe';
import { type Point, at, dark, disc, filled, gold, ink, light, line, outlined, oval, piece, shaded } from './shapes';

const pinion = 'M0,4Q-10,-40 -44,-60Q-80,-66 -96,-46Q-84,-46 -80,-34Q-66,-38 -60,-22Q-44,-26 -38,-6Q-22,-8 0,10Z';
const tail =
  'M10,-14C-14,-14 -40,-2 -58,-8C-70,-12 -70,-26 -64,-34Q-76,-30 -82,-16C-84,6 -60,16 -36,16C-10,16 10,12 14,8Z';
const skull =
  'M-36,-28C-38,-56 -16,-70 8,-70C28,-70 40,-58 42,-44Q66,-42 68,-22Q68,-6 50,-6Q34,2 8,2C-16,2 -34,-8 -36,-28Z';

const crystal = (path: string, shade: string, colour: string): string =>
  shaded(
    path,
    colour,
    filled(shade, dark(colour, 0.3)) + filled('M-60,-130L-30,-130L-20,-60L-30,-50Z', '#fff', 'opacity=".5"'),
  );

/** What a sneeze leaves behind. */
const smoke =
  shaded(
    'M76,-50Q66,-52 69,-61Q70,-68 78,-68Q82,-78 92,-74Q101,-75 102,-66Q110,-62 105,-54Q100,-48 92,-51Q84,-45 76,-50Z',
    '#f4ecf8',
    filled('M64,-58Q88,-50 112,-62V-40H64Z', '#cfc0dc'),
  ) + disc(72, -39, 3.8, '#f4ecf8', 2.4);

const scarf = (colour: string): string =>
  line('M-22,-70Q4,-54 32,-70', ink, 20) +
  line('M-22,-70Q4,-54 32,-70', colour, 14) +
  line('M-12,-71L-8,-56M4,-66L6,-52M20,-68L18,-54', '#e0304a', 7) +
  shaded(
    'M-14,-64Q-30,-50 -34,-22L-14,-18Q-14,-42 2,-58Z',
    colour,
    line('M-34,-44L-8,-36M-36,-28L-10,-22', '#e0304a', 7),
  );

function head(
  { main, second = '#fff', third = gold, eyes: iris = '#ffb52e', frost, young }: CreatureRecipe,
  { eyes: mood, jaw }: Pose,
): string {
  const open = jaw > 0.05;
  const horn = '#fff0d0';
  const mouth = open
    ? shaded(
        `M4,-4L58,${-10 + jaw * 4}Q58,${6 + jaw * 14} 34,${8 + jaw * 14}Q12,${10 + jaw * 8} 4,-4Z`,
        dark(main, 0.15),
        filled(`M6,-6L58,-10L56,${2 + jaw * 8}L14,${4 + jaw * 6}Z`, '#8c1d3f'),
      ) + oval(34, 2 + jaw * 7, 10, 3 * jaw, '#ff7d8f')
    : '';
  const farHorn = frost
    ? crystal('M18,-62L22,-96L34,-108L42,-92L40,-60Z', 'M34,-108L32,-60H44V-92Z', frost)
    : shaded(
        'M22,-66Q22,-88 2,-100Q28,-104 40,-84Q44,-72 38,-62Z',
        horn,
        filled('M40,-60Q40,-84 10,-100L50,-100V-60Z', '#e0c49a'),
      ) + line('M26,-78L40,-80M23,-88L33,-93', '#c9a87a', 2);
  const nearHorn = frost
    ? crystal('M-24,-54L-40,-78L-44,-100L-28,-92L-12,-72L-6,-58Z', 'M-44,-100L-14,-56H0V-80Z', frost) +
      crystal('M-8,-60L-10,-92L2,-114L14,-92L12,-60Z', 'M2,-114L4,-58H16V-92Z', frost)
    : shaded(
        'M-20,-56Q-22,-80 -48,-88Q-24,-100 -6,-82Q4,-72 0,-60Z',
        horn,
        filled('M-2,-58Q-4,-84 -40,-90L10,-100V-58Z', '#e0c49a'),
      ) + line('M-17,-72L-4,-76M-24,-82L-14,-90', '#c9a87a', 2);
  return (
    farHorn +
    (frost
      ? outlined(
          'M-24,-56L-50,-64L-44,-46L-66,-40L-50,-26L-68,-12L-48,-6L-54,14L-32,8L-22,24L-10,8L8,18L16,2Z',
          '#f2fdff',
        )
      : outlined('M-32,-44L-50,-50L-40,-32L-54,-26L-38,-16L-44,-4L-26,-6Z', third, 2.8)) +
    mouth +
    shaded(
      skull,
      main,
      filled('M-40,-20Q-10,-2 20,-10Q50,-16 72,-14V10H-40Z', open ? dark(main, 0.2) : second) +
        filled('M-30,-50Q-8,-72 24,-62Q0,-62 -22,-40Z', light(main, 0.5), 'opacity=".7"'),
    ) +
    nearHorn +
    (young ? smoke : '') +
    oval(59, -30, 2.6, 3, ink) +
    (open
      ? filled('M30,-5L33,3L37,-5ZM48,-7L51,1L55,-7Z', '#fff')
      : line('M22,-8Q44,-4 60,-12', ink, 2.6) +
        filled('M46,-8L49,-1L52,-9Z', '#fff', `stroke="${ink}" stroke-width="1.4"`)) +
    at(-4, 0, 0, eyes(mood, iris, dark(main, 0.6), 'fierce'), 0.95)
  );
}

const claws = outlined('M3,-6l8,1l-5,4zM4,0l8,3l-7,3z', '#fff', 1.8);

function arm(from: Point, to: Point, colour: string): string {
  const hand = within(from, to, 28);
  const elbow = joint(from, hand, 14, 1);
  return limb(from, elbow, hand, 10, colour, 14) + at(hand[0], hand[1], 0, piece(claws));
}

export function drawDragon(look: CreatureRecipe, pose: Pose, sway: number): string {
  const { main, second = '#fff', third = gold } = look;
  const onHip = (inner: string): string => leaning(pose, 24, inner);
  const wing = (x: number, y: number, turn: number, scale: number): string => {
    const ribs = 'M0,4Q-10,-40 -44,-60M-28,-34L-60,-24M-36,-48L-80,-36';
    const web = shaded(pinion, third, filled('M0,0Q-40,-30 -96,-46L-80,-10L0,20Z', dark(third, 0.22)));
    return at(x, y, turn, piece(web + line(ribs, ink, 2.4) + outlined('M-44,-66L-38,-58L-48,-56Z', '#fff', 2)), scale);
  };
  const leg = (x: number, [footX, footY, turn]: Foot, colour: string): string =>
    limb([x + pose.hipX, pose.hipY - 22], null, [footX, footY - 6], 19, colour, 16) +
    at(
      footX,
      footY,
      turn,
      piece(
        shaded('M-12,-12Q0,-16 12,-11Q20,-8 19,0Q18,3 14,3H-10Q-15,2 -12,-12Z', colour) +
          outlined('M7,3L9.5,-3L12,3ZM13,3L15.5,-3L18,3Z', '#fff', 1.6),
      ),
    );
  const belly = shaded(
    'M2,-84Q-2,-40 6,-6H40V-84Z',
    second,
    line('M0,-50H40M0,-36H40M2,-22H40', dark(second, 0.3), 2.4),
    2,
  );
  const size = look.young ? 0.84 : 1;
  const whole =
    onHip(
      wing(8, -62, -8 - pose.wing, 0.82) +
        at(
          -20,
          -18,
          -sway * 1.1,
          piece(
            shaded(tail, main, filled('M14,4Q-40,18 -90,0L-90,30H14Z', dark(main))) +
              outlined('M-64,-30L-84,-42L-80,-20Q-70,-18 -64,-30Z', third, 2.8) +
              (look.frost
                ? crystal(
                    'M-74,-8L-82,-34L-70,-26L-62,-10ZM-50,-4L-56,-28L-44,-20L-36,-6ZM-28,-10L-32,-32L-20,-24L-14,-12Z',
                    '',
                    look.frost,
                  )
                : outlined('M-40,-4L-42,-16L-30,-6ZM-22,-9L-22,-21L-11,-12Z', third, 2.4)),
          ),
        ),
    ) +
    leg(14, pose.foot2, dark(main, 0.3)) +
    onHip(
      wing(-14, -64, pose.wing, 1) +
        piece(
          shaded(
            'M-28,-18C-34,-50 -24,-80 6,-82C32,-82 38,-52 34,-20C30,-4 -22,-2 -28,-18Z',
            main,
            filled('M-36,-90H-14Q-26,-50 -14,0H-40Z', dark(main)) + belly,
          ),
        ),
    ) +
    leg(-10, pose.foot1, main) +
    onHip(
      arm([26, -58], pose.far, dark(main, 0.22)) +
        (look.scarf ? piece(scarf(look.scarf)) : '') +
        at(8, -78, pose.head - pose.lean * 0.6, piece(head(look, pose)), look.young ? 1.14 : 0.95) +
        arm([-18, -58], pose.near, main),
    );
  return posed(pose, size === 1 ? whole : at(0, 0, 0, whole, size));
}
