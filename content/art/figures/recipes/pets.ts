import type { Recipe } from '#content/art/figures/drawing/recipe';

/** Each pet in its first form. */
const young: Record<number, Recipe> = {
  1: {
    kind: 'beast',
    main: '#f2ae62',
    second: '#fff0d8',
    cheeks: true,
    ears: 'flop',
    innerEar: '#9a5a3a',
    tail: 'curl',
    eyes: '#8a5a2c',
    gentle: true,
    light: '#ffb52a',
  },
  2: { kind: 'picture', picture: 'duck', eye: [10.4, 6.4, 0.7], size: 128, eyes: '#3fa9ff', light: '#3fa9ff' },
  3: {
    kind: 'beast',
    main: '#ffa6b4',
    second: '#ffd0d6',
    tail: 'curl',
    innerEar: '#e0708a',
    snout: '#ff8a9e',
    nose: '#b8506a',
    paws: '#b8606e',
    eyes: '#7a4fc9',
    gentle: true,
    light: '#ff8fb0',
  },
  4: { kind: 'picture', picture: 'turtle', eye: [3.7, 21.6, 0.62], size: 140, eyes: '#8a5a2c', light: '#5fd06a' },
  5: { kind: 'picture', picture: 'parrot', eye: [11.5, 6.4, 0.72], size: 132, eyes: '#2fa27a', light: '#e0445a' },
  6: { kind: 'picture', picture: 't-rex', eye: [9.3, 6.4, 0.72], size: 138, eyes: '#ffb52e', light: '#5fe08a' },
};

/** Where a crown sits on the pets that are pictures: x, y, size and turn. */
const crowns: Record<number, [number, number, number, number]> = {
  2: [24, -122, 0.72, 8],
  4: [48, -58, 0.62, 10],
  5: [14, -130, 0.72, 6],
  6: [28, -124, 0.8, 6],
};

/** The second form has grown wings and won a crown. */
function grown(number: number, look: Recipe): Recipe {
  const wings = '#fff4d8';
  if (look.kind === 'picture') return { ...look, wings, crown: crowns[number] };
  return look.kind === 'beast' ? { ...look, wings, crown: '#ff5a7a' } : look;
}

/** Both forms of each pet by the name of its art: the pet's number, then that of its form. */
export const pets: Record<string, Recipe> = Object.fromEntries(
  Object.entries(young).flatMap(([number, look]) => [
    [`pet${number}01`, look],
    [`pet${number}02`, grown(Number(number), look)],
  ]),
);
