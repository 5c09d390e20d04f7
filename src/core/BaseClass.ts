import { oneOf } from './classes';

/**
 * The base of everything there is once for the whole process.
 * One that keeps a player's state has a `reset()` to its start values, which every switch of account or server calls.
 */
export class BaseClass {
  /** Up to five arguments, which reach the constructor at the first call only. */
  static getInstance<T extends object>(this: new (...args: never[]) => T, ...args: unknown[]): T {
    return args.length > 5 ? (undefined as never) : oneOf(this, args);
  }
}
