import { defineClass } from '#core/classes';
import { CommonRankType } from '#modules/battle/api';
import * as words from '#data/words';
import { makeTabs } from '#ui/makeTabs';
import { RankWindow } from './RankWindow';

const types = [CommonRankType.ActBoss, CommonRankType.ActBossGuild];

/** Who has hurt an event's boss most: players, and guilds. */
export class ActBossRankMainView extends RankWindow {
  protected readonly skinFile = 'ActBossRankMainSkin';
  /** What is shown, or will be once it comes. */
  private rankType = 0;

  override open(): void {
    super.open();
    this.win.titleMsg = words.ranking190032;
    const tabs = makeTabs(this.typeGroup, [words.playerRanking190037, words.guildRanking21198], (tab) => this.ask(tab));
    this.whileOpen.add(() => tabs.dispose());
  }
  protected override opened(): void {
    this.ask(0);
  }

  private ask(tab: number): void {
    const type = (this.rankType = types[tab] ?? 0);
    this.proxy.reqShowRank(type, (ranking) => {
      if (type === this.rankType) this.draw(ranking, type);
    });
  }
}
defineClass('ActBossRankMainView', ActBossRankMainView);
