import type { Payload } from '#data/PlayerState';

/** How the season stands. */
export class GB_ShowVo {
  /** 1 while guilds sign up, 2 while they fight. */
  mBattleState = 0;
  /** When that ends, in server seconds. */
  mDate = 0;
  /** 1 when the player's guild takes part, and when he is one of its fighters. */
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

/** All that the client knows of the guild war. */
export class GuildBattleVo {
  gb_ShowVo: GB_ShowVo | null = new GB_ShowVo();

  dispose(): void {
    this.gb_ShowVo = null;
  }
}
