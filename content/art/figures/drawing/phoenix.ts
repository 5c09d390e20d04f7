import { eyes } from './eyes';
import { type Foot, type Pose, leaning, posed } from './pose';
import type { CreatureRecipe } from './recipe';
import { at, dark, disc, filled, gold, ink, light, line, mix, outlined, oval, piece, shaded } from './shapes';

/** Points to the left; its feathers hang below. */
const wing =
  'M10,-8C-18,-30 -62,-38 -104,-22Q-98,-14 -88,-10Q-102,-4 -106,8Q-92,8 -80,6Q-88,18 -86,28Q-70,24 -58,17Q-60,30 -54,38Q-36,28 -24,16Q-8,20 8,12Z';
const plume = 'M8,-8Q-24,4 -44,-8Q-62,-20 -84,-14Q-98,-8 -98,8Q-90,20 -76,18Q-56,18 -40,14Q-12,16 8,8Z';
const body = 'M-30,-34C-38,-62 -24,-90 2,-92C28,-90 38,-64 34,-42C28,-14 -20,-8 -30,-34Z';
const skull = 'M-28,-24C-30,-50 -10,-60 8,-60C32,-60 46,-46 46,-24C44,-4 28,5 8,5C-14,5 -26,-4 -28,-24Z';
const crest = 'M-14,-48Q-44,-60 -46,-88Q-26,-84 -14,-70Q-14,-96 8,-110Q20,-92 16,-72Q30,-86 46,-84Q44,-62 26,-48Z';

function head({ main, second = gold, third = gold, eyes: iris = '#8a3ad0' }: CreatureRecipe, pose: Pose): string {
  const open = pose.jaw > 0.05;
  return (
    shaded(crest, third, filled('M-50,-66Q0,-92 50,-66V-40H-50Z', main)) +
    shaded(skull, mix(main, second, 0.45), filled('M-30,-8Q8,-22 50,-12V10H-30Z', second)) +
    at(-3, -1, 0, eyes(pose.eyes, iris, dark(main, 0.55)), 0.9) +
    (open ? outlined('M20,-6L42,2L26,10Q18,4 20,-6Z', dark(gold, 0.2), 2.6) : '') +
    shaded(
      'M14,-12Q24,-22 36,-18Q48,-14 48,0Q40,-6 30,-4Q18,-4 14,-12Z',
      gold,
      filled('M12,-8H50V4H12Z', dark(gold, 0.25)),
    )
  );
}

/** A bird of flame with both wings spread. */
export function drawPhoenix(look: CreatureRecipe, pose: Pose, sway: number): string {
  const { main, second = gold, third = gold } = look;
  const onHip = (inner: string): string => leaning(pose, 16, inner);
  const spread = (side: 1 | -1): string => {
    const fill = side < 0 ? dark(main, 0.16) : main;
    const shape = shaded(
      wing,
      fill,
      filled('M20,-40H-70Q-64,0 -44,14Q-20,22 20,20Z', mix(fill, third, 0.55)) +
        filled('M20,-40H-40Q-34,-6 20,8Z', second) +
        line('M-88,-10Q-70,-8 -58,-14M-80,6Q-62,4 -50,-4M-58,17Q-44,12 -36,2', dark(main, 0.35), 2.4),
    );
    const place = `translate(${side > 0 ? -16 : 22} -74) scale(${side} 1) rotate(${Math.round((44 + pose.wing * 0.45) * 100) / 100})`;
    return `<g transform="${place}">${piece(shape)}</g>`;
  };
  const tail = (turn: number, size: number, fill: string): string =>
    at(
      -16,
      -30,
      turn - sway * 1.2,
      piece(shaded(plume, fill, filled('M-110,-30H-70V30H-110Z', third)) + disc(-82, 2, 6.5, '#5a2fa9', 2.4)),
      size,
    );
  const foot = ([x, y, turn]: Foot): string =>
    at(
      x,
      y,
      turn,
      piece(
        line('M0,-7V-20', ink, 10) +
          line('M0,-7V-20', gold, 4.6) +
          outlined('M-9,3Q-10,-7 0,-8Q10,-7 11,3L6,0L1,4L-4,0Z', gold, 2.8),
      ),
    );
  const chest =
    shaded(
      body,
      main,
      filled('M0,-100Q-10,-40 8,0H50V-100Z', mix(main, third, 0.6)) +
        filled('M-40,-100H-16Q-26,-50 -10,0H-40Z', dark(main, 0.2)),
    ) +
    shaded('M-16,-70Q4,-58 32,-70Q34,-46 10,-34Q-14,-44 -16,-70Z', gold, filled('M8,-80H40V-30H8Z', dark(gold, 0.22))) +
    outlined('M8,-60L15,-51L8,-42L1,-51Z', light('#ff5a3a', 0.1), 2.4) +
    oval(6, -54, 1.8, 2.4, '#fff');
  return posed(
    pose,
    onHip(tail(-14, 0.8, dark(main, 0.1)) + tail(30, 0.86, third) + tail(8, 1, main) + spread(-1)) +
      foot(pose.foot2) +
      foot(pose.foot1) +
      onHip(spread(1) + piece(chest) + at(6, -76, pose.head, piece(head(look, pose)), 0.86)),
  );
}
