import { App } from '#core/App';
import { BaseProxy } from '#core/BaseProxy';
import { GameEvent } from '#data/GameEvent';
import { WonderfulConst, type WonderfulEvent } from '#data/WonderfulConst';
import type { EventReply } from '#modules/activity/api';
import { ProtocolType as P } from '#net/ProtocolType';
import type { WinterNounMainView } from './WinterNounMainView';

/** A gift was taken: which event's, and which item. */
export interface GiftReply {
  a: number;
  b: number;
}
/** Something was exchanged: the item, and how often by now. */
export interface ExchangeReply extends EventReply {
  a: number;
  c: number;
}

/** What the fair asks. Claims and exchanges give false while the former one is under way. */
export class WinterNounProxy extends BaseProxy {
  winterNounMainView: WinterNounMainView | null = null;

  constructor(controller: ConstructorParameters<typeof BaseProxy>[0]) {
    super(controller);
    this.announce(P.ACTIVITY_DETAIL_DOWN, WonderfulConst.ACT_ACTIVITY_DETAIL);
    this.announce(P.ACTIVITY_PROPBUY_DOWN, WonderfulConst.ACT_ACTIVITY_PROPBUY);
    this.granted(P.ACTIVITY_GOTPRIZES_DOWN, (reply: GiftReply | null) => {
      if (reply && this.winterNounMainView?.isInit()) this.winterNounMainView.refreshAfterGet(reply);
    });
  }
  private announce(reply: number, event: WonderfulEvent): void {
    this.granted(reply, (payload) => void App.SendEvent.dispatchEvent(new GameEvent(event, payload)));
  }

  req10803(aid: number): void {
    this.sendSocketMsg({ c: P.ACTIVITY_DETAIL_UP, aid });
  }
  req10805(aid: number, a: number): boolean {
    return this.sendOnce({ c: P.ACTIVITY_GOTPRIZES_UP, aid, a });
  }
  req10809(aid: number, aiid: number, ain: number): boolean {
    return this.sendOnce({ c: P.ACTIVITY_PROPBUY_UP, aid, aiid, ain });
  }
  /** As events' panels ask for it. */
  claim(aid: number, { aiid = 0 }: { aiid?: number }): boolean {
    return this.req10805(aid, aiid);
  }

  override destroy(): void {
    this.winterNounMainView = null;
    super.destroy();
  }
}
