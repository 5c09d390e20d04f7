/** What the wishing tree takes for wishes, and for changing heroes by their stars. Server and client read the same. */

/** What it takes: fruit for wishes, stones for swaps, cores for heroes of 10 stars and more. */
export const [FRUIT, SWAP_STONE, STAR_CORE] = [17, 18, 28] as const;

/** Swap stones. */
export const swapPrices: Readonly<Record<number, number>> = { 4: 20, 5: 100 };

interface StarPrice {
  /** Heroes of 5 stars who show the way to the new line. */
  heroes: number;
  /** Star cores for the change, and for going back. */
  change: number;
  back: number;
}
export const starPrices: Readonly<Record<number, StarPrice>> = {
  10: { heroes: 5, change: 5, back: 5 },
  11: { heroes: 5, change: 10, back: 5 },
  12: { heroes: 6, change: 10, back: 5 },
  13: { heroes: 7, change: 10, back: 5 },
  14: { heroes: 8, change: 10, back: 10 },
};
