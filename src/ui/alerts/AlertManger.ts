import { App } from '#core/App';
import { BaseClass } from '#core/BaseClass';
import { classOf, defineClass } from '#core/classes';
import { LayerManager } from '#core/LayerManager';
import type { PrizeVo } from '#data/PrizeVo';
import type { Box, Node } from '#engine/Node';
import { AlertConsts } from './AlertConsts';
import { DescTip, SmallDescTip } from './DescTip';
import { HeroSkillTip, type SkillOfTip } from './HeroSkillTip';
import { hideHoldTip, showHoldTip } from './holdTip';
import { BootCampAlert, DebugAlert, MessageAlert } from './MessageAlert';
import { NoticeAlert } from './NoticeAlert';
import { PrizeAlert } from './PrizeAlert';
import { TowerAlert, YesOrNoAlert, YesOrNoAlertLogin, openDialogs } from './YesOrNoAlert';

type Recall = (() => void) | null;

/** What a boss's rewards are shown in: it comes with the bosses. */
interface GiftTip extends Node {
  setData(gift: object, extra: boolean): void;
  dispose(): void;
}

/** Short notices, floating rewards, questions and the tips under a resting finger, from anywhere in the game. */
export class AlertManger extends BaseClass {
  private messageAlert: MessageAlert | null = null;
  private bootCampAlert: BootCampAlert | null = null;
  private debugAlert: DebugAlert | null = null;
  private noticeAlert: NoticeAlert | null = null;
  private prizeAlert: PrizeAlert | null = null;
  private heroSkillTip: HeroSkillTip | null = null;
  private descTip: DescTip | null = null;
  private smallDescTip: SmallDescTip | null = null;
  private bossGiftPreTip: GiftTip | null = null;

  constructor() {
    super();
    App.TimerManager.doTimer(1000 / 30, 0, this.update, this);
  }

  /** `icon`: of the notices that have one. */
  show(kind: number, text: string, container?: Box, icon = ''): void {
    if (!text) return; // before the login there are no texts
    const home = container ?? LayerManager.UI_Message;
    if (kind === AlertConsts.SimpleAlert || kind === AlertConsts.MessageAlert)
      (this.messageAlert ??= new MessageAlert(home)).show(text, '', container);
    else if (kind === AlertConsts.NoticeAlert) (this.noticeAlert ??= new NoticeAlert(home)).show(text);
    else if (kind === AlertConsts.DebugAlert) (this.debugAlert ??= new DebugAlert(home)).show(text);
    else if (kind === AlertConsts.BootCampAlert) (this.bootCampAlert ??= new BootCampAlert(home)).show(text, icon);
  }

  /** A window opens: what was said just before can be read beside it. */
  makeWay(): void {
    this.messageAlert?.makeWay();
    this.bootCampAlert?.makeWay();
  }

  showPrize(vo: PrizeVo, container?: Box): void {
    (this.prizeAlert ??= new PrizeAlert(LayerManager.UI_Message)).show(vo, container);
  }

  showWin(
    title: string,
    text: string,
    _flag = false,
    onYes: Recall = null,
    onNo: Recall = null,
    owner: unknown = null,
    showNo = true,
    yes = '',
    no = '',
    container: Box = LayerManager.UI_Popup,
  ): void {
    new YesOrNoAlert({ title, text, yes, no, onYes, onNo, owner, showNo }).show(container);
  }

  showTower(
    title: string,
    text: string,
    _flag = false,
    onYes: Recall = null,
    owner: unknown = null,
    yes = '',
    container: Box = LayerManager.UI_Popup,
  ): void {
    // Its one button has one meaning, whichever way the player leaves it.
    new TowerAlert({ title, text, yes, onYes, onNo: onYes, owner }).show(container);
  }

  /** Before the game's texts have come: all of them are given. */
  showWinForLogin(
    title: string,
    text: string,
    _flag = false,
    yes = '',
    no = '',
    onYes: Recall = null,
    onNo: Recall = null,
    owner: unknown = null,
    showNo = true,
  ): void {
    new YesOrNoAlertLogin({ title, text, yes, no, onYes, onNo, owner, showNo }).show(LayerManager.UI_Popup);
  }

  /** Takes a question back: nobody has to answer it any more. */
  closeWin(text: string): void {
    for (const dialog of [...openDialogs]) if (dialog.txt.text === text) dialog.remove();
  }

  /** Its lower edge stands at the point. `lockText`, or else the level or tier that opens the skill, tells of its lock. */
  showSkillTip(
    skill: SkillOfTip,
    locked: boolean,
    x = 0,
    y = 0,
    container: Box = LayerManager.UI_Tips,
    lockText?: string | null,
    level?: number | null,
  ): void {
    const tip = (this.heroSkillTip ??= new HeroSkillTip());
    tip.setData(skill, locked, lockText, level);
    tip.show(x, y, container);
  }
  hideSkillTip(): void {
    this.heroSkillTip?.hide();
  }
  quickhideSkillTip(): void {
    this.heroSkillTip?.dispose();
  }

  /** Its lower left corner stands at the point. */
  showDescTip(text: string, x = 0, y = 0, container: Box = LayerManager.UI_Tips): void {
    const tip = (this.descTip ??= new DescTip());
    tip.setData(text);
    showHoldTip(tip, x, y, container);
  }
  hideDescTip(): void {
    hideHoldTip(this.descTip);
  }
  showSmallDescTip(text: string, x = 0, y = 0, container: Box = LayerManager.UI_Tips): void {
    const tip = (this.smallDescTip ??= new SmallDescTip());
    tip.setData(text);
    showHoldTip(tip, x, y, container);
  }
  hideSmallDescTip(): void {
    hideHoldTip(this.smallDescTip);
  }

  showBossGiftTip(gift: object, x = 0, y = 0, extra = false, container: Box = LayerManager.UI_Tips): void {
    const BossGiftPreTip = classOf('BossGiftPreTip');
    if (!BossGiftPreTip) return;
    const tip = (this.bossGiftPreTip ??= new BossGiftPreTip());
    tip.setData(gift, extra);
    showHoldTip(tip, x, y, container);
  }
  hideBossGiftTip(): void {
    hideHoldTip(this.bossGiftPreTip);
    this.bossGiftPreTip?.dispose();
  }

  update(): void {
    this.prizeAlert?.update();
  }

  /** An open question of the last account must not be answered in the next one. */
  dispose(): void {
    for (const alert of [this.messageAlert, this.bootCampAlert, this.debugAlert, this.prizeAlert]) alert?.dispose();
    this.messageAlert = this.bootCampAlert = this.debugAlert = this.prizeAlert = null;
    for (const dialog of [...openDialogs]) dialog.remove();
  }
}
defineClass('AlertManger', AlertManger);
