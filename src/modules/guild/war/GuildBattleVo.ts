import type { Payload } from '#data/PlayerState';
import { GB_FightVo } from './GB_FightVo';
import { GB_PlayoffsVo, GB_RankSingleGuildVo, GB_RankSinglePlayerVo, GB_RecordVo } from './records';

/** How the season stands. */
export class GB_ShowVo {
  /** 1 while guilds sign up, 2 while they fight. */
  mBattleState = 0;
  /** When that ends, in server seconds. */
  mDate = 0;
  /** 1 when the player's guild takes part, and when they are one of its fighters. */
  mGuildState = 0;
  mPlayerState = 0;
  mRank = 0;
  /** League rounds come first, final rounds after them. */
  mRound = 0;
  mBattleInfo?: Payload;
  mMyGuildInfo: Payload = null;
  mEnemyGuildInfo: Payload = null;
  /** 1 when the guild is out. */
  mOutState = 0;
  mSeason = 0;

  setData({ a, b, c, d, e, f, g, h, i }: Payload): void {
    Object.assign(this, { mBattleState: a, mDate: b, mGuildState: c, mPlayerState: d, mRank: e, mRound: f });
    Object.assign(this, { mBattleInfo: g, mMyGuildInfo: g?.a ?? null, mEnemyGuildInfo: g?.b ?? null });
    Object.assign(this, { mOutState: h, mSeason: Number(i) });
  }
}

type Ranks<Row> = Record<number, Row | undefined>;

/** The rankings by grade. Each kind is absent until it was asked for; a reply keeps its own grade only. */
export class GB_RankVo {
  mGuildRank?: Ranks<GB_RankSingleGuildVo[]>;
  mMyGuild?: Ranks<GB_RankSingleGuildVo>;
  mTopGuild?: Ranks<GB_RankSingleGuildVo>;
  mPlayerRank?: Ranks<GB_RankSinglePlayerVo[]>;
  mMy?: Ranks<GB_RankSinglePlayerVo>;
  mTopPlayer?: Ranks<GB_RankSinglePlayerVo>;

  setData({ ty, grade, a, b }: Payload): void {
    const guild = (row: Payload) => rowOf(GB_RankSingleGuildVo, row);
    const player = (row: Payload) => rowOf(GB_RankSinglePlayerVo, row);
    const rows = Object.values<Payload>(a ?? []);
    if (Number(ty) === 1) {
      this.mGuildRank = { [grade]: rows.flatMap((row) => guild(row) ?? []) };
      this.mMyGuild = { [grade]: guild(b) };
    } else if (Number(ty) === 2) this.mTopGuild = { [grade]: guild(rows[0]) };
    else if (Number(ty) === 3) {
      this.mPlayerRank = { [grade]: rows.flatMap((row) => player(row) ?? []) };
      this.mMy = { [grade]: player(b) };
    } else if (Number(ty) === 4) this.mTopPlayer = { [grade]: player(rows[0]) };
  }
}

function rowOf<Row extends { setData(row: Payload): void }>(type: new () => Row, row: Payload): Row | undefined {
  if (!row) return undefined;
  const made = new type();
  made.setData(row);
  return made;
}

/** What a ranking has to show: -1 was never asked for, which isn't the same as an empty one. */
export type Ranking = -1 | undefined | (GB_RankSingleGuildVo | GB_RankSinglePlayerVo | undefined)[];

/** All that the client knows of the guild war. */
export class GuildBattleVo {
  gb_ShowVo: GB_ShowVo | null = new GB_ShowVo();
  gb_RankVo: GB_RankVo | null = new GB_RankVo();
  /** This round, and the last one. */
  mFightVo: GB_FightVo | null = new GB_FightVo();
  mLastFightVo: GB_FightVo | null = new GB_FightVo();
  mRecordVo = new GB_RecordVo();
  mPlayoffsVo = new GB_PlayoffsVo();

  /** Kinds: 1 guilds, 2 the best guild, 3 players, 4 the best player. */
  GetInfoByTypeAndRank(ty: number, grade: number): Ranking {
    const { mGuildRank, mTopGuild, mPlayerRank, mTopPlayer } = this.gb_RankVo ?? new GB_RankVo();
    if (ty === 1) return mGuildRank ? mGuildRank[grade] : -1;
    if (ty === 2) return mTopGuild ? [mTopGuild[grade]] : -1;
    if (ty === 3) return mPlayerRank ? mPlayerRank[grade] : -1;
    if (ty === 4) return mTopPlayer ? [mTopPlayer[grade]] : -1;
    return undefined;
  }

  getMyGuild(grade: number): GB_RankSingleGuildVo | undefined {
    return this.gb_RankVo?.mMyGuild?.[grade];
  }

  getMy(grade: number): GB_RankSinglePlayerVo | undefined {
    return this.gb_RankVo?.mMy?.[grade];
  }

  dispose(): void {
    this.gb_ShowVo = this.gb_RankVo = this.mFightVo = this.mLastFightVo = null;
  }
}
