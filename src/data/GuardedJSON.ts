import { peerOf } from '#core/classes';
import { reportFailure } from '#engine/events';
import { nameOf } from './nameOf';

/** Reads JSON that stands in table fields. A fault is reported with the class that asked, and gives nothing. */
export class GuardedJSON {
  // oxlint-disable-next-line typescript/no-explicit-any -- the caller knows the field's form
  static parse<T = any>(owner: object, text: string, reviver?: Parameters<typeof JSON.parse>[1]): T | undefined {
    try {
      return JSON.parse(text, reviver) as T;
    } catch (error) {
      const report = `${nameOf(owner)}:${(error as Error).message}`;
      const shell = peerOf('JSUtil');
      if (shell.bugly) shell.bugly(report);
      else reportFailure(new Error(report));
      return undefined;
    }
  }
}
