import { App } from '#core/App';
import { BaseProxy } from '#core/BaseProxy';
import { NORMAL, SUPER } from './wishPrices';
import { ProtocolType as P } from '#net/ProtocolType';
import type { WonEntry } from '#ui/wheel/openWonLog';
import type { WillPoolControl } from './WillPoolControl';
import type { WishPoolView } from './WishPoolView';

/** How many wishes are made at once, as the server calls it. */
export const [ONE, TEN] = [1, 2] as const;

export const SPIN_SOUND = 'common_16_mp3';

/** A place of the wheel. */
export interface PoolSlot {
  /** Its prize. */
  j: number;
  /** 1 to 8. */
  k: number;
  /** 1 while it can be won. */
  i: number;
}
export interface PoolReply {
  /** The pool. */
  e: number;
  /** Whether the next refresh is free. */
  c: number | boolean;
  /** When new prizes come by themselves, in server seconds. */
  d: number;
  /** The player's coins for this pool. */
  f: number;
  /** The places of the normal pool. */
  g?: PoolSlot[];
  /** Those of the super pool. */
  h?: PoolSlot[];
}
export interface DrawReply {
  /** The pool. */
  e: number;
  /** The prizes, in order. */
  a: number[];
  /** The places that are empty now. */
  b: number[];
  c: typeof ONE | typeof TEN;
  /** The coins that are left. */
  f: number;
}
export interface PoolLogReply {
  /** The pool. */
  a: number;
  b?: WonEntry[];
}

export class WillPoolProxy extends BaseProxy {
  declare readonly _controller: WillPoolControl;

  constructor(controller: WillPoolControl) {
    super(controller);
    this.granted(P.WISH_SHOWWISH_DOWN, this.onShowWish);
    this.granted(P.WISH_DRAWWISH_DOWN, this.onDrawWish);
    this.granted(P.WISH_REFRESHWISH_DOWN, this.onRefreshWish);
    this.granted(P.WISH_RECORDWISH_DOWN, this.onLogWish);
  }

  /** None for the wheel of the canyon, whose log comes by the same number. */
  private viewOf(pool: number): WishPoolView | null {
    const { nomalView, superView } = this._controller;
    return pool === NORMAL ? nomalView : pool === SUPER ? superView : null;
  }

  reqShowWish(type: number): void {
    this.sendSocketMsg({ c: P.WISH_SHOWWISH_UP, type });
  }
  /** `ended` runs in any case. False when nothing was sent. */
  reqDrawWish(type: number, drawType: number, ended?: () => void): boolean {
    return this.sendOnce({ c: P.WISH_DRAWWISH_UP, type, draw_type: drawType }, ended);
  }
  reqRefreshWish(type: number): void {
    this.sendOnce({ c: P.WISH_REFRESHWISH_UP, type });
  }
  reqLogWish(type: number): void {
    this.sendSocketMsg({ c: P.WISH_RECORDWISH_UP, type });
  }

  onShowWish(data: PoolReply): void {
    this.viewOf(data.e)?.updateView(data);
  }
  onDrawWish(data: DrawReply): void {
    const view = this.viewOf(data.e);
    if (!view) return;
    if (!view.isShowGpViewOpen) App.SoundManager.playEffect(SPIN_SOUND);
    view.startCricling(data);
  }
  onRefreshWish(data: PoolReply): void {
    this.viewOf(data.e)?.newRefresh(data);
  }
  onLogWish(data: PoolLogReply): void {
    this.viewOf(data.a)?.showLog(data);
  }
}
