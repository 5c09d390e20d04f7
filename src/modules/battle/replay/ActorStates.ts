/*
 * Keeps what a fighter is under and shows it on him. Effects live in three lists by where they are
 * drawn: icons on the bar, effects on or over the body, and marks at fixed spots; `forget` takes
 * one out of whichever holds it. Stone and ice are flags that stop `play` in the subclass at once,
 * while their pictures wait for a running blow to end. The shield is a separate effect that reacts
 * to blows and is ended or dropped on its own.
 */
import { UIEffect } from '#core/UIEffect';
import { BattleConst } from '#data/BattleConst';
import { BuffCons } from '#data/enums';
import { MovieClip } from '#engine/MovieClip';
import { Box } from '#engine/Node';
import { BattleUtils } from './BattleUtils';
import type { Buff } from './Buff';
import { HuDun } from './HuDun';
import type { HpBar } from './HpBar';

const { ACTION_Attack, ACTION_Skill, ACTION_Stand } = BattleConst;
/** Icons over the head stand so far apart. */
const ICON_STEP = 23;

/**
 * Index into the table of mark positions. Two marks share slot 2, and an effect not listed here
 * falls back to slot 0.
 */
const markSlots: Record<number, number> = {
  [BuffCons.YIN_JI1]: 0,
  [BuffCons.YIN_JI2]: 1,
  [BuffCons.YIN_JI3]: 2,
  [BuffCons.YIN_JI5]: 2,
  [BuffCons.YIN_JI4]: 3,
};
const onBody = new Set<number>([
  BuffCons.JI_SHEGN,
  BuffCons.BUFF_969,
  BuffCons.BUFF_970,
  BuffCons.BUFF_956,
  BuffCons.BUFF_957,
  BuffCons.BUFF_960,
  BuffCons.BUFF_962,
  BuffCons.ZHONG_ZI,
  BuffCons.BUFF_975,
]);

/** The part of a fighter that shows what he is under: icons, marks, shields, stone and ice. */
export abstract class ActorStates extends Box {
  /** The figure. */
  role: MovieClip | null = null;
  curAction = '';
  /** How high the figure stands on the stage. */
  roleH = 0;
  pBar: HpBar | null = null;
  buffArr: Buff[] = [];
  buffEffArr: Buff[] = [];
  yinjiArr: Buff[] = [];
  isPetrifaction = false;
  isFrozen = false;
  private petrifactionEff: UIEffect | null = null;
  private frozenEff: UIEffect | null = null;
  private huDunEff: HuDun | null = null;

  abstract play(action: string, times?: number): boolean;

  /**
   * True during a blow or a skill. Then the pictures of stone and ice are put off, and other
   * actions but standing are refused.
   */
  protected get isBusy(): boolean {
    return this.curAction === ACTION_Attack || this.curAction === ACTION_Skill;
  }

  addBuff(buff: Buff): void {
    this.buffArr.push(buff);
    this.pBar?.buffC.addChild(buff);
    this.buffUpdatePos();
  }
  buffUpdatePos(): void {
    // The first icon stands at 0 and the third at 46. Counting anew from the list closes the gap
    // when one is forgotten.
    this.buffArr.forEach((buff, at) => (buff.x = ICON_STEP * at));
  }

  addEff(buff: Buff): void {
    const { effectId } = buff;
    this.buffEffArr.push(buff);
    // Negative y is up: for a figure 180 high an effect over the head stands at -200, one on the
    // body at -50.
    buff.y = onBody.has(effectId) ? -50 : effectId === BuffCons.CHAN_RAO ? 0 : -this.roleH - 20;
    if (effectId === BuffCons.BUFF_956) buff.x = 50;
    this.addChild(buff);
  }

  addYinji(buff: Buff): void {
    const [x, y] = BuffCons.YINJI_POS[markSlots[buff.effectId] ?? 0] ?? [0, 0];
    this.yinjiArr.push(buff);
    buff.x = x;
    buff.y = y;
    this.addChild(buff);
  }

  /** An effect is no longer shown here. */
  forget(buff: Buff): void {
    for (const list of [this.buffArr, this.buffEffArr, this.yinjiArr]) {
      const at = list.indexOf(buff);
      if (at >= 0) list.splice(at, 1);
    }
    this.buffUpdatePos();
  }

  /** Marks stay on those who fall. */
  protected dropBuffs(withMarks: boolean): void {
    const manager = BattleUtils.BuffManager;
    // Builds a new list first, so entries that leave the three lists during the deletion don't
    // disturb the loop.
    for (const buff of [...this.buffArr, ...this.buffEffArr, ...(withMarks ? this.yinjiArr : [])])
      manager.deleteBuff(buff);
  }

  hasMianyi(): boolean {
    return this.buffArr.some(({ effectId }) => effectId === BuffCons.MIAN_YI);
  }

  // Stone and ice hold the figure as it is, but let it end its blow

  private hold(effect: string, times: number): UIEffect {
    this.role?.stop();
    return this.addChild(new UIEffect(effect, times, null, null, true));
  }

  showPetrifaction(): void {
    // The flag is set even in the middle of a blow; `turnStill` then shows the picture once the
    // blow is over.
    this.isPetrifaction = true;
    if (!this.isBusy) this.showPetrifactionEff();
  }
  showPetrifactionEff(): void {
    // Keeps the picture that is there, so a second call neither stacks another nor stops the clip
    // again.
    this.petrifactionEff ??= this.hold('skillbuff_223', 1);
  }
  removePetrifaction(): void {
    // The flag has to fall before `goOn`, or `play` would refuse. If ice still holds him, it
    // refuses anyway and he stays still.
    this.dropStone();
    this.goOn();
  }
  private dropStone(): void {
    this.isPetrifaction = false;
    this.petrifactionEff?.dispose();
    this.petrifactionEff = null;
  }

  showFrozen(): void {
    this.isFrozen = true;
    if (!this.isBusy) this.showFrozenEff();
  }
  showFrozenEff(): void {
    this.frozenEff ??= this.hold('skillbuff_222', 1);
  }
  removeFrozen(): void {
    this.dropIce();
    this.goOn();
  }
  private dropIce(): void {
    this.isFrozen = false;
    this.frozenEff?.dispose();
    this.frozenEff = null;
  }

  protected dropHolds(): void {
    this.dropStone();
    this.dropIce();
  }
  /** After its blow it turns to what holds it. False when nothing does. */
  protected turnStill(): boolean {
    // Goes to the standing pose before the clip is stopped, so he isn't held in the last frame of
    // his blow.
    if (this.isFrozen || this.isPetrifaction) this.role?.stopAt(ACTION_Stand);
    if (this.isFrozen) this.showFrozenEff();
    if (this.isPetrifaction) this.showPetrifactionEff();
    return this.isFrozen || this.isPetrifaction;
  }
  private goOn(): void {
    // A blow under way is left to run out; its end brings him back to standing.
    if (!this.isBusy) this.play(ACTION_Stand);
  }

  // The shield of effect 500

  showHuDun(value: number): void {
    // A value of 0 or less ends the shield. Otherwise one still on display is kept, and one that
    // has left its parent is replaced.
    if (value <= 0) this.removeHuDun();
    else if (!this.huDunEff?.parent) this.huDunEff = this.addChild(new HuDun('skillbuff_500'));
  }
  huDunBeAttack(): void {
    this.huDunEff?.beAttack();
  }
  removeHuDun(): void {
    this.huDunEff?.end();
    this.huDunEff = null;
  }
  protected hudunDisappear(): void {
    // Used on clean-up: disposes of the shield directly, where `removeHuDun` calls its `end`.
    this.huDunEff?.dispose();
    this.huDunEff = null;
  }
}
