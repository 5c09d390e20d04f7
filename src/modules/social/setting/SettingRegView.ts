import { App } from '#core/App';
import { defineClass, peerOf } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import * as words from '#data/words';
import type { Input } from '#engine/Input';
import type { Parts } from '#engine/parts';
import { say } from '#ui/alerts/say';
import { register } from './account';
import { AccountForm } from './AccountForm';
import type { SettingRegSkin } from './AccountSkins';
import type { SettingProxy } from './SettingProxy';

export interface SettingRegView extends Parts<typeof SettingRegSkin> {}
/** A guest's account gets a name and a password, so that it can be reached from other devices. */
export class SettingRegView extends AccountForm {
  protected readonly skinFile = 'SettingRegSkin';

  protected get first(): Input {
    return this.nameTxt;
  }

  override initUI(): void {
    super.initUI();
    this.okBtn.msg = words.register20303;
    this.nameTitleTxt.msg = words.accountName414101;
    this.pwTitleTxt.msg = words.password414102;
    this.pw2TitleTxt.msg = words.repeatPassword190067;
  }

  protected missing(...texts: string[]): number {
    return texts.every(Boolean) ? 0 : words.pleaseFillInEvery190177;
  }
  protected send(user: string, password: string, done: () => void): void {
    register(user, password, done);
  }
  protected succeeded(): void {
    say(words.youreRegistered20028);
    // Where the settings have closed there is nothing to draw.
    (this._controller?.proxy as SettingProxy | undefined)?.panel?.updateReg();
    super.leave();
  }

  /** Whoever was sent here by a list goes back to it. */
  protected override leave(): void {
    super.leave(() => {
      if (GlobalData.isAchievementLeave) App.ControllerManager.close('SettingController');
      peerOf('MissionUtil').reOpenAchievementView?.();
    });
  }
}
defineClass('SettingRegView', SettingRegView);
