import { GlobalData } from '#core/GlobalData';
import { CommonRankType } from '#modules/battle/api';
import { ProtocolType } from '#net/ProtocolType';
import { feature } from '#ui/previewData';
import './CommonRankController';
import type { RankReply, RankRow } from './replies';

const people = [
  ['Tilda Brightwater', 72, 412, 2],
  ['Oskar', 70, 398, 1],
  ['Captain Longname of the Seven Seas', 69, 391, 0],
  ['Mina', 66, 365, 2],
  ['Bartholomew', 64, 340, 1],
  ['Ivy', 63, 322, 2],
] as const;
const rows = people.map(([c, b, f, gender], at): RankRow => ({
  a: at + 2,
  b,
  c,
  d: 100_001 + at,
  e: at + 1,
  f,
  gender,
}));
const mine: RankRow = { a: 1, b: 64, c: 'Mira', d: 319, e: 31, f: 24, gender: 2 };

const ranking = (types: readonly number[], reply: RankReply) =>
  feature('CommonRankController', {
    arg: types,
    before: () => (GlobalData.rankCacheData = {}),
    replies: { [ProtocolType.RANK_SHOWRANK_UP]: reply },
  });

const { ActBoss, ActBossGuild, Friend, Guanka, Tower } = CommonRankType;
export const previews = {
  Ranks: ranking([Tower], { ra: rows, rb: mine }),
  RanksAll: ranking([Guanka], { ra: rows }),
  RanksEmpty: ranking([Friend], {}),
  RankTabs: ranking([ActBoss, ActBossGuild], { ra: rows, rb: mine }),
};
