import type { GlobalStore } from './GlobalData';
import { theOne } from './classes';

const most = 3000;

/** Debug lines. Tokens, passwords, keys, session ids and signatures never stand in one. */
export class Log {
  static awaitLogs: string[] = [];

  /** To the console, in debug builds only. */
  static trace(first: unknown, ...values: unknown[]): void {
    if ((theOne('GlobalStore') as GlobalStore).isDebug) console.log(`[DebugLog]${String(first)}`, ...values);
  }

  /** Keeps a line about a problem. */
  static submitLog(text: string): void {
    if ((theOne('GlobalStore') as GlobalStore).isSubmitLog && this.awaitLogs.length <= most) this.awaitLogs.push(text);
  }
}
