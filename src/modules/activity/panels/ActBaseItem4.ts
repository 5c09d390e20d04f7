import { showHero } from '#ui/cells/openPrize';
import { defineClass } from '#core/classes';
import { ResType } from '#data/enums';
import { PrizeVo } from '#data/PrizeVo';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import type { BaseActSingleVo } from '#modules/activity/records';
import { EventRow, termsOf } from './EventRow';
import type { ActBaseItem4Skin } from './MorePanelSkins';

export interface ActBaseItem4 extends Parts<typeof ActBaseItem4Skin> {}

/** A hero whose summoning brings gifts. A tap on him tells more. */
export class ActBaseItem4 extends EventRow {
  private role = 0;

  constructor() {
    super('ActBaseItem4Skin');
    this.heroC.addEventListener(TouchEvent.TAP, () => this.role > 0 && showHero(this.role));
  }

  protected draw({ mSqlInfo: info }: BaseActSingleVo): void {
    this.role = Number(termsOf(this, info).role_id ?? 0);
    const hero = new PrizeVo(ResType.Hero, this.role, 1);
    this.heroC.vo = this.role ? hero : null;
    this.heroC.levelTxt.visible = false;
    this.titleTxt.text = this.role ? hero.name : '';
    this.drawPrizes(info.act_item_prizes, false);
  }
}
defineClass('ActBaseItem4', ActBaseItem4);
