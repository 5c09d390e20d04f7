import { messageWith } from '#data/messageWith';
import { GlobalData } from '#core/GlobalData';
import { LangUtil } from '#core/LangUtil';
import { ObjectPool } from '#core/ObjectPool';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { ColorType } from '#data/ColorType';
import { BaseSkillEffectList } from '#data/tables';
import * as words from '#data/words';
import { Component } from '#engine/Component';
import type { Box, Node } from '#engine/Node';
import { Tween } from '#engine/Tween';
import { QudaoCons } from '#platform/QudaoCons';
import { wrapText } from '#ui/wrapText';
import { leftOnStage } from './holdTip';
import type { Parts } from '#engine/parts';
import type { HeroSkillTipSkin } from './AlertSkins';

/** What a row of the skill table tells the tip. */
export interface SkillOfTip {
  skill_id: number;
  skill_name: number;
  skill_desc: number;
  ability_step_limit: number;
}

interface SkillCell extends Node {
  qualitylv: number;
  initView(tapShowTip: boolean, tipX: number, tipY: number): void;
  vo: SkillOfTip;
  setLock(locked: boolean): void;
  dispose(): void;
}

/** Effects whose number is the chance that they happen. */
const byRate = new Set([216, 221, 222, 223]);

/** The numbers of a skill's text, in the order of its effects. */
function valuesOf(skill: number): number[] {
  return (BaseSkillEffectList.GetSkillEffects(skill) ?? []).map(({ effect_id, effect_value, skill_rate }) => {
    if (byRate.has(effect_id)) return GlobalData.math_round(100 * skill_rate, 2);
    if (effect_id === 151) return Math.abs(GlobalData.math_round(effect_value, 2));
    return GlobalData.math_round(effect_value < 1 ? 100 * effect_value : effect_value, 2);
  });
}

/** A skill's text with its numbers filled in and coloured, as markup. */
export function skillText({ skill_id, skill_desc }: SkillOfTip): string {
  const text = BaseMessagesList.getMessage(skill_desc);
  const filled = text.includes('rep1') ? LangUtil.substitute(text, valuesOf(skill_id)) : text;
  const green = ColorType.parseHtmlType(ColorType.GREEN);
  return filled.replaceAll(/\d+(?:\.\d+)?%?/g, `<font color=${green}>$&</font>`);
}

export interface HeroSkillTip extends Parts<typeof HeroSkillTipSkin> {}
/** Explains a skill while a finger rests on its icon. */
export class HeroSkillTip extends Component {
  private cell: SkillCell | null = null;

  constructor() {
    super('HeroSkillTipSkin');
    this.takesTouch = this.childrenTakeTouch = false;
    if (QudaoCons.isIosQudao(GlobalData.quDao))
      this.descTxt.size = ['zh_CN', 'zh_TW', 'en'].includes(GlobalData.LANGUAGE) ? 23 : 24;
  }

  setData(skill: SkillOfTip, locked: boolean, lockText?: string | null, level?: number | null): void {
    const { descTxt, lockTxt } = this;
    wrapText(descTxt);
    this.nameTxt.text = BaseMessagesList.getMessage(skill.skill_name);
    descTxt.runs = BaseMessagesList.getParser(skillText(skill));
    lockTxt.visible = locked;
    this.showCell(skill, locked);
    const room = Math.max(0, descTxt.textHeight - 22);
    this.skin.height = 150 + room + (locked ? 32 : 0);
    if (!locked) return;
    lockTxt.y = descTxt.y + descTxt.textHeight + 12;
    const known = typeof level === 'number' && level >= 0;
    lockTxt.text =
      lockText ||
      messageWith(known ? words.opensAtLv390042 : words.opensAtTier190228, known ? level : skill.ability_step_limit);
  }

  private showCell(skill: SkillOfTip, locked: boolean): void {
    this.cell = ObjectPool.giveBack(this.cell);
    const cell = (this.cell = ObjectPool.pop<SkillCell>('HeroSkillCell'));
    // Above every skill's own limit, so that only the caller decides whether it is locked.
    cell.qualitylv = 100;
    cell.initView(false, 80, 400);
    cell.vo = skill;
    if (locked) cell.setLock(true);
    cell.x = 20;
    cell.y = 10;
    this.addChild(cell);
  }

  /** Its lower edge stands at the point, and its tail points there. */
  show(x: number, y: number, container: Box): void {
    Tween.removeAll(this);
    const [width, height] = [this.skin.width, this.skin.height];
    const left = leftOnStage(container, x - width / 2, width);
    this.tail.x = Math.max(24, Math.min(width - 60, x - left - 18));
    this.originX = Math.trunc(width / 2);
    this.originY = Math.trunc(height / 2);
    Object.assign(this, { x: left + this.originX, y: y - height / 2, alpha: 1, scaleX: 0.95, scaleY: 0.95 });
    Tween.of(this).to({ scaleX: 1, scaleY: 1 }, 100);
    container.addChild(this);
  }

  /** Stays a while after the finger has gone. */
  hide(): void {
    if (!this.parent) return;
    Tween.removeAll(this);
    this.scaleX = this.scaleY = 1;
    Tween.of(this).wait(1800).to({ alpha: 0 }, 200).call(this.dispose, this);
  }

  dispose(): void {
    Tween.removeAll(this);
    this.cell = ObjectPool.giveBack(this.cell);
    this.parent?.removeChild(this);
  }
}
