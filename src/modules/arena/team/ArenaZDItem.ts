import { defineClass } from '#core/classes';
import { ItemRendererBase } from '#core/ComponentBase';
import { GlobalData } from '#core/GlobalData';
import type { Parts } from '#engine/parts';
import type { ArenaZDItemSkin } from '#modules/arena/ArenaZDSkins';
import type { ArenaZDRankVO } from '#modules/arena/ArenaZDRankVO';
import { ArenaUtil } from '#modules/arena/api';
import { Portrait } from '#ui/cells/Portrait';

const MEDALS = 3;

export interface ArenaZDItem extends Parts<typeof ArenaZDItemSkin> {}

/** A team in the standings. */
export class ArenaZDItem extends ItemRendererBase<ArenaZDRankVO> {
  private readonly portraits = [this.head0, this.head1, this.head2].map((box) => new Portrait(box));

  constructor() {
    super('ArenaZDItemSkin');
  }

  protected override dataChanged(): void {
    const { rank, teamID, teamName, combat, score, severID, playerInfo } = this.data;
    const hasMedal = rank >= 1 && rank <= MEDALS;
    this.bg.visible = hasMedal;
    this.bg1.visible = !hasMedal;
    if (hasMedal) this.bg.source = `jingjichang_bg${rank}`;
    const isOwn = ArenaUtil.isSubmit && String(teamID) === String(ArenaUtil.isInTeam);
    this.bg1.source = isOwn ? 'base_skillbg3_d' : 'base_skillbg3';
    this.rankImg.source = hasMedal ? `base-rank${rank}` : '';
    this.rankTxt.text = hasMedal ? '' : String(rank);
    this.nameTxt.text = teamName;
    this.combatTxt.text = String(combat);
    this.scoreTxt.text = String(score);
    this.serverTxt.text = GlobalData.getServerName(severID, GlobalData.quDao);
    const levels = [this.levelTxt0, this.levelTxt1, this.levelTxt2];
    const members = Object.values(playerInfo);
    this.portraits.forEach((portrait, at) => {
      const member = members[at];
      if (member) portrait.show(member.ma);
      else portrait.clear();
      levels[at]!.text = member ? String(member.mc) : '';
    });
  }

  override dispose(): void {
    for (const portrait of this.portraits) portrait.clear();
    super.dispose();
  }
}
defineClass('ArenaZDItem', ArenaZDItem);
