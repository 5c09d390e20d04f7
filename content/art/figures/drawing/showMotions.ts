import type { Body } from './creatureMotions';
import type { Key, Motion } from './motion';

/** How a figure shows off when it is tapped: with what it holds in its near hand, or in the far one, or as it can. */
const shows: Record<Body | 'near' | 'far', Key[]> = {
  near: [
    { at: 6, ease: 'out', hipY: 7, lean: -3, head: 4, near: [-32, -14], nearTurn: -150, eyes: 'blink' },
    { at: 9, hipY: 7, y: 0, nearFoot: [-13, 0, 0], farFoot: [14, 0, 0] },
    {
      at: 14,
      ease: 'out',
      y: -30,
      hipY: -2,
      lean: -4,
      head: -4,
      near: [-25, -60],
      nearTurn: -100,
      far: [34, -30],
      nearFoot: [-14, -4, 14],
      farFoot: [14, -8, -12],
      eyes: 'happy',
      mouth: 'open',
    },
    { at: 19, ease: 'in', y: 0, hipY: 5, nearFoot: [-15, 0, 0], farFoot: [16, 0, 0] },
    { at: 23, hipY: 0, head: 3, near: [-26, -60], nearTurn: -104 },
    { at: 32, hipY: 2, head: -2, near: [-26, -59], nearTurn: -98 },
    { at: 38, hipY: 0, nearTurn: -102, eyes: 'open', mouth: 'smile' },
    { at: 46, rest: true },
  ],
  far: [
    { at: 6, ease: 'out', hipY: 7, lean: -3, head: 4, far: [36, -12], eyes: 'blink' },
    { at: 9, hipY: 7, y: 0, nearFoot: [-13, 0, 0], farFoot: [14, 0, 0] },
    {
      at: 14,
      ease: 'out',
      y: -30,
      hipY: -2,
      lean: -4,
      head: -4,
      far: [44, -46],
      near: [-39, -46],
      nearFoot: [-14, -4, 14],
      farFoot: [14, -8, -12],
      eyes: 'happy',
      mouth: 'open',
    },
    { at: 19, ease: 'in', y: 0, hipY: 5, nearFoot: [-15, 0, 0], farFoot: [16, 0, 0] },
    { at: 23, hipY: 0, head: 3, near: [-38, -48] },
    { at: 27, near: [-42, -40] },
    { at: 31, near: [-36, -50] },
    { at: 36, near: [-42, -40], hipY: 1 },
    { at: 39, eyes: 'open', mouth: 'smile' },
    { at: 46, rest: true },
  ],

  beast: [
    { at: 6, ease: 'out', hipY: 7, head: 8, lean: 3, eyes: 'blink' },
    { at: 12, ease: 'out', hipY: -2, lean: -12, head: -24, jaw: 1 },
    { at: 30, lean: -12, head: -27, jaw: 1 },
    { at: 36, lean: 0, head: 0, jaw: 0, eyes: 'open' },
    { at: 46, rest: true },
  ],
  dragon: [
    { at: 6, ease: 'out', hipY: 6, wing: -20, eyes: 'blink' },
    {
      at: 12,
      ease: 'out',
      hipY: -3,
      lean: -10,
      head: -12,
      wing: 40,
      jaw: 1,
      near: [-34, -60],
      far: [44, -56],
      eyes: 'angry',
    },
    { at: 18, wing: 6 },
    { at: 24, wing: 40 },
    { at: 30, lean: -8, wing: 10, head: -8 },
    { at: 36, jaw: 0, eyes: 'open' },
    { at: 46, rest: true },
  ],
  golem: [
    { at: 7, ease: 'out', lean: -8, near: [-38, -136], far: [44, -124], eyes: 'angry', jaw: 1 },
    { at: 12, ease: 'in', near: [8, -66], far: [50, -40], lean: 4 },
    { at: 17, near: [-46, -90] },
    { at: 21, ease: 'in', near: [8, -66] },
    { at: 30, near: [6, -64] },
    { at: 34, jaw: 0, eyes: 'open' },
    { at: 46, rest: true },
  ],
  owl: [
    { at: 5, tall: 0.92, wide: 1.05, y: 0 },
    { at: 11, ease: 'out', y: -30, wing: 96, tall: 1.03, jaw: 1 },
    { at: 15, wing: 20 },
    { at: 19, wing: 96, y: -34 },
    { at: 23, wing: 20 },
    { at: 27, wing: 90 },
    { at: 33, y: 0, wing: 20, jaw: 0 },
    { at: 46, rest: true },
  ],
  slime: [
    { at: 6, tall: 0.74, wide: 1.16, y: 0 },
    { at: 12, ease: 'out', y: -46, tall: 1.14, wide: 0.9, jaw: 1 },
    { at: 17, ease: 'in', y: 0, tall: 0.8, wide: 1.13 },
    { at: 21, tall: 1.06, wide: 0.96, jaw: 0 },
    { at: 46, rest: true },
  ],
};

/** A slow breath with a blink. */
const breath: Record<keyof typeof shows, Key> = {
  near: { at: 24, hipY: 2.4, head: 1.8 },
  far: { at: 24, hipY: 2.4, head: 1.8 },
  beast: { at: 24, hipY: 2.4, head: 1.8 },
  dragon: { at: 24, hipY: 2.4, head: 1.8, wing: 12 },
  golem: { at: 24, hipY: 2.4, head: 1.8 },
  owl: { at: 24, hipY: 2.4, head: 1.8, tall: 0.985, wing: 4 },
  slime: { at: 24, tall: 0.95, wide: 1.03 },
};

export const showMotions = (kind: keyof typeof shows): Record<'idle' | 'show', Motion> => ({
  idle: {
    length: 48,
    loop: true,
    keys: [breath[kind], { at: 36, eyes: 'blink' }, { at: 39, eyes: 'open' }, { at: 48, rest: true }],
  },
  show: { length: 46, keys: shows[kind] },
});
