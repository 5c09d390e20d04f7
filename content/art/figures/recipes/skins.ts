import type { Recipe } from '#content/art/figures/drawing/recipe';

/** Other clothes of a hero: the id of the hero's native form, and what differs from its usual recipe. */
export const skins: Record<string, { hero: number; changes: Partial<Recipe> }> = {
  // Professor Hoot at night school
  m507_s1: { hero: 507, changes: { main: '#35508f', second: '#ffe9b0', eyes: '#ffd23a', light: '#ffd23a' } },
  // Alma, the pumpkin chemist
  m555_s1: {
    hero: 555,
    changes: {
      hairColour: '#ff9a3a',
      main: '#4a2f6a',
      second: '#ff9a3a',
      element: '#b6f04a',
      gear: ['wizard', 'glasses'],
    },
  },
  // Sahra under the moon
  m594_s1: {
    hero: 594,
    changes: { main: '#3a4f9a', second: '#dfe8ff', element: '#8ae4ff', cape: '#6a4ab0', gearColour: '#4a62b8' },
  },
  // Leonard, king of the snow
  m10507_s1: {
    hero: 10507,
    changes: { main: '#f2f4ff', second: '#ffffff', mane: '#5a8ad8', eyes: '#3fa9ff', light: '#8ae4ff' },
  },
  // Starla at dusk
  m10508_s1: {
    hero: 10508,
    changes: {
      main: '#5a4a9a',
      second: '#8a74d0',
      mane: '#ff8ac8',
      maneEnds: '#ffd08a',
      horn: '#8ae4ff',
      light: '#ff8ac8',
    },
  },
  // King Blot in gold ink
  m20507_s1: {
    hero: 20507,
    changes: { main: '#c88a1a', second: '#5a2fa9', crown: '#e0304a', eyes: '#fff6d8', light: '#ffd23a' },
  },
  // Brisel of the dragon guard
  m520_s1: {
    hero: 520,
    changes: {
      hairColour: '#f0f0ff',
      main: '#b8323a',
      second: '#4a2a3a',
      element: '#ffd23a',
      cape: '#33304a',
      gearColour: '#33304a',
    },
  },
  // Melsan in spring
  m461_s1: {
    hero: 461,
    changes: {
      hairColour: '#ff9ecb',
      main: '#fff0f4',
      second: '#d86a9a',
      element: '#5fd06a',
      gear: ['flower'],
      gearColour: '#ff8fb0',
    },
  },
  // Pip, lead scout
  m319_s1: {
    hero: 319,
    changes: { main: '#4a7ad0', second: '#fff0d0', element: '#ffd23a', cape: '#e0445a', gearColour: '#33508a' },
  },
  // Mortimer on holiday
  m10502_s1: {
    hero: 10502,
    changes: {
      main: '#2fa2a0',
      second: '#fff0d0',
      element: '#ffb03a',
      eyes: '#ffb03a',
      gear: ['flower', 'glasses'],
      gearColour: '#ffb03a',
    },
  },
};
