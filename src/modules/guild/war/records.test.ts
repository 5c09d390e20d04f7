/*
 * Feeds hand-written server replies to the war's records and checks what they keep: the bracket,
 * the fights, a round's teams and the rankings. No game is started; each test builds its own
 * records, and the order of the `setData` calls within a test is part of what it checks.
 */
import { expect, test } from 'vitest';
import { GuildBattleVo } from './GuildBattleVo';
import { GB_PlayoffsVo, GB_RankSingleGuildVo, GB_RecordVo } from './records';
import type { WarRound } from './replies';

test('a match stands at the place of the side that is known, and each grade keeps its own rounds', () => {
  const finals = new GB_PlayoffsVo();
  // The outer list goes by round, so the Owls' match belongs to `m16` and the other to `m8`. `e`
  // gives the key: 3 from the left side, and 2 from the Bears, as the left side is absent there.
  finals.setData({ grade: 1, items: [[{ a: { b: 'Owls', e: 3 }, b: { b: 'Bears', e: 3, d: 1 } }], [{ b: { b: 'Bears', e: 2 } }]] }); // oxfmt-ignore
  finals.setData({ grade: 2, items: [] });
  const first = finals.mPlayoffsArr[1];
  expect(first?.m16).toMatchObject({ 3: { mLeftGuild: { mGuildName: 'Owls' }, mRightGuild: { mWinFlag: 1 } } });
  expect([first?.m8[2]?.mLeftGuild, first?.m8[2]?.mRightGuild?.mGuildName]).toEqual([undefined, 'Bears']);
  expect(finals.mPlayoffsArr[2]).toMatchObject({ m16: {}, m2: {} });
});

test('new fights take the place of the former ones, and a guild may have no language', () => {
  const fights = new GB_RecordVo();
  fights.setData({ ty: 2, a: { a: 30, b: 12 }, b: [{ a: 'Mira', k: 1, m: 7 }] });
  expect(fights).toMatchObject({ mMyTeamScore: 30, mEnemyScore: 12, mRecordArr: [{ mType: 2, mMyTeamName: 'Mira', mWrid: 7 }] }); // oxfmt-ignore
  // A reply without `b` must empty the list, not leave Mira's fight in it.
  fights.setData({ ty: 1, a: { a: 0, b: 0 } });
  expect(fights.mRecordArr).toEqual([]);
  const guild = new GB_RankSingleGuildVo();
  guild.setData({ b: 'Owls' });
  expect(guild.mGuildLang).toBe('');
});

test('a round tells whom the player may attack, as the season stood when it was read', () => {
  const guildBattleVo = new GuildBattleVo();
  const { mFightVo: round, gb_ShowVo: season } = guildBattleVo;
  const reply = { ty: 1, b: { a: { a: 7 }, b: { a: 8 } }, c: [{ a: 1 }], d: [{ a: 2, f: [1, 0], g: [0], k: 2 }, { a: 3 }], e: 4 } as WarRound; // oxfmt-ignore
  // The season has not been filled yet, so both rivals come out with `mIsOb` true. Filling it
  // later changes nothing by itself; the round has to be read again.
  round?.setData(reply, { guildBattleVo });
  expect(round?.mEnemyTeam?.map(({ mIsOb }) => mIsOb)).toEqual([true, true]);
  season?.setData({ d: 1 });
  round?.setData(reply, { guildBattleVo });
  // Results are filled up to five with -1 for fights not fought: `f` of [1, 0] becomes [1, 0, -1,
  // -1, -1]. `mBeAtkTime` is the 2 from `k`, not the length of `g`.
  const marks = { mAtkArr: [1, 0, -1, -1, -1], mAtkTime: 2, mDefArr: [0, -1, -1, -1, -1], mBeAtkTime: 2 };
  expect(round?.mEnemyTeam?.[0]).toMatchObject({ mIndex: 1, mGuildID: 8, mIsOb: false, mCanBeat: true, ...marks });
  expect(round?.mMyTeam?.[0]).toMatchObject({ mGuildID: 7, mCanBeat: false, mDefTime: 0 });
  // Only `e` differs, 5 attacks made instead of 4, and that alone rules out attacking.
  round?.setData({ ...reply, e: 5 }, { guildBattleVo });
  expect(round?.mEnemyTeam?.[1]?.mCanBeat).toBe(false);
  // A round is a bye without any pairing and also with only the own guild in it. Both teams must
  // then be empty although `c` and `d` still list fighters.
  for (const b of [undefined, { a: { a: 7 } } as WarRound['b']]) {
    round?.setData({ ...reply, b }, { guildBattleVo });
    expect(round).toMatchObject({ mIsBye: true, mMyTeam: [], mEnemyTeam: [] });
  }
});

test('a ranking that was never asked for is not an empty one', () => {
  const war = new GuildBattleVo();
  // For kinds 1 to 4, -1 means not asked for yet; an unknown kind gives undefined.
  expect([1, 2, 3, 4, 5].map((kind) => war.GetInfoByTypeAndRank(kind, 1))).toEqual([-1, -1, -1, -1, undefined]);
  war.gb_RankVo?.setData({ ty: 1, grade: 1, a: [{ b: 'Owls' }], b: { b: 'Bats' } });
  war.gb_RankVo?.setData({ ty: 2, grade: 1, a: [] });
  expect(war.GetInfoByTypeAndRank(1, 1)).toMatchObject([{ mGuildName: 'Owls' }]);
  expect([war.getMyGuild(1)?.mGuildName, war.getMy(1), war.GetInfoByTypeAndRank(2, 1)]).toEqual(['Bats', undefined, [undefined]]); // oxfmt-ignore
  // A new grade replaces the former one of the same kind, so grade 1 is gone and grade 2 is there
  // but empty.
  war.gb_RankVo?.setData({ ty: 1, grade: 2, a: [] });
  expect([war.GetInfoByTypeAndRank(1, 1), war.GetInfoByTypeAndRank(1, 2)]).toEqual([undefined, []]);
});
