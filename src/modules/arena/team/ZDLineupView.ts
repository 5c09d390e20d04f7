/*
 * Lets the player arrange three members and then either saves that order as the team's defence or
 * starts a fight with it. Opening stores the argument, builds fresh rows and asks the server for
 * the members; setZDteam fills the rows when the reply is handed over. The rows' arrows arrive as
 * messages and change which row carries which number. Saving reads the order back through those
 * numbers, so it sends nothing before three members are known.
 */
import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { LocalStorageConst } from '#data/enums';
import { EventConst } from '#data/EventConst';
import { GameEvent } from '#data/GameEvent';
import { ViewConst } from '#data/ViewConst';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { ArenaUtil, MatchSkip, moveRow, stackRows } from '#modules/arena/api';
import type { ArenaControl } from '#modules/arena/ArenaControl';
import type { ZDLineupSkin } from '#modules/arena/TeamSkins';
import { BattleUtils } from '#modules/battle/api';
import { PopUp } from '#ui/PopUp';
import type { TeamOrder } from './replies';
import { ZDLineupItem } from './ZDLineupItem';

/**
 * ZDRecordItem opens this window with a literal 3, so these values must stay in step with it.
 */
const [DEFENCE, CHALLENGE, REVENGE] = [1, 2, 3] as const;
/**
 * Both the first stacking and the later moves take this gap, so one change covers the two.
 */
const GAP = 12;
const SLIDE = 1000;

interface OrderArg {
  /** 1 the team's defence, 2 a challenge, 3 a revenge. */
  type: typeof DEFENCE | typeof CHALLENGE | typeof REVENGE;
  /** Who is challenged. */
  teamID?: number | string;
}

export interface ZDLineupView extends Parts<typeof ZDLineupSkin> {}

/** The order in which the members fight, when they defend and when they attack. */
export class ZDLineupView extends PopUp<ArenaControl> {
  static override readonly art = ['arena', 'petlineup'];
  protected readonly skinFile = 'ZDLineupSkin';
  protected override readonly isBig = true;
  /**
   * Replaced at each opening; saveHandler reads it later to decide which request to send.
   */
  private arg: OrderArg = { type: DEFENCE };
  private rows: ZDLineupItem[] = [];
  private skip!: MatchSkip;

  override initUI(): void {
    super.initUI();
    this.skip = new MatchSkip(this.skipBtn, LocalStorageConst.BATTLESKIP_ARENA_ZUDUI);
    this.onTap(this.skipBtn, this.skipHandler, 0);
    this.whenReady(this.saveBtn, this.saveHandler);
    this.whenReady(this.alterNameBtn, () => App.ViewManager.open(ViewConst.ZDAlterNameView));
  }

  override open(arg: OrderArg): void {
    super.open();
    this.arg = arg;
    ArenaUtil.type2 = arg.type;
    const isChallenge = arg.type === CHALLENGE;
    this.nameTxt.text = ArenaUtil.zuduiShowData?.e ?? '';
    this.saveBtn.msg = arg.type === DEFENCE ? words.save21298 : words.challenge20041;
    this.alterNameBtn.visible = !isChallenge && ArenaUtil.isCaptain;
    this.skipBtn.visible = isChallenge;
    this.skip.open(isChallenge);
    const { whileOpen } = this;
    const rows = [1, 2, 3].map((num) => new ZDLineupItem(num));
    this.rows = stackRows(this.listC, rows, whileOpen, GAP);
    whileOpen.message(EventConst.MOVE_UP, this.moveUp);
    whileOpen.message(EventConst.MOVE_DOWN, this.moveDown);
    // What was asked for before has got lost with the line.
    whileOpen.event(GameEvent.RECONNECT_SUCCESS, () => this.uids || this.ask());
    this.ask();
  }
  private ask(): void {
    this.proxy.reqShowPlayTeamUp();
  }

  /** Whoever has no heroes keeps their place in the order, too. */
  setZDteam({ b }: TeamOrder): void {
    // With fewer than three members the remaining rows are left alone, so their memberUID stays 0
    // and uids stays empty.
    const members = Object.values(b);
    this.rows.forEach((row, at) => {
      const member = members[at];
      if (member) row.showTeamInfo(member);
    });
  }
  updateTeamName(name: string): void {
    this.nameTxt.text = name;
  }

  getItemByNum(num: number): ZDLineupItem | undefined {
    return this.rows.find((row) => row.num === num);
  }
  moveDown(num: number): void {
    moveRow(this.rows, num, 1, GAP, SLIDE);
  }
  moveUp(num: number): void {
    moveRow(this.rows, num, -1, GAP, SLIDE);
  }

  /** The members in their order; nothing before all three are known. */
  private get uids(): string {
    // Goes by the row's current number, not by its place in the array. Rows 1, 2 and 3 with
    // members 7, 8 and 9 give "7_8_9"; if one of them is still 0, the result is an empty string.
    const uids = [1, 2, 3].map((num) => this.getItemByNum(num)?.memberUID);
    return uids.every(Boolean) ? uids.join('_') : '';
  }

  skipHandler(): void {
    this.skip.toggle();
  }
  saveHandler(): void {
    const { uids, arg } = this;
    const { proxy } = this;
    // Tapped too early, the button repeats the question instead of sending an incomplete order.
    if (!uids) this.ask();
    else if (arg.type === DEFENCE) proxy.reqSetZDZhenrongUp(uids);
    else {
      if (arg.type === CHALLENGE) this.skip.store();
      // The flag is shared with the battle module, so a revenge sets it to false rather than
      // keeping the value of an earlier challenge.
      BattleUtils.isSaodang = arg.type === CHALLENGE && this.skip.isSkip;
      // A challenge names its rival in the argument, a revenge takes the team that ZDRecordItem
      // left in ArenaUtil before opening this window.
      proxy.reqFightingUp(uids, arg.type === CHALLENGE ? (arg.teamID ?? 0) : ArenaUtil.enemyTeamID);
    }
  }
}
defineClass('ZDLineupView', ZDLineupView);
