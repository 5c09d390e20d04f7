import { BaseClass } from './BaseClass';
import { defineClass } from './classes';

export class DeviceUtils extends BaseClass {
  readonly IsPC: boolean;

  constructor({ userAgent = '', maxTouchPoints = 0 }: Partial<Navigator> = globalThis.navigator ?? {}) {
    super();
    const phone = /Android|iPhone|iPad|iPod|HarmonyOS|Mobile/i.test(userAgent);
    // New tablets call themselves a Macintosh, but no Macintosh has a touch screen.
    this.IsPC = !phone && !(/Macintosh/.test(userAgent) && maxTouchPoints > 1);
  }

  get IsMobile(): boolean {
    return !this.IsPC;
  }
}
defineClass('DeviceUtils', DeviceUtils);
