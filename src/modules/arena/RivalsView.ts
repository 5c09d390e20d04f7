import { disposeRows } from '#core/ComponentBase';
import type { RowClass } from '#engine/List';
import type { Parts } from '#engine/parts';
import { fillList } from '#ui/kit/fillList';
import { PopUp } from '#ui/PopUp';
import type { ArenaControl } from './ArenaControl';
import type { ChallengerViewSkin } from './ChallengerSkins';
import { byPoints, dealRivals } from './dealRivals';

/** Taps that follow each other more quickly count once. */
const QUICK = 500;
const PAGE = 3;

export interface RivalsView<Rival> extends Parts<typeof ChallengerViewSkin> {
  /** Those not shown yet, and those who are. */
  allTargetArr: Rival[];
  roleListDataArr: Rival[];
}

/** Three rivals at a time, out of a larger number that the server sends. */
export abstract class RivalsView<Rival extends { score: number; combat: number }> extends PopUp<ArenaControl> {
  protected readonly skinFile: string = 'ChallengerViewSkin';
  protected override readonly isBig = true;
  override isShowMask = true;
  protected abstract readonly rowClass: RowClass;
  /** Which pile each of three draws goes to. */
  protected abstract readonly order: readonly ('a' | 'b')[];
  /** The player's own, to compare. */
  protected abstract readonly power: number;
  protected abstract ask(): void;

  override initUI(): void {
    super.initUI();
    this.whenReady(this.refreshBtn, this.getRandomTarget, QUICK);
  }

  override open(): void {
    super.open();
    this.emptyAtClose(this.roleList);
    this.allTargetArr = [];
    this.roleListDataArr = [];
    this.zhanliTxt.text = String(this.power);
    this.ask();
  }

  /** The server's rivals. A reply never asks for more by itself. */
  protected take(rivals: readonly Rival[]): void {
    if (!this.stage) return;
    const dealt = dealRivals(rivals, this.order);
    this.allTargetArr = rivals.length > PAGE ? dealt : [...this.allTargetArr, ...dealt];
    if (this.allTargetArr.length) this.showPage();
  }

  getRandomTarget(): void {
    if (this.allTargetArr.length) this.showPage();
    else this.ask();
  }

  private showPage(): void {
    this.roleListDataArr = this.allTargetArr.splice(0, PAGE).sort(byPoints);
    disposeRows(this.roleList);
    fillList(this.roleList, this.rowClass, this.roleListDataArr);
  }
}
