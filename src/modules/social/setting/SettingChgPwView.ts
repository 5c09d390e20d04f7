import { defineClass } from '#core/classes';
import * as words from '#data/words';
import type { Input } from '#engine/Input';
import type { Parts } from '#engine/parts';
import { say } from '#ui/alerts/say';
import { changePassword } from './account';
import { AccountForm } from './AccountForm';
import type { SettingChgPwSkin } from './AccountSkins';

export interface SettingChgPwView extends Parts<typeof SettingChgPwSkin> {}
/** The password of a registered account is changed. */
export class SettingChgPwView extends AccountForm {
  protected readonly skinFile = 'SettingChgPwSkin';

  protected get first(): Input {
    return this.oldTxt;
  }

  override initUI(): void {
    super.initUI();
    this.okBtn.msg = words.ok20020;
    this.oldTitleTxt.msg = words.oldPassword20297;
    this.pwTitleTxt.msg = words.newPassword20298;
    this.pw2TitleTxt.msg = words.repeatPassword190067;
  }
  override open(): void {
    super.open();
    this.clear();
  }

  protected missing(old: string): number {
    return old ? 0 : words.enterYourCurrentPassword190175;
  }
  protected send(old: string, password: string, done: () => void): void {
    changePassword(old, password, done);
  }
  protected succeeded(): void {
    say(words.passwordChanged21117);
    this.leave();
  }
}
defineClass('SettingChgPwView', SettingChgPwView);
