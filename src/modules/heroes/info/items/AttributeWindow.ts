import { GlobalData } from '#core/GlobalData';
import { BaseMessagesList } from '#data/BaseMessagesList';
import type { Group } from '#engine/Group';
import type { Label } from '#engine/Label';
import type { Parts } from '#engine/parts';
import { App } from '#core/App';
import * as words from '#data/words';
import { PopUp } from '#ui/PopUp';
import { wrapText } from '#ui/wrapText';
import type { HeroInfoMoreSkin } from './AttributeSkins';
import { type Attribute, attributeOrder, messageOf } from './attributes';

export function fill(group: Group, texts: readonly string[]): void {
  (group.children as unknown as Label[]).forEach((label, at) => (label.text = texts[at] ?? ''));
}

export interface AttributeWindow extends Parts<typeof HeroInfoMoreSkin> {}
/** Lists a hero's attributes, and explains them when asked to. */
export abstract class AttributeWindow extends PopUp {
  protected readonly order: readonly Attribute[] = attributeOrder;
  private hasHelp = false;

  override initUI(): void {
    super.initUI();
    fill(
      this.nameC,
      this.order.map((attribute) => BaseMessagesList.getMessage(messageOf(attribute))),
    );
    fill(
      this.valueC,
      this.order.map(() => '0'),
    );
    wrapText(this.helpTxt);
    this.hintBtn.msg = words.info190427;
    this.whenReady(this.hintBtn, this.toggleHelp, 0);
  }
  protected skinOf(name: string): string {
    return GlobalData.isPad ? name.replace('Skin', 'PadSkin') : name;
  }

  protected turn(state: string): void {
    this.skinState = state;
    this.arrowImg.source = state === 'more' ? 'base_btn_down' : 'base_btn_up';
    this.group.originX = this.group.width / 2;
  }

  protected toggleHelp(): void {
    if (this.helpC.visible) {
      this.turn('base');
      return;
    }
    this.turn('more');
    if (!this.hasHelp)
      this.helpTxt.runs = BaseMessagesList.getParser(BaseMessagesList.getRichTextId(words.attackSetsHowHard320030));
    this.hasHelp = true;
    this.helpScr.toStart();
  }

  override touchBlankHandler(): void {
    if (!this.isReady) return;
    App.SoundManager.playEffect('common_1_mp3');
    this.leaveAtOnce();
  }

  override close(): void {
    super.close();
    this.helpTxt.text = '';
    this.hasHelp = false;
  }
}
