import { App } from '#core/App';
import type { ButtonGroup } from '#core/ButtonGroup';
import { defineClass } from '#core/classes';
import { disposeRows } from '#core/ComponentBase';
import * as words from '#data/words';
import type { Label } from '#engine/Label';
import type { Parts } from '#engine/parts';
import { WorldBossRecordItem } from './WorldBossRecordItem';
import type { CrossServerPVPController } from './CrossServerPVPController';
import type { HallOfFame, Results } from './replies';
import { fillList } from '#ui/kit/fillList';
import { makeTabs } from '#ui/makeTabs';
import { PopUp } from '#ui/PopUp';
import { CrossServerRecordItem } from './CrossServerRecordItem';
import type { WorldBossRecordSkin } from './HistorySkins';
import { SemiFinalsItem } from './SemiFinalsItem';

/** What the server calls the boss, the small cup and the big one. */
const contests = [2, 4, 7] as const;
const [BOSS] = contests;
const FAME = 1;

export interface WorldBossRecordView extends Parts<typeof WorldBossRecordSkin> {}

/** How the last boss and the last cups ended, and the best of all seasons. */
export class WorldBossRecordView extends PopUp<CrossServerPVPController> {
  protected readonly skinFile = 'WorldBossRecordSkin';
  private events!: ButtonGroup;
  private pages!: ButtonGroup;

  override initUI(): void {
    super.initUI();
    this.nothing.titleMsg = this.noFame.titleMsg = words.noRankingYet190087;
    const names = [words.worldBoss368006, words.crossServerCup368008, words.grandCrossServerCup368010];
    this.events = makeTabs(this.eventGroup, names, (at) => this.showContest(at));
    this.pages = makeTabs(this.pageGroup, [words.pastResults368055, words.hallOfFame368056], (at) => this.showPage(at));
  }

  override open(): void {
    super.open();
    this.emptyAtClose(this.recordList, this.fameList);
    this.nothing.visible = this.noFame.visible = false;
    for (const label of this.times) label.visible = false;
    this.pages.setSelectIndex(0);
    this.events.setSelectIndex(0);
    this.turnTo(0);
    this.proxy.req17415(BOSS);
  }

  private get times(): readonly Label[] {
    return [this.timeTxt0, this.timeTxt1, this.timeTxt2];
  }

  private turnTo(page: number): void {
    this.recordC.visible = page !== FAME;
    this.fameC.visible = page === FAME;
  }
  private showPage(page: number): void {
    this.turnTo(page);
    if (page === FAME) this.proxy.req17425();
  }
  private showContest(at: number): void {
    this.scroller.toStart();
    this.proxy.req17415(contests[at] ?? BOSS);
  }

  showRankInfo({ a, c }: Results): void {
    if (!this.isShow()) return;
    disposeRows(this.recordList);
    this.recordList.scrollY = 0;
    fillList(
      this.recordList,
      c === BOSS ? WorldBossRecordItem : CrossServerRecordItem,
      Object.values(a ?? {}).sort((one, other) => one.e - other.e),
      this.nothing,
    );
  }

  /** Until the boss and each cup come again. */
  showTimeCount(ends?: Results['b']): void {
    if (!ends || !this.isShow()) return;
    this.times.forEach((label, at) => {
      const end = ends[at] ?? 0;
      label.visible = end > App.getServerTime();
      if (label.visible) this.countDown(label, end, () => (label.text = ''));
    });
  }

  showSemiFinalsInfo(seasons: HallOfFame): void {
    if (!this.isShow()) return;
    disposeRows(this.fameList);
    fillList(this.fameList, SemiFinalsItem, Object.values(seasons ?? {}), this.noFame);
  }
}
defineClass('WorldBossRecordView', WorldBossRecordView);
