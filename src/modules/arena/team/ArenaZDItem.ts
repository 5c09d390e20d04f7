import { defineClass } from '#core/classes';
import { ItemRendererBase } from '#core/ComponentBase';
import { GlobalData } from '#core/GlobalData';
import type { Parts } from '#engine/parts';
import type { ArenaZDItemSkin } from '#modules/arena/ArenaZDSkins';
import type { ArenaZDRankVO } from '#modules/arena/ArenaZDRankVO';
import { ArenaUtil } from '#modules/arena/api';
import { showPlace } from '#ui/kit/showPlace';
import { Faces } from './Faces';

export interface ArenaZDItem extends Parts<typeof ArenaZDItemSkin> {}

/** A team in the standings. */
export class ArenaZDItem extends ItemRendererBase<ArenaZDRankVO> {
  private readonly faces = new Faces(
    [this.head0, this.head1, this.head2],
    [this.levelTxt0, this.levelTxt1, this.levelTxt2],
  );

  constructor() {
    super('ArenaZDItemSkin');
  }

  protected override dataChanged(): void {
    const { rank, teamID, teamName, combat, score, severID, playerInfo } = this.data;
    const hasMedal = showPlace(this, rank);
    this.bg.visible = hasMedal;
    this.bg1.visible = !hasMedal;
    if (hasMedal) this.bg.source = `jingjichang_bg${rank}`;
    const isOwn = ArenaUtil.isSubmit && String(teamID) === String(ArenaUtil.isInTeam);
    this.bg1.source = isOwn ? 'base_skillbg3_d' : 'base_skillbg3';
    this.nameTxt.text = teamName;
    this.combatTxt.text = String(combat);
    this.scoreTxt.text = String(score);
    this.serverTxt.text = GlobalData.getServerName(severID, GlobalData.quDao);
    this.faces.show(Object.values(playerInfo).map(({ ma, mc }) => [ma, mc]));
  }

  override dispose(): void {
    this.faces.clear();
    super.dispose();
  }
}
defineClass('ArenaZDItem', ArenaZDItem);
