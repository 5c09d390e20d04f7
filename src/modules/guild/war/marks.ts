import { LOST, WON } from './GB_FightVo';

/** How a fight has ended, as the pictures' names have it: not fought, lost, won. */
export const markOf = (result: number): 'n' | 'l' | 'w' => (result === LOST ? 'l' : result === WON ? 'w' : 'n');

export const lostIn = (results: readonly number[]): number => results.filter((result) => result === LOST).length;
