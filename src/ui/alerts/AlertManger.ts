import { App } from '#core/App';
import { BaseClass } from '#core/BaseClass';
import { defineClass } from '#core/classes';
import { LayerManager } from '#core/LayerManager';
import type { PrizeVo } from '#data/PrizeVo';
import type { Box } from '#engine/Node';
import { AlertConsts } from './AlertConsts';
import { Dialog, message } from './Dialog';
import { PrizeAlert } from './PrizeAlert';
import { AlertItem, BootCampAlertItem, Toast } from './Toast';

type Recall = (() => void) | null;

/** Short notices, floating rewards and questions, from anywhere in the game. */
export class AlertManger extends BaseClass {
  private messageAlert: Toast | null = null;
  private bootCampAlert: Toast | null = null;
  private debugAlert: Toast | null = null;
  private prizeAlert: PrizeAlert | null = null;

  constructor() {
    super();
    App.TimerManager.doTimer(1000 / 30, 0, this.update, this);
  }

  show(kind: number, text: string, container?: Box, icon = ''): void {
    const home = container ?? LayerManager.UI_Message;
    if (kind === AlertConsts.SimpleAlert || kind === AlertConsts.MessageAlert)
      (this.messageAlert ??= new Toast(new AlertItem(), home)).show(text, '', container);
    else if (kind === AlertConsts.BootCampAlert)
      (this.bootCampAlert ??= new Toast(new BootCampAlertItem(), home)).show(text, icon);
    else if (kind === AlertConsts.DebugAlert) (this.debugAlert ??= new Toast(new AlertItem(), home, true)).show(text);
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
    new Dialog('AlertSkin', {
      title: message(title, 20098),
      text,
      yes: message(yes, 20020),
      no: message(no, 20021),
      onYes,
      onNo,
      owner,
      showNo,
    }).show(container);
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
    new Dialog('TowerAlertSkin', { title: message(title, 20098), text, yes: message(yes, 20020), onYes, owner }).show(
      container,
    );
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
    new Dialog('AlertLoginSkin', { title, text, yes, no, onYes, onNo, owner, showNo }, false).show(
      LayerManager.UI_Popup,
    );
  }

  closeWin(): void {}

  update(): void {
    this.prizeAlert?.update();
  }

  /** An open question of the last account must not be answered in the next one. */
  dispose(): void {
    for (const alert of [this.messageAlert, this.bootCampAlert, this.debugAlert, this.prizeAlert]) alert?.dispose();
    this.messageAlert = this.bootCampAlert = this.debugAlert = this.prizeAlert = null;
    for (const dialog of [...Dialog.open]) dialog.remove();
  }
}
defineClass('AlertManger', AlertManger);
