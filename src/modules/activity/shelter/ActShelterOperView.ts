import { App } from '#core/App';
import { ActType } from '#data/ActType';
import { ResType } from '#data/enums';
import { GameEvent } from '#data/GameEvent';
import { GuardedJSON } from '#data/GuardedJSON';
import { PrizeParser, type Reward } from '#data/PrizeParser';
import type { PrizeVo } from '#data/PrizeVo';
import { ViewConst } from '#data/ViewConst';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { type BaseActSingleVo, defineWindow, type WonderfulActController } from '#modules/activity/api';
import { MaterialSlots, type SlotNeed } from '#modules/heroes/api';
import { JSUtil } from '#platform/JSUtil';
import { ThinkingEvent } from '#platform/ThinkingEvent';
import { say } from '#ui/alerts/say';
import { PrizeRow } from '#ui/cells/PrizeRow';
import { PopUp } from '#ui/PopUp';
import { whenAgreed } from '#ui/alerts/whenAgreed';
import type { ActShelterOperSkin } from './ShelterSkins';

/** What a notice asks for. */
interface Terms {
  r_limit?: [stars: number, element: number, profession: number, count: number][];
  stuff?: Reward;
}

const GUARD = 300;
const SHORT = 0xbd231f;

export interface ActShelterOperView extends Parts<typeof ActShelterOperSkin> {}

/** Heroes are handed in for somebody who is wanted. */
export class ActShelterOperView extends PopUp<WonderfulActController> {
  protected readonly skinFile = 'ActShelterOperSkin';
  slots!: MaterialSlots;
  private readonly stuffC = new PrizeRow();
  private mission: BaseActSingleVo | null = null;

  override initUI(): void {
    super.initUI();
    this.slots = new MaterialSlots(this.slotC, (cell) => this.isReady && this.slots.openPicker(cell), 1);
    for (const cell of this.slots.cells) cell.isShowPro = true;
    this.slotC.addChild(Object.assign(this.stuffC, { size: 0.9, gap: 8 }));
    this.stuffC.each = (cell) => {
      if (cell.vo && !App.BagData.checkResEnough(cell.vo)) cell.numTxt.color = SHORT;
    };
    this.whenReady(this.callBtn, () => this.handIn(), GUARD);
  }

  override open(mission: BaseActSingleVo): void {
    super.open();
    this.mission = mission;
    this.cellList1.rewards = mission.mSqlInfo.act_item_prizes;
    const { r_limit = [] } = this.terms;
    const needs = r_limit.map(([stars, element, profession, count]): SlotNeed => [
      element,
      stars,
      count,
      0,
      profession,
    ]);
    this.slots.show(null, needs);
    this.slots.listen(this.whileOpen);
    this.showStuff();
    this.whileOpen.event(GameEvent.BAG_DATA_UPDATE, this.showStuff);
    this.whileOpen.event(GameEvent.HERO_DATA_UPDATE, this.heroDataUpdate);
  }
  private get terms(): Terms {
    return GuardedJSON.parse<Terms>(this, this.mission?.mSqlInfo.act_item_condition_complex ?? '') || {};
  }
  private get stuff(): PrizeVo[] {
    return PrizeParser.parse(this.terms.stuff);
  }
  private showStuff(): void {
    this.stuffC.rewards = this.stuff;
  }

  /** Heroes who have gone leave their slots, and those made of fragments may be chosen at once. */
  heroDataUpdate(): void {
    this.slots.dropLost();
    this.slots.updateTarget(false);
    if (App.ViewManager.isShow(ViewConst.HeroFragSelectView)) App.ViewManager.close(ViewConst.HeroStarUpSelectView);
  }

  private get canGo(): boolean {
    if (!this.stuff.every((one) => App.BagData.checkResEnough(one))) say(words.notEnoughMaterials190184);
    else if (!this.slots.isReady()) say(words.chooseEnoughHeroesFor23042);
    else return true;
    return false;
  }
  private handIn(): void {
    if (!this.canGo) return;
    // Somebody may have become busy while the question was open.
    whenAgreed(words.handInTheseHeroes190488, () => this.isShow() && this.canGo && this.send());
  }
  private send(): void {
    const { mission, slots } = this;
    if (!mission) return;
    const { act_item_id, act_item_order: stage, act_item_prizes } = mission.mSqlInfo;
    const heroes = slots.chosen.flatMap((urids, slot) => urids.map((urid) => `${slot}_${urid}`)).join('|');
    if (!this.proxy?.req10811(ActType.Shelter, act_item_id, heroes)) return;
    const wanted = PrizeParser.parse(act_item_prizes).findLast(({ type }) => type === ResType.Fragment);
    JSUtil.thinking_track(ThinkingEvent.hero_task, JSON.stringify({ stage, hero_id: wanted?.id ?? 0 }));
  }

  override close(): void {
    super.close();
    // An answer may come while somebody is being chosen.
    App.ViewManager.close(ViewConst.HeroStarUpSelectView);
    this.stuffC.rewards = [];
    this.mission = null;
  }
  override destroy(): void {
    if (this.isInit()) this.slots.dispose();
    super.destroy();
  }
}
defineWindow('ActShelterOperView', ActShelterOperView);
