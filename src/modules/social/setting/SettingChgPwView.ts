import { defineClass } from '#core/classes';
import type { Input } from '#engine/Input';
import type { Parts } from '#engine/parts';
import { say } from '#ui/alerts/say';
import { changePassword } from './account';
import { AccountForm } from './AccountForm';
import type { SettingChgPwSkin } from './AccountSkins';

const OK = 20020;
const CHANGED = 21117;
const MISSING = 190175;
const [OLD, NEW, AGAIN] = [20297, 20298, 190067];

export interface SettingChgPwView extends Parts<typeof SettingChgPwSkin> {}
/** The password of a registered account is changed. */
export class SettingChgPwView extends AccountForm {
  protected readonly skinFile = 'SettingChgPwSkin';

  protected get first(): Input {
    return this.oldTxt;
  }

  override initUI(): void {
    super.initUI();
    this.okBtn.msg = OK;
    this.oldTitleTxt.msg = OLD;
    this.pwTitleTxt.msg = NEW;
    this.pw2TitleTxt.msg = AGAIN;
  }
  override open(): void {
    super.open();
    this.clear();
  }

  protected missing(old: string): number {
    return old ? 0 : MISSING;
  }
  protected send(old: string, password: string, done: () => void): void {
    changePassword(old, password, done);
  }
  protected succeeded(): void {
    say(CHANGED);
    this.leave();
  }
}
defineClass('SettingChgPwView', SettingChgPwView);
