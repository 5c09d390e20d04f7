import { defineClass } from '#core/classes';
import { ItemRendererBase } from '#core/ComponentBase';
import { GlobalData } from '#core/GlobalData';
import type { Parts } from '#engine/parts';
import { Portrait } from '#ui/cells/Portrait';
import { showPlace } from '#ui/kit/showPlace';
import { showGender } from '#ui/gender';
import type { ArenaItemSkin } from './ArenaHGSkins';
import type { ArenaRankVO } from './ArenaRankVO';

/** Where a name begins, behind the sign of the gender or in its place. */
const NAME = [226, 194] as const;

export interface ArenaItem extends Parts<typeof ArenaItemSkin> {}

/** A player in the standings of an arena. */
export class ArenaItem extends ItemRendererBase<ArenaRankVO> {
  private readonly portrait = new Portrait(this.ArenaItemHeadImg, 0.79);

  constructor(skin = 'ArenaItemSkin') {
    super(skin);
  }

  protected override dataChanged(): void {
    const { rank, txid, roleLevel, roleName, combat, score, gender } = this.data;
    const hasMedal = showPlace(this, rank);
    const plain = roleName === GlobalData.selfRoleVo.nickname ? 'base_skillbg3_d' : 'base_skillbg3';
    this.bgImg.source = hasMedal ? `jingjichang_bg${rank}` : plain;
    this.portrait.show(txid);
    this.levelTxt.text = String(roleLevel);
    this.nameTxt.text = roleName;
    this.combatTxt.text = String(combat);
    this.scoreTxt.text = String(score);
    showGender(this.genderImg, this.nameTxt, gender, NAME);
  }

  override dispose(): void {
    this.portrait.clear();
    super.dispose();
  }
}
defineClass('ArenaItem', ArenaItem);
