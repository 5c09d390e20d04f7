import type { ButtonGroup } from '#core/ButtonGroup';
import { defineClass } from '#core/classes';
import { BasePvpArenaPrizeList } from '#data/tables';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { fillList } from '#ui/kit/fillList';
import { makeTabs } from '#ui/makeTabs';
import { PopUp } from '#ui/PopUp';
import type { CrossServerPVPController } from './CrossServerPVPController';
import type { CrossServerPVPPrizeSkin } from './DetailSkins';
import { WorldBossPrizeItem } from './WorldBossPrizeItem';

const tabs = [
  words.risingStarsPointsRound368051,
  words.risingStarsKnockout368052,
  words.mastersPointsRound368053,
  words.mastersKnockout368054,
];
/** The first type of prizes of each cup; the others follow by divisions and rounds. */
const [SMALL, BIG] = [2, 6];
const isBigCup = (match: number): boolean => match < 3 || match > 5;

export interface CrossServerPVPPrizeView extends Parts<typeof CrossServerPVPPrizeSkin> {}

/** What a cup gives to whom. */
export class CrossServerPVPPrizeView extends PopUp<CrossServerPVPController> {
  protected readonly skinFile = 'CrossServerPVPPrizeSkin';
  protected override readonly isBig = true;
  private first = SMALL;
  private tabs!: ButtonGroup;

  override initUI(): void {
    super.initUI();
    this.tabs = makeTabs(this.tabC, tabs, (tab) => this.showPrizes(tab));
    this.cleanup.add(() => this.tabs.dispose());
  }

  override open(match: number): void {
    super.open();
    this.emptyAtClose(this.prizeList);
    this.first = isBigCup(Number(match)) ? BIG : SMALL;
    this.tabs.setSelectIndex(0);
    this.showPrizes(0);
  }

  private showPrizes(tab: number): void {
    this.scr.toStart();
    fillList(this.prizeList, WorldBossPrizeItem, BasePvpArenaPrizeList.getInfoByType(this.first + tab));
  }
}
defineClass('CrossServerPVPPrizeView', CrossServerPVPPrizeView);
