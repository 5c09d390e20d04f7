import { defineClass } from './classes';

export type TimerMethod = (elapsed: number) => unknown;

/** One timer. It is used again for another once it is over. */
export class TimerHandler {
  /** Counts the manager's passes in place of milliseconds. */
  userFrame = false;
  delay = 0;
  /** Runs until it is removed. */
  repeat = false;
  repeatCount = 0;
  method: TimerMethod | null = null;
  methodObj: unknown = null;
  complateMethod: (() => unknown) | null = null;
  complateMethodObj: unknown = null;
  /** When the next run is due, in milliseconds or passes. */
  exeTime = 0;
  /** When it last ran, in milliseconds. */
  dealTime = 0;
  gone = false;

  clear(): void {
    this.method = this.complateMethod = null;
    this.methodObj = this.complateMethodObj = null;
  }
}
defineClass('TimerHandler', TimerHandler);
