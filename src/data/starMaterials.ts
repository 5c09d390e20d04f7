/** How many heroes of some stars: of the rising hero's own line, of its element, or any. */
export interface StarMaterial {
  count: number;
  stars: number;
  of: 'own' | 'element' | 'any';
}
const own = (count: number): StarMaterial => ({ count, stars: 5, of: 'own' });
const some = (count: number, stars: number, of: StarMaterial['of'] = 'element'): StarMaterial => ({ count, stars, of });

/** The heroes that the next star takes, by the stars that a hero has. */
export const starMaterials: Readonly<Record<number, readonly StarMaterial[]>> = {
  6: [some(4, 5)],
  7: [some(1, 6), some(3, 5)],
  8: [own(1), some(1, 6), some(2, 5)],
  9: [own(2), some(1, 9, 'any'), some(1, 6)],
  10: [some(1, 9, 'any')],
  11: [own(1), some(1, 9, 'any')],
  12: [own(1), some(1, 9, 'any')],
  13: [own(1), some(1, 10, 'any')],
};

/** The level that a hero's stars and talents ask for, and what taking the talents back costs in diamonds. */
export const [NEEDED_LEVEL, RESET_DIAMONDS] = [100, 500];
