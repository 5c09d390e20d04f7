import type { BaseController } from '#core/BaseController';
import { BaseProxy } from '#core/BaseProxy';
import { ProtocolType } from '#net/ProtocolType';
import type { DianjinView } from './DianjinView';

/** The reply to both requests. The server's answer has the same type. */
export interface TouchState {
  /** 1 while the uses that come back are counted down to `b`, in server seconds. */
  a: number;
  b: number;
  /** The free way, the one for 20 diamonds and the one for 50: how much gold `b`, and 1 when it is used up. */
  c: { b: number; cc?: number };
  d: { b: number; dd?: number };
  e: { b: number; ee?: number };
  /** Free uses that are left. */
  f: number;
}

export class DianjinProxy extends BaseProxy {
  constructor(
    controller: BaseController,
    private readonly view: DianjinView,
  ) {
    super(controller);
    this.granted(ProtocolType.MAIN_SHOWGOLDPOINTING_DOWN, this.showHandler);
    this.granted(ProtocolType.MAIN_RECEIVEGOLD_DOWN, this.getGoldDown);
  }

  reqShow(): void {
    this.sendSocketMsg({ c: ProtocolType.MAIN_SHOWGOLDPOINTING_UP });
  }
  /** 0 is free, 1 and 2 cost diamonds. */
  reqGet(type: number): void {
    this.sendOnce({ c: ProtocolType.MAIN_RECEIVEGOLD_UP, type });
  }

  showHandler(state: TouchState | null): void {
    if (state && this.view.isInit()) this.view.showDown(state);
  }
  getGoldDown(state: TouchState | null): void {
    if (state && this.view.isInit()) this.view.getGoldDown(state);
  }
}
