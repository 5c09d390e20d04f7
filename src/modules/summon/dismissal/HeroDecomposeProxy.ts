import { App } from '#core/App';
import type { BaseController } from '#core/BaseController';
import { BaseProxy } from '#core/BaseProxy';
import { GameEvent } from '#data/GameEvent';
import type { RewardMap } from '#data/PrizeParser';
import { ProtocolType } from '#net/ProtocolType';

/** What a request is for, and what its reply answers. */
export const PREVIEW = 1;
export const RELEASE = 2;

export interface Released {
  pv: number;
  /** What the heroes leave behind. */
  pz: RewardMap;
}

export class HeroDecomposeProxy extends BaseProxy {
  constructor(controller: BaseController) {
    super(controller);
    this.granted(ProtocolType.HERO_DECOMPOSEROLE_DOWN, this.back10606);
  }

  /** `urids`: the heroes' unique ids, joined by "_". `ended` runs in any case. */
  req10605(pv: number, urids: string, ended?: () => void): void {
    if (!this.sendOnce({ c: ProtocolType.HERO_DECOMPOSEROLE_UP, pv, urids }, ended)) ended?.();
  }

  back10606(data: Released | undefined): void {
    if (data) App.SendEvent.dispatchEventWith(GameEvent.HERO_DECOMPOSE_DATA_UPDATE, false, data);
  }
}
