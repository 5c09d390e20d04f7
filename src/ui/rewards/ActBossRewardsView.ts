import type { ButtonGroup } from '#core/ButtonGroup';
import { defineClass } from '#core/classes';
import { BaseNewBossRankGprizeList, BaseNewBossRankPrizeList } from '#data/tables';
import * as words from '#data/words';
import { Component } from '#engine/Component';
import type { Parts } from '#engine/parts';
import { TipWindow } from '#ui/tips/TipWindow';
import type { ActBossRewardsItemSkin, ActBossRewardsSkin } from './BossSkins';
import { makeTabs } from '#ui/makeTabs';

type Band = ReturnType<typeof BaseNewBossRankPrizeList.GetList>[number];

export interface ActBossRewardsItem extends Parts<typeof ActBossRewardsItemSkin> {}

/** What a place or a band of places brings. The first three have medals. */
export class ActBossRewardsItem extends Component {
  constructor({ auto_id, rank_min, rank_max, prizes }: Band) {
    super('ActBossRewardsItemSkin');
    const hasMedal = auto_id <= 3;
    this.rankImg.visible = hasMedal;
    this.rankTxt.visible = !hasMedal;
    if (hasMedal) this.rankImg.source = `base-rank${auto_id}`;
    else this.rankTxt.text = rank_min === rank_max ? String(auto_id) : `${rank_min}-${rank_max}`;
    this.prizeC.rewards = prizes;
  }
}

export interface ActBossRewardsView extends Parts<typeof ActBossRewardsSkin> {}

/** The rewards by place of an activity's boss, for players and for guilds. */
export class ActBossRewardsView extends TipWindow {
  protected override readonly skinFile = 'ActBossRewardsSkin';
  private tabs!: ButtonGroup;

  override initUI(): void {
    super.initUI();
    this.tabs = makeTabs(this.typeGroup, [words.players190191, words.guilds190107], (index) => this.showView(index));
    this.cleanup.add(() => this.tabs.dispose());
  }
  override open(): void {
    super.open();
    this.showView(this.tabs.selectIndex);
    this.whileOpen.add(() => this.rewardC.removeChildren());
  }

  showView(tab: number): void {
    this.rewardC.removeChildren();
    this.cellScroller1.toStart();
    const rows: Band[] = tab === 0 ? BaseNewBossRankPrizeList.GetList() : BaseNewBossRankGprizeList.GetList();
    for (const row of rows) this.rewardC.addChild(new ActBossRewardsItem(row));
  }
}
defineClass('ActBossRewardsView', ActBossRewardsView);
