import { effects } from '#core/effects';
import { App } from '#core/App';
import { ButtonGroup } from '#core/ButtonGroup';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { pause, onHold } from '#core/taps';
import { UIEffect } from '#core/UIEffect';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { BattleTypeCons, ResType, ShopType } from '#data/enums';
import { EventConst } from '#data/EventConst';
import { PrizeVo } from '#data/PrizeVo';
import { BaseSceneList } from '#data/tables';
import { ViewConst as V } from '#data/ViewConst';
import * as words from '#data/words';
import { Ease } from '#engine/ease';
import type { Node } from '#engine/Node';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import { Tween } from '#engine/Tween';
import { type BattleReport, showFight } from '#modules/battle/api';
import { SpaceUtil } from './SpaceUtil';
import { ScreenView } from '#ui/ScreenView';
import { say } from '#ui/alerts/say';
import { showHelp } from '#ui/tips/showHelp';
import type { SpaceMainSkin } from './CampSkins';
import { STAGES, WEEKLY, CHALLENGE, type CampsReply, SWEEP } from './replies';
import type { SpaceController } from './SpaceController';

const lights = [
  [effects.campSky1, 320, 320, 2],
  [effects.campSky2, 180, 180, 1.2],
  [effects.campSky3, 250, 150, 2],
  [effects.campSky4, 300, 200, 2],
] as const;
const CAMPS = 6;
/** The isle comes from above, and then floats; a camp turns only once in a second. */
const [ABOVE, FLOAT, TURN] = [50, 20, 1000];
/** Where the strongest hero may fight, by his element. */
const campOfElement = [1, 4, 1, 2, 3, 6, 5];

export interface SpaceMainView extends Parts<typeof SpaceMainSkin> {}

/** One camp at a time, with both kinds of coupons and the way to its stages. */
export class SpaceMainView extends ScreenView<SpaceController> {
  static override readonly art = ['SpaceMainSkin', 'space', 'space_camps_json'];
  protected readonly skinFile = GlobalData.isPad ? 'SpaceMainPadSkin' : 'SpaceMainSkin';
  override hidesTown = true;
  protected override readonly topBar = true;
  private camp = 1;
  private isListOpen = false;
  private tabs!: ButtonGroup;
  private restY = 0;

  override initUI(): void {
    super.initUI();
    this.restY = this.mainEffC.y;
    for (const part of [this.sweepTxt, this.challengeTxt, this.progressTxt]) part.text = '';
    this.tabs = new ButtonGroup(this.tabC, 0);
    this.cleanup.add(() => this.tabs.dispose());
    this.tabs.onChoice(() => {
      this.look((GlobalData.spaceMainViewNum = this.tabs.selectIndex + 1));
    });
    const mayTurn = pause(TURN);
    this.onTap(this.leftBtn, () => this.turn(-1), mayTurn);
    this.onTap(this.rightBtn, () => this.turn(1), mayTurn);
    this.onTap(this.fightBtn, () => this.openList());
    this.onTap(this.sweepAddBtn, () => {
      if ((SpaceUtil.showData?.c ?? 0) >= WEEKLY) say(words.youCantBuyAny190431);
      else App.ViewManager.open(V.SpaceBuyView, { buy_type: SWEEP });
    });
    this.onTap(this.challengeAddBtn, () => App.ViewManager.open(V.SpaceBuyView, { buy_type: CHALLENGE }));
    this.onTap(this.shopBtn, () => App.ControllerManager.open('CommonShopController', ShopType.SpaceShop));
    this.onTap(this.helpBtn, () => showHelp(words.sixCampsStagesEach25051));
    this.explain(this.sweepC, words.sweepCouponsOneCoupon302726, 'a');
    this.explain(this.challengeC, words.challengeCouponsEveryFight302727, 'b');
  }

  /** Tells what a coupon is for while a finger rests on its line. */
  private explain(line: Node, message: number, kind: 'a' | 'b'): void {
    const show = ({ target }: TouchEvent): void => {
      const all = SpaceUtil.showData;
      if (!all || this.isListOpen || target === this.sweepAddBtn || target === this.challengeAddBtn) return;
      const text = BaseMessagesList.getMessageReplace(message).replace('{rep1}', String(all[kind]));
      App.AlertManger.showDescTip(text, line.x - 200, line.y + 170, this);
    };
    onHold(line, (isHeld, event) => (isHeld ? show(event) : App.AlertManger.hideDescTip()));
  }

  override open(): void {
    super.open();
    const { whileOpen } = this;
    App.GuideUtils.closeGuide();
    whileOpen.add(() => {
      App.AlertManger.hideDescTip();
    });
    whileOpen.message(EventConst.RECEIVE_BATTLE_RESULT, this.showBattle);
    whileOpen.renewal(() => this.refresh());
    this.decorate();
    this.showList(false);
    this.look(1);
    this.enterIsle();
    this.proxy.req16601();
  }

  private decorate(): void {
    const { whileOpen, shopBtn } = this;
    const shown = lights.map(([name, x, y, size], at) => {
      const light = Object.assign(new UIEffect(name, -1), { x, y });
      light.setScale(size);
      return (at ? this.effC1 : this.mainEffC).addChild(light);
    });
    whileOpen.add(() => {
      for (const light of shown) light.dispose();
      Tween.removeAll(this.mainEffC);
    });
    const glint = (): void => {
      const light = Object.assign(new UIEffect(effects.shopGlint, 1), { x: 35, y: 33 });
      light.setScale(0.9);
      shopBtn.addChild(light);
    };
    glint();
    whileOpen.timer(3000, 0, glint);
  }

  private enterIsle(): void {
    const { mainEffC: isle, restY: y } = this;
    Tween.removeAll(isle);
    const float = (): void => {
      const pace = (): number => (Math.random() < 0.5 ? 2000 : 3000);
      Tween.of(isle)
        .to({ y: y - FLOAT }, pace(), Ease.sineOut)
        .to({ y }, pace(), Ease.sineOut)
        .call(float);
    };
    Object.assign(isle, { alpha: 0, y: y - ABOVE });
    Tween.of(isle).to({ alpha: 1, y }, 500, Ease.sineInOut).call(float);
  }

  // Which camp

  private look(camp: number): void {
    this.camp = camp;
    this.bgImg.source = `space_atlas_json.space_camp${camp}`;
    const all = SpaceUtil.showData;
    if (all) this.progressTxt.text = `${all.d.find(({ a }) => a === camp)?.b ?? 0}/${STAGES}`;
  }

  private turn(by: number): void {
    const camp = ((this.camp - 1 + by + CAMPS) % CAMPS) + 1;
    GlobalData.spaceMainViewNum = camp;
    this.look(camp);
    this.enterIsle();
    if (SpaceUtil.showData) this.tabs.setSelectIndex(camp - 1);
  }

  /** The camp of the strongest hero, for those who haven't cleared anything yet. */
  private get firstCamp(): number {
    const heroes = App.HeroData.indexArr.map(({ urid, role_id, level, combat }) => {
      return Object.assign(new PrizeVo(ResType.Hero, role_id, 1), { urid, level, combat });
    });
    const [best] = this.proxy.heroSort(heroes);
    return campOfElement[best?.element ?? 0] ?? 1;
  }

  showSpaceMain({ a, b, d }: CampsReply): void {
    if (!this.isShow()) return;
    this.sweepTxt.text = String(a);
    this.challengeTxt.text = String(b);
    this.look(this.camp);
    // Under the list of stages stays the camp that they belong to.
    if (this.isListOpen) return;
    const begun = d.find(({ b: cleared }) => cleared > 0)?.a;
    const last = GlobalData.spaceMainViewNum;
    this.tabs.selectIndex = (begun ? (last > 0 ? last : begun) : this.firstCamp) - 1;
  }

  // The stages of a camp

  private openList(): void {
    this.showList(true);
    App.ViewManager.open(V.SpaceCampView, this.camp);
  }
  private showList(isOpen: boolean): void {
    this.isListOpen = isOpen;
    for (const part of [this.fightBtn, this.progressC, this.tabC, this.tabBg, this.leftBtn, this.rightBtn])
      part.visible = !isOpen;
  }

  refresh(isAfterFight = false): void {
    if (!this.isShow()) return;
    const proxy = this.proxy;
    if (this.isListOpen) proxy.req16603(this.camp, isAfterFight);
    proxy.req16601();
  }

  private showBattle(report: BattleReport): void {
    const scene = Number(report.scene_id);
    const isWon = Number(report.won) === 1;
    SpaceUtil.spaceSceneId = scene;
    SpaceUtil.spaceLast = isWon && BaseSceneList.getInfo(scene)?.is_last_scene === 1;
    showFight(report, BattleTypeCons.SPACE_CAMP, () => {
      this.refresh(true);
      if (isWon) App.MessageCenter.dispatch(EventConst.PROP_FLY, report.prizes);
    });
  }

  protected override leave(): void {
    if (this.isListOpen) {
      App.ViewManager.close(V.SpaceCampView);
      this.showList(false);
      return;
    }
    super.leave();
  }
}
defineClass('SpaceMainView', SpaceMainView);
