/*
 * Shows a boss found by a friend and lets the player fight him in person or by a sweep. While the
 * window is open it keeps asking for his state, and both kinds of fight use the boss id from the
 * latest reply. Scene and maximum health come from the search table.
 */
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { BattleTypeCons as Battle } from '#data/enums';
import { BaseFriendSearchList } from '#data/tables';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { say } from '#ui/alerts/say';
import { FoeWindow } from './FoeWindow';
import { challenge } from './friendFights';
import type { FriendBossViewSkin } from './FriendPopUpSkins';
import { FriendUtil } from './FriendUtil';
import type { FoeReply } from './replies';

const SWEEPS_FROM_VIP = 1;
const ASK_AGAIN = 5000;

export interface FriendBossView extends Parts<typeof FriendBossViewSkin> {}

/** The boss that a friend has found. */
export class FriendBossView extends FoeWindow {
  protected readonly skinFile = 'FriendBossViewSkin';
  private scene = 0;

  override initUI(): void {
    super.initUI();
    this.whenReady(this.sweepBtn, this.sweep);
  }

  override open(foe: FoeReply): void {
    super.open(foe);
    // Others strike him, too.
    this.whileOpen.timer(ASK_AGAIN, 0, this.ask);
  }

  protected get finder(): number | string {
    return FriendUtil.friendData.uid ?? 0;
  }

  protected draw({ b, c }: FoeReply): void {
    const row = BaseFriendSearchList.getInfo(b ?? 0);
    const foe = row && this.drawFoe(row.scene_id);
    // Kept for `fight`; it is 0 when the table or the scene has no foe.
    this.scene = foe?.scene_id ?? 0;
    if (foe && row) this.drawHealth(c ?? 0, row.hp_max);
  }

  protected fight(): void {
    const { a: boss_id, b, c: hp } = this.foe;
    // The id is checked first, so that without a boss the flags shared between fights stay
    // untouched.
    if (!boss_id || !this.mayFight()) return;
    const maxHp = BaseFriendSearchList.getInfo(b ?? 0)?.hp_max;
    challenge(Battle.VS_FRIEND_BOSS, { boss_id, hp, maxHp, scene_id: this.scene });
  }

  /** Fought at once and unseen, with the line-up that is kept. */
  private sweep(): void {
    const { a: boss_id } = this.foe;
    // The VIP hint appears only while there is stamina. At 0 the decision falls to `mayFight`.
    if (GlobalData.selfRoleVo.vip < SWEEPS_FROM_VIP && this.foe.d > 0) {
      say(words.reachVipToUse20109, SWEEPS_FROM_VIP);
      return;
    }
    if (boss_id && this.mayFight(true))
      challenge(Battle.VS_FRIEND_BOSS, { boss_id }, { isNext: true, isSaodang: true });
  }

  /** Somebody else may have beaten him meanwhile. */
  protected override leaveAtOnce(): void {
    // FoeWindow calls this when the server answers the look at the boss with an error, so the
    // current state is asked for before leaving.
    this.proxy.reqShow();
    super.leaveAtOnce();
  }
}
defineClass('FriendBossView', FriendBossView);
