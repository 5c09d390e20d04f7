import { App } from '#core/App';
import { defineClass } from '#core/classes';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { PopUp } from '#ui/PopUp';
import type { GuildController } from '#modules/guild/GuildController';
import type { GuildOneSignSkin } from './GuildMenuSkins';
import { SIGN_UP, TO_BATTLE, type WarCall } from './warCall';

export interface GuildOneSignView extends Parts<typeof GuildOneSignSkin> {}

/** Calls to the guild war: officers to sign up, fighters to fight. */
export class GuildOneSignView extends PopUp<GuildController> {
  protected readonly skinFile = 'GuildOneSignSkin';
  private call: WarCall = TO_BATTLE;

  override initUI(): void {
    super.initUI();
    this.whenReady(this.signBtn, () => this.follow());
  }

  override open({ type }: { type: WarCall } = { type: TO_BATTLE }): void {
    super.open();
    this.call = type;
    this.signBtn.msg = type === SIGN_UP ? words.signUp368183 : words.toBattle368184;
    App.EffectUtils.startFlicker4(this.signBtn, 500);
    this.whileOpen.add(() => App.EffectUtils.stopFlicker(this.signBtn));
  }

  private follow(): void {
    const isSignUp = this.call === SIGN_UP;
    App.ViewManager.closeView(this);
    App.ControllerManager.open('GuildBattleController', isSignUp ? { showSignView: 1 } : null);
  }
}
defineClass('GuildOneSignView', GuildOneSignView);
