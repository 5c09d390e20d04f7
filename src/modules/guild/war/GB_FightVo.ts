import type { RoundFighter, RoundGuild, Stand, WarRound } from './replies';

/** Nobody attacks more often in a round, nor has to defend. */
export const TRIES = 5;
/** The marks of fights: not fought, lost, won. */
export const [NONE, LOST, WON] = [-1, 0, 1];

const marksOf = (results: readonly number[]): number[] =>
  Array.from({ length: Math.max(TRIES, results.length) }, (_, at) => results[at] ?? NONE);
const listOf = (list?: readonly number[]): number[] => Object.values(list ?? []);

/** A fighter of one of the two guilds in a round. */
export class GB_FightPlayerVo {
  mUid!: number;
  mName!: string;
  mTxid!: number;
  mLevel!: number;
  mCombat!: number;
  /** How their attacks and their defences have ended, in order. */
  mAtkArr: number[] = [];
  mDefArr: number[] = [];
  mAtkTime = 0;
  mDefTime = 0;
  /** Who defends, by place. */
  mHeros: Stand[] = [];
  mScore!: number;
  /** How often the player has attacked them. */
  mBeAtkTime = 0;
  mChariotID = 0;
  mGender = 0;
  /** Their place in the guild's list, from 1. */
  mIndex = 0;
  mGuildID = 0;
  /** The player has attacks left for them. */
  mCanBeat = false;
  mRoundType = 0;
  /** The player only looks on. */
  mIsOb = true;

  setData({ a, b, c, d, e, f, g, h, j, k, m, s }: RoundFighter): void {
    const [attacks, defences] = [listOf(f), listOf(g)];
    Object.assign(this, { mUid: a, mName: b, mTxid: c, mLevel: d, mCombat: e, mScore: j });
    Object.assign(this, { mAtkArr: marksOf(attacks), mAtkTime: attacks.length });
    Object.assign(this, { mDefArr: marksOf(defences), mDefTime: defences.length });
    Object.assign(this, { mHeros: Object.values(h ?? []), mBeAtkTime: k ?? 0, mChariotID: m ?? 0, mGender: s ?? 0 });
  }
}

/** Who has met whom in a round: this one or the last. */
export class GB_FightVo {
  mRoundType = 0;
  /** When the round ends, in server seconds. */
  mDate = 0;
  mBattleInfo?: WarRound['b'];
  mMyGuildInfo?: RoundGuild;
  mEnemyGuildInfo?: RoundGuild;
  mMyTeam?: GB_FightPlayerVo[];
  mEnemyTeam?: GB_FightPlayerVo[];
  /** How often the player has attacked. */
  mMyAtkTime = 0;
  mRound = 0;
  mMyWinNum = 0;
  mEnemyWinNum = 0;
  mTotalLeftCombat = 0;
  mTotalRightCombat = 0;
  /** Nobody was met. */
  mIsBye = false;

  /** `proxy` knows whether the player is a fighter, as the season stands at this moment. */
  setData(
    { ty, a, b, c, d, e, f, h, i, j, k }: WarRound,
    proxy: { guildBattleVo: { gb_ShowVo: { mPlayerState: number } | null } },
  ): void {
    Object.assign(this, { mRoundType: ty, mDate: a, mBattleInfo: b, mMyAtkTime: e, mRound: f });
    Object.assign(this, { mMyWinNum: h, mEnemyWinNum: i, mTotalLeftCombat: j, mTotalRightCombat: k });
    const mIsOb = Number(proxy.guildBattleVo.gb_ShowVo?.mPlayerState) !== 1;
    this.mMyGuildInfo = b?.a ?? undefined;
    this.mEnemyGuildInfo = b?.b ?? undefined;
    this.mIsBye = !this.mEnemyGuildInfo;
    const team = (list: WarRound['c'], guild: RoundGuild | undefined, mCanBeat: boolean): GB_FightPlayerVo[] =>
      Object.values((!this.mIsBye && list) || []).map((one, at) => {
        const fighter = new GB_FightPlayerVo();
        fighter.setData(one);
        const about = { mIndex: at + 1, mGuildID: guild?.a ?? 0, mCanBeat, mRoundType: ty, mIsOb };
        return Object.assign(fighter, about);
      });
    this.mMyTeam = team(c, this.mMyGuildInfo, false);
    this.mEnemyTeam = team(d, this.mEnemyGuildInfo, this.mMyAtkTime < TRIES);
  }
}
