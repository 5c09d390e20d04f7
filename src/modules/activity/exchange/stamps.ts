import { ActType as A } from '#data/ActType';
import * as words from '#data/words';

/** An event whose chests take stamps. */
export interface StampEvent {
  stamp: number;
  banner: string;
  /** What else each chest holds, and how many. */
  bonus: number;
  bonuses: readonly number[];
  /** Where stamps are found, by the kinds of `places`: packs, goals with their event's name, and top-up rewards. */
  packs: number;
  goals: number;
  goalsName: number;
  topUps: number;
}

const events: Readonly<Record<number, StampEvent>> = {
  [A.ChangeProp2221]: {
    stamp: 403,
    banner: 'act_b_2221',
    bonus: 31,
    bonuses: [2, 4, 6, 12, 20],
    packs: 2,
    goals: 9,
    goalsName: words.bossChallenge302362,
    topUps: 4,
  },
  [A.ChangeProp2222]: {
    stamp: 404,
    banner: 'act_b_2222',
    bonus: 5,
    bonuses: [2, 4, 6, 10, 15],
    packs: 7,
    goals: 10,
    goalsName: words.summonEvent302208,
    topUps: 8,
  },
  [A.ChangeProp2223]: {
    stamp: 405,
    banner: 'act_b_2223',
    bonus: 115,
    bonuses: [2, 4, 6, 12, 20],
    packs: 2,
    goals: 3,
    goalsName: words.canyonTrek302324,
    topUps: 4,
  },
  [A.ChangeProp2224]: {
    stamp: 406,
    banner: 'act_b_2224',
    bonus: 17,
    bonuses: [1, 2, 3, 5, 7],
    packs: 7,
    goals: 6,
    goalsName: words.wishingTree20159,
    topUps: 8,
  },
};
export const stampEvent = (event: number): StampEvent | undefined => events[event];

/** Comes with every chest: its cell stands second then. */
export const isBonus = (prop: number): boolean => Object.values(events).some(({ bonus }) => bonus === prop);

const [HUB, LIMITED] = [0, 1];
export const PERKS = 1;
/** Leads nowhere. */
export const ELSEWHERE = 5;
/** The window and event to which each kind of help leads. */
export const places: Readonly<Record<number, readonly [window: number, event: number]>> = {
  [PERKS]: [HUB, A.PrivilegeAct],
  2: [LIMITED, A.GreatBonus],
  3: [LIMITED, A.CanyonMisson],
  4: [LIMITED, A.TimeRecharge],
  6: [LIMITED, A.FridayActCrystal],
  7: [LIMITED, A.GreatBonusEx],
  8: [LIMITED, A.TimeRecharge1],
  9: [LIMITED, A.FridayActBossMisson],
  10: [LIMITED, A.FridayActSummon],
};
