import { BaseClass } from './BaseClass';
import { defineClass } from './classes';

export class RandomUtils extends BaseClass {
  limit(low: number, high: number): number {
    return low + Math.random() * (high - low);
  }

  /** A whole number, both ends included. */
  limitInteger(low: number, high: number): number {
    return low + Math.floor(Math.random() * (high - low + 1));
  }

  /** A new list in random order. */
  randomArr<T>(list: readonly T[]): T[] {
    const mixed = [...list];
    for (let at = mixed.length - 1; at > 0; at--) {
      const other = this.limitInteger(0, at);
      [mixed[at], mixed[other]] = [mixed[other] as T, mixed[at] as T];
    }
    return mixed;
  }

  randomArrayByNum<T>(list: readonly T[], count: number): T[] {
    return this.randomArr(list).slice(0, Math.max(0, count));
  }
}
defineClass('RandomUtils', RandomUtils);
