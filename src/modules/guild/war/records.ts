import type { Payload } from '#data/PlayerState';

// What the guild war keeps of the server's answers: its rankings, its fights and its final rounds.

export class GB_RankSingleGuildVo {
  mGuildSever!: number;
  mGuildName!: string;
  mGuildFlag!: number;
  mGuildCombat!: number;
  mGuildScore!: number;
  /** 0 without a place. */
  mGuildRank!: number;
  mGuildLang = '';
  mUid!: number;

  setData({ a, b, c, d, e, f, g, h }: Payload): void {
    Object.assign(this, { mGuildSever: a, mGuildName: b, mGuildFlag: c, mGuildCombat: d, mGuildScore: e });
    Object.assign(this, { mGuildRank: f, mGuildLang: g ?? '', mUid: h });
  }
}

export class GB_RankSinglePlayerVo {
  mServer!: number;
  mName!: string;
  mHeadID!: number;
  mCombat!: number;
  mScore!: number;
  /** 0 without a place. */
  mRank!: number;
  mLevel!: number;
  mUid!: number;
  /** 1 male, 2 female, 0 not told. */
  mGender!: number;

  setData({ a, b, c, d, e, f, g, h, s }: Payload): void {
    Object.assign(this, { mServer: a, mName: b, mHeadID: c, mCombat: d, mScore: e });
    Object.assign(this, { mRank: f, mLevel: g, mUid: h, mGender: s });
  }
}

/** A fight between two members. */
export class GB_RecordSingleVo {
  /** Which records were asked for. */
  mType!: number;
  mMyTeamName!: string;
  mMyTeamTxid!: number;
  mMyTeamLevel!: number;
  mMyTeamScore!: number;
  /** The place in the guild's list. */
  mMyTeamIndex!: number;
  mEnemyTeamName!: string;
  mEnemyTeamTxid!: number;
  mEnemyTeamLevel!: number;
  mEnemyTeamScore!: number;
  mEnemyTeamIndex!: number;
  /** Each 1 when it is so of the first side. */
  mIsWin!: number;
  mIsAtk!: number;
  /** The fight's report. */
  mWrid!: number;

  setData({ a, b, c, d, e, f, g, h, i, j, k, l, m }: Payload): void {
    Object.assign(this, { mMyTeamName: a, mMyTeamTxid: b, mMyTeamLevel: c, mMyTeamScore: d, mMyTeamIndex: e });
    Object.assign(this, { mEnemyTeamName: f, mEnemyTeamTxid: g, mEnemyTeamLevel: h, mEnemyTeamScore: i });
    Object.assign(this, { mEnemyTeamIndex: j, mIsWin: k, mIsAtk: l, mWrid: m });
  }
}

/** The fights that were asked for last, and how both sides stand. */
export class GB_RecordVo {
  mType!: number;
  mMyTeamScore!: number;
  mEnemyScore!: number;
  mRecordArr: GB_RecordSingleVo[] = [];

  setData({ ty, a, b }: Payload): void {
    Object.assign(this, { mType: ty, mMyTeamScore: a?.a, mEnemyScore: a?.b });
    this.mRecordArr = Object.values<Payload>(b ?? []).map((fight) => {
      const record = new GB_RecordSingleVo();
      record.setData(fight);
      return Object.assign(record, { mType: ty });
    });
  }
}

/** A side of a match. */
export class GB_PlayoffsGuildVo {
  mGUID!: number;
  mGuildName!: string;
  mGuildFlag!: number;
  /** 1 for the winner. */
  mWinFlag!: number;
  /** The match's place in its round. */
  mIndex!: number;

  setData({ a, b, c, d, e }: Payload): void {
    Object.assign(this, { mGUID: a, mGuildName: b, mGuildFlag: c, mWinFlag: d, mIndex: e });
  }
}

/** A match; a side that isn't known yet is absent. */
export class GB_PlayoffsWarVo {
  mLeftGuild?: GB_PlayoffsGuildVo;
  mRightGuild?: GB_PlayoffsGuildVo;

  setData({ a, b }: Payload): void {
    const [left, right] = [a, b].map((side) => {
      if (!side) return undefined;
      const guild = new GB_PlayoffsGuildVo();
      guild.setData(side);
      return guild;
    });
    this.mLeftGuild = left;
    this.mRightGuild = right;
  }
}

type Round = Record<number, GB_PlayoffsWarVo | undefined>;

/** The final rounds of a grade: matches by their places from 1 on. */
export class GB_SingleRankPlayoffsVo {
  m16: Round = {};
  m8: Round = {};
  m4: Round = {};
  m2: Round = {};

  setData(rounds: Payload): void {
    const [m16 = {}, m8 = {}, m4 = {}, m2 = {}] = [8, 4, 2, 1].map((places, at) => {
      const round: Round = {};
      for (const match of Object.values<Payload>(rounds?.[at] ?? [])) {
        const war = new GB_PlayoffsWarVo();
        war.setData(match);
        const place = Number((war.mLeftGuild ?? war.mRightGuild)?.mIndex);
        if (place >= 1 && place <= places) round[place] = war;
      }
      return round;
    });
    Object.assign(this, { m16, m8, m4, m2 });
  }
}

/** The final rounds by grade. */
export class GB_PlayoffsVo {
  mPlayoffsArr: Record<number, GB_SingleRankPlayoffsVo> = {};

  setData({ grade, items }: Payload): void {
    const rounds = new GB_SingleRankPlayoffsVo();
    rounds.setData(items);
    this.mPlayoffsArr[grade] = rounds;
  }
}
