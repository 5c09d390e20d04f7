import type { Info } from '#data/tables';
import { clock } from '#engine/clock';
import type { BaseActBossVo } from '#ui/tips/records';

/** After this long without a tap what was gathered goes out. */
const PAUSE = 1000;

/**
 * Blows at a boss that the server hasn't counted yet: those that are gathered, and those that are on their way. Until an
 * answer comes the boss's health is foretold from both.
 */
export class TapBatch {
  /** Gathered blows, and the critical ones among them. */
  totalNum = 0;
  critNum = 0;
  /** On their way. */
  sentNum = 0;
  sentCrit = 0;
  /** Of the last blow. */
  mStartTime = 0;

  /** Nothing waits to be sent. */
  get mSend(): boolean {
    return this.totalNum === 0;
  }
  get isDue(): boolean {
    return !this.mSend && clock.now() - this.mStartTime >= PAUSE;
  }
  /** All that the server hasn't counted. */
  get pending(): number {
    return this.totalNum + this.sentNum;
  }
  get pendingCrits(): number {
    return this.critNum + this.sentCrit;
  }

  add(isCritical: boolean): void {
    this.totalNum += 1;
    if (isCritical) this.critNum += 1;
    this.mStartTime = clock.now();
  }
  /** What was gathered has gone out. */
  send(): void {
    this.sentNum += this.totalNum;
    this.sentCrit += this.critNum;
    this.totalNum = this.critNum = 0;
  }
  /** What was sent is counted, or lost. */
  settle(): void {
    this.sentNum = this.sentCrit = 0;
  }
  clear(): void {
    this.settle();
    this.totalNum = this.critNum = 0;
  }

  /** In percent; the last blow may take it below 0. */
  healthLeft({ mBossHp }: BaseActBossVo, { hurt, crit_hurt }: Info<'BaseNewCorpseBossList'>): number {
    return mBossHp - (hurt * this.pending + (crit_hurt - hurt) * this.pendingCrits) / 10;
  }
}
