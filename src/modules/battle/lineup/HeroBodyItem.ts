import { effects } from '#core/effects';
import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { UIEffect } from '#core/UIEffect';
import { BattleConst } from '#data/BattleConst';
import { BaseRoleList, BaseRoleSkinList } from '#data/tables';
import type { BaseRoleInfo } from '#data/tables';
import { after, cancel } from '#engine/clock';
import { Component } from '#engine/Component';
import { MovieClip } from '#engine/MovieClip';
import type { Point } from '#engine/Node';
import type { Parts } from '#engine/parts';
import { Tween } from '#engine/Tween';
import { BattleUtils, HALO_SKINS, HpBar, SPECIAL_SKIN } from '#modules/battle/api';
import { fightKind } from '#modules/battle/kinds';
import type { HeroListVO } from './HeroListVO';
import type { HeroBodyItemSkin } from './LineupCellSkins';
import { BaseDisplayVo } from './records';

/** Where the feet stand in the skin. */
const FEET = { x: 75, y: 150 };
/** The editor shows the battlefield a little lower than the tables of places say. */
const PLACE_SHIFT = 50;

const { ACTION_Attack, ACTION_Beattack, ACTION_Skill, ACTION_Stand, BATTLE_SPEED2 } = BattleConst;
const blows = new Set<string>([ACTION_Attack, ACTION_Skill]);

/** Where a place lies on the editor's field. */
export function placeOf(place: number): Point {
  const [x, y] = (place > 6 ? BattleConst.ZHAN_RIGHT_POSI_BU[place - 7] : BattleConst.ZHAN_LEFT_POSI_BU[place - 1]) ?? [
    0, 0,
  ];
  return { x, y: y + PLACE_SHIFT };
}

export interface HeroBodyItem extends Parts<typeof HeroBodyItemSkin> {}

/** A hero who stands in one of the twelve places of a line-up. */
export class HeroBodyItem extends Component {
  data: HeroListVO | null = null;
  battleType = 0;
  roleInfo: BaseRoleInfo | null = null;
  baseDisplayVo: BaseDisplayVo | null = null;
  /** Where it stands while it isn't being moved. */
  home: Point = { x: 0, y: 0 };
  private figure: MovieClip | null = null;
  private bar: HpBar | null = null;
  private halo: UIEffect | null = null;
  private action: string = ACTION_Stand;
  private standRates: [slow: number, fast: number] = [0, 0];
  private art: string[] = [];
  private timers: number[] = [];
  private shown = 0;
  private wasShown = false;

  constructor(public place: number) {
    super('HeroBodyItemSkin');
    this.childrenTakeTouch = false;
    this.originX = FEET.x;
    this.originY = FEET.y;
    this.updatePos(place);
    this.nullImg.visible = false;
  }

  private get isOwn(): boolean {
    return this.place <= 6;
  }

  updatePos(place: number): void {
    this.place = place;
    const { x, y } = placeOf(place);
    this.setPos(x, y);
    this.baseImg.visible = this.placeTxt.visible = this.isOwn;
    this.placeTxt.text = String(place);
  }

  setPos(x: number, y: number): void {
    this.x = x;
    this.y = y;
    this.home = { x, y };
  }

  init(vo: HeroListVO, battleType = 0): void {
    const role = BaseRoleList.getInfo(vo.heroId);
    this.stopShowing();
    if (!role) return this.hide();
    this.data = vo;
    this.roleInfo = role;
    this.battleType = battleType;
    this.name = String(vo.uid ?? '');
    this.nullImg.visible = false;
    this.baseImg.visible = this.isOwn;
    const skinId = App.HeroData.getHeroShowSkinId2(vo.heroId, vo.skin_id, vo.skin_hide, vo.special_skin_id);
    this.baseDisplayVo = Object.assign(new BaseDisplayVo(), {
      id: vo.heroId,
      level: vo.level,
      place: this.place,
      totalHp: vo.hpMax,
      hp: vo.hp,
      energy: 0,
      totalEnergy: 100,
      skinId,
      offsetY: -380,
    });
    const name = BaseRoleSkinList.getInfo(skinId)?.skin_no || role.role_no;
    const keys = [`${name}_png`, `${name}_json`];
    for (const key of keys) {
      App.RESDestroyMgr.add(key);
      this.art.push(key);
    }
    const { shown } = this;
    App.ResourceUtils.loadResource(keys, [], () => {
      if (shown === this.shown && this.baseDisplayVo) this.stand(name, role, this.baseDisplayVo);
    });
  }

  private stand(art: string, role: BaseRoleInfo, display: BaseDisplayVo): void {
    this.shadowImg.visible = false;
    const isBoss = this.data?.isBoss && fightKind(this.battleType).boss === 'everywhere';
    const scale = isBoss ? 1.1 : 0.9;
    const skin = BaseRoleSkinList.getInfo(display.skinId);
    const height = (skin?.type === SPECIAL_SKIN ? skin.m_height : role.m_height) * scale;
    this.figure ??= this.makeFigure();
    const { figure } = this;
    Tween.removeAll(figure);
    figure.alpha = 0;
    figure.movieClipData = App.ResourceUtils.getMCDataByHeroNo(art);
    const label = figure.frameLabels.find(({ name }) => name === ACTION_Stand);
    const frames = label ? label.last - label.first + 1 : 0;
    this.standRates = [frames + 1, frames + 5];
    figure.scaleX = this.isOwn ? scale : -scale;
    figure.scaleY = scale;
    this.action = ACTION_Stand;
    this.play(ACTION_Stand);
    this.drawBar(display, role, height);
    this.setHalo(skin && HALO_SKINS.has(display.skinId) ? `Halo_${display.skinId}` : '');
    const inBack = (this.place - 1) % 6 >= 3;
    this.wait(inBack && !this.wasShown ? 300 : 100, () => {
      this.showEff(new UIEffect(effects.comeIn, 1));
      this.wait(200, () => this.appear());
    });
    this.wasShown = true;
  }

  private makeFigure(): MovieClip {
    const figure = Object.assign(new MovieClip(), { x: FEET.x, y: FEET.y, takesTouch: false });
    figure.addEventListener('loop', this.onLoop, this);
    return figure;
  }

  private appear(): void {
    const { figure, bar, halo } = this;
    if (!figure) return;
    if (halo) {
      this.addChild(halo);
      halo.visible = true;
      halo.play();
    }
    this.addChild(figure);
    Tween.of(figure).to({ alpha: 1 }, 300);
    this.shadowImg.visible = true;
    if (bar) {
      this.addChild(bar);
      bar.visible = true;
    }
  }

  private drawBar(display: BaseDisplayVo, role: BaseRoleInfo, height: number): void {
    if (this.bar) this.bar.setCamp(!this.isOwn);
    else this.bar = new HpBar(!this.isOwn);
    const { bar } = this;
    bar.setHpMax(display.totalHp);
    bar.setHp(display.hp);
    bar.setLevel(display.level);
    bar.setEnegyMax(display.totalEnergy);
    bar.setEnegy(0);
    bar.setEliment(role.role_element);
    bar.x = FEET.x - (bar.width / 2 || 89);
    bar.placeOver(height, FEET.y);
    bar.visible = false;
  }

  private setHalo(name: string): void {
    this.halo?.dispose();
    this.halo = name ? Object.assign(new UIEffect(name, -1), { x: FEET.x, y: FEET.y, visible: false }) : null;
  }

  private wait(ms: number, fn: () => void): void {
    this.timers.push(after(ms, () => this.baseDisplayVo && fn()));
  }

  /** What was still to appear doesn't. */
  private stopShowing(): void {
    this.shown += 1;
    for (const timer of this.timers) cancel(timer);
    this.timers = [];
    Tween.removeAll(this.figure);
  }

  play(action: string, times = 0): void {
    const { figure } = this;
    if (!figure || (blows.has(this.action) && action !== ACTION_Stand)) return;
    this.action = action;
    const battleRate = BattleUtils.FRAME;
    const [slow, fast] = this.standRates;
    const isFast = battleRate === BATTLE_SPEED2;
    if (action === ACTION_Stand) figure.frameRate = isFast ? fast : slow;
    else figure.frameRate = isFast && action === ACTION_Beattack ? fast : battleRate;
    figure.playFrom(action, times);
  }

  private onLoop(): void {
    if (this.action === ACTION_Stand) return;
    this.action = '';
    this.play(ACTION_Stand);
  }

  /** On top of the figure, at his middle. */
  showEff(effect: UIEffect): void {
    effect.x = FEET.x;
    effect.y = FEET.y;
    this.addChild(effect);
  }

  updateHp(): void {
    if (this.baseDisplayVo) this.bar?.setHp(this.baseDisplayVo.hp);
  }

  hideBar(): void {
    if (this.bar) this.bar.visible = !this.bar.visible;
  }

  /** He is in the air. */
  move(): void {
    this.baseImg.visible = this.placeTxt.visible = false;
  }

  /** The hero who is moved would go here. */
  showAim(on: boolean): void {
    this.markImg.visible = on;
  }

  /** Nobody stands here. */
  hide(): void {
    this.stopShowing();
    this.data = this.roleInfo = null;
    this.baseDisplayVo = null;
    this.name = '';
    this.nullImg.visible = this.baseImg.visible = this.placeTxt.visible = this.isOwn;
    this.shadowImg.visible = false;
    this.setHalo('');
    for (const part of [this.figure, this.bar]) part?.parent?.removeChild(part);
  }

  dispose(): void {
    this.hide();
    for (const key of this.art) App.RESDestroyMgr.remove(key);
    this.art = [];
    this.figure?.stop();
    this.figure?.removeAllListeners();
    this.figure = null;
    this.bar?.dispose();
    this.bar = null;
    for (const child of [...this.children]) if (child instanceof UIEffect) child.dispose();
    this.parent?.removeChild(this);
  }
}
defineClass('HeroBodyItem', HeroBodyItem);
