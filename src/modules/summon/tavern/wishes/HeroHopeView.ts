import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { objDiff } from '#core/objDiff';
import { HelpTipVo } from '#ui/tips/records';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { GameEvent } from '#data/GameEvent';
import type { PrizeVo } from '#data/PrizeVo';
import { ViewConst } from '#data/ViewConst';
import * as words from '#data/words';
import type { Event } from '#engine/events';
import type { Parts } from '#engine/parts';
import type { HeroSummonController } from '#modules/summon/tavern/HeroSummonController';
import { say } from '#ui/alerts/say';
import { PopUp } from '#ui/PopUp';
import { wrapText } from '#ui/wrapText';
import { whenAgreed } from '#ui/alerts/whenAgreed';
import './HeroHopeItem';
import type { HeroHopeItem1, HeroHopeItem2 } from './HeroHopeItem';
import type { HeroHopeSkin } from './HopeSkins';
import { type Wishes, elements, proposeWishes, readWishes, wishableHeroes, writeWishes } from './wishes';

export interface HeroHopeView extends Parts<typeof HeroHopeSkin> {}

/** Whom the player hopes to summon. */
export class HeroHopeView extends PopUp<HeroSummonController> {
  protected readonly skinFile = 'HeroHopeSkin';
  protected override readonly isBig = true;
  /** Nothing before the server has answered. */
  hopeList: Wishes | null = null;
  /** The player has changed something. */
  change = false;
  /** The client made the list: there is nothing saved yet. */
  isAutoFill = false;
  private ready: Record<number, PrizeVo[]> | null = null;

  get readyList(): Record<number, PrizeVo[]> {
    return (this.ready ??= wishableHeroes());
  }
  private get rows(): (HeroHopeItem1 | HeroHopeItem2)[] {
    return elements.map((element) => this.part(`hopeitem${element}`) as HeroHopeItem1);
  }

  override initUI(): void {
    super.initUI();
    wrapText(this.infoTxt);
    this.whenReady(this.closeBtn0, () => {
      const help = new HelpTipVo(BaseMessagesList.getRichTextId(words.nameFourStarHeroes25107), '', true);
      App.ControllerManager.open('BaseTipController', help);
    });
    this.whenReady(this.saveBtn, this.save);
    this.rows.forEach((row, at) => this.whenReady(row, () => this.choose(at + 1)));
  }

  override open(): void {
    super.open();
    this.scr.toStart();
    this.change = this.isAutoFill = false;
    this.hopeList = null;
    this.whileOpen.event(GameEvent.HERO_HOPE_SELECT_UPDATE, this.selectUpdate);
    const saved = this.proxy.HopeList;
    if (saved) this.updateList(saved);
    else this.proxy.req10649();
  }

  /** Shows the saved wishes, or a proposal while there are none. */
  updateList(saved: readonly unknown[] | null): void {
    // An answer that comes late must not undo what the player has changed.
    if (!saved || this.change) return;
    this.isAutoFill = !saved.length;
    this.hopeList = this.isAutoFill ? proposeWishes(this.readyList) : readWishes(saved);
    for (const element of elements) this.drawRow(element, this.isAutoFill);
  }
  private drawRow(element: number, animated: boolean): void {
    if (this.hopeList) this.rows[element - 1]?.setDate(element, this.hopeList, animated);
  }

  private choose(element: number): void {
    if (this.hopeList) App.ViewManager.open(ViewConst.HeroHopeSelectView, [element, this.hopeList, this.readyList]);
  }
  selectUpdate({ data }: Event<[element: number, wishes: Wishes]>): void {
    if (!data) return;
    const [element, wishes] = data;
    if (objDiff(wishes, this.hopeList)) return;
    this.hopeList = wishes;
    this.change = true;
    this.drawRow(element, true);
  }

  private send(): void {
    if (this.hopeList) this.proxy.req10647(writeWishes(this.hopeList));
  }
  private save(): void {
    if (!this.hopeList) return;
    if (this.change || this.isAutoFill) this.send();
    else say(words.wishListSaved23162);
    this.leaveAtOnce();
  }
  protected override leave(): void {
    if (!this.change) {
      super.leave();
      return;
    }
    const yes = (): void => {
      if (!this.isShow()) return;
      this.send();
      this.leaveAtOnce();
    };
    whenAgreed(words.saveTheChangesTo23161, yes);
  }

  override close(): void {
    super.close();
    for (const row of this.rows) row.dispose();
  }
}
defineClass('HeroHopeView', HeroHopeView);
