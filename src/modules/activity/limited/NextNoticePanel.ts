import { ActType } from '#data/ActType';
import type { Parts } from '#engine/parts';
import { DetailPanel, definePanel, type WonderfulActController } from '#modules/activity/api';
import type { NextNoticePanelSkin } from '#modules/activity/panels/MorePanelSkins';
import './NextNoticeItem';
import type { Coming, NextNoticeItem } from './NextNoticeItem';

export interface NoticesDetail {
  lst: Coming[];
}

export interface NextNoticePanel extends Parts<typeof NextNoticePanelSkin> {}

/** What begins soon. */
export class NextNoticePanel extends DetailPanel<NoticesDetail> {
  constructor(controller: WonderfulActController | null, skin = 'NextNoticePanelSkin') {
    super(controller, skin);
  }

  protected draw({ lst }: NoticesDetail): void {
    const sorted = [...lst].sort((one, other) => Number(one.c) - Number(other.c));
    this.fillRows<NextNoticeItem, Coming>(this.cellList, 'NextNoticeItem', sorted, (row, coming) => {
      row.data = coming;
    });
    this.nothing.visible = !sorted.length;
    this.cellList.scrollY = 0;
  }
}
definePanel('NextNoticePanel', NextNoticePanel, ActType.NextNotice);
