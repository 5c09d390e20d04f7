import { GlobalData } from '#core/GlobalData';
import { App } from '#core/App';
import * as words from '#data/words';
import type { Button } from '#engine/Button';
import type { Input } from '#engine/Input';
import { JSUtil } from '#platform/JSUtil';
import { say } from '#ui/alerts/say';
import { PopUp } from '#ui/PopUp';

const SHORTEST = 6;

/** A small form with a new password that is written twice. */
export abstract class AccountForm extends PopUp {
  declare cancelBtn: Button;
  declare okBtn: Button;
  declare pwTxt: Input;
  declare pw2Txt: Input;
  /** What stands above the passwords. */
  protected abstract get first(): Input;

  override initUI(): void {
    super.initUI();
    this.cancelBtn.msg = words.cancel20021;
    this.whenReady(this.cancelBtn, () => this.leave());
    this.whenReady(this.okBtn, () => this.confirm());
  }

  /** The message for what is missing, if anything is. */
  protected abstract missing(first: string, password: string, again: string): number;
  protected abstract send(first: string, password: string, done: () => void): void;
  protected abstract succeeded(): void;

  private confirm(): void {
    const [first, password, again] = [this.first, this.pwTxt, this.pw2Txt].map(({ text }) =>
      App.StringUtils.trimLogin(text),
    ) as [string, string, string];
    const fault =
      (!GlobalData.getLocalItem('auth_token') && words.pleaseLogInAgain414100) ||
      this.missing(first, password, again) ||
      (password.length < SHORTEST && words.aPasswordNeedsAt190069) ||
      (password !== again && words.thePasswordsDontMatch20301);
    if (fault) {
      say(fault);
      return;
    }
    JSUtil.hideBottomUIMenu();
    // By the time of the answer the form may have closed: the player hears of it all the same.
    this.send(first, password, () => this.succeeded());
  }

  protected clear(): void {
    for (const field of [this.first, this.pwTxt, this.pw2Txt]) field.text = '';
  }

  override close(): void {
    super.close();
    JSUtil.hideBottomUIMenu();
  }
}
