import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { BattleTypeCons, LineupTypeCons } from '#data/enums';
import { avatarArt } from '#data/PathMar';
import { GameEvent } from '#data/GameEvent';
import { ViewConst } from '#data/ViewConst';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { say } from '#ui/alerts/say';
import { PopUp } from '#ui/PopUp';
import { genderSign } from '#ui/gender';
import { type GB_FightPlayerVo, TRIES } from './GB_FightVo';
import type { GuildBattleController } from './GuildBattleController';
import type { GuildBattleInfoSkin } from './GuildBattleFighterSkins';
import { OURS, THEIRS } from './GuildBattleUnit';
import { drawDefence } from './heroPlaces';
import { lostIn } from './marks';

const THIS_ROUND = 1;
const FOE_ATTACKS = 3;

/** Why a fighter can't be attacked any more; 0 when they can. */
function hintFor({ mBeAtkTime, mDefTime, mDefArr }: GB_FightPlayerVo): number {
  if (mDefTime >= TRIES)
    return lostIn(mDefArr) === TRIES ? words.lostAllDefensesAnd190553 : words.hasDefendedTimesAlready190554;
  return mBeAtkTime >= FOE_ATTACKS ? words.hasBeenAttackedTimes190556 : 0;
}

export interface GuildBattleInfoView extends Parts<typeof GuildBattleInfoSkin> {}

/** A fighter before their fort: one of theirs can be attacked from here. */
export class GuildBattleInfoView extends PopUp<GuildBattleController> {
  protected readonly skinFile = 'GuildBattleInfoSkin';
  protected override readonly isBig = true;
  mVo: GB_FightPlayerVo | null = null;
  /** 1 ours, 2 theirs. */
  type: number = OURS;

  override initUI(): void {
    super.initUI();
    this.whenReady(this.commentBtn, () => this.showRecords());
    this.whenReady(this.uBtnBattle, () => this.attack());
  }

  override open([vo, type]: [vo: GB_FightPlayerVo | null, type: number] = [null, OURS]): void {
    super.open();
    Object.assign(this, { mVo: vo, type });
    if (!vo) return;
    const isTheirs = type === THEIRS;
    this.nameTxt.text = vo.mName;
    this.powerTxt.text = String(vo.mCombat);
    this.levelTxt.text = String(vo.mLevel);
    this.scoreTxt.text = String(vo.mScore);
    this.sexImg.source = genderSign(vo.mGender);
    this.headImg.source = avatarArt(Number(vo.mTxid));
    this.scoreGroup.visible = isTheirs;
    const lost = lostIn(vo.mDefArr);
    this.stateImg.source = `gwaro_build_${isTheirs ? 'a' : 'b'}${lost < 3 ? 1 : lost < TRIES ? 2 : 3}`;
    const guild = this.proxy.guildBattleVo.mFightVo?.mEnemyGuildInfo;
    this.guildTxt.text = isTheirs ? (guild?.b ?? '') : GlobalData.selfRoleVo.guild_name;
    const hint = isTheirs ? hintFor(vo) : 0;
    this.uBtnBattle.visible = isTheirs && !hint && vo.mRoundType === THIS_ROUND && !vo.mIsOb;
    this.tipTxt.visible = hint > 0;
    if (hint) this.tipTxt.msg = hint;
    drawDefence(this.heroC, vo.mHeros, vo.mChariotID);
    this.whileOpen.add(() => GlobalData.cacheGroupChildren(this.heroC));
    // In the next round somebody else stands there.
    const end = this.roundEnd;
    this.whileOpen.event(GameEvent.GUILDBATTLE_SHOWFIGHT2, () => this.roundEnd === end || this.leaveAtOnce());
  }

  private get roundEnd() {
    return this.proxy.guildBattleVo.mFightVo?.mDate;
  }

  private showRecords(): void {
    const vo = this.mVo;
    if (!vo) return;
    App.ViewManager.open(ViewConst.GuildBattleNoteView, [vo.mRoundType, vo.mGuildID, vo.mUid]);
    this.leaveAtOnce();
  }

  private attack(): void {
    const vo = this.mVo;
    if (!vo) return;
    if (!vo.mCanBeat || vo.mBeAtkTime >= FOE_ATTACKS) return say(words.youCantAttackThis21451);
    if (vo.mDefTime >= TRIES) return say(words.thisFighterHasAlready21452);
    this.proxy.fightPlayer = vo;
    this.leaveAtOnce();
    App.ControllerManager.open('BattleLineupController2', {
      type: BattleTypeCons.GUILDBATTLE,
      lineupType: LineupTypeCons.GUILDBATTLE_ATK,
      data: { guid: vo.mGuildID, uid: vo.mUid, vo },
    });
  }
}
defineClass('GuildBattleInfoView', GuildBattleInfoView);
