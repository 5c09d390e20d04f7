import { BaseClass } from './BaseClass';
import { defineClass } from './classes';

export class MathUtils extends BaseClass {
  /** A whole number; each end comes half as often as the numbers between. */
  random(min: number, max: number): number {
    const [low, high] = [Math.round(min), Math.round(max)];
    return low + Math.round(Math.random() * (high - low));
  }

  getDistance(x1: number, y1: number, x2: number, y2: number): number {
    return Math.hypot(x2 - x1, y2 - y1);
  }

  round(value: number, decimals = 0): number {
    return Number(value.toFixed(decimals));
  }

  adjustNumStr(value: number, decimals: number, keepZeros = false): string {
    const text = value.toFixed(decimals);
    return keepZeros ? text : String(Number(text));
  }

  /** A share as a percentage. */
  adjustPerNumStr(value: number, decimals: number, keepZeros = false, suffix = '%'): string {
    return this.adjustNumStr(100 * value, decimals, keepZeros) + suffix;
  }

  /** Short from ten thousand on: 12K, 34M. */
  numberStr(count: number | string | null | undefined): string {
    const number = Number(count) || 0;
    return number >= 10_000_000 ? `${Math.floor(number / 1_000_000)}M` : this.numberStr2(number);
  }

  /** The same without the millions. */
  numberStr2(count: number | string | null | undefined): string {
    const number = Number(count) || 0;
    return number > 10_000 ? `${Math.floor(number / 1000)}K` : String(number);
  }
}
defineClass('MathUtils', MathUtils);
