import type { Node } from '#engine/Node';
import type { Parts } from '#engine/parts';
import { fillList } from '#ui/kit/fillList';
import { PopUp } from '#ui/PopUp';
import { CommonRankItems } from './CommonRankItems';
import type { CommonRankController } from './CommonRankController';
import type { ActBossRankMainSkin } from './RankSkins';
import type { RankReply } from './replies';

export interface RankWindow extends Parts<typeof ActBossRankMainSkin> {}

/** A list of the best, with the player's own place below it. */
export abstract class RankWindow extends PopUp<CommonRankController> {
  protected override readonly isBig = true;
  private mine: CommonRankItems | null = null;

  /** Both windows end the feature. */
  protected override get endsFeature(): boolean {
    return true;
  }

  override open(..._args: unknown[]): void {
    super.open();
    this.skinState = 'all';
    this.emptyAtClose(this.cellList1);
    this.whileOpen.add(() => this.dropMine());
  }

  protected draw({ ra, rb }: RankReply, ranktype: number): void {
    this.dropMine();
    if (rb) {
      const mine = (this.mine = new CommonRankItems());
      mine.data = { ...rb, isMe: true, ranktype };
      this.myC.addChild(mine);
    }
    this.skinState = rb ? 'default' : 'all';
    this.cellScroller1.toStart();
    const rows = Object.values(ra ?? {}).map((row) => ({ ...row, isMe: false, ranktype }));
    fillList(this.cellList1, CommonRankItems, rows, this.notice);
  }
  /** What is said in place of an empty list. */
  protected get notice(): Node | undefined {
    return undefined;
  }

  private dropMine(): void {
    this.mine?.dispose();
    this.mine?.parent?.removeChild(this.mine);
    this.mine = null;
  }
}
