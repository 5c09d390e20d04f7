import { messageWith } from '#data/messageWith';
import { defineClass } from '#core/classes';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { HomesteadType as Type } from '#data/HomesteadType';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { HomesteadWindow } from '#modules/homestead/api';
import type { HomesteadController } from '#modules/homestead/HomesteadController';
import type { Building } from '#modules/homestead/replies';
import type { ScienceTipsSkin } from './ScienceSkins';
import { placeOf } from './skills';

/** By the academy's level. */
const learnable: Record<number, readonly [name: number, skill: Type]> = {
  4: [words.healthBoost306089, Type.SciHp],
  5: [words.attackBoost306091, Type.SciAtt],
  10: [words.farming306085, Type.SciFarm],
  11: [words.crystalMining306087, Type.SciSpar],
  13: [words.diamondMining306081, Type.SciDiamond],
  14: [words.goldMining306083, Type.SciGold],
  15: [words.pvpHealth306093, Type.SciPVPHp],
  16: [words.pvpDodge306094, Type.SciPVPDodge],
  17: [words.pvpAttack306095, Type.SciPVPAtt],
  18: [words.pvpSpeed306096, Type.SciPVPSpeed],
  19: [words.pvpAccuracy306097, Type.SciPVPHit],
};
/** By the tree's level: what is built, and its picture. */
const buildable: Record<number, readonly [name: number, picture: number]> = {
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
    const skill = kind === Type.Science ? learnable[level] : undefined;
    const built = kind === Type.TreeGod ? buildable[level] : undefined;
    const name = BaseMessagesList.getMessage((skill ?? built)?.[0] ?? 0);
    this.skillGp.visible = !!skill;
    this.cstGp.visible = !!built;
    if (skill) {
      this.skillTxt.text = name;
      this.skillImg.source = `homestead_json.hskill${placeOf(skill[1])}`;
    }
    if (built) this.cstImg.source = `homesteadscene_json.locktips${built[1]}`;
    this.tipsTxt.text = messageWith(words.congratulationsYouUnlocked364176, name);
  }
}
defineClass('ScienceTipsView', ScienceTipsView);
