import { effects } from '#core/effects';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import type { Opening } from '#core/peers';
import { UIEffect } from '#core/UIEffect';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { LangType } from '#data/LangType';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { PopUp } from '#ui/PopUp';
import { wrapText } from '#ui/wrapText';
import type { CrystalCallAlertSkin } from './PromotionSkins';

/** What a promotion is about, and where it leads. */
export interface Promotion {
  art: string;
  /** Its title's picture, where it isn't called as the others are. */
  title?: string;
  text: number;
  opens: Opening;
}

export const picture = (name: string): string => LangType.getLangSuffix(name, GlobalData.LANGUAGE);

export interface PromotionView extends Parts<typeof CrystalCallAlertSkin> {}

/** Greets the player after the login with something that is on, and offers to go there. */
export abstract class PromotionView extends PopUp {
  protected abstract readonly about: Promotion;
  protected override readonly isBig = true;
  protected override readonly closesBeside = false;

  override initUI(): void {
    super.initUI();
    const { art, title = `${art}a`, text, opens } = this.about;
    this.titleImg.source = picture(title);
    wrapText(this.descTxt);
    this.descTxt.runs = BaseMessagesList.getParser(BaseMessagesList.getMessage(text));
    this.goBtn.msg = words.go20183;
    this.whenReady(this.goBtn, () => this.leave(() => App.ControllerManager.open(...(opens as [string, unknown]))));
    this.holdArt(art);
  }

  override open(): void {
    super.open();
    const light = this.effGp.addChild(new UIEffect(effects.buttonFrame, -1));
    this.whileOpen.add(() => light.dispose());
  }
}
