import type { PictureRecipe } from '../drawing/recipe';

/** Both forms of each pet, by the name of its art: the pet's number, then that of its form. */
export const pets: Record<string, PictureRecipe> = {
  pet101: { kind: 'picture', picture: 'dog', size: 124, light: '#ffb52a' },
  pet201: { kind: 'picture', picture: 'duck', size: 120, light: '#3fa9ff' },
  pet301: { kind: 'picture', picture: 'pig', size: 126, light: '#ff8fb0' },
  pet401: { kind: 'picture', picture: 'turtle', size: 126, light: '#5fd06a' },
  pet501: { kind: 'picture', picture: 'parrot', size: 130, light: '#e0445a' },
  pet601: { kind: 'picture', picture: 't-rex', size: 134, light: '#5fe08a' },
};
