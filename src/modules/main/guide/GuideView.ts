import { effects } from '#core/effects';
import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { DragonBonesTool } from '#core/DragonBonesTool';
import { GlobalData } from '#core/GlobalData';
import { UIEffect } from '#core/UIEffect';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { GuideCons } from '#data/enums';
import { EventConst } from '#data/EventConst';
import { LangType } from '#data/LangType';
import { BaseGuideVoicesList, BaseLostNodesList } from '#data/tables';
import * as words from '#data/words';
import { after, cancel } from '#engine/clock';
import { Ease } from '#engine/ease';
import type { Label } from '#engine/Label';
import type { Node } from '#engine/Node';
import type { Parts } from '#engine/parts';
import { resources } from '#engine/resources';
import { Tween } from '#engine/Tween';
import { TouchEvent } from '#engine/touch';
import { MainUIUtil } from '#modules/main/api';
import { ScreenView } from '#ui/ScreenView';
import { wrapText } from '#ui/wrapText';
import type { GuideController } from './GuideController';
import { GuideMaskBackgroud, type Hole, isIn } from './GuideMaskBackgroud';
import type { GuideViewSkin } from './GuideSkins';
import type { GuideOverlay } from './GuideUtils';
import { type Aim, aimAt } from './target';

/** How a step speaks. */
const Mode = { SILENT: 0, BUBBLE_LEFT: 1, BOX: 2, BUBBLE_RIGHT: 3 } as const;

const CHEST_STEP = GuideCons.GUIDE8 + 2;
const CHEST_TEXT = words.lookYourHeroesBrought350057;
const HAND = { x: 60, y: 70 };
/** How often it looks where its target is, and how far that may have moved. */
const FOLLOW = { every: 100, far: 4 };
/** How long a target may be gone before the player is offered to skip. */
const GONE = 4000;

export interface GuideView extends Parts<typeof GuideViewSkin> {}

/** Shows one step of the tutorial at a time: where to tap, and what the guide says. */
export class GuideView extends ScreenView<GuideController> implements GuideOverlay {
  protected readonly skinFile = 'GuideViewSkin';
  private maskBg: GuideMaskBackgroud | null = null;
  private hand: DragonBonesTool | null = null;
  private ring: UIEffect | null = null;
  private fn: (() => void) | null = null;
  private owner: unknown = null;
  private target: Node | null = null;
  private hasMask = false;
  private isPassing = false;
  private isBehind = false;
  private drawn: Parameters<GuideMaskBackgroud['draw']> | null = null;
  private aimedAt: Hole | null = null;
  private goneFor = 0;
  private handTimer = 0;
  private voice = '';

  override initUI(): void {
    super.initUI();
    this.txt1.size = GlobalData.LANGUAGE === LangType.English ? 18 : 20;
    this.txtC.childrenTakeTouch = this.txtC.takesTouch = false;
  }

  override open(): void {
    super.open();
    this.maskBg?.destroy();
    this.maskBg = this.bgC.addChild(new GuideMaskBackgroud());
    if (!this.hand) {
      this.hand = new DragonBonesTool('handImg', 'show');
      this.hand.takesTouch = this.hand.childrenTakeTouch = false;
      this.hand.x = 280;
      this.hand.y = 530;
    }
    this.addChild(this.hand);
    this.hideView();
    this.ring = new UIEffect(effects.aimRing, -1, null, null, true);
    this.skipBtn.visible = App.GuideUtils.loginGuideId > 0 && !this.allGuideIsEnd();
    this.addEventListener(TouchEvent.TAP, this.onTapped, this);
    this.whileOpen.hear(App.StageUtils.getStage(), TouchEvent.BEGIN, this.onTouched);
    this.whileOpen.timer(FOLLOW.every, 0, this.followTarget);
  }

  /** Windows grow, lists scroll, screens are turned: the hand and the hole in the mask go along. */
  private followTarget(): void {
    const { target, aimedAt, hand } = this;
    if (!target || !aimedAt || !hand || !this.visible) return;
    // A hint waits behind the windows that have come over it.
    if (this.allGuideIsEnd() && !this.hasMask && target.stage) {
      const isCovered = App.GuideUtils.isCovered(target);
      if (!isCovered && this.isBehind) this.aim(target);
      else if (isCovered && hand.visible) {
        this.hideHand();
        this.isBehind = true;
      }
    }
    if (!hand.visible) return;
    this.goneFor = target.stage ? 0 : this.goneFor + FOLLOW.every;
    if (!target.stage) {
      // A hint goes with its window; a step of the tutorial has to be taken.
      if (this.allGuideIsEnd()) App.GuideUtils.closeGuide();
      else if (this.goneFor >= GONE) this.showSkipBtn();
      return;
    }
    const { hole } = this.find(target);
    const moved = Math.max(Math.abs(hole.x - aimedAt.x), Math.abs(hole.y - aimedAt.y));
    if (moved > FOLLOW.far || Math.abs(hole.width - aimedAt.width) > FOLLOW.far) this.aim(target);
  }
  override followStage(oldHeight: number, oldFull: number): void {
    super.followStage(oldHeight, oldFull);
    if (this.drawn) this.drawMask(...this.drawn);
    this.followTarget();
  }

  get isSkipShow(): boolean {
    return this.skipBtn.visible;
  }
  showSkipBtn(): void {
    if (this.isInit()) this.skipBtn.visible = true;
  }

  setData(fn: (() => void) | null, owner: unknown, target: Node | null, mode: number, noMask: boolean): void {
    if (!this.isInit()) return;
    this.fn = fn;
    this.owner = owner;
    this.target = target;
    // After the tutorial nobody is held: what is touched beside a hint takes the touch, and the hint goes.
    // A screen's own lesson still leads step by step.
    const isHint = this.allGuideIsEnd() && (fn !== null || App.GuideUtils.currGuideId === GuideCons.GUIDE_END);
    this.isPassing = !noMask && target !== null && isHint;
    this.hasMask = !noMask && !this.isPassing;
    this.goneFor = 0;
    cancel(this.handTimer);
    const row = BaseGuideVoicesList.getInfo(App.GuideUtils.currGuideId);
    if (row && row.message_id > 0) {
      const node = BaseLostNodesList.GetInfoByMessage(row.message_id);
      if (node) App.FunctionData.req10235(node.node_id);
    }
    const isChest = App.GuideUtils.currGuideId === CHEST_STEP && target?.name === 'getPrizeBtn';
    if (isChest) this.playVoice('audio22');
    else if (mode !== Mode.SILENT && row?.voice_file_name) this.playVoice(row.voice_file_name.trim());
    this.say(mode, isChest ? CHEST_TEXT : (row?.message_id ?? 0));
    if (target) this.aim(target);
    else {
      // What should have been pointed at isn't there: nobody is left without a way on.
      if (!fn && !noMask && mode !== Mode.BOX) this.showSkipBtn();
      this.hideHand();
      if (!noMask) this.drawMask(null, mode === Mode.BOX ? 0.5 : 0);
    }
    if (mode === Mode.BOX) this.handTimer = after(3000, () => this.pointAtBox());
  }

  private drawMask(hole: Hole | null, alpha = 0): void {
    this.drawn = [hole, alpha];
    this.maskBg?.init(App.StageUtils.getWidth(), App.StageUtils.getHeight());
    this.maskBg?.draw(hole, alpha);
  }

  private find(target: Node): Aim {
    return aimAt(target, this, { x: App.StageUtils.getWidth() - this.x, y: this.skin.height });
  }
  private aim(target: Node): void {
    const { hole, tip, side } = this.find(target);
    this.aimedAt = hole;
    // The guide speaks where nothing is to be tapped.
    const isLow = hole.y + hole.height / 2 > this.skin.height * 0.55;
    this.txtC.bottom = isLow ? this.skin.height - 560 : 130;
    this.pointAt(tip, 500, side);
    if (this.hasMask) this.drawMask(hole);
  }

  private pointAt({ x, y }: Aim['tip'], ms: number, side = 1): void {
    const { hand, ring } = this;
    if (!hand || !ring) return;
    hand.visible = true;
    this.isBehind = false;
    Tween.removeAll(hand);
    hand.scaleX = side;
    const to = { x: x + HAND.x * side, y: y + HAND.y };
    if (ms) Tween.of(hand).to(to, ms, Ease.sineOut);
    else Object.assign(hand, to);
    Object.assign(ring, { x, y });
    this.addChild(ring);
    this.addChild(hand);
  }

  /** A dialogue that stands for a while: the player may not know that a tap goes on. */
  private pointAtBox(): void {
    this.handTimer = 0;
    const { iconImg } = this;
    const at = iconImg.parent?.localToStage(iconImg.x, iconImg.y);
    if (at) this.pointAt({ x: Math.ceil(at.x - this.x - 100), y: Math.ceil(at.y - this.y - 250) }, 0);
  }

  private say(mode: number, message: number): void {
    const isBubble = message > 0 && (mode === Mode.BUBBLE_LEFT || mode === Mode.BUBBLE_RIGHT);
    this.txtC.visible = isBubble || mode === Mode.BOX;
    this.txtC1.visible = this.roleImg.visible = isBubble;
    this.txtC2.visible = mode === Mode.BOX;
    this.txtC.bottom = 130;
    wrapText(this.txt1, this.txt2);
    if (isBubble) {
      const isRight = mode === Mode.BUBBLE_RIGHT;
      this.roleImg.x = isRight ? 640 : 0;
      this.roleImg.scaleX = isRight ? -1 : 1;
      this.paoImg.x = isRight ? 0 : 284;
      this.paoImg.scaleX = isRight ? 1 : -1;
      this.tailImg.x = isRight ? 294 : -10;
      this.tailImg.scaleX = isRight ? -1 : 1;
      this.txtC1.x = isRight ? 150 : 206;
    }
    const text = message ? BaseMessagesList.getMessage(message) : '';
    this.write(mode === Mode.BOX ? this.txt2 : this.txt1, text);
    // The bubble grows upwards with its text; its tail stays at the guide's mouth.
    this.paoImg.height = Math.max(92, this.txt1.height + 56);
    this.paoImg.y = Math.min(84, 176 - this.paoImg.height);
    this.txt1.y = this.paoImg.y + (this.paoImg.height - this.txt1.height) / 2 - 2;
  }
  private write(label: Label, text: string): void {
    if (text.includes('color')) label.runs = BaseMessagesList.getParser(text);
    else label.text = text;
  }

  private playVoice(name: string): void {
    const { ChineseSimplified, ChineseTraditional, Japanese } = LangType;
    const { LANGUAGE } = GlobalData;
    const end =
      LANGUAGE === ChineseSimplified ? '' : LANGUAGE === ChineseTraditional || LANGUAGE === Japanese ? '_ja' : '_en';
    const key = `${name}${end}_mp3`;
    if (!resources.has(key)) return;
    const { FunctionData } = App;
    if (this.voice) {
      FunctionData.guideSoundList.push(this.voice);
      App.SoundManager.stopEffect(this.voice);
    }
    // Steps share their voices: one that was talked over is to be heard again.
    FunctionData.guideSoundList = FunctionData.guideSoundList.filter((one) => one !== key);
    this.voice = key;
    App.SoundManager.playEffect(key);
  }

  /** Until the next step nothing can be touched. */
  forbidTouch(): void {
    if (!this.isInit()) return;
    this.hideView();
    this.drawMask(null);
  }
  hideHand(): void {
    this.isBehind = false;
    if (this.hand) this.hand.visible = false;
    if (this.ring) this.removeChild(this.ring);
  }
  hideView(): void {
    this.hideHand();
    this.txtC.visible = false;
  }
  handHuaDong(): void {}
  handStop(): void {}

  private onTapped({ target }: TouchEvent): void {
    if (target === this.skipBtn) this.skip();
    else if (!this.target || this.target === target) this.fn?.call(this.owner);
  }
  private onTouched({ stageX, stageY }: TouchEvent): void {
    const { aimedAt, x, y } = this;
    if (!this.isPassing || !aimedAt || isIn(aimedAt, stageX - x, stageY - y)) return;
    if (this.fn) this.fn.call(this.owner);
    else App.GuideUtils.closeGuide();
  }

  private skip(): void {
    const { GuideUtils, ControllerManager, MessageCenter } = App;
    if (!this.allGuideIsEnd()) {
      GuideUtils.sendGuideUp(GuideCons.GUIDE_END);
      MainUIUtil.guideGetReward();
    }
    GuideUtils.currGuideId = GuideCons.GUIDE_END;
    const close = (): void => ControllerManager.close('GuideController');
    const end = (): void => {
      close();
      MessageCenter.dispatch(EventConst.GUIDE_SKIP);
    };
    end();
    // A step that a feature had already called for may still open it.
    after(500, end);
    after(1000, close);
    after(3000, close);
  }

  override close(): void {
    super.close();
    this.removeEventListener(TouchEvent.TAP, this.onTapped, this);
    cancel(this.handTimer);
    Tween.removeAll(this.hand);
    this.hand?.dispose();
    this.hand = null;
    this.ring?.dispose();
    this.ring = null;
    this.maskBg?.destroy();
    this.maskBg = null;
    this.fn = this.owner = this.target = this.drawn = this.aimedAt = null;
  }
}
defineClass('GuideView', GuideView);
