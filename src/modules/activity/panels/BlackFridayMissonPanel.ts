import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { GameEvent } from '#data/GameEvent';
import * as words from '#data/words';
import {
  BannerPanel,
  type BaseActSingleVo,
  type Item,
  itemRows,
  type WonderfulActController,
} from '#modules/activity/api';
import './BlackFridayMissonItem';
import type { BlackFridayMissonItem } from './BlackFridayMissonItem';
import type { FairDetail } from './newYear';

/** What can be claimed comes first, what was claimed last. */
const places = [1, 0, 2];

/** The tasks of the New Year's fair. */
export class BlackFridayMissonPanel extends BannerPanel<FairDetail> {
  protected override readonly timeKind = 0;
  protected override readonly banner = 'new_year_bg2';
  /** Claimed while they were shown: these stand below all others. */
  private readonly latest: number[] = [];

  constructor(controller: WonderfulActController | null) {
    super(controller, 'BlackFridayMissonPanelSkin', words.startTheYearWith302390);
  }

  protected draw({ rd, lst }: FairDetail, isNew: boolean): void {
    if (isNew) this.latest.length = 0;
    this.showRound(this.roundText(rd));
    this.fillRows<BlackFridayMissonItem, BaseActSingleVo>(
      this.cellList1,
      'BlackFridayMissonItem',
      this.sortMActArr(itemRows(lst)),
      (row, vo) => {
        row.setDate(vo);
        row.tapped = () => this.claim({ aiid: vo.mID });
      },
    );
    if (isNew) this.cellList1.scrollY = 0;
    else this.tell();
  }
  sortMActArr(rows: BaseActSingleVo[]): BaseActSingleVo[] {
    const place = ({ mState }: BaseActSingleVo): number => places.indexOf(mState);
    return rows
      .filter((row) => place(row) >= 0)
      .sort((a, b) => place(a) - place(b) || this.latest.indexOf(a.mID) - this.latest.indexOf(b.mID));
  }

  protected override afterClaim(item: Item): Item {
    this.latest.push(Number(item.a));
    return super.afterClaim(item);
  }

  getIsRed(): boolean {
    return this.detail?.lst.some(({ b }) => Number(b) === 1) ?? false;
  }
  /** The fair's first tab and the town's icon show whether something is left. */
  private tell(): void {
    const isRed = this.getIsRed();
    if (!isRed) GlobalData.is2022RedPoint = false;
    App.SendEvent.dispatchEvent(new GameEvent(GameEvent.NEW_YEAR_RED, isRed));
  }
}
