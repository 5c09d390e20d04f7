import { App } from '#core/App';
import { BaseProxy } from '#core/BaseProxy';
import { ViewConst } from '#data/ViewConst';
import { ProtocolType } from '#net/ProtocolType';
import type { FriendController } from './FriendController';
import { FriendUtil } from './FriendUtil';
import type { FriendView } from './FriendView';
import type {
  BlockedRecord,
  DoneReply,
  FoeReply,
  FoundReply,
  FriendsReply,
  HurtRow,
  PersonRecord,
  SearchReply,
} from './replies';

/** What can be done with a friend, or with somebody who asks. */
export const [ACCEPT, REFUSE, PART, CLAIM_HEART, GIVE_HEART] = [1, 2, 3, 4, 5] as const;
/** Of the damage rankings, that of friends' bosses. */
const FRIENDS = 3;

type Id = number | string;

export class FriendProxy extends BaseProxy {
  declare readonly _controller: FriendController;

  constructor(controller: FriendController) {
    super(controller);
    const P = ProtocolType;
    this.granted(P.FRIEND_SHOW_DOWN, this.showDown);
    this.granted(P.FRIEND_RECOMMEND_DOWN, this.recommendDown);
    this.granted(P.FRIEND_APPLYFRIEND_DOWN, this.applyFriendDown);
    this.granted(P.FRIEND_SHOWAPPLY_DOWN, this.applyListDown);
    this.granted(P.FRIEND_SHOWSEARCH_DOWN, this.friendHelpDown);
    this.granted(P.FRIEND_OPERATION_DOWN, this.friendOpDown);
    this.granted(P.FRIEND_ONEKEYCLAIMSEND_DOWN, this.onekeyDown);
    this.granted(P.FRIEND_REMOVEAPPLY_DOWN, this.removeAllApplyDown);
    this.granted(P.FRIEND_SEARCH_DOWN, this.searchHelpDown);
    this.granted(P.FRIEND_APPLY_DOWN, this.applyFriendDown2);
    this.granted(P.FRIEND_SHOWFRIENDBOSS_DOWN, this.showFriendBossDown);
    this.granted(P.FRIEND_HURTSTATS_DOWN, this.hurtRankDown);
    this.granted(P.CHAT_BLACKLISTS_DOWN, this.showBlackList);
    this.granted(P.CHAT_REMOVEBLACKLIST_DOWN, this.removeBlackList);
  }

  private get view(): FriendView {
    return this._controller.getView();
  }

  // Friends and those who may become some

  reqShow(): void {
    this.sendSocketMsg({ c: ProtocolType.FRIEND_SHOW_UP });
  }
  showDown(reply: FriendsReply): void {
    // A friend may have done something while the screen still loads. It asks when it opens.
    if (this.view.isInit()) this.view.showDown(reply);
  }
  reqRecommend(page: number): void {
    this.sendSocketMsg({ c: ProtocolType.FRIEND_RECOMMEND_UP, p: page });
  }
  recommendDown(reply: FoundReply): void {
    this.view.recommendDown(reply);
  }
  reqApplyFriend(ucid: number): void {
    this.sendOnce({ c: ProtocolType.FRIEND_APPLYFRIEND_UP, ucid });
  }
  applyFriendDown(reply: { a: Id }): void {
    this.view.applyFriendDown(reply);
  }
  applyFriendUp2(fuid: Id): void {
    this.sendOnce({ c: ProtocolType.FRIEND_APPLY_UP, fuid });
  }
  applyFriendDown2(reply: { a: Id }): void {
    this.view.applyFriendDown2(reply);
  }
  getApplyList(): void {
    this.sendSocketMsg({ c: ProtocolType.FRIEND_SHOWAPPLY_UP });
  }
  applyListDown(people: PersonRecord[]): void {
    this.view.showApplyList(people);
  }
  removeAllApplyUp(): void {
    this.sendOnce({ c: ProtocolType.FRIEND_REMOVEAPPLY_UP });
  }
  removeAllApplyDown({ ok }: { ok: number }): void {
    if (Number(ok) === 1) this.view.removeAllApplyDown();
  }
  reqFriendOp(ty: number, fuid: Id): void {
    this.sendOnce({ c: ProtocolType.FRIEND_OPERATION_UP, ty, fuid });
  }
  friendOpDown(reply: DoneReply): void {
    this.view.friendOpDown(reply);
  }
  /** Takes all hearts, and gives one to everybody. */
  onekeyUp(): void {
    this.sendOnce({ c: ProtocolType.FRIEND_ONEKEYCLAIMSEND_UP });
  }
  onekeyDown({ ok }: { ok: number }): void {
    if (Number(ok) === 1) this.reqShow();
  }

  // Bosses

  getFriendHelp(): void {
    this.sendSocketMsg({ c: ProtocolType.FRIEND_SHOWSEARCH_UP });
  }
  friendHelpDown(reply: SearchReply): void {
    if (this.view.isInit()) this.view.friendHelpDown(reply, false);
  }
  getSearchHelp(): void {
    this.sendOnce({ c: ProtocolType.FRIEND_SEARCH_UP });
  }
  searchHelpDown(reply: SearchReply): void {
    this.view.friendHelpDown(reply, true);
  }
  hurtRankUp(): void {
    this.sendSocketMsg({ c: ProtocolType.FRIEND_HURTSTATS_UP, type: FRIENDS });
  }
  hurtRankDown(rows: HurtRow[]): void {
    App.ViewManager.open(ViewConst.BossHurtRankView, rows);
  }
  private opensFoe = false;
  /** A friend's boss; under the player's own id, their little monster. */
  showFriendBossUp(uid: Id): void {
    this.opensFoe = true;
    this.lookAtFoe(uid);
  }
  /** The same for a window that is open: it doesn't come back once it is closed. */
  lookAtFoe(uid: Id): void {
    this.sendSocketMsg({ c: ProtocolType.FRIEND_SHOWFRIENDBOSS_UP, uid });
  }
  showFriendBossDown(foe: FoeReply): void {
    const { FriendBossView, FriendSMonsterView } = ViewConst;
    const window = FriendUtil.isSmallMonster ? FriendSMonsterView : FriendBossView;
    const shown = App.ViewManager.isShow(window) ? App.ViewManager.getView(window) : null;
    if (shown?.isInit()) return shown.show(foe);
    if (!this.opensFoe) return;
    this.opensFoe = false;
    if (FriendUtil.isSmallMonster) App.SoundManager.playEffect('common_1_mp3');
    App.ViewManager.open(window, foe);
  }

  // The block list

  req11409(): void {
    this.sendSocketMsg({ c: ProtocolType.CHAT_BLACKLISTS_UP });
  }
  showBlackList(people: BlockedRecord[]): void {
    this.view.showBlackList(people);
  }
  req11411(uid: Id): void {
    this.sendOnce({ c: ProtocolType.CHAT_REMOVEBLACKLIST_UP, a: uid });
  }
  removeBlackList(reply: { a: Id }): void {
    this.view.removeBlackList(reply);
  }
}
