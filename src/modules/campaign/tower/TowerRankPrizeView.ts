import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { EventConst } from '#data/EventConst';
import { ViewConst } from '#data/ViewConst';
import * as words from '#data/words';
import type { Collection } from '#engine/Collection';
import type { Parts } from '#engine/parts';
import { TowerUtil } from './TowerUtil';
import { fillList } from '#ui/kit/fillList';
import { PopUp } from '#ui/PopUp';
import { CLAIMABLE, type PrizeState, type RankPrize, byState } from './replies';
import type { TowerController } from './TowerController';
import type { TowerRankPrizeSkin } from './TowerPrizeSkins';
import { RANK_PRIZES } from './TowerProxy';
import { TowerRankPrizeItem } from './TowerRankPrizeItem';

export interface TowerRankPrizeView extends Parts<typeof TowerRankPrizeSkin> {}

/** The prizes that go with every fiftieth floor, and who was there first. */
export class TowerRankPrizeView extends PopUp<TowerController> {
  protected readonly skinFile = 'TowerRankPrizeSkin';

  override initUI(): void {
    super.initUI();
    this.titleTxt.msg = words.rewards21100;
  }

  override open(): void {
    super.open();
    if (GlobalData.isPad) this.group.scaleX = this.group.scaleY = GlobalData.PAD_SCALE;
    this.emptyAtClose(this.list);
    this.proxy.reqShowPrizeDataUp(RANK_PRIZES);
  }

  showViewList(list: readonly RankPrize[]): void {
    if (!this.isShow()) return;
    fillList(this.list, TowerRankPrizeItem, Object.values(list).sort(byState));
  }

  refreshViewList({ a, b }: PrizeState): void {
    const rows = this.list?.collection as Collection<RankPrize> | null | undefined;
    if (!rows) return;
    const row = rows.source.find((one) => one.a === a);
    if (row) {
      row.b = b;
      rows.updated(row);
    }
    if (rows.source.some((one) => one.b === CLAIMABLE)) return;
    TowerUtil.rankRedPoint = false;
    App.MessageCenter.dispatch(EventConst.TOWER_RANK_RED_POINT);
  }

  /** From its rows. */
  look(scene: number): void {
    if (this.isReady) App.ViewManager.open(ViewConst.TowerRankView, scene);
  }
  claim(scene: number): void {
    if (this.isReady) this.proxy.reqGetPrizeUp(scene, RANK_PRIZES);
  }
}
defineClass('TowerRankPrizeView', TowerRankPrizeView);
