import { messageWith } from '#data/messageWith';
import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { DragonBonesTool } from '#core/DragonBonesTool';
import { GlobalData } from '#core/GlobalData';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { LangType } from '#data/LangType';
import { buildingPlaces } from './buildingPlaces';
import * as words from '#data/words';
import { after, cancel } from '#engine/clock';
import { Component } from '#engine/Component';
import { Ease } from '#engine/ease';
import type { Parts } from '#engine/parts';
import { Tween } from '#engine/Tween';
import { BuildingCons, type BuildingVO } from './BuildingCons';
import type { CityItemSkin } from './CitySkins';

const NEEDS_LEVEL = words.opensAtLv23271;
const { BUILDING_2, BUILDING_4, BUILDING_6, BUILDING_7, BUILDING_15 } = BuildingCons;

/** The tower and the gate of summons are tapped up to their tops, where other buildings have none. */
const TALL = { ids: [BUILDING_2, BUILDING_7], area: { y: 0, height: 280 } };

/** The plate's width and where the red point stands at its end. */
const plates: Record<string, [width: number, dot: number]> = {
  [LangType.ChineseSimplified]: [185, 206],
  [LangType.ChineseTraditional]: [185, 206],
  [LangType.Korean]: [235, 215],
};

export interface BuildingItem extends Parts<typeof CityItemSkin> {}

/** A living building of the town. */
export class BuildingItem extends Component {
  readonly buildingId: number;
  readonly funid: number;
  /** How far it floats up and down. */
  zhenfu = 5;
  huadongInitY = 0;
  private readonly db: DragonBonesTool;
  private readonly restY: number;
  private waking = 0;
  private floating = false;

  constructor(readonly buildingVO: BuildingVO) {
    super('CityItemSkin');
    this.buildingId = buildingVO.id;
    this.funid = buildingVO.funid ?? 0;
    this.x = buildingVO.x;
    this.y = buildingVO.y;
    this.restY = this.buildingC.y;
    if (TALL.ids.includes(this.buildingId)) Object.assign(this.clickbg, TALL.area);
    this.showDian(false);
    const [x, y] = buildingPlaces[this.buildingId] ?? [159, 150];
    this.db = new DragonBonesTool(`build${this.buildingId}`, 'animation');
    this.db.takesTouch = false;
    this.db.x = x;
    this.db.y = y;
    if (this.buildingId === BUILDING_6) this.db.scaleX = -1;
    this.buildingC.addChild(this.db);
    this.updateTextStatus();
  }

  private get floats(): boolean {
    return this.buildingId === BUILDING_4 || this.buildingId === BUILDING_15;
  }
  private get openLevel(): number {
    return this.funid ? App.FunctionData.GetFuncOpenLevel(this.funid) : 0;
  }
  get isLocked(): boolean {
    return GlobalData.selfRoleVo.level < this.openLevel;
  }

  showDian(visible = true): void {
    this.iconDian.visible = visible;
  }

  /** After the language has changed. */
  updateTextStatus(): void {
    const [width, dot] = plates[GlobalData.LANGUAGE] ?? [250, 230];
    this.nameBg.width = width;
    this.nameTxt.width = width - 48;
    this.iconDian.x = dot;
    this.updateOpenStatus();
  }

  /** After the player's level has changed. */
  updateOpenStatus(): void {
    const { isLocked } = this;
    this.nameBg.source = isLocked ? 'main_Btn1_s' : 'main_BtnBg';
    this.nameTxt.color = isLocked ? 0xc6c6c6 : 0xffe793;
    this.nameTxt.text = isLocked
      ? messageWith(NEEDS_LEVEL, this.openLevel)
      : BaseMessagesList.getMessage(this.buildingVO.name);
    this.nameBg.visible = this.nameTxt.visible = true;
    cancel(this.waking);
    this.waking = after(1000, () => this.playEff());
  }

  playEff(): void {
    if (!this.visible) return; // the town rests; it plays on when the town is shown again
    if (this.floats && !this.isLocked) this.float();
    else this.stopFloat();
    this.db.isstopPlay = this.isLocked && this.buildingId !== BUILDING_2;
    if (this.db.isstopPlay) this.db.stop();
    else this.db.play();
  }
  stopEff(): void {
    this.stopFloat();
    // Also one whose art still comes.
    this.db.isstopPlay = true;
    this.db.stop();
  }

  private float(): void {
    if (this.floating) return;
    this.floating = true;
    this.huadongInitY = this.restY + this.zhenfu;
    this.drift();
  }
  private drift(): void {
    const ms = 2000 + 100 * App.MathUtils.random(0, 5);
    Tween.of(this.buildingC)
      .to({ y: this.huadongInitY }, ms, Ease.sineOut)
      .call(() => {
        this.huadongInitY = 2 * this.restY - this.huadongInitY;
        this.drift();
      });
  }
  private stopFloat(): void {
    if (this.floating) Tween.removeAll(this.buildingC);
    this.floating = false;
  }

  /** Gives way to the finger, until it is up again. */
  selectHandler(isPressed: boolean): void {
    Tween.removeAll(this);
    Tween.of(this).to({ pressScale: isPressed ? 0.92 : 1 }, isPressed ? 60 : 120, Ease.quadOut);
  }

  /** Plays another of its actions from now on. */
  changeBulidingState(action: string, times = 0): void {
    this.db.changeAction2(action, times);
  }

  dispose(): void {
    cancel(this.waking);
    for (const part of [this, this.buildingC]) Tween.removeAll(part);
    this.db.dispose();
    this.parent?.removeChild(this);
  }
}
defineClass('BuildingItem', BuildingItem);
