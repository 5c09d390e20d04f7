import { App } from '#core/App';
import type { BaseController } from '#core/BaseController';
import { BaseProxy } from '#core/BaseProxy';
import { GameEvent } from '#data/GameEvent';
import { WonderfulConst } from '#data/WonderfulConst';
import type { DetailReply } from '#modules/activity/api';
import { ProtocolType } from '#net/ProtocolType';
import { isLegend } from './chain';

export class ChuanQiProxy extends BaseProxy {
  constructor(controller: BaseController) {
    super(controller);
    this.granted(ProtocolType.ACTIVITY_DETAIL_DOWN, this.back10804);
  }
  req10803(aid: number): void {
    this.sendSocketMsg({ c: ProtocolType.ACTIVITY_DETAIL_UP, aid });
  }
  back10804(reply: DetailReply | null): void {
    if (reply && isLegend(Number(reply.aid)))
      App.SendEvent.dispatchEvent(new GameEvent(WonderfulConst.ACT_TRIGGERGIFT, reply));
  }
}
