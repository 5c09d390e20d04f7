import { onHold } from '#core/taps';
import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { BaseMessagesList } from '#data/BaseMessagesList';
import * as words from '#data/words';
import type { Node } from '#engine/Node';
import type { Parts } from '#engine/parts';
import { duel, lookAtBoss } from './friendFights';
import type { FriendListItemSkin } from './FriendRowSkins';
import { CLAIM_HEART, GIVE_HEART } from './FriendProxy';
import { PersonRow } from './PersonRow';
import type { FriendListVO } from './records';

const MOST = 10;
const ONLINE = { color: '#00ff00', outline: 2 };
const AWAY = { color: '#5c5d81', outline: 0 };
const [SHAKE, PAUSE] = [5, 2000];

/** The sign for how close two friends are: 1 to 4. */
export const tierOf = (closeness: number): number =>
  closeness >= MOST ? 4 : closeness > 6 ? 3 : closeness > 3 ? 2 : 1;

export interface FriendListItem extends Parts<typeof FriendListItemSkin> {}

/** A friend: hearts, their boss, and duels. */
export class FriendListItem extends PersonRow<FriendListVO> {
  constructor() {
    super('FriendListItemSkin');
    onHold(this.closeImg, (isHeld) => (this.closeTipGroup.visible = isHeld));
  }

  protected override get profile(): object {
    return { isFriend: true };
  }

  protected override dataChanged(): void {
    super.dataChanged();
    const { closeness, isOnline, lastOfflineTime, friendBossId, friendHeart, isGive } = this.data;
    const sign = `friend_atlas_json.haoyou_closeness${tierOf(closeness)}`;
    this.closeImg.source = this.closeTipImg.source = sign;
    this.closeTipGroup.visible = false;
    this.closeTxt.text = `${BaseMessagesList.getMessage(words.closeness190437)}${closeness}/${MOST}`;
    Object.assign(this.onlineTxt, isOnline ? ONLINE : AWAY);
    this.onlineTxt.text = isOnline
      ? BaseMessagesList.getMessage(words.online21163)
      : App.DateUtils.getFormatBySecond(Math.max(0, App.getServerTime() - lastOfflineTime), 4);
    App.EffectUtils.stopObjShake(this.bossBtn);
    this.bossBtn.visible = friendBossId > 0;
    if (this.bossBtn.visible) App.EffectUtils.startObjShake(this.bossBtn, SHAKE, PAUSE);
    this.getBtn.visible = friendHeart > 0;
    this.getBtn.icon = `friend_atlas_json.haoyou_js${friendHeart === 2 ? '_gray' : ''}`;
    this.giveBtn.icon = `friend_atlas_json.haoyou_zs${isGive ? '_gray' : ''}`;
  }

  protected tapped(part: Node): boolean {
    const { bossBtn, fightBtn, getBtn, giveBtn, closeImg, data, proxy } = this;
    if (bossBtn.contains(part)) lookAtBoss(data);
    else if (fightBtn.contains(part)) duel(data.uid);
    else if (getBtn.contains(part)) proxy?.reqFriendOp(CLAIM_HEART, data.uid);
    else if (giveBtn.contains(part)) proxy?.reqFriendOp(GIVE_HEART, data.uid);
    else return part === closeImg;
    return true;
  }

  override dispose(): void {
    App.EffectUtils.stopObjShake(this.bossBtn);
    super.dispose();
  }
}
defineClass('FriendListItem', FriendListItem);
