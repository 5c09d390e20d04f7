import { effects } from '#core/effects';
import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { ObjectPool } from '#core/ObjectPool';
import { UIEffect } from '#core/UIEffect';
import { BaseMessagesList } from '#data/BaseMessagesList';
import type { PrizeVo } from '#data/PrizeVo';
import { ResType } from '#data/enums';
import * as words from '#data/words';
import { after } from '#engine/clock';
import type { Parts } from '#engine/parts';
import { Picture } from '#engine/Picture';
import { TouchEvent } from '#engine/touch';
import { Tween } from '#engine/Tween';
import type { RoleShow } from '#modules/main/city/RoleShow';
import { BaseCell } from './BaseCell';
import type { SummonCellSkin } from './HeadSkins';
import { Lights } from './Lights';
import { hitsLight, openPrize } from './openPrize';

export interface SummonCell extends Parts<typeof SummonCellSkin> {}

/** 1: the card is done; 2: its hero deserves the whole screen. */
type Done = ((kind: 1 | 2, heroId: number) => void) | null | undefined;

const WISH = words.wish23164;
const [MIDDLE_X, MIDDLE_Y] = [108, 173];
/** The figure stands above the pedestal, the light and the card. */
const FIGURE_AT = 4;

/** A card of a summon: face down, then it turns and its hero steps out. */
export class SummonCell extends BaseCell<PrizeVo> {
  canClick = false;
  currherono2 = 0;
  private figure: RoleShow | null = null;
  private readonly lights = new Lights(this);
  private isInFull = true;
  /** Counts its uses, so that what was planned for one doesn't reach the next. */
  private life = 0;

  constructor(tapShowTip = true) {
    super('SummonCellSkin');
    this.tapShowTip = tapShowTip;
    Object.assign(this.icon, { originX: 70, originY: 93 });
    this.hideFace();
  }

  private hideFace(): void {
    const face = [
      this.starGroup,
      this.nameTxt,
      this.grade,
      this.gradeBg,
      this.newImg,
      this.is_xuyuan,
      this.hope1,
      this.hopetxt,
      this.element,
    ];
    for (const part of face) part.visible = false;
    this.canClick = false;
  }

  initView(): void {
    this.asNew();
    this.bg.source = 'ajiuguan_taizi';
    this.icon.source = 'ajiuguan_wenhao';
    this.icon.scaleX = 1;
    this.hideFace();
    this.removeEventListener(TouchEvent.TAP, this.onTip, this);
    if (this.tapShowTip) this.addEventListener(TouchEvent.TAP, this.onTip, this);
  }

  override get vo(): PrizeVo | null {
    return this.record;
  }
  override set vo(vo: PrizeVo | null) {
    this.record = vo;
    this.quality.source = this.element.source = '';
    this.element.visible = this.hope1.visible = this.hopetxt.visible = false;
    this.hope1.source = vo?.isHope ? 'ajiuguan_flag' : '';
    this.hopetxt.text = vo?.isHope ? BaseMessagesList.getMessage(WISH) : '';
    if (vo?.type === ResType.Hero && vo.info) this.bg.source = 'ajiuguan_taizi';
  }

  /** Turns alone, in full. */
  start(onDone?: Done): void {
    this.flip(() => this.reveal(0.65, true, onDone));
  }
  /** Turns as one of ten. */
  start2(onDone?: Done): void {
    this.flip(() => this.reveal(0.5, false, onDone));
  }
  private flip(then: () => void): void {
    Tween.removeAll(this.icon);
    this.icon.scaleX = 1;
    Tween.of(this.icon).to({ scaleX: 0 }, 300).call(then);
  }

  private reveal(scale: number, inFull: boolean, onDone: Done): void {
    const { record: vo, life } = this;
    if (!vo) return;
    this.isInFull = inFull;
    this.canClick = true;
    this.starGroup.visible = this.nameTxt.visible = inFull;
    if (inFull) {
      this.nameTxt.text = vo.name;
      this.drawStars(vo.quality);
    }
    this.drawMarks(vo);
    if (vo.quality <= 3) this.showEffectStar3();
    else if (vo.quality === 4) this.showEffectStar4();
    else if (vo.quality === 5) this.showEffectStar5();
    this.raise(this.gradeBg, this.grade);
    const isHere = (): boolean => this.life === life && this.record !== null;
    if (vo.quality === 4 || vo.quality === 5) {
      this.burst(vo.quality === 4 ? effects.violetCardBurst : effects.goldCardBurst);
      if (this.figure) this.figure.visible = false;
      after(300, () => isHere() && this.showHero2(vo.id, scale));
    } else this.showHero2(vo.id, scale);
    if (vo.quality === 5) after(500, () => isHere() && onDone?.(2, vo.id));
    this.raise(this.is_xuyuan, this.newImg);
    if (vo.quality !== 5) onDone?.(1, vo.id);
  }

  private drawStars(count: number): void {
    while (this.starGroup.numChildren) this.starGroup.removeChildAt(0);
    for (let star = 0; star < count; star += 1)
      this.starGroup.addChild(Object.assign(new Picture(), { source: 'base_star2', width: 42, height: 42 }));
  }

  /** How good the hero is, whether they were wished for, and whether they are new. */
  private drawMarks(vo: PrizeVo): void {
    const role = vo.info as { role_id: number; role_grade: number } | undefined;
    const grade = Number(role?.role_grade) || 0;
    const isGraded = grade >= 1 && grade <= 8 && vo.quality >= 5;
    this.grade.visible = true;
    this.grade.source = isGraded ? `heroinfo_grade${grade}` : '';
    this.gradeBg.visible = isGraded;
    if (!role) return;
    const id = Number(role.role_id);
    this.is_xuyuan.visible = GlobalData.sum_info.some((one) => Number(one) === id);
    if (this.is_xuyuan.visible) this.xinyuan_txt.msg = WISH;
    const summon = App.ControllerManager.getController('HeroSummonController');
    if (summon) this.newImg.visible = vo.quality > 3 && Number(summon.proxy?.iconData?.[id]) !== 1;
  }

  private raise(...parts: Picture[] | [SummonCell['is_xuyuan'], Picture]): void {
    for (const part of parts) this.addChild(part);
  }
  /** Behind whoever steps out, and among ten cards not over the others. */
  private burst(name: string): void {
    const light = Object.assign(new UIEffect(name, 1), { x: MIDDLE_X, y: MIDDLE_Y, blend: 'add' as const });
    light.setScale(this.isInFull ? 1.8 : 0.95);
    this.addChildAt(light, 1);
  }
  /** Behind the figure. Ten cards stand close to each other. */
  private glow(name: string, scale: number, alpha = 1): void {
    const [y, height] = this.isInFull ? [MIDDLE_Y, 1] : [MIDDLE_Y - 35, 0.76];
    const light = Object.assign(this.lights.show(name, MIDDLE_X, y, scale), { alpha, blend: 'add' as const });
    light.scaleY = scale * height;
    this.setChildIndex(light, 1);
  }
  showEffectStar3(): void {
    this.glow(effects.blueCardFrame, 2, 0.7);
  }
  showEffectStar4(): void {
    this.glow(effects.violetCardFrame, 2);
  }
  showEffectStar5(): void {
    this.glow(effects.goldCardFrame, 2.4);
  }

  showHero2(heroId: number, scale = 0.65): void {
    this.currherono2 = heroId;
    const figure = (this.figure ??= ObjectPool.pop<RoleShow>('RoleShow'));
    Object.assign(figure, { scaleX: scale, scaleY: scale, x: 110, y: 170, alpha: 1, visible: true });
    figure.init(heroId, 0, null, false, false);
    figure.takesTouch = figure.childrenTakeTouch = false;
    this.addChildAt(figure, FIGURE_AT);
  }
  disposeHero2(): void {
    this.figure?.dispose();
    this.figure = null;
    this.currherono2 = 0;
  }

  private onTip(event: TouchEvent): void {
    if (!this.canClick || hitsLight(event)) return;
    if (this.tapShowTip && this.record) openPrize(this.record);
  }
  cancelShowTip(): void {
    if (!this.tapShowTip) return;
    this.tapShowTip = false;
    this.removeEventListener(TouchEvent.TAP, this.onTip, this);
  }
  setScale(scale: number): void {
    this.scaleX = this.scaleY = scale;
  }
  initNull(): void {
    this.icon.source = this.quality.source = '';
  }

  override dispose(): void {
    this.life += 1;
    Tween.removeAll(this.icon);
    this.disposeHero2();
    this.lights.clear();
    for (const child of [...this.children]) if (child instanceof UIEffect) child.dispose();
    this.removeEventListener(TouchEvent.TAP, this.onTip, this);
    this.vo = null;
    for (const part of [this.icon, this.bg]) part.source = '';
    this.hideFace();
    super.dispose();
  }
}
defineClass('SummonCell', SummonCell);
