/*
 * Shared frame of the windows in which a foe is looked at and fought. `open` hands the reply to
 * `show`, which keeps it, fills in stamina and time, and leaves the rest to the subclass's `draw`;
 * later replies can go through `show` again. Subclasses say who found the foe and how the fight
 * starts, and should call `mayFight` before it.
 */
import { GlobalData } from '#core/GlobalData';
import { BaseRoleList } from '#data/tables';
import * as words from '#data/words';
import type { Button } from '#engine/Button';
import type { Group } from '#engine/Group';
import type { Label } from '#engine/Label';
import type { ProgressBar } from '#engine/ProgressBar';
import { BattleUtils } from '#modules/battle/api';
import { ProtocolType } from '#net/ProtocolType';
import { enemyHead } from '#ui/cells/enemyHead';
import { PopUp } from '#ui/PopUp';
import type { FriendController } from './FriendController';
import { foeOf, hasStamina } from './friendFights';
import { FriendUtil } from './FriendUtil';
import type { FoeReply } from './replies';

/** Who waits in the clearing: his face, his health, the player's stamina and the time that is left. */
export abstract class FoeWindow extends PopUp<FriendController> {
  /**
   * `declare` gives these parts a type without creating fields, which could overwrite with
   * undefined what the skin has put there.
   */
  declare lineupC: Group;
  declare hpPro: ProgressBar;
  declare energyTxt: Label;
  declare timeTitleTxt: Label;
  declare timeTxt: Label;
  declare fightBtn: Button;
  protected foe: FoeReply = { d: 0, e: 0 };

  override initUI(): void {
    super.initUI();
    this.timeTitleTxt.msg = words.timeLeft23032;
    this.fightBtn.msg = words.toBattle190031;
    this.whenReady(this.fightBtn, () => this.fight());
  }

  override open(foe: FoeReply): void {
    super.open();
    this.whileOpen.add(() => GlobalData.cacheGroupChildren(this.lineupC));
    this.show(foe);
    this.whileOpen.renewal(this.ask);
    this.whileOpen.message(`${ProtocolType.FRIEND_SHOWFRIENDBOSS_DOWN}MSG_ERR`, () => this.leaveAtOnce());
  }
  show(foe: FoeReply): void {
    this.foe = foe;
    this.energyTxt.text = String(foe.d);
    this.countDown(this.timeTxt, foe.e);
    // Comes before `draw` because `drawFoe` only adds a head; without it, each new reply would put
    // another one beside the last.
    GlobalData.cacheGroupChildren(this.lineupC);
    this.draw(foe);
  }
  protected ask(): void {
    this.proxy.lookAtFoe(this.finder);
  }
  /** Who has found him. */
  protected abstract readonly finder: number | string;
  protected abstract draw(foe: FoeReply): void;

  /** Draws the one who stands alone in a scene; undefined when nobody does. */
  protected drawFoe(scene: number): ReturnType<typeof foeOf> {
    const foe = foeOf(scene);
    // The foe is returned even when his role has no row and no head is drawn, so callers can still
    // show his health.
    if (foe && BaseRoleList.getInfo(foe.role_id)) this.lineupC.addChild(enemyHead(foe.role_id, foe.role_level, 1.2));
    return foe;
  }
  protected drawHealth(left: number, most: number): void {
    this.hpPro.maximum = most;
    this.hpPro.value = left;
  }

  protected abstract fight(): void;
  /** False when the player is too tired. */
  protected mayFight(isSwept = false): boolean {
    // A refusal leaves both flags as they were. Otherwise both are set for each fight, so a sweep
    // doesn't mark the ordinary fight after it.
    if (!hasStamina(this.foe.d)) return false;
    FriendUtil.isMyBoss = false;
    BattleUtils.isSaodang = isSwept;
    return true;
  }
}
