import { BaseClass } from './BaseClass';
import { defineClass } from './classes';

export class CommonUtils extends BaseClass {
  /** A copy of lists and objects at every depth, which shares nothing with its source. */
  static copyDataHandler<T>(data: T): T {
    if (Array.isArray(data)) return data.map((one: unknown) => CommonUtils.copyDataHandler(one)) as T;
    if (typeof data !== 'object' || data === null) return data;
    const copy = Object.create(Object.getPrototypeOf(data) as object | null) as Record<string, unknown>;
    for (const [key, value] of Object.entries(data)) copy[key] = CommonUtils.copyDataHandler(value as unknown);
    return copy as T;
  }
}
defineClass('CommonUtils', CommonUtils);
