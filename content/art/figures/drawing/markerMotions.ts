import { creatureMotions } from './creatureMotions';
import type { Motion } from './motion';

const { walk } = creatureMotions('beast');

const stand: Motion = {
  length: 16,
  loop: true,
  keys: [
    { at: 8, hipY: 2.4, head: 3 },
    { at: 16, rest: true },
  ],
};

/** A leap for joy. */
const skill: Motion = {
  length: 25,
  marks: [9],
  keys: [
    { at: 4, ease: 'out', hipY: 6, tall: 0.92, wide: 1.05, eyes: 'happy' },
    { at: 7, ease: 'out', y: -40, lean: -10, jaw: 1, tall: 1.04, foot1: [16, -8, -20], foot2: [30, -10, -20] },
    { at: 9, y: -42 },
    { at: 13, ease: 'in', y: 0, lean: 0, hipY: 6, tall: 0.94, foot1: [12, 0, 0], foot2: [26, 0, 0] },
    { at: 17, tall: 1.02, hipY: 0, jaw: 0 },
    { at: 21, eyes: 'open' },
    { at: 25, rest: true },
  ],
};

/** What the player's pet does on the campaign map. */
export const markerMotions = [
  { name: 'stand', motion: stand },
  { name: 'skill', motion: skill, event: '@skill' },
  { name: 'walk', motion: walk },
];
