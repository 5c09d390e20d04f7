import type { HeroVo } from '#data/HeroVo';
import type { Label } from '#engine/Label';
import { Tween } from '#engine/Tween';
import { hideChanges, tellChanges } from './items/FloatingChanges';
import type { HeroInfoMainView } from './HeroInfoMainView';
import { roll, settle } from './rolling';
import { Tab } from './tabsOf';

/** In the order of the numbers below. */
const stats = ['attack', 'armor', 'hp_max', 'speed'] as const;
type Shown = Pick<HeroVo, 'urid' | 'level' | 'combat' | (typeof stats)[number]>;

function pulse(label: Label): void {
  Tween.removeAll(label);
  label.scaleX = label.scaleY = 1;
  Tween.of(label).to({ scaleX: 1.2, scaleY: 1.2 }, 300).wait(100).to({ scaleX: 1, scaleY: 1 }, 300);
}

/** The shown hero's values, and what has changed since they were last drawn. */
export class HeroChanges {
  private old: Shown | null = null;

  constructor(private readonly view: HeroInfoMainView) {}

  private get lines(): Label[] {
    const { changeTxt1, changeTxt2, changeTxt3, changeTxt4 } = this.view;
    return [changeTxt1, changeTxt2, changeTxt3, changeTxt4];
  }
  private get numbers(): Label[] {
    const { attackTxt, armorTxt, hpTxt, speedTxt, combatTxt } = this.view;
    return [attackTxt, armorTxt, hpTxt, speedTxt, combatTxt];
  }

  draw(shown: Shown, isOwned: boolean): void {
    const { view, old } = this;
    const isSame = isOwned && old?.urid === shown.urid;
    const values = [...stats.map((stat) => shown[stat]), shown.combat];
    this.numbers.forEach((label, at) => roll(label, Number(values[at]) || 0, isSame && !view.isNewHero));
    if (view.isNewHero) {
      view.proxy.handerAttribute(view.vo!, view.firstOpen, view.isSwitchHero);
      // The record that is on its way may know better than the list: that is no change.
      if (view.hero || !isOwned) view.firstOpen = view.isSwitchHero = false;
    } else if (isSame && old) {
      if (old.combat !== shown.combat) this.tell(old, shown);
      if (old.level !== shown.level && view.tab === Tab.Level) pulse(view.levelTxt);
    }
    this.old = isOwned ? { ...shown } : null;
  }

  private tell(old: Shown, shown: Shown): void {
    const { view, lines } = this;
    pulse(view.combatTxt);
    view.proxy.handerAttribute(view.vo!, false, false);
    tellChanges(lines, old, shown, 300);
  }

  /** The screen closes. */
  clear(): void {
    this.old = null;
    hideChanges(this.lines);
    for (const label of this.numbers) settle(label);
    for (const label of [this.view.combatTxt, this.view.levelTxt]) {
      Tween.removeAll(label);
      label.scaleX = label.scaleY = 1;
    }
  }
}
