import { effects } from '#core/effects';
import { App } from '#core/App';
import { BaseEuiView } from '#core/BaseEuiView';
import { CommonConfig } from '#core/CommonConfig';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { UIEffect } from '#core/UIEffect';
import { whenCalm } from '#data/calm';
import { PlatformCons } from '#data/enums';
import { EventConst } from '#data/EventConst';
import { FunctionType } from '#data/FunctionType';
import { GameEvent } from '#data/GameEvent';
import { ViewConst } from '#data/ViewConst';
import { Ease } from '#engine/ease';
import type { Box } from '#engine/Node';
import type { Parts } from '#engine/parts';
import { Tween } from '#engine/Tween';
import { TouchEvent } from '#engine/touch';
import { ProtocolType } from '#net/ProtocolType';
import './CityBirdsMgr';
import './CityLeafMgr';
import { BuildingCons, type BuildingVO } from './BuildingCons';
import { BuildingItem } from './BuildingItem';
import type { CityController } from './CityController';
import { CityGuide } from './CityGuide';
import { CitySigns } from './CitySigns';
import type { CityMapSkin } from './CitySkins';
import { CityUtil } from './CityUtil';

const MAP_HEIGHT = 1400;
const PAD_SCALE = 0.8;
/** A scroll that ends at the map's edge glides back so far. */
const EDGE = 30;
const FOOT = 132;
/** Where the lowest names end, and what stands over the screen's lower edge. */
const NAMES_END = 1082;
const BARS = 186;
/** How fast the rows move, by their layers. */
const speeds = { houC0: 0.8, houC: 0.9, zhongC: 1 } as const;

const F = FunctionType;
/** Whose news the red point of a building tells. */
const news: Readonly<Record<number, number>> = {
  2: F.TOWER,
  3: F.ARENA,
  4: F.VANDREL,
  5: F.MISSIONEVENT,
  6: F.CHARIOT,
  7: F.TAVERN,
  10: F.WEAPON,
  11: F.BRAVEEVENT,
  12: F.MARKET,
  15: F.JEDISPACE,
  16: F.VALHALLA,
  17: F.YZROAD,
};

export interface CityView extends Parts<typeof CityMapSkin> {}

/** The town: a painted map to scroll over, with living buildings that open the features. */
export class CityView extends BaseEuiView<CityController> {
  buildingArr: BuildingItem[] = [];
  scrollHMax = 1280;
  /** The touch under way has moved the map, so it is no tap. */
  isMove = false;
  readonly signs = new CitySigns(this);
  private readonly guide = new CityGuide(this);
  private pressed: BuildingItem | undefined;

  override initUI(): void {
    super.initUI();
    this.skinName = 'CityMapSkin';
    this.scroller.clips = false;
    CityUtil.isFullWinShow = false;
    BuildingCons.fill();
    this.fitScreen();
    this.cleanup.event(GameEvent.GO_HEROCOMPOSE, () => this.guide.compose());
  }

  private fitScreen(): void {
    const height = App.StageUtils.getMaxHeight();
    // Never so small that the map ends above the screen's lower edge.
    const scale = GlobalData.isPad ? Math.max(PAD_SCALE, height / MAP_HEIGHT) : 1;
    this.skin.height = height;
    this.cityC.scaleX = this.cityC.scaleY = scale;
    this.scroller.width = 640 / scale;
    this.scroller.height = height / scale;
    this.scrollHMax = 1920 - this.scroller.width;
    this.setCenter();
  }

  /** The scroll position that shows the middle of the map's height, on a tablet all names above its bars. */
  get middle(): number {
    const { height } = this.scroller;
    const most = Math.max(0, MAP_HEIGHT - height);
    return Math.min(most, Math.max(most / 2, NAMES_END - height + BARS));
  }

  /** Brings a building to the middle of the screen, as near as the map's ends allow. */
  lookAt(id: number): void {
    const item = this.getBuildingById(id);
    if (!item) return;
    const layer = (Object.keys(speeds) as (keyof typeof speeds)[]).find((name) => this[name] === item.parent);
    const x = (item.x + (item.width - this.scroller.width) / 2) / speeds[layer ?? 'zhongC'];
    this.scrollTo(Math.round(Math.min(this.scrollHMax - EDGE, Math.max(EDGE, x))), this.middle);
  }

  override open(): void {
    super.open();
    this.fitScreen();
    this.addSceneYun();
    App.CityBirdsMgr.addBird(this.birdC);
    App.CityLeafMgr.init(this.zhongEffC);
    this.build();
    this.lookAt(BuildingCons.BUILDING_7);
    this.funcStateUpdate();
    this.subscribe();
    this.updatePetCanOper();
    this.getBuildingById(BuildingCons.BUILDING_1)?.showDian(App.HeroData.getHeroNumForStar(1));
    this.setScrolling(true);
    this.later(500, () => this.listen());
    this.guide.begin();
    if (CommonConfig.platform === PlatformCons.APP || this.allGuideIsEnd())
      this.later(1000, () => App.SoundManager.playBg('zc_mp3'));
  }

  private build(): void {
    for (const item of this.buildingArr) item.dispose();
    this.buildingArr = [];
    const add = (rows: BuildingVO[], place: Box): void => {
      for (const row of rows) {
        if (row.id === BuildingCons.BUILDING_17 && !GlobalData.exRoadIsOpen) continue;
        const item = new BuildingItem(row);
        item.y += FOOT;
        this.buildingArr.push(item);
        place.addChild(item);
      }
    };
    add(BuildingCons.buildingArr, this.zhongC);
    add(BuildingCons.buildingArrHou, this.houC);
    add(BuildingCons.buildingArrHou0, this.houC0);
  }

  private subscribe(): void {
    const { whileOpen, guide } = this;
    whileOpen.event(GameEvent.PET_DATA_UPDATE, this.updatePetCanOper);
    whileOpen.event(GameEvent.FUNC_STATE_UPDATE, this.funcStateUpdate);
    whileOpen.event(GameEvent.GAME_LANGUAGE_CHANGE, () => this.each((item) => item.updateTextStatus()));
    whileOpen.event(GameEvent.SCREEN_TOPOFFSET_CHANGE, this.topOffsetChange);
    whileOpen.event(GameEvent.EXPEDITION_ROAD_STATE_REFRESH, this.expeditionRoadState);
    whileOpen.event(GameEvent.EXPEDITION_ROAD_REMOVE, this.expeditionRoadRemove);
    whileOpen.message(EventConst.LEVEL_UP_UPDATE, () => this.each((item) => item.updateOpenStatus()));
    whileOpen.message(EventConst.GUIDE6_START_1, () => guide.decompose());
    whileOpen.message(EventConst.GUIDE11_START, () => guide.market());
    whileOpen.message(EventConst.GUIDE12_START, () => guide.summon());
    whileOpen.message(EventConst.GUIDE_SKIP, () => this.setScrolling(true));
    whileOpen.message(EventConst.GUIDE_RESUME, () => guide.begin());
    whileOpen.message(EventConst.ARENA_STATE, (push) => this.signs.arenaStateEff(push));
    whileOpen.message(ProtocolType.PUSH_DOPUSHFUNCSSTATE_DOWN, (push) => this.signs.mokushilianState(push));
    // What was said while the art was still on its way.
    this.signs.arenaStateEff(this._controller.arenaState);
    for (const push of this._controller.periods.values()) this.signs.mokushilianState(push);
    this.expeditionRoadState();
  }

  private each(fn: (item: BuildingItem) => void): void {
    for (const item of this.buildingArr) fn(item);
  }

  // Scrolling

  private listen(): void {
    const { whileOpen } = this;
    whileOpen.hear(this.scroller, 'change', this.scrollChange);
    whileOpen.hear(this.scroller, 'changeEnd', this.scrollEnd);
    whileOpen.hear(this, TouchEvent.BEGIN, this.touchBegin);
    whileOpen.hear(this, TouchEvent.END, this.touchEnd);
    for (const type of [TouchEvent.RELEASE_OUTSIDE, TouchEvent.CANCEL]) whileOpen.hear(this, type, () => this.press());
  }

  get isScrolling(): boolean {
    return this.scroller.policyX === 'on' && this.scroller.policyY === 'on';
  }
  setScrolling(on: boolean): void {
    this.scroller.policyX = this.scroller.policyY = on ? 'on' : 'off';
  }

  scrollTo(x: number, y: number): void {
    this.scroller.stop();
    Tween.removeAll(this.mapC);
    this.mapC.scrollX = x;
    this.mapC.scrollY = y;
    this.scrollChange();
  }

  /** The farther away, the slower. */
  private scrollChange(): void {
    const { scrollX: x, scrollY: y } = this.mapC;
    this.houImg.x = this.houYunC.x = -0.6 * x;
    this.houC0.x = -speeds.houC0 * x;
    this.houC.x = -speeds.houC * x;
    this.zhongC.x = this.zhongEffC.x = -speeds.zhongC * x;
    this.zhongC.y = this.zhongEffC.y = this.houC0.y = this.houC.y = this.houYunC.y = -y;
    this.isMove = true;
  }

  private scrollEnd(): void {
    const { scrollX } = this.mapC;
    const to = scrollX <= EDGE ? EDGE : scrollX >= this.scrollHMax - EDGE ? this.scrollHMax - EDGE : scrollX;
    if (to !== scrollX) Tween.of(this.mapC).to({ scrollX: to }, 300, Ease.sineOut);
  }

  private touchBegin(event: TouchEvent): void {
    Tween.removeAll(this.mapC);
    this.isMove = false;
    this.press(this.buildingAt(event));
  }
  private buildingAt({ stageX, stageY }: TouchEvent): BuildingItem | undefined {
    return this.buildingArr.find((one) => App.DisplayUtils.isCollision(one.clickbg, stageX, stageY));
  }
  private press(item?: BuildingItem): void {
    this.pressed?.selectHandler(false);
    this.pressed = item;
    item?.selectHandler(true);
  }
  private touchEnd(event: TouchEvent): void {
    this.press();
    const item = this.isMove ? undefined : this.buildingAt(event);
    if (!item) return;
    if (!this.isScrolling) this.setScrolling(true);
    // A hint has led here. Whatever opens now, or doesn't, its mask must not stay.
    if (this.allGuideIsEnd()) App.GuideUtils.closeGuide();
    CityUtil.clickBuilding(item.buildingId, item);
  }

  private topOffsetChange({ data }: { data?: unknown }): void {
    GlobalData.topOffset = Number(data) || 0;
    App.StageUtils.setLayerHeight(App.StageUtils.getMaxHeight());
    this.fitScreen();
    this.lookAt(BuildingCons.BUILDING_7);
  }

  // Red points

  getBuildingById(id: number): BuildingItem | undefined {
    return this.buildingArr.find((item) => item.buildingId === id);
  }

  private funcStateUpdate(): void {
    this.each((item) => {
      const func = news[item.buildingId];
      if (func) item.showDian(App.FunctionData.getFuncIdStatus(func));
    });
    this.signs.farm(App.FunctionData.getFuncIdStatus(F.FARM));
  }

  /** Once the pets are known: whether one of them can be had or raised. */
  private updatePetCanOper(): void {
    const { PetData, FunctionData } = App;
    if (!PetData.currData) return;
    App.SendEvent.removeEventListener(GameEvent.PET_DATA_UPDATE, this.updatePetCanOper, this);
    const isOpen = GlobalData.selfRoleVo.level >= FunctionData.GetFuncOpenLevel(F.CHARIOT);
    this.getBuildingById(BuildingCons.BUILDING_6)?.showDian(
      isOpen && (PetData.canActive() || PetData.canUpgradeAdvance() || PetData.canSkillUpgrade()),
    );
  }

  private expeditionRoadState(): void {
    const stage = App.ActData.expeditionRoadState;
    if (stage < 1 || stage > 7) return;
    const action = stage <= 2 ? 'animation' : stage <= 4 ? 'animation1' : 'animation2';
    this.getBuildingById(BuildingCons.BUILDING_17)?.changeBulidingState(action);
  }

  /** The road has been walked to its end: its building goes, and its last view opens. */
  private expeditionRoadRemove(): void {
    const item = this.getBuildingById(BuildingCons.BUILDING_17);
    if (!item || App.ActData.expeditionRoadState !== 0) return;
    const light = new UIEffect(effects.starBurst, 1);
    light.setScale(2);
    light.x = 620;
    light.y = 1000;
    this.zhongC.addChild(light);
    this.buildingArr = this.buildingArr.filter((one) => one !== item);
    item.dispose();
    const showEnd = (): void =>
      App.ControllerManager.open('ExpeditionRoadController', ViewConst.ExpeditionRoadOpenView);
    this.later(2000, () => whenCalm(showEnd));
  }

  functionGuide(funcId: number): void {
    this.guide.newFunction(funcId);
  }

  // Rest under full-screen views

  private addSceneYun(): void {
    const { yun1 } = this;
    Tween.removeAll(yun1);
    yun1.source = 'city_yun1_png';
    yun1.visible = true;
    const from = -yun1.width;
    yun1.x = from;
    Tween.of(yun1, { loop: true }).to({ x: 1280 }, 40_000).set({ x: from });
  }

  private effects(fn: (effect: UIEffect) => void): void {
    for (const child of this.zhongEffC.children) if (child instanceof UIEffect) fn(child);
  }

  hideCity(): void {
    if (!this.isInit()) return;
    Tween.removeAll(this.yun1);
    App.CityBirdsMgr.stop();
    App.CityLeafMgr.stop();
    this.effects((effect) => {
      effect.stop();
      effect.visible = false;
    });
    this.each((item) => {
      item.stopEff();
      item.visible = false;
    });
    this.childrenTakeTouch = false;
    this.scroller.stop();
    Tween.removeAll(this.mapC);
  }

  showCity(): void {
    if (!this.isInit()) return;
    this.addSceneYun();
    App.CityBirdsMgr.start();
    App.CityLeafMgr.start();
    this.effects((effect) => {
      effect.visible = true;
      effect.play();
    });
    this.each((item) => {
      item.visible = true;
      item.playEff();
    });
    this.childrenTakeTouch = true;
  }

  override close(): void {
    super.close();
    App.CityBirdsMgr.stop();
    App.CityLeafMgr.stop();
    Tween.removeAll(this.yun1);
    Tween.removeAll(this.mapC);
    this.signs.dispose();
    this.each((item) => item.dispose());
    this.buildingArr = [];
  }
}
defineClass('CityView', CityView);
