import { BaseProxy } from '#core/BaseProxy';
import { CommonConfig } from '#core/CommonConfig';
import { PlatformCons } from '#data/enums';
import { ProtocolType as P } from '#net/ProtocolType';
import type { InvitationController } from './InvitationController';
import type { MineReply, PrizesReply } from './replies';

const { WEI_XIN, QQ, MIX } = PlatformCons;

export class InvitationProxy extends BaseProxy {
  declare readonly _controller: InvitationController;

  constructor(controller: InvitationController) {
    super(controller);
    this.granted(P.SHAREINVITE_SHOWMYINVITE_DOWN, this.showMyInvitation);
    this.granted(P.SHAREINVITE_SHOWINVITEPRIZES_DOWN, this.showInvitationPrize);
    this.granted(P.SHAREINVITE_SHOWBEINVITEPRIZES_DOWN, this.showInvitationPrize);
    this.granted(P.SHAREINVITE_GOTPRIZES_DOWN, this.getPrize);
    this.granted(P.SHAREINVITE_ACCEPTINVITE_DOWN, this.acceptInvitation);
  }

  private get view() {
    return this._controller.view;
  }

  req19001(): void {
    this.sendSocketMsg({ c: P.SHAREINVITE_SHOWMYINVITE_UP });
  }
  showMyInvitation(reply: MineReply | null): void {
    if (!reply) return;
    this.view.showMyInviteCode(reply.a);
    this.view.showMyInvitePeople(reply.b);
    if (CommonConfig.platform === QQ) this.view.showBeInvited(Boolean(reply.d));
  }

  req19003(): void {
    this.sendSocketMsg({ c: P.SHAREINVITE_SHOWINVITEPRIZES_UP });
  }
  req19005(): void {
    this.sendSocketMsg({ c: P.SHAREINVITE_SHOWBEINVITEPRIZES_UP });
  }
  showInvitationPrize(reply: PrizesReply | null): void {
    if (!reply) return;
    const { b, c } = reply;
    if (c && Object.keys(c).length) this.view.hasMasterHandle(b, c);
    else this.view.showInvitationPrize(b);
  }

  req19007(item_id: number): void {
    this.sendOnce({ c: P.SHAREINVITE_GOTPRIZES_UP, item_id });
  }
  getPrize(reply: PrizesReply | null): void {
    if (reply) this.view.showInvitationPrize(reply.b);
  }

  req19009(invite_code: string): void {
    this.sendOnce({ c: P.SHAREINVITE_ACCEPTINVITE_UP, invite_code });
  }
  acceptInvitation(reply: { invite_code: string } | null): void {
    const { platform } = CommonConfig;
    if (!reply) return;
    if (platform === WEI_XIN) this.view.updateFunc2Gp(reply.invite_code);
    else if (platform === QQ || platform === MIX) this.view.alreadyBeInvited();
  }
}
