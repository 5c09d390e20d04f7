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
  2: {
    kind: 'fellow',
    form: 'duck',
    main: '#4ab88a',
    second: '#e8dccc',
    third: '#b87a5a',
    eyes: '#3fa9ff',
    gentle: true,
    light: '#3fa9ff',
  },
  3: {
    kind: 'beast',
    main: '#ffa6b4',
    second: '#ffd0d6',
    tail: 'curl',
    innerEar: '#e0708a',
    head: 'pig',
    ears: 'fold',
    snout: '#ff8a9e',
    nose: '#b8506a',
    paws: '#b8606e',
    eyes: '#7a4fc9',
    gentle: true,
    light: '#ff8fb0',
  },
  4: {
    kind: 'fellow',
    form: 'turtle',
    main: '#8ad06a',
    second: '#4a9a6a',
    eyes: '#8a5a2c',
    gentle: true,
    light: '#5fd06a',
  },
  5: {
    kind: 'fellow',
    form: 'parrot',
    main: '#e8404a',
    second: '#3f8fe0',
    third: '#ffd23a',
    eyes: '#2fa27a',
    gentle: true,
    light: '#e0445a',
  },
  6: {
    kind: 'fellow',
    form: 'rex',
    main: '#6ac86a',
    second: '#f4f0c0',
    third: '#ff9a3a',
    eyes: '#ffb52e',
    gentle: true,
    light: '#5fe08a',
  },
};

/** The second form has grown wings and won a crown and armour. */
function grown(look: Recipe): Recipe {
  return look.kind === 'beast' || look.kind === 'fellow'
    ? { ...look, wings: '#fff4d8', crown: '#ff5a7a', rank: 5 }
    : look;
}

/** Both forms of each pet by the name of its art: the pet's number, then that of its form. */
export const pets: Record<string, Recipe> = Object.fromEntries(
  Object.entries(young).flatMap(([number, look]) => [
    [`pet${number}01`, look],
    [`pet${number}02`, grown(look)],
  ]),
);
