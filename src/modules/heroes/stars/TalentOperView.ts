/*
 * Shows what the next star brings and costs, lets heroes be put into the slots, and asks the
 * server for the star. `open` draws everything from the hero's current row and ties the slots and
 * the price to game events; the button then checks the slots and the stones and sends the hero's
 * id with `slots.attr`. The slots are made once in `initUI` and filled anew when a hero is opened.
 */
import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { GameEvent } from '#data/GameEvent';
import type { HeroVo } from '#data/HeroVo';
import { BaseRoleList, BaseRoleStepList } from '#data/tables';
import { ViewConst } from '#data/ViewConst';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import type { HeroInfoController } from '#modules/heroes/info/HeroInfoController';
import { say } from '#ui/alerts/say';
import { PopUp } from '#ui/PopUp';
import { MaterialSlots } from './MaterialSlots';
import type { TalentOperSkin } from './TalentSkins';
import { drawGain, drawStarGains, drawStars } from './drawing';
import { needsOf } from './slots';
import { drawStarCost, starPrice, stones } from './starPrice';

export interface TalentOperView extends Parts<typeof TalentOperSkin> {}

/** The breakthrough: the next star of a hero of ten stars and more. */
export class TalentOperView extends PopUp<HeroInfoController> {
  protected override readonly skinFile = 'TalentOperSkin';
  vo: HeroVo | null = null;
  slots!: MaterialSlots;
  private quality = 0;

  override initUI(): void {
    super.initUI();
    this.slots = new MaterialSlots(this.slotC, (cell) => this.isReady && this.slots.openPicker(cell));
    this.whenReady(this.starBtn, this.mbtnHandler, 100);
  }

  override open(hero: HeroVo): void {
    super.open();
    this.vo = hero;
    const role = BaseRoleList.getInfo(hero.role_id);
    if (!role) return;
    // Kept for the price, which is drawn again when the bag changes and compared when the button
    // is pressed.
    this.quality = role.role_quality;
    drawStars(this.starC1, role.role_quality);
    // Without a next role the quality is 0, for which `drawStars` adds no picture.
    drawStars(this.starC2, BaseRoleList.getInfo(role.next_role_id)?.role_quality ?? 0);
    drawGain(this.gainTxt1, words.talentPoints315904, '+1');
    drawStarGains(hero, this.gainTxt2, this.gainTxt3);
    drawGain(this.gainTxt4, words.levelCap23044, BaseRoleStepList.GetLvMaxByQuality(role.role_quality + 1));
    drawStarCost(this, role.role_quality);
    this.slots.show(hero, needsOf(role));
    this.slots.listen(this.whileOpen);
    this.whileOpen.event(GameEvent.HERO_DATA_UPDATE, this.heroDataUpdate);
    this.whileOpen.event(GameEvent.BAG_DATA_UPDATE, () => drawStarCost(this, this.quality));
  }

  /** A hero has been made of fragments: he may be chosen at once. */
  private heroDataUpdate(): void {
    if (!App.ViewManager.isShow(ViewConst.HeroFragSelectView)) return;
    this.slots.updateTarget(false);
    App.ViewManager.close(ViewConst.HeroStarUpSelectView);
  }

  private mbtnHandler(): void {
    const { vo, slots } = this;
    if (!vo) return;
    // The heroes are checked before the stones, so one press gives one message at most. Owning
    // exactly the price is enough.
    if (!slots.isReady()) say(words.chooseEnoughHeroesFor23042);
    else if (stones() < starPrice(this.quality)) say(words.notEnoughTierStones190153);
    else this.proxy.req10637(vo.urid, slots.attr);
  }

  override close(): void {
    super.close();
    this.vo = null;
  }
  override destroy(): void {
    // `slots` exists only after `initUI`, so a window that was never built has nothing to dispose
    // here.
    if (this.isInit()) this.slots.dispose();
    super.destroy();
  }
}
defineClass('TalentOperView', TalentOperView);
