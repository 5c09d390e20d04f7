/** Which of its groups of buttons the result offers, to do the same again. */
export const Again = { AdvancedOnce: 1, AdvancedTen: 2, Normal: 3, Friendship: 4, Energy: 5 } as const;

/** What pays for a summon: a prop by its id, or diamonds. */
export const NORMAL_CARD = 4;
export const ADVANCED_CARD = 5;
export const HEART = 13;
export const DIAMONDS = 'diamonds';

export interface Pull {
  /** How many heroes come: each needs a free place. */
  count: 1 | 10;
  again: number;
  pays?: [with_: number | typeof DIAMONDS, price: number];
}

/** All ways to summon, by the number that the server knows them by. */
export const pulls: Readonly<Record<number, Pull>> = {
  1: { count: 1, again: Again.Normal },
  2: { count: 1, again: Again.Normal, pays: [NORMAL_CARD, 1] },
  3: { count: 1, again: Again.AdvancedOnce },
  4: { count: 1, again: Again.AdvancedOnce, pays: [ADVANCED_CARD, 1] },
  5: { count: 1, again: Again.AdvancedOnce, pays: [DIAMONDS, 250] },
  6: { count: 10, again: Again.AdvancedTen, pays: [ADVANCED_CARD, 10] },
  7: { count: 10, again: Again.AdvancedTen, pays: [DIAMONDS, 2200] },
  8: { count: 1, again: Again.Friendship, pays: [HEART, 10] },
  9: { count: 10, again: Again.Friendship, pays: [HEART, 100] },
  10: { count: 10, again: Again.Normal, pays: [NORMAL_CARD, 10] },
  11: { count: 1, again: Again.Energy },
};

export interface Purse {
  /** Whether a free one is to be had. */
  isNormalFree: boolean;
  isAdvancedFree: boolean;
  /** Advanced cards held. */
  cards: number;
}

/** Which summon each button stands for; some decide by what the player has. */
export const buttons = {
  zhaoLBtnFree: ({ isNormalFree }: Purse) => (isNormalFree ? 1 : 2),
  zhaoLBtn: ({ isNormalFree }: Purse) => (isNormalFree ? 1 : 2),
  zhaoLTBtn: () => 10,
  zhaoHBtnFree: ({ isAdvancedFree, cards }: Purse) => (isAdvancedFree ? 3 : cards >= 1 ? 4 : 5),
  zhaoHBtn: ({ isAdvancedFree, cards }: Purse) => (isAdvancedFree ? 3 : cards >= 1 ? 4 : 5),
  zhaoHTBtn: ({ cards }: Purse) => (cards >= 10 ? 6 : 7),
  zhaoFBtn: () => 8,
  zhaoFTBtn: () => 9,
  type1Btn0: () => 4,
  type1Btn1: () => 5,
  type2Btn0: () => 6,
  type2Btn1: () => 7,
  type3Btn0: () => 2,
  type3Btn1: () => 10,
  type4Btn0: () => 8,
  type4Btn1: () => 9,
} as const satisfies Record<string, (purse: Purse) => number>;

export type PullButton = keyof typeof buttons;

/** The name under which stores' campaigns count a summon: those with cards only when they follow another one. */
export function campaignEvent(ty: number, isRepeated: boolean): string {
  if (ty === 10) return 'event_bar_summon_10';
  if (ty === 5 || (ty === 4 && isRepeated)) return 'event_bar_super_1';
  if (ty === 7 || (ty === 6 && isRepeated)) return 'event_bar_super_10';
  return '';
}
