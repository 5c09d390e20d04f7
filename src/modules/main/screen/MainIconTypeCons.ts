/** The main areas: which one the player is in stands in `iconSelectedNum`. */
export const MainIconTypeCons = { CITY: 1, HERO: 2, BATTLE: 3, BAG: 4, GUILD: 5 } as const;
