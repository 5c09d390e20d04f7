import { eyes } from './eyes';
import { jaws } from './jaws';
import type { Pose } from './pose';
import type { CreatureRecipe } from './recipe';
import { at, dark, filled, gold, line, outlined, oval, shaded } from './shapes';

const skull =
  'M-32,-26C-34,-54 -14,-66 8,-66C28,-66 38,-54 42,-38Q62,-34 66,-16Q66,6 44,6Q24,8 6,5C-14,4 -30,-4 -32,-26Z';
const behind =
  'M8,-70Q-30,-84 -46,-58Q-62,-38 -54,-16Q-64,0 -50,22Q-46,8 -38,10Q-40,30 -24,40Q-24,22 -14,14Q-26,-20 -14,-50Z';
const before = 'M14,-70Q-22,-76 -30,-50Q-32,-34 -20,-26Q-18,-44 -6,-44Q-8,-34 0,-30Q2,-48 24,-58Z';

/** The long hair of a horse's tail. */
export const hairTail = (colour: string, ends: string): string =>
  shaded(
    'M6,-6Q-20,-28 -40,-10Q-58,10 -48,40Q-40,30 -32,34Q-36,50 -24,56Q-22,38 -12,30Q-18,14 6,8Z',
    colour,
    filled('M-70,12Q-40,4 -6,24V60H-70Z', ends) + line('M-34,2Q-44,18 -38,32', dark(colour, 0.35), 2.4),
  );

/** A horse's head with its mane, and with a horn if it has one. */
export function horseHead(look: CreatureRecipe, { eyes: mood, jaw }: Pose): string {
  const { main, second = main, mane = gold } = look;
  const ends = look.maneEnds ?? mane;
  const open = jaw > 0.05;
  return (
    shaded(
      behind,
      mane,
      filled('M-70,-8Q-40,-14 0,2V50H-70Z', ends) +
        line('M-22,-62Q-44,-36 -38,-6M-12,-56Q-30,-26 -24,14', dark(mane, 0.35), 2.4),
    ) +
    outlined('M24,-56Q28,-82 42,-92Q48,-70 40,-52Z', dark(main, 0.12)) +
    shaded(
      skull,
      main,
      filled('M40,-50Q28,-20 44,12H80V-50Z', second) + filled('M-40,-8Q0,8 40,2V12H-40Z', dark(main, 0.14)),
    ) +
    at(-5, -3, 0, eyes(mood, look.eyes ?? '#7a4fc9', dark(main, 0.55)), 0.95) +
    oval(57, -17, 2.4, 3.2, dark(second, 0.6)) +
    (open ? at(16, 4, 0, jaws(jaw * 0.7, 24, -6)) : line('M40,-5Q50,0 58,-5', dark(second, 0.75), 2.8)) +
    (look.horn
      ? shaded(
          'M12,-62Q18,-96 38,-118Q38,-86 30,-58Z',
          look.horn,
          line('M12,-72L36,-66M16,-84L38,-80M24,-97L40,-94', dark(look.horn, 0.4), 3.4),
        )
      : '') +
    shaded(before, mane, filled('M-40,-42Q-10,-42 30,-52V-20H-40Z', ends)) +
    outlined('M-22,-52Q-32,-76 -24,-94Q-4,-80 -2,-60Z', main) +
    filled('M-17,-58Q-22,-74 -19,-83Q-9,-74 -8,-62Z', look.innerEar ?? '#ffb3d0')
  );
}
