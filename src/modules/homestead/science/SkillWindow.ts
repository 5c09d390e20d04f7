import { App } from '#core/App';
import { amountColor } from '#data/ColorType';
import { BaseMessagesList } from '#data/BaseMessagesList';
import * as words from '#data/words';
import { parseMarkup } from '#engine/markup';
import type { Parts } from '#engine/parts';
import { say } from '#ui/alerts/say';
import {
  costsOf,
  CRYSTAL,
  FOOD,
  GOLD,
  heldOf,
  HomesteadData,
  HomesteadWindow,
  sayShortage,
} from '#modules/homestead/api';
import type { HomesteadController } from '#modules/homestead/HomesteadController';
import type { Building } from '#modules/homestead/replies';
import type { ScienceLevelUpSkin, ScienceSkin } from './ScienceSkins';
import { gainOf, lockText, skillName, skillTip, TOP_LEVEL } from './skills';

type Pane = Pick<Parts<typeof ScienceSkin>, keyof Parts<typeof ScienceSkin> & keyof Parts<typeof ScienceLevelUpSkin>>;
export interface SkillWindow extends Pane {}

/** Shows what one skill gives, and raises it. */
export abstract class SkillWindow extends HomesteadWindow<HomesteadController> {
  protected shown: Building | null = null;

  override initUI(): void {
    super.initUI();
    this.whenReady(this.upgradeBtn, this.upgrade);
  }

  /** What the skill does, in a few words. */
  protected adviceOn(kind: number): string {
    return skillTip(kind);
  }

  showSkillDetail(skill: Building, isLocked: boolean): void {
    this.shown = skill;
    const { b: kind, c: level } = skill;
    const isTop = level >= TOP_LEVEL;
    if (isLocked) this.upgradeBtn.label = lockText(kind);
    else this.upgradeBtn.msg = words.upgrade21244;
    this.upgradeBtn.enabled = !isLocked;
    this.descTxt.text = this.adviceOn(kind);
    const { label, now, next } = gainOf(kind, level);
    this.outputLab.text = label;
    this.outputTxt.text = now;
    this.nextOutputTxt.text = next;
    const step = isTop ? '' : BaseMessagesList.getMessage(words.text364167);
    this.levelTxt.runs = parseMarkup(
      `<font color=0xfbe33f strokecolor=0x46281a>${skillName(kind)}</font> ${step}Lv.${isTop ? level : level + 1}`,
    );
    this.maxTxt.visible = isTop;
    this.bottomGp.visible = this.arrowImg.visible = this.nextOutputTxt.visible = !isTop;
    this.showCosts(skill);
  }

  private showCosts(skill: Building): void {
    const places = new Map([
      [GOLD, [this.costImg1, this.costTxt1] as const],
      [FOOD, [this.costImg2, this.costTxt2] as const],
      [CRYSTAL, [this.costImg3, this.costTxt3] as const],
    ]);
    const costs = costsOf(skill).slice(0, 3);
    for (const [what, [icon, amount]] of places) {
      const cost = costs.find(({ id }) => id === what);
      const num = cost?.num ?? 0;
      icon.source = cost?.res_no ?? '';
      amount.text = cost ? App.MathUtils.numberStr(num) : '';
      amount.color = amountColor(heldOf(what) >= num);
    }
  }

  private upgrade(): void {
    const { shown } = this;
    if (!shown || sayShortage(costsOf(shown))) return;
    if (shown.c >= HomesteadData.kejicstLevel) say(words.upgradeTheAcademyFirst364175);
    else this.proxy.req16807(shown.a);
  }
}
