import { defineClass } from '#core/classes';
import { ActType } from '#data/ActType';
import { SkinCons } from '#data/SkinCons';
import * as words from '#data/words';
import {
  type BaseActSingleVo,
  definePanel,
  type Item,
  itemRows,
  type WonderfulActController,
} from '#modules/activity/api';
import './ActBaseItem2';
import { BannerPanel } from './BannerPanel';
import type { EventRow } from './EventRow';
import './goalRows';

export interface TasksDetail {
  rd?: number;
  lst: Item[];
}

/** Goals and how far the player is. Their rewards come by themselves. */
class TasksPanel extends BannerPanel<TasksDetail> {
  protected readonly row: string = 'ActBaseItem1';
  protected inOrder(rows: BaseActSingleVo[]): BaseActSingleVo[] {
    return rows;
  }

  protected draw({ rd, lst }: TasksDetail, isNew: boolean): void {
    this.tipsTxt.text = this.roundText(rd);
    this.fillRows<EventRow, BaseActSingleVo>(this.cellList1, this.row, this.inOrder(itemRows(lst)), (row, vo) =>
      row.setDate(vo),
    );
    if (isNew) this.cellList1.scrollY = 0;
  }
}

export class MonthActArenaPanel extends TasksPanel {
  constructor(controller: WonderfulActController | null, skin: string = SkinCons.FridayActCommonPanelSkin) {
    super(controller, skin, words.fightInTheArena302212);
  }
}
export class MonthActComposePanel extends TasksPanel {
  protected override readonly row = 'ActBaseItem2';
  constructor(controller: WonderfulActController | null, skin: string = SkinCons.FridayActCommonPanelSkin) {
    super(controller, skin, words.fuseHeroesWhileThe302215);
  }
}
export class MonthActMissionPanel extends TasksPanel {
  constructor(controller: WonderfulActController | null) {
    super(controller, 'FridayActMissionPanelSkin', words.goodThingsAreWaiting302589);
  }
}
/** Steps through the canyon. Goals that are still ahead stand first. */
export class CanyonMissonPanel extends TasksPanel {
  protected override readonly row = 'ActBaseItem13';
  constructor(controller: WonderfulActController | null, skin: string = SkinCons.FridayActCommonPanelSkin) {
    super(controller, skin, words.exploreTheCanyonTo302326);
  }
  protected override inOrder(rows: BaseActSingleVo[]): BaseActSingleVo[] {
    const goal = ({ mSqlInfo }: BaseActSingleVo): number => mSqlInfo.act_item_condition_max;
    return rows.sort((one, two) => one.mState - two.mState || goal(one) - goal(two));
  }
}
defineClass('CanyonMissonPanel', CanyonMissonPanel as never);
definePanel(CanyonMissonPanel, ActType.CanyonMisson);
defineClass('MonthActArenaPanel', MonthActArenaPanel as never);
defineClass('MonthActComposePanel', MonthActComposePanel as never);
defineClass('MonthActMissionPanel', MonthActMissionPanel as never);
definePanel(MonthActArenaPanel, ActType.MonthActArena);
definePanel(MonthActComposePanel, ActType.MonthActCompose);
definePanel(MonthActMissionPanel, ActType.MonthActMission);
