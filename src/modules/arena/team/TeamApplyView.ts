/*
 * Shows the applications to the player's team and passes the server's answer on to the rows. The
 * count and the applicants are handed to the base class separately, and an answer that comes while
 * the view isn't showing is dropped.
 */
import { defineClass } from '#core/classes';
import { ArenaUtil } from '#modules/arena/api';
import { GuestsView } from './GuestsView';
import type { Applications } from './replies';
import { TeamApplyItem } from './TeamApplyItem';

/** Who wants to come into the player's team. */
export class TeamApplyView extends GuestsView {
  protected readonly skinFile = 'TeamApplySkin';
  protected readonly rowClass = TeamApplyItem;

  override initUI(): void {
    super.initUI();
    // The 0 names no applicant, while a row sends 1 or 2 with a uid.
    this.whenReady(this.refuseBtn, () => this.proxy.reqHanderApplyPlayer(0));
  }

  get applyNum(): number {
    return this.count;
  }
  protected get known(): number {
    return ArenaUtil.applyNumber;
  }
  protected ask(): void {
    this.proxy.reqShowMyApplyUP();
  }

  showAllApply({ a: count, c }: Applications): void {
    if (!this.isShow()) return;
    this.showCount(Number(count) || 0);
    // The rows read these longer names: what comes as ab is the playerUID that TeamApplyItem sends
    // back with its answer.
    this.showGuests(
      Object.values(c ?? []).map((one) => ({
        playerlevel: one.aa,
        playerUID: one.ab,
        teamComat: one.ac,
        playerNickName: one.ad,
        txid: one.ae,
        TeamInfo: one.tg,
        petID: one.th,
      })),
    );
  }

  /** Dots elsewhere follow the answers that were given. */
  protected override leaveAtOnce(): void {
    if (ArenaUtil.isCaptain) this.ask();
    super.leaveAtOnce();
  }
}
defineClass('TeamApplyView', TeamApplyView);
