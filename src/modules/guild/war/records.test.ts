import { expect, test } from 'vitest';
import { GB_PlayoffsVo, GB_RankSingleGuildVo, GB_RecordVo } from './records';

test('a match stands at the place of the side that is known, and each grade keeps its own rounds', () => {
  const finals = new GB_PlayoffsVo();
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
  fights.setData({ ty: 1, a: { a: 0, b: 0 } });
  expect(fights.mRecordArr).toEqual([]);
  const guild = new GB_RankSingleGuildVo();
  guild.setData({ b: 'Owls' });
  expect(guild.mGuildLang).toBe('');
});
