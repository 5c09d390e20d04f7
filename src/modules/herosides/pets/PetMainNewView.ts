/*
 * Runs the barn: taps and held buttons become orders for the pet on display, which `PetOrders`
 * checks and passes to the proxy. Replies play sounds and effects, while a new pet list arrives as
 * an event and leads through `petDataUpdate` to `draw`. `pet` is the shared state that orders,
 * panels and figure all go by, so it must be set before drawing. `open` starts the listeners and
 * timers, and `tidy` undoes a visit and asks for fresh lists if an order was sent.
 */
import { effects } from '#core/effects';
import { App } from '#core/App';
import { Hold } from '#core/Hold';
import { explain } from '#ui/alerts/explain';
import type { ButtonGroup } from '#core/ButtonGroup';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { UIEffect } from '#core/UIEffect';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { EventConst } from '#data/EventConst';
import { GameEvent } from '#data/GameEvent';
import { PrizeParser } from '#data/PrizeParser';
import { SkinCons } from '#data/SkinCons';
import { ViewConst } from '#data/ViewConst';
import * as words from '#data/words';
import { Ease } from '#engine/ease';
import type { Group } from '#engine/Group';
import type { Node } from '#engine/Node';
import type { Parts } from '#engine/parts';
import { Tween } from '#engine/Tween';
import { BattleUtils } from '#modules/battle/api';
import type { PetVo } from './PetVo';
import { ScreenView } from '#ui/ScreenView';
import { makeTabs } from '#ui/makeTabs';
import { showHelp } from '#ui/tips/showHelp';
import { wrapText } from '#ui/wrapText';
import { fitBarn } from './fitBarn';
import type { PetController } from './PetController';
import { PetFigure } from './PetFigure';
import { PetHeads } from './PetHeads';
import { listPets, petToShow } from './petList';
import { PetOrders, propsHeld } from './PetOrders';
import { PetPanel } from './PetPanel';
import { type Activated, LEVEL, type Raised, type Reset } from './PetProxy';
import { PetSkills } from './PetSkills';
import type { PetMainNewSkin } from './PetSkins';

const [TREAT, WHISTLE] = [19, 20];
/** A pet takes this long to come out from behind its lock. */
const MOVING_IN = 1500;
const SLIDE = 110;
/** How quickly a held button repeats. */
const HOLD = 50;
/** The last heads of the row are seen from here. */
const LAST_HEADS = 160;
/**
 * When the first pet shown has this id, the row of heads starts scrolled to `LAST_HEADS`.
 */
const LAST_PET = 6;

export interface PetMainNewView extends Parts<typeof PetMainNewSkin> {}

/** The player wakes pets, raises them and teaches them. */
export class PetMainNewView extends ScreenView<PetController> {
  static override readonly art = ['PetMainNewSkin', 'pet_atlas_json'];
  protected readonly skinFile = GlobalData.isPad ? SkinCons.PetMainNewPadSkin : SkinCons.PetMainNewSkin;
  override hidesTown = true;
  pets: PetVo[] = [];
  pet: PetVo | null = null;
  levelHold!: Hold;
  skillHold!: Hold;
  private orders!: PetOrders;
  private tabs!: ButtonGroup;
  private heads!: PetHeads;
  private panel!: PetPanel;
  private skills!: PetSkills;
  private figure!: PetFigure;
  /** Who was woken while the list doesn't know it yet. */
  private readonly movingIn = new Set<number>();

  get tab(): number {
    return this.tabs.selectIndex;
  }
  /**
   * True from the reply that a pet was woken until a list arrives in which it is active.
   */
  isMovingIn(pet: number): boolean {
    return this.movingIn.has(pet);
  }

  override initUI(): void {
    super.initUI();
    fitBarn(this);
    this.cleanup.event(GameEvent.SCREEN_TOPOFFSET_CHANGE, () => fitBarn(this));
    for (const dark of [this.tierBg, this.skillBg]) this.setMaskBg(dark);
    this.ts_explain.text = BaseMessagesList.getMessage(words.everyPetYouOwn190240).replaceAll('<br>', '\n');
    wrapText(this.ts_explain, this.descTxt);
    this.orders = new PetOrders(this.proxy);
    this.tabs = makeTabs(this.tabC, [words.upgrade21244, words.skills190201], () => this.showTab());
    this.heads = new PetHeads(this.headTab, (index) => this.choose(index));
    this.panel = new PetPanel(this);
    this.skills = new PetSkills(this);
    this.figure = new PetFigure(this.roleC, { x: 320, y: 416 });
    // The pet is read anew at every repeat, so a hold that outlives a change of pet would spend on
    // the new one. `choose` therefore stops both holds.
    this.levelHold = new Hold(this.upBtn, HOLD, () => this.pet && this.orders.raise(this.pet));
    this.skillHold = new Hold(this.skillBtn, HOLD, () => this.pet && this.orders.teach(this.pet, this.skills.place));
    this.wire();
  }

  private wire(): void {
    const { orders } = this;
    /** Orders are for the pet that is shown. */
    const order = (button: Node, give: (pet: PetVo) => void): void =>
      this.onTap(button, () => this.pet && give(this.pet));
    this.onTap(this.helpBtn, () => showHelp(words.collectOfAPets25048));
    // The third entry is a mode which the preview skips; the scroll position goes along so that
    // its row of heads stands where this one does.
    order(this.previewBtn, (pet) =>
      App.ViewManager.open(ViewConst.PetInfoMainView, [pet, this.pets, 0, this.headTab.scrollX]),
    );
    // Hidden only when a request really went out; `activationEnded` draws the panel again
    // afterwards.
    order(this.activeBtn, (pet) => {
      if (orders.activate(pet)) this.activeC.visible = false;
    });
    // A tap counts as one step only if the hold hasn't repeated yet. Otherwise letting go of a
    // held button could buy one step too many.
    order(this.upBtn, (pet) => this.levelHold.hasRepeated || orders.raise(pet));
    order(this.skillBtn, (pet) => this.skillHold.hasRepeated || orders.teach(pet, this.skills.place));
    order(this.resetBtn, (pet) => orders.reset(pet));
    this.onTap(this.tierBtn, () => (this.tierWinC.visible = true));
    // The window closes even if the order was refused for lack of props or gold; the toast tells
    // why.
    order(this.tierSureBtn, (pet) => {
      orders.lift(pet);
      this.tierWinC.visible = false;
    });
    // Checked before the window opens, and once more by `liftSkill` when the player confirms.
    order(this.skillTierBtn, (pet) => {
      if (orders.canLiftSkill(pet)) this.skillWinC.visible = true;
    });
    order(this.skillSureBtn, (pet) => {
      orders.liftSkill(pet);
      this.skillWinC.visible = false;
    });
    for (const part of [this.tierBg, this.tierCloseBtn]) this.onTap(part, () => (this.tierWinC.visible = false));
    for (const part of [this.skillBg, this.skillCloseBtn]) this.onTap(part, () => (this.skillWinC.visible = false));
    explain(this.resC0, words.petTreatsRaiseYour312519, this.stageC, -140, 160);
    explain(this.resC1, words.trainingWhistlesTeachYour312520, this.stageC, -140, 160);
  }

  override open(): void {
    super.open();
    const { whileOpen } = this;
    whileOpen.add(() => {
      App.AlertManger.hideDescTip();
    });
    whileOpen.add(() => this.tidy());
    GlobalData.heroInfoCacheData = {};
    // Forgets the orders of the last visit, so that `tidy` asks for new lists only if this one has
    // sent something.
    this.orders.begin();
    this.tierWinC.visible = this.skillWinC.visible = false;
    // Tabs and reset button stay hidden until `draw` knows whether the pet is active.
    this.resetBtn.visible = this.tabC.visible = false;
    this.trayC.visible = this.maxTxt.visible = false;
    this.showTab();
    whileOpen.message(EventConst.MAIN_RES_UPDATE, this.drawHeld);
    whileOpen.event(GameEvent.BAG_DATA_UPDATE, this.drawHeld);
    whileOpen.event(GameEvent.PET_DATA_UPDATE, this.petDataUpdate);
    whileOpen.timer(1000 / 30, 0, () => this.levelHold.tick());
    whileOpen.timer(1000 / 30, 0, () => this.skillHold.tick());
    this.slideIn();
    this.drawHeld();
    // The listeners are already in place here, so a list that is asked for now is drawn by
    // `petDataUpdate` when it comes.
    if (App.PetData.currData) this.petDataUpdate();
    else this.proxy.req16401();
  }

  private slideIn(): void {
    const { headC, closeBtn, tierCloseBtn, skillCloseBtn } = this;
    const exits = [closeBtn, tierCloseBtn, skillCloseBtn];
    // A slide cut short by closing leaves the heads halfway, so the place is set before the early
    // return as well.
    headC.x = 0;
    if (!GlobalData.PLAY_UI_Effect) return;
    // The ways out take no touch while the heads slide in, and do again when the 400 ms are over.
    for (const exit of exits) exit.takesTouch = false;
    headC.x = SLIDE;
    Tween.of(headC)
      .to({ x: 0 }, 400, Ease.backOut)
      .call(() => exits.forEach((exit) => (exit.takesTouch = true)));
  }

  private tidy(): void {
    Tween.removeAll(this.headC);
    this.levelHold.stop();
    this.skillHold.stop();
    this.heads.clear();
    this.panel.clear();
    this.skills.clear();
    this.figure.dispose();
    this.movingIn.clear();
    // With no pet left, the next list counts as the first one again, and late replies find nothing
    // to draw.
    this.pet = null;
    if (!this.orders.hasChanged) return;
    App.PetData.req16401();
    // What the heroes have gained by the pets is in their own list.
    App.HeroData.req10209();
  }

  // What is shown

  private showTab(): void {
    const { tab } = this;
    this.levelC.visible = this.resC0.visible = tab === 0;
    this.skillC.visible = this.resC1.visible = tab === 1;
  }

  private drawHeld(): void {
    const numberStr = (value: number): string => App.MathUtils.numberStr(value);
    this.res0Txt.text = numberStr(propsHeld(TREAT));
    this.res1Txt.text = numberStr(propsHeld(WHISTLE));
    this.gold0Txt.text = this.gold1Txt.text = numberStr(GlobalData.selfRoleVo.gold);
  }

  petDataUpdate(): void {
    // Ends the wait that `teach` begins after each skill step, so the next step can go by the new
    // level.
    this.orders.listCame();
    this.pets = listPets();
    // The list has caught up with these pets, so they no longer need to be remembered as moving
    // in.
    for (const { info, isActive } of this.pets) if (isActive) this.movingIn.delete(info.chariot_id);
    // Has to be read before `pet` is set in the next line.
    const isFirst = !this.pet;
    this.pet = petToShow(this.pets, this.pet);
    this.draw();
    // Comes after `draw`, which creates the heads and widens the row; before that there is nothing
    // to scroll.
    if (isFirst && this.pet?.info.chariot_id === LAST_PET) this.headTab.scrollX = LAST_HEADS;
  }

  private choose(index: number): void {
    const pet = this.pets[index];
    // The place for a pet to come has no entry in the list. The pet already shown is passed over
    // too, so its holds go on and nothing is redrawn.
    if (!pet || pet === this.pet) return;
    this.pet = pet;
    this.levelHold.stop();
    this.skillHold.stop();
    this.panel.forget();
    this.draw();
  }

  private draw(): void {
    const { pet } = this;
    if (!pet) return;
    this.tabC.visible = this.resetBtn.visible = pet.isActive;
    // A pet that isn't active has no tabs, so the player would be stuck on the skills without this
    // step back to the first tab.
    if (!pet.isActive && this.tab) {
      this.tabs.setSelectIndex(0);
      this.showTab();
    }
    this.drawHeld();
    this.heads.draw(this.pets, pet);
    this.panel.draw(pet);
    this.skills.draw(pet);
    // `PetFigure` ignores a look it already shows, so frequent redraws don't restart the greeting.
    this.figure.draw(BattleUtils.getPetRes(pet.info.chariot_id), pet.stateData?.g === 2);
  }

  private flash(name: string, home: Group, x = 0, y = 0): void {
    home.addChild(Object.assign(new UIEffect(name, 1), { x, y }));
  }

  // Replies

  /** The request is over, however it ended: who wasn't woken can be woken again, unless only the answer got lost. */
  activationEnded(): void {
    if (!this.pet || !this.isShow()) return;
    this.panel.draw(this.pet);
    // If someone is moving in, the delayed request in `activeDataUpdate` fetches the list instead,
    // and the unlocking isn't cut short.
    if (!this.movingIn.size) this.proxy.req16401();
  }

  activeDataUpdate({ a }: Activated): void {
    // Noted before the wait begins, because the current list still calls this pet inactive for the
    // next 1500 ms.
    this.movingIn.add(a);
    this.heads.item(this.pets.findIndex(({ info }) => info.chariot_id === a))?.open();
    this.later(MOVING_IN, () => this.proxy.req16401());
  }

  /** A step was refused: the next one may be tried at once. */
  refused(): void {
    this.orders.listCame();
  }

  infoDataUpdate({ b, c, d }: Raised, raised: number): void {
    const isShown = this.pet?.info.chariot_id === raised;
    // Redrawn even if another pet is on display by now; the effects below are only for the pet
    // that was raised.
    if (b === 1) this.draw();
    if (!isShown || b < 1 || b > 3) return;
    App.SoundManager.playEffect('common_3_mp3');
    // Every skill step and a pet's new level share this pillar; what is left over is a pet's new
    // tier, with its star.
    if (b > 1 || c === LEVEL) {
      this.flash(effects.petLevelPillar, this.effpos0, 0, -140);
      if (b === 1 && this.tab === 0)
        for (const spot of [this.effpos1, this.effpos2]) this.flash(effects.rowFlash, spot);
      return;
    }
    this.flash(effects.petTierPillar, this.effpos3);
    // Stars stand 38 apart, starting at 19: a `d` of 1 gives 19, 3 gives 95, and 4 or more stays
    // at 133, the fourth star.
    this.flash(effects.newStar, this.starEffC, 19 + 38 * (Math.min(4, d) - 1), 20);
  }

  resetDataUpdate({ b, c, d, e, f, g, h }: Reset): void {
    if (b !== 1) return;
    // The reply brings up to three pairs of prop and count, and empty ones are left out: 5, 30, 0,
    // 0, 7, 2 becomes 30 of prop 5 and 2 of prop 7.
    const back = [
      [c, d],
      [e, f],
      [g, h],
    ].filter(([prop = 0, count = 0]) => prop > 0 && count > 0);
    const prizes = PrizeParser.parse({ p: Object.fromEntries(back) });
    // If nothing comes back, no empty reward window opens.
    if (prizes.length)
      App.ViewManager.open(ViewConst.CommonPrizeView, [prizes, BaseMessagesList.getMessage(words.yourRewards21063)]);
  }
}

defineClass('PetMainNewView', PetMainNewView);
