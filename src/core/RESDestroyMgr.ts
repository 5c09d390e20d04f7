import { effects } from './effects';
import { clock } from '#engine/clock';
import { resources } from '#engine/resources';
import { BaseClass } from './BaseClass';
import { CommonConfig } from './CommonConfig';
import { defineClass, peerOf } from './classes';
import { GlobalData } from './GlobalData';
import { Log } from './Log';

/** Frees art a while after the last screen or effect that used it let go. */
export class RESDestroyMgr extends BaseClass {
  /** Never freed: the pet of the campaign, the tap, and the lights of battle results. */
  readonly NO_REMOVE_RES: readonly string[] = [
    'pet101_png',
    effects.touchRing,
    effects.wonTitle,
    effects.lostTitle,
    effects.wonTitleLarge,
    effects.wonRod,
    effects.wonBurst,
    effects.wonSun,
    effects.lostTitleLarge,
    effects.lostRod,
    effects.lostBurst,
    effects.lostRain,
  ];
  resDic: Record<string, { num: number; time: number }> = {};

  /** A picture of a sheet stands for the whole sheet. */
  add(name: string): void {
    const key = resources.keyOf(name) ?? name;
    if (!key || this.isNoRemove(key)) return;
    if (this.isWeb && resources.items('noRemove').some((item) => item.name === key)) return;
    const entry = (this.resDic[key] ??= { num: 0, time: 0 });
    entry.num += 1;
  }

  remove(name: string): void {
    const entry = this.resDic[resources.keyOf(name) ?? name];
    if (!entry) return;
    entry.num -= 1;
    if (entry.num <= 0) entry.time = clock.now();
  }

  private get isWeb(): boolean {
    return CommonConfig.isWeb(CommonConfig.platform);
  }

  private get delay(): number {
    const { H5_XIAOMI } = peerOf('QudaoCons');
    if (this.isWeb) return GlobalData.quDao === H5_XIAOMI ? 5000 : 10_000;
    return GlobalData.isUseKtx ? 10_000 : 30_000;
  }

  destroy(): void {
    const { delay } = this;
    const now = clock.now();
    for (const [key, entry] of Object.entries(this.resDic)) {
      if (entry.num > 0 || now - entry.time <= delay) continue;
      // Somebody who counts nothing shows it.
      if (resources.isShown(key)) {
        entry.time = now;
        continue;
      }
      delete this.resDic[key];
      if (resources.destroy(key)) Log.trace(`销毁资源：${key}`);
    }
  }

  isNoRemove(name: string): boolean {
    return this.NO_REMOVE_RES.includes(name);
  }
}
defineClass('RESDestroyMgr', RESDestroyMgr);
