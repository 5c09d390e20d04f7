import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { ItemRendererBase } from '#core/ComponentBase';
import type { Event } from '#engine/events';
import type { ItemTap } from '#engine/List';
import type { Parts } from '#engine/parts';
import { JSUtil } from '#platform/JSUtil';
import type { AvatarCell } from '#ui/cells/AvatarCell';
import { worldlyName } from '#ui/kit/worldlyName';
import { PopUp } from '#ui/PopUp';
import { fillList } from '#ui/kit/fillList';
import { type Friend, clearAvatars, showAvatars } from './friends';
import type { TowerFriendCellSkin, TowerFriendSkin } from './FriendSkins';

/** With the world's name before it. */
export const friendName = ({ b, f }: Friend): string => worldlyName(b, f);

export interface TowerFriendCell extends Parts<typeof TowerFriendCellSkin> {}

export class TowerFriendCell extends ItemRendererBase<Friend> {
  private avatars: AvatarCell[] = [];

  constructor() {
    super('TowerFriendCellSkin');
  }

  protected override dataChanged(): void {
    clearAvatars(this.avatars);
    this.avatars = showAvatars(this.txG, [this.data], 0.66, 0);
    for (const avatar of this.avatars) avatar.showLevelTxt(false);
    this.levelTxt.text = `Lv.${this.data.d}`;
    this.nameTxt.text = friendName(this.data);
  }

  override dispose(): void {
    clearAvatars(this.avatars);
    super.dispose();
  }
}

export interface TowerFriendView extends Parts<typeof TowerFriendSkin> {}

/** The friends who stand on a floor of the tower, or in an area of the campaign. */
export class TowerFriendView extends PopUp {
  protected readonly skinFile = 'TowerFriendSkin';
  protected override readonly isBig = true;
  override initUI(): void {
    super.initUI();
    this.win.hideClickHint();
    this.friendList.addEventListener('itemTap', ({ data }: Event<ItemTap<Friend>>) => {
      const uid = data?.item.a;
      if (uid && this.isReady) App.ControllerManager.open('BaseUserInfoController', { uid });
    });
  }

  override open(friends: readonly Friend[]): void {
    super.open();
    this.friendScr.toStart();
    fillList(this.friendList, TowerFriendCell, friends);
    this.emptyAtClose(this.friendList);
  }

  override close(): void {
    super.close();
    JSUtil.hideBottomUIMenu();
  }
}
defineClass('TowerFriendView', TowerFriendView);
