import { App } from '#core/App';
import { ButtonGroup } from '#core/ButtonGroup';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { GameEvent } from '#data/GameEvent';
import { LangType } from '#data/LangType';
import { LoadData } from '#data/LoadData';
import * as words from '#data/words';
import { Button } from '#engine/Button';
import { refreshTexts } from '#engine/Label';
import type { Parts } from '#engine/parts';
import { JSUtil } from '#platform/JSUtil';
import { QudaoCons } from '#platform/QudaoCons';
import { TipWindow } from './TipWindow';
import type { LangSwitchSkin } from './WindowSkins';
import { say } from '#ui/alerts/say';

const LOAD_FAILED = words.theTextsCouldntBe390091;

export interface LangSwitchView extends Parts<typeof LangSwitchSkin> {}
/** Switches the whole game to another language while it runs. */
export class LangSwitchView extends TipWindow {
  protected readonly skinFile = 'LangSwitchSkin';
  private languages: string[] = [];
  private tabGroupExt: ButtonGroup | null = null;
  private isSwitching = false;

  override open(): void {
    super.open();
    this.whileOpen.add(() => this.dropButtons());
    this.languages = LangType.getLangListByQuDao();
    for (const code of this.languages) {
      const button = new Button('ButtonLangSwitchSkin');
      button.label = LangType.getLangName(code);
      button.name = code;
      this.cellList1.addChild(button);
    }
    this.tabGroupExt = new ButtonGroup(this.cellList1, this.languages.indexOf(GlobalData.LANGUAGE)).onChoice(
      (index) => this.change(this.languages[index]!),
      () => this.isReady && !this.isSwitching,
    );
  }

  private change(language: string): void {
    const old = GlobalData.LANGUAGE;
    // It can be neither closed nor tapped until the texts are there.
    this.isSwitching = true;
    this.isReady = false;
    GlobalData.LANGUAGE = language;
    const read = new LoadData();
    read.decode_msg(
      GlobalData.messageObj,
      'BaseMessagesList.data',
      () => this.finish(language),
      this,
      () => this.giveUp(old),
    );
  }

  private finish(language: string): void {
    if (GlobalData.quDao === QudaoCons.TEST_LAN) GlobalData.setLocalItem('LANGUAGE', language);
    JSUtil.setLang(language);
    // The chat asks for the talk in this language anew.
    const chat = GlobalData.chatCacheData as Record<number, unknown> | undefined;
    if (chat) delete chat[5];
    const index = this.languages.indexOf(language);
    this.leaveAtOnce();
    refreshTexts(App.StageUtils.getStage());
    App.SendEvent.dispatchEventWith(GameEvent.GAME_LANGUAGE_CHANGE, false, index);
  }

  /** The texts can't be read: everything stays in the old language. */
  private giveUp(old: string): void {
    GlobalData.LANGUAGE = old;
    this.isSwitching = false;
    this.isReady = true;
    this.tabGroupExt?.setSelectIndex(this.languages.indexOf(old));
    say(LOAD_FAILED);
  }

  private dropButtons(): void {
    this.tabGroupExt?.dispose();
    this.tabGroupExt = null;
    this.cellList1.removeChildren();
  }
}
defineClass('LangSwitchView', LangSwitchView);
