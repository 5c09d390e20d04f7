import type { HeroData, RoleData } from './RoleData';

declare module '#server/game/RoleData' {
  interface RoleData {
    /** Skin cards that nobody wears. */
    cards?: Record<number, number>;
  }
}

type Owner = { readonly data: RoleData };

export function addCard({ data }: Owner, skin: number, count: number): void {
  const cards = (data.cards ??= {});
  cards[skin] = (cards[skin] ?? 0) + count;
  if (!cards[skin]) delete cards[skin];
}

/** The card that a hero wears goes back to the others. */
export function takeOffCard(owner: Owner, hero: HeroData): void {
  if (hero.card) addCard(owner, hero.card, 1);
  delete hero.card;
  delete hero.cardHidden;
}
