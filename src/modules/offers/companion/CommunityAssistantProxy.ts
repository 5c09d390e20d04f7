import { App } from '#core/App';
import type { BaseController } from '#core/BaseController';
import { BaseProxy } from '#core/BaseProxy';
import { CommunityAssistantConst } from './CommunityAssistantConst';
import { GameEvent } from '#data/GameEvent';
import { ProtocolType as P } from '#net/ProtocolType';
import type { CommunityAssistantMainView } from './CommunityAssistantMainView';

/** Who she is: her name, and how well one knows her. */
export interface CompanionReply {
  b: string;
  d: number;
}

export class CommunityAssistantProxy extends BaseProxy {
  constructor(
    controller: BaseController,
    private readonly view: CommunityAssistantMainView,
  ) {
    super(controller);
    this.granted(P.BEAUTY_SHOWBEAUTY_DOWN, this.back18802);
    this.granted(P.BEAUTY_CHANGEBEAUTYNAME_DOWN, this.back18830);
  }

  reqShow(beauty_id: number): void {
    this.sendSocketMsg({ c: P.BEAUTY_SHOWBEAUTY_UP, beauty_id });
  }

  back18802(reply: CompanionReply | null): void {
    if (reply && this.view.isInit()) this.view.showDown(reply);
  }
  /** She has a new name. */
  back18830(reply: Pick<CompanionReply, 'b'> | null): void {
    if (reply) App.SendEvent.dispatchEvent(new GameEvent(CommunityAssistantConst.CA_TNAME_CHANGE, reply.b));
  }
}
