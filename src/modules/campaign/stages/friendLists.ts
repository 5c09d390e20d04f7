import { GlobalData } from '#core/GlobalData';
import type { Friend } from './world/friends';

/** The campaign and the tower ask for their friends with the same message, and both hear every answer. */
export const FriendsIn = { Campaign: 1, Tower: 2 } as const;

const FIRST_FLOOR = 20_000;
const asked: number[] = [];
let latest: { readonly list: unknown; readonly place: number } = { list: null, place: 0 };

export function noteFriendsAsked(place: number): void {
  asked.push(place);
}

/** An answer that doesn't come must not shift those that follow: one was refused, or with a broken line all are lost. */
export const friendsRefused = (): void => void asked.shift();
export const friendsLost = (): void => void asked.splice(0);
GlobalData.onDispose(friendsLost);

/** Whose answer this is: the friends' places tell it, and where there are none, the order of the questions. */
export function friendsPlace(list: readonly Friend[] | null): number {
  if (latest.list === list) return latest.place;
  const [first] = Object.values(list ?? []);
  const told = first && (Number(first.e) > FIRST_FLOOR ? FriendsIn.Tower : FriendsIn.Campaign);
  let place = asked.shift();
  // An answer that never came must not shift all that follow.
  while (told && asked.length && place !== told) place = asked.shift();
  const whose = told || place || FriendsIn.Campaign;
  latest = { list, place: whose };
  return whose;
}
