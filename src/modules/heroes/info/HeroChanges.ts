import { App } from '#core/App';
import { LangUtil } from '#core/LangUtil';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { ColorType } from '#data/ColorType';
import type { HeroVo } from '#data/HeroVo';
import type { Label } from '#engine/Label';
import { parseMarkup } from '#engine/markup';
import { Tween } from '#engine/Tween';
import type { HeroInfoMainView } from './HeroInfoMainView';
import { roll, settle } from './rolling';
import { Tab } from './tabsOf';

const LINES = [435, 385, 335, 285] as const;
const LINE = '<font color=0xffffff>{rep1}</font>   <font color={rep4}>{rep2}{rep3}</font>';
const colorOf = (color: number): string => `0x${color.toString(16).padStart(6, '0')}`;

/** In the order in which their changes are told. */
const stats = [
  ['attack', 20171],
  ['armor', 190149],
  ['hp_max', 190386],
  ['speed', 20174],
] as const;
type Shown = Pick<HeroVo, 'urid' | 'level' | 'combat' | (typeof stats)[number][0]>;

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
    const values = [...stats.map(([stat]) => shown[stat]), shown.combat];
    this.numbers.forEach((label, at) => roll(label, Number(values[at]) || 0, isSame && !view.isNewHero));
    if (view.isNewHero) {
      view.proxy.handerAttribute(view.vo!, view.firstOpen, view.isSwitchHero);
      view.firstOpen = view.isSwitchHero = false;
    } else if (isSame && old) {
      if (old.combat !== shown.combat) this.tell(old, shown);
      if (old.level !== shown.level && view.tab === Tab.Level) pulse(view.levelTxt);
    }
    this.old = isOwned ? { ...shown } : null;
  }

  private tell(old: Shown, shown: Shown): void {
    const { view, lines } = this;
    pulse(view.combatTxt);
    this.hide();
    view.proxy.handerAttribute(view.vo!, false, false);
    for (const [stat, name] of stats) {
      const by = shown[stat] - old[stat];
      if (!by) continue;
      const line = lines.shift() as Label;
      const [sign, color] = by > 0 ? ['+', ColorType.ATT_UP_COLOR] : ['-', ColorType.ATT_DOWN_COLOR];
      const values = [BaseMessagesList.getMessage(name), sign, Math.abs(by), colorOf(color)];
      line.runs = parseMarkup(LangUtil.substitute(LINE, ...values));
      line.visible = true;
      App.EffectUtils.startScoreEffect(line, 300);
    }
  }

  private hide(): void {
    this.lines.forEach((line, at) => {
      Tween.removeAll(line);
      Object.assign(line, { visible: false, y: LINES[at] });
    });
  }

  /** The screen closes. */
  clear(): void {
    this.old = null;
    this.hide();
    for (const label of this.numbers) settle(label);
    for (const label of [this.view.combatTxt, this.view.levelTxt]) {
      Tween.removeAll(label);
      label.scaleX = label.scaleY = 1;
    }
  }
}
