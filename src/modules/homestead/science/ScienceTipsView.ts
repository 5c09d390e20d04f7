import { messageWith } from '#data/messageWith';
import { defineClass } from '#core/classes';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { HomesteadType as Type } from '#data/HomesteadType';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { HomesteadWindow, lessons } from '#modules/homestead/api';
import type { HomesteadController } from '#modules/homestead/HomesteadController';
import type { Building } from '#modules/homestead/replies';
import type { ScienceTipsSkin } from './ScienceSkins';
import { placeOf } from './skills';

/** By the tree's level: what is built, and its picture. */
export const buildable: Record<number, readonly [name: number, picture: number]> = {
  2: [words.academy306066, 4],
  6: [words.farm364132, 1],
  7: [words.crystalMine364135, 2],
  13: [words.crystalMine364136, 2],
};

export interface ScienceTipsView extends Parts<typeof ScienceTipsSkin> {}

/** Tells which skill or building a new level has opened. */
export class ScienceTipsView extends HomesteadWindow<HomesteadController> {
  protected readonly skinFile = 'ScienceTipsSkin';

  override initUI(): void {
    super.initUI();
    this.whenReady(this.okBtn, () => this.leave());
  }

  override open(building?: Building): void {
    super.open();
    const { b: kind = 0, c: level = 0 } = building ?? {};
    const skill = kind === Type.Science ? lessons.find(([opens]) => opens === level) : undefined;
    const built = kind === Type.TreeGod ? buildable[level] : undefined;
    const name = BaseMessagesList.getMessage(skill?.[1] ?? built?.[0] ?? 0);
    this.skillGp.visible = !!skill;
    this.cstGp.visible = !!built;
    if (skill) {
      this.skillTxt.text = name;
      this.skillImg.source = `homestead_json.hskill${placeOf(skill[2])}`;
    }
    if (built) this.cstImg.source = `homesteadscene_json.locktips${built[1]}`;
    this.tipsTxt.text = messageWith(words.congratulationsYouUnlocked364176, name);
  }
}
defineClass('ScienceTipsView', ScienceTipsView);
