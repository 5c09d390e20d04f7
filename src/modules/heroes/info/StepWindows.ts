import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import type { BaseSkillInfo } from '#data/tables/skills';
import { Component } from '#engine/Component';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import * as tweens from '#core/viewTweens';
import { skillCell } from '#modules/heroes/api';
import { paintCost } from './costs';
import { type StepValues, fillColumn } from './StepColumns';
import type { HeroStepDoneSkin, HeroStepSkin } from './StepSkins';

export interface StepConfirm extends Parts<typeof HeroStepSkin> {}

/** What a tier-up brings and costs. */
export class StepConfirm extends Component {
  constructor() {
    super('HeroStepSkin');
    this.takesTouch = false;
  }

  show(before: StepValues, after: StepValues, costs: [stones: number, gold: number], owned: [number, number]): void {
    fillColumn(this.oldC, before);
    fillColumn(this.newC, after);
    [this.drugTxt, this.goldTxt].forEach((label, at) => {
      label.text = App.MathUtils.numberStr(costs[at]);
      paintCost(label, costs[at] ?? 0, owned[at] ?? 0);
    });
    this.visible = true;
    tweens.playOpenViewTween(this.contentC);
  }
}

export interface StepDone extends Parts<typeof HeroStepDoneSkin> {}

/** The hero has risen: the values appear one after the other, and what they have become slides in. */
export class StepDone extends Component {
  constructor() {
    super('HeroStepDoneSkin');
    // Whoever reads what the skill does hasn't done with the window yet.
    this.skillCellC.addEventListener(TouchEvent.TAP, (event) => event.stopPropagation());
  }

  setSkill(skill: BaseSkillInfo | undefined, tier: number): void {
    GlobalData.cacheGroupChildren(this.skillCellC);
    this.skillC.visible = skill !== undefined;
    if (skill) this.skillCellC.addChild(skillCell(skill, tier, this.skillCellC));
  }

  show(before: StepValues, now: StepValues, done: () => void): void {
    fillColumn(this.oldC, before);
    fillColumn(this.newC, now);
    this.visible = true;
    this.skillC.alpha = 0;
    let running = 4;
    const over = (): void => {
      running -= 1;
      if (running) return;
      this.skillC.alpha = 1;
      tweens.playGroupTween(this.skillC, done, 100);
    };
    for (const column of [this.nameC, this.oldC, this.arrowC]) tweens.playGroupTween(column, over);
    tweens.playGroupTween(this.newC, over, 100);
  }

  hide(): void {
    this.visible = false;
    this.setSkill(undefined, 0);
  }
}
defineClass('StepConfirm', StepConfirm);
defineClass('StepDone', StepDone);
