import { findClass } from './classes';

const pools = new Map<unknown, object[]>();
let idle = new WeakSet<object>();

/** Screens make and drop cells by the hundred, so those are kept by class and used again. */
export const ObjectPool = {
  /** An idle object as it was pushed, or a new one made with the arguments. */
  pop<T extends object = object>(className: string, ...args: unknown[]): T {
    const type = findClass(className) as unknown as new (...args: unknown[]) => T;
    const one = pools.get(type)?.pop() as T | undefined;
    if (!one) return new type(...args);
    idle.delete(one);
    return one;
  },

  /** Takes an object that its user has cleaned up. One that is idle already stays there once. */
  push(one: object): void {
    if (idle.has(one)) return;
    idle.add(one);
    const pool = pools.get(one.constructor);
    if (pool) pool.push(one);
    else pools.set(one.constructor, [one]);
  },

  /** Cleans a cell or the like up and keeps it. Gives null, for the field that held it. */
  giveBack(one: { dispose(): void } | null | undefined): null {
    if (one) {
      one.dispose();
      this.push(one);
    }
    return null;
  },

  clear(): void {
    pools.clear();
    idle = new WeakSet();
  },
};
