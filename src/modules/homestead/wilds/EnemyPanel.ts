import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { amountColor } from '#data/ColorType';
import { PrizeParser } from '#data/PrizeParser';
import { BaseFormula } from '#data/BaseFormula';
import { BaseHomesteadWildAreaList, BaseSceneItemsList, BaseSceneList } from '#data/tables';
import { Component } from '#engine/Component';
import { Group } from '#engine/Group';
import type { Parts } from '#engine/parts';
import { enemyHead } from '#ui/cells/enemyHead';
import { readHealth } from './health';
import { BOSS, type WildMonster } from './WildMonster';
import type { EnemyHpBarSkin, HomesteadWildMainSkin } from './WildSkins';
import { FOOD, heldOf } from '#modules/homestead/api';

/** Six of them stand side by side. */
const HEAD = 0.72;

/** What food a fight in an area costs. */
const costOf = (area: number, isBoss: boolean) => {
  const row = BaseHomesteadWildAreaList.getInfo(area);
  return PrizeParser.parse(isBoss ? row?.wild_bb_spends : row?.wild_sb_spends)[0];
};

/** Who stands there, what a fight costs, and what it brings. */
export class EnemyPanel {
  /** Food for the fight that is offered. */
  cost = 0;

  constructor(private readonly view: Parts<typeof HomesteadWildMainSkin>) {}

  private set isShown(isShown: boolean) {
    const { maskGp, detailGp, closeImg } = this.view;
    maskGp.visible = detailGp.visible = closeImg.visible = isShown;
  }

  show({ row, kind, hpInfo }: WildMonster, area: number): void {
    const { enemyGp, powerTxt, costImg, costTxt, prizeC } = this.view;
    this.hide();
    const scene = row?.scene_id ?? 0;
    const health = readHealth(hpInfo);
    let power = 0;
    for (const unit of BaseSceneItemsList.getMapInfos(scene) ?? []) {
      const armor = BaseFormula.calcArmorUp(unit.armor, unit.role_level);
      power += BaseFormula.calcFightingCapacity(unit.hp_max, unit.attack, armor, 0);
      const { most, left } = health.get(unit.role_pos) ?? { most: unit.hp_max, left: unit.hp_max };
      const cell = enemyHead(unit.role_id, unit.role_level, HEAD);
      const bar = new Component('EnemyHpBarSkin') as Component & Parts<typeof EnemyHpBarSkin>;
      Object.assign(bar, { x: 5, y: 105 });
      bar.hpBar.maximum = most;
      bar.hpBar.value = left;
      cell.processBar = cell.addChild(bar);
      cell.setBgFilter(left <= 0);
      const place = Object.assign(new Group(), { width: 80, height: 104 });
      place.addChild(Object.assign(cell, { x: 1 }));
      enemyGp.addChild(place);
    }
    powerTxt.text = App.MathUtils.numberStr(power);
    const cost = costOf(area, kind === BOSS);
    this.cost = cost?.num ?? 0;
    costImg.source = cost?.res_no ?? '';
    costTxt.text = App.MathUtils.numberStr(this.cost);
    costTxt.color = amountColor(heldOf(FOOD) >= this.cost);
    prizeC.rewards = BaseSceneList.getInfo(scene)?.prizes;
    this.isShown = true;
  }

  /** The heads go back to their pool. */
  hide(): void {
    this.isShown = false;
    const { enemyGp } = this.view;
    for (const place of enemyGp.children) GlobalData.cacheGroupChildren(place as Group);
    enemyGp.removeChildren();
  }
}
