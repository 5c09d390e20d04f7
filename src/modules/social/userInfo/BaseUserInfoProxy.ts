import { App } from '#core/App';
import type { BaseController } from '#core/BaseController';
import { BaseProxy } from '#core/BaseProxy';
import { GlobalData } from '#core/GlobalData';
import { GameEvent } from '#data/GameEvent';
import type { ProfileReply } from '#data/RoleInfoVo';
import type { Key } from '#data/tables/table';
import * as words from '#data/words';
import { HeroLook } from '#modules/social/api';
import { ProtocolType as P } from '#net/ProtocolType';
import { say } from '#ui/alerts/say';
import type { BaseUserInfoMainView } from './BaseUserInfoMainView';

/** What the server tells of a player. */
export type Person = NonNullable<ProfileReply['a']>;

/** Of a friendship: who the other one is, and what was done. */
export interface FriendDone {
  a: Key;
  b?: number;
}

/** The talk about another player with the server. */
export class BaseUserInfoProxy extends BaseProxy {
  private readonly heroLook = new HeroLook(this);

  constructor(
    controller: BaseController,
    private panel: BaseUserInfoMainView | null,
  ) {
    super(controller);
    this.granted(P.USER_INFO_DOWN, this.back10234);
    this.granted(P.FRIEND_APPLY_DOWN, this.back11616);
    this.granted(P.FRIEND_OPERATION_DOWN, this.friendOpDown);
    this.granted(P.CHAT_ADDBLACKLIST_DOWN, this.addBlackList);
  }

  req10233(uid: Key): void {
    this.sendSocketMsg({ c: P.USER_INFO_UP, uid });
  }
  req10211(urid: Key, uid: Key): void {
    this.heroLook.ask(urid, uid);
  }
  req11615(fuid: Key): boolean {
    return this.sendOnce({ c: P.FRIEND_APPLY_UP, fuid });
  }
  reqFriendOp(ty: number, fuid: Key): boolean {
    return this.sendOnce({ c: P.FRIEND_OPERATION_UP, ty, fuid });
  }
  req11407(uid: Key, dist_id: number): void {
    this.sendOnce({ c: P.CHAT_ADDBLACKLIST_UP, a: uid, b: dist_id });
  }

  private back10234(person: Person): void {
    this.panel?.updateData(person);
  }
  private back11616(reply: FriendDone): void {
    this.panel?.updateFriend(reply);
  }
  private friendOpDown(reply: FriendDone): void {
    this.panel?.friendOpDown(reply);
  }
  private addBlackList({ a }: FriendDone): void {
    say(words.playerBlocked190455);
    App.ControllerManager.close(this._controller.name);
    GlobalData.blockChatCacheData?.push(a);
    App.SendEvent.dispatchEventWith(GameEvent.BLACKLIST_CHANGE);
  }

  override destroy(): void {
    this.panel = null;
    super.destroy();
  }
}
