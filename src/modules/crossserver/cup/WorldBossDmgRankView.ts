import { defineClass } from '#core/classes';
import type { Parts } from '#engine/parts';
import type { CrossServerPVPController } from './CrossServerPVPController';
import type { RankRow } from './replies';
import { fillList } from '#ui/kit/fillList';
import { PopUp } from '#ui/PopUp';
import * as words from '#data/words';
import type { WorldBossDmgRankSkin } from './DamageSkins';
import { WorldBossRecordItem } from './WorldBossRecordItem';

/** The ranking's type, among those of all features. */
const DAMAGE = 11;
const NO_PLACE = '...';

export interface WorldBossDmgRankView extends Parts<typeof WorldBossDmgRankSkin> {}

/** Who has done most to the boss, and the player's own place below. */
export class WorldBossDmgRankView extends PopUp<CrossServerPVPController> {
  protected readonly skinFile = 'WorldBossDmgRankSkin';
  private mine: WorldBossRecordItem | null = null;

  override initUI(): void {
    super.initUI();
    this.nothing.titleMsg = words.noRankingYet190087;
  }

  override open(): void {
    super.open();
    this.emptyAtClose(this.rankList);
    this.whileOpen.add(() => this.dropMine());
    this.nothing.visible = false;
    this.proxy.req14401(DAMAGE);
  }

  showDmgRankInfo(rows: readonly RankRow[]): void {
    if (!this.isShow()) return;
    this.scroller.toStart();
    fillList(
      this.rankList,
      WorldBossRecordItem,
      Object.values(rows).sort((one, other) => one.e - other.e),
      this.nothing,
    );
  }

  showMyDmgInfo(row: RankRow): void {
    if (!this.isShow()) return;
    this.dropMine();
    const mine = (this.mine = new WorldBossRecordItem());
    mine.data = row;
    if (!row.e) mine.rankTxt.text = NO_PLACE;
    this.myC.addChild(mine);
  }

  private dropMine(): void {
    this.mine?.dispose();
    this.mine?.parent?.removeChild(this.mine);
    this.mine = null;
  }
}
defineClass('WorldBossDmgRankView', WorldBossDmgRankView);
