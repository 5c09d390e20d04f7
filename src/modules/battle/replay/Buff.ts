/*
 * Shows one effect on one fighter, in the look that lookOf picks for it, as soon as it is
 * constructed. Icons and clips are children of this box, while stone, ice and the common shield
 * are drawn by the fighter on request. A shield of its own is a HuDun that hangs on the fighter.
 * An effect ends either through removeBuff, which lets a shield burst, or through dispose alone,
 * which cuts everything off.
 */
import { defineClass } from '#core/classes';
import { BuffCons } from '#data/enums';
import { BaseEffectList } from '#data/tables';
import { Box } from '#engine/Node';
import { Picture } from '#engine/Picture';
import type { BaseDisplay } from './BaseDisplay';
import { BuffEffect } from './BuffEffect';
import { type Look, lookOf } from './BuffBook';
import { HuDun } from './HuDun';

const ICON = 22;
/** Shields that belong to their effect float so far over the feet. */
const SHIELD_Y = -50;
/** Some are drawn like others. */
const clips: Record<number, number> = { [BuffCons.BUFF_956]: 956, [BuffCons.BUFF_957]: 957, [BuffCons.YIN_JI5]: 390 };

/** An effect on a fighter, as it is seen. */
export class Buff extends Box {
  readonly look: Look;
  private eff: BuffEffect | null = null;
  private huDunEff: HuDun | null = null;
  /**
   * The shield value seen last; a lower one on refresh counts as a hit.
   */
  private huDunTime = 0;

  constructor(
    readonly role: BaseDisplay,
    readonly effectId: number,
    value: number,
  ) {
    super();
    this.takesTouch = this.childrenTakeTouch = false;
    this.look = lookOf(effectId);
    this.show(value);
  }

  private show(value: number): void {
    const { role, effectId, look } = this;
    const picture = BaseEffectList.getInfo(effectId)?.effect_no ?? '';
    if (look === 'icon') {
      this.addChild(Object.assign(new Picture(), { source: picture, width: ICON, height: ICON }));
      role.addBuff(this);
    } else if (look === 'clip' || look === 'mark') {
      const once = effectId === BuffCons.CHAN_RAO;
      this.eff = this.addChild(new BuffEffect(`skillbuff_${clips[effectId] ?? effectId}`, once ? 1 : -1));
      if (look === 'clip') role.addEff(this);
      else role.addYinji(this);
    } else if (look === 'stone') role.showPetrifaction();
    else if (look === 'ice') role.showFrozen();
    else if (look === 'shield') role.showHuDun(value);
    else {
      this.huDunTime = value;
      this.huDunEff = Object.assign(new HuDun(picture), { y: SHIELD_Y });
      // It is a child of the fighter, so removeChildren in dispose does not reach it and it has to
      // be disposed of by itself.
      role.addChild(this.huDunEff);
    }
  }

  /** The same effect has come again: only shields look different then. */
  refresh(value: number): void {
    if (this.look === 'shield') this.role.showHuDun(value);
    else if (this.look === 'ownShield') {
      // After 500, a value of 300 plays the hit, 600 is only remembered, and 0 or less bursts the
      // shield.
      if (value <= 0) this.endShield();
      else if (value < this.huDunTime) this.huDunEff?.beAttack();
      this.huDunTime = value;
    }
  }

  private endShield(): void {
    this.huDunEff?.end();
    this.huDunEff = null;
  }

  /** It wears off. */
  removeBuff(): void {
    const { role, look } = this;
    if (look === 'stone') role.removePetrifaction();
    else if (look === 'ice') role.removeFrozen();
    else if (look === 'shield') role.removeHuDun();
    // endShield lets go of the HuDun first, so the dispose that follows cannot cut its burst
    // short; the HuDun removes itself afterwards.
    this.endShield();
    this.dispose();
  }

  /** It goes at once. */
  dispose(): void {
    this.role.forget(this);
    this.eff?.dispose();
    this.eff = null;
    this.huDunEff?.dispose();
    this.huDunEff = null;
    this.removeChildren();
    this.parent?.removeChild(this);
  }
}
defineClass('Buff', Buff);
