import { effects } from '#core/effects';
import { isOwn } from '#modules/guild/api';
import { ItemRendererBase } from '#core/ComponentBase';
import { GlobalData } from '#core/GlobalData';
import { BaseRoleList } from '#data/tables';
import type { Group } from '#engine/Group';
import type { Parts } from '#engine/parts';
import { Picture } from '#engine/Picture';
import { petArt } from '#modules/battle/api';
import { type GB_FightPlayerVo, TRIES } from './GB_FightVo';
import type { GuildBattleEnemyUnitSkin, GuildBattleMemberUnitSkin } from './GuildBattleFighterSkins';
import { drawDefence } from './heroPlaces';
import { Lights } from '#ui/cells/Lights';
import { genderSign } from '#ui/gender';
import { markOf } from './marks';

const THIS_ROUND = 1;
const TEAM = 6;
const FOE_ATTACKS = 3;

interface FighterRow extends Parts<typeof GuildBattleMemberUnitSkin> {}

/** A fighter of a round with all that they have done in it, and their defence. */
abstract class FighterRow extends ItemRendererBase<GB_FightPlayerVo | null> {
  private readonly halo = new Lights(this.haloC);

  protected override dataChanged(): void {
    const vo = this.data;
    if (!vo) return;
    this.nameTxt.text = vo.mName;
    this.powerTxt.text = String(vo.mCombat);
    this.levelTxt.text = `Lv.${vo.mLevel}`;
    this.indexTxt.text = String(vo.mIndex);
    this.sexImg.source = genderSign(vo.mGender);
    this.drawMarks(this.atkGroup, 'gong', vo.mAtkArr);
    this.drawMarks(this.defGroup, 'fang', vo.mDefArr);
    this.petBtn.icon = petArt(vo.mChariotID);
    drawDefence(this.heroC, vo.mHeros, vo.mChariotID);
    const badges = [this.buff0, this.buff1, this.buff2, this.buff3, this.buff4, this.buff5];
    badges.forEach((badge, at) => {
      const element = BaseRoleList.getInfo(vo.mHeros[at]?.a ?? 0)?.role_element;
      badge.source = element ? `petlineup_atlas_json.lineup_buff${element}` : '';
    });
    this.halo.toggle(vo.mHeros.filter(Boolean).length === TEAM, effects.auraSun, 50, 53);
  }

  private drawMarks(box: Group, kind: 'gong' | 'fang', results: readonly number[]): void {
    box.removeChildren();
    for (const result of results.slice(0, TRIES))
      box.addChild(Object.assign(new Picture(), { source: `guildbattle_json.gwar_${kind}_${markOf(result)}` }));
  }

  override dispose(): void {
    super.dispose();
    this.halo.clear();
    GlobalData.cacheGroupChildren(this.heroC);
  }
}

/** One of ours. */
export class GuildBattleMemberUnit extends FighterRow {
  constructor() {
    super('GuildBattleMemberUnitSkin');
  }

  protected override dataChanged(): void {
    super.dataChanged();
    const vo = this.data;
    this.uBtnChangeHero.visible = !!vo && isOwn(vo.mUid) && vo.mRoundType === THIS_ROUND;
  }
}

export interface GuildBattleEnemyUnit extends Parts<typeof GuildBattleEnemyUnitSkin> {}

/** One of theirs. */
export class GuildBattleEnemyUnit extends FighterRow {
  constructor() {
    super('GuildBattleEnemyUnitSkin');
  }

  protected override dataChanged(): void {
    super.dataChanged();
    const vo = this.data;
    if (!vo) return;
    this.scoreTxt.text = String(vo.mScore);
    this.uBtnBattle.visible = vo.mRoundType === THIS_ROUND && !vo.mIsOb;
    this.uBtnBattle.enabled = vo.mDefTime < TRIES && vo.mCanBeat && vo.mBeAtkTime < FOE_ATTACKS;
  }
}
