import { App } from '#core/App';
import { UIEffect } from '#core/UIEffect';
import type { PrizeVo } from '#data/PrizeVo';
import { ResType } from '#data/enums';
import { BaseRoleList } from '#data/tables';
import type { TouchEvent } from '#engine/touch';

/** A light that plays on a cell isn't the cell. */
export const hitsLight = (event: TouchEvent): boolean => event.target instanceof UIEffect;

/** Shows what a reward is: a hero as they begin, anything else in the item tip. */
export function openPrize(vo: PrizeVo): void {
  if (vo.type !== ResType.Hero) {
    App.ControllerManager.open('PrizeTipController', vo);
    return;
  }
  const row = BaseRoleList.getInfo(vo.id);
  if (!row) return;
  showHero(Number(row.role_id));
}

/** Shows a hero as they begin. */
export function showHero(role_id: number): void {
  const hero = App.HeroData.getHeroBaseInfo(role_id, 0, 1);
  App.ControllerManager.open('SimpleHeroInfoController', Object.assign(hero, { role_id, level: 1 }));
}
