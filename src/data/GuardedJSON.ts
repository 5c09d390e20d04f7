import { nameOf } from './nameOf';
import { upper } from './upper';

/** Reads JSON that stands in table fields. A fault is reported with the class that asked, and gives nothing. */
export class GuardedJSON {
  // oxlint-disable-next-line typescript/no-explicit-any -- the caller knows the field's form
  static parse<T = any>(owner: object, text: string, reviver?: Parameters<typeof JSON.parse>[1]): T | undefined {
    try {
      return JSON.parse(text, reviver) as T;
    } catch (error) {
      upper('JSUtil')?.bugly(`${nameOf(owner)}:${(error as Error).message}`);
      return undefined;
    }
  }
}
