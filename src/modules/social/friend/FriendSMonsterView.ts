import { messageWith } from '#data/messageWith';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { BattleTypeCons as Battle } from '#data/enums';
import { PrizeParser } from '#data/PrizeParser';
import { BaseSceneList } from '#data/tables';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { FoeWindow } from './FoeWindow';
import { challenge } from './friendFights';
import type { FriendSmonsterSkin } from './FriendPopUpSkins';
import type { FoeReply } from './replies';

export interface FriendSMonsterView extends Parts<typeof FriendSmonsterSkin> {}

/** The little monster that was found in place of a boss. */
export class FriendSMonsterView extends FoeWindow {
  protected readonly skinFile = 'FriendSmonsterSkin';
  private scene = 0;

  override initUI(): void {
    super.initUI();
    this.prizeTxt.text = messageWith(words.bossRewards201176, '');
  }

  protected get finder(): number | string {
    return GlobalData.selfRoleVo.uid;
  }

  protected draw({ f = 0, g, h = 0 }: FoeReply): void {
    const foe = this.drawFoe(f);
    this.scene = foe?.scene_id ?? 0;
    if (!foe) return;
    this.drawHealth(Number(g) ? foe.hp_max : h, foe.hp_max);
    this.cellC.rewards = PrizeParser.parse(BaseSceneList.getInfo(f)?.prizes).slice(0, 1);
  }

  protected fight(): void {
    const { f: boss_id } = this.foe;
    if (boss_id && this.mayFight()) challenge(Battle.FRIEND_SMALL_MONSTER, { boss_id, scene_id: this.scene });
  }
}
defineClass('FriendSMonsterView', FriendSMonsterView);
