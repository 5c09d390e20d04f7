import { App } from '#core/App';
import { FunctionType } from '#data/FunctionType';
import { ViewConst } from '#data/ViewConst';
import * as words from '#data/words';
import { overCup } from './Cup.preview';
import { ProtocolType as P } from '#net/ProtocolType';
import { feature } from '#ui/previewData';
import './index';
import type { CommonHeroes, Fighter, MatchRecord, Pairing, RankReply, Side, Slot, StakeHistory } from './replies';
import { mine, people, rows, team } from './WorldBoss.preview';

const soon = (): number => App.getServerTime() + 7873;
const slots = team.map((role, at): Slot => (at === 3 ? '' : [role, 140 - at]));

const fighter = (at: number, m: number): Fighter => {
  const [d, a, s] = people[at]!;
  return {
    a,
    b: 130 - at,
    c: 100 + at,
    d,
    e: at % 2 ? '' : 'The Teapots',
    g: 41 - at,
    h: { combat: 128_420 - 913 * at, pos: slots },
    i: at % 3,
    k: 1 + at,
    m,
    s,
    sk: [],
  };
};
const record = (m: number, at: number, w: number): MatchRecord => ({
  ...{ m, w, r: '1', desc: [1, 0, 1], u_data: fighter(0, at % 2), o_data: fighter(at, 1 - (at % 2)) },
  n: words.roundOf368034,
});
const records = [record(4, 3, 1), record(3, 1, 0), record(3, 4, 1), record(3, 6, 1), record(3, 5, 0)];

const side = (at: number, own: number): Side => {
  const { a, b, c, d, e, g, h, s } = fighter(at, 1);
  const sk = { st: { a: 214 - at, b: own }, fl: { a: 36, b: 0 }, eg: { a: 4, b: at }, abs: 3 };
  return {
    a: c,
    b,
    c: d,
    d: a,
    g: 1 + at,
    h: h.combat,
    l: '1_2_3',
    m: h.pos,
    n: e,
    o: '[1,2,0]',
    p: c,
    q: Number(g % 2),
    s,
    sk,
  };
};
const pairing = (one: number, other: number, own: number, vs: 1 | 2): Pairing => ({
  ...{ win: side(one, own), fail: side(other, 1 - own), vs, join_type: 2, match_id: 4, desc: [1, 0, 1] },
});
const history = (): StakeHistory => [
  { ty: 3, ct: soon(), data: [pairing(0, 3, 1, 2)] },
  { ty: 2, ct: 1, data: [pairing(4, 1, 1, 1)] },
  { ty: 1, ct: 1, data: [pairing(5, 2, 0, 1)] },
];
const heroes: CommonHeroes = team.map((a, at) => ({ a, b: 140 - at, c: 30_000 - 911 * at }));
const standings: RankReply = {
  c: rows.map((row) => ({ ...row, f: 900 - 17 * row.e, l: Math.min(6, row.e), k: row.e % 2 })),
  d: { ...mine, f: 612, l: 5, k: 0 },
};

/** A window over the cup, in its points round or in the knockout. */
const cup = (open: () => void, isKnockout = true) =>
  feature('CrossServerPVPController', {
    player: { nickname: 'Mira', level: 75 },
    before: () => (App.CrossData.crossFuncId = FunctionType.crossServerPVPSmall),
    after: () => overCup(open),
    replies: {
      [P.PVPARENACROSS_SHOWPVPARENA_UP]: () => ({ a: isKnockout ? 4 : 3, b: 5, c: soon(), d: 2, e: 2, f: 5, h: 2 }),
      [P.PVPARENACROSS_SHOWPVPCROSSINTEGRALRANK_UP]: standings,
      [P.PVPARENACROSS_KNOCKOUTRANK_UP]: standings,
      [P.PVPARENACROSS_PVPCOMMONHEROES_UP]: heroes,
    },
  });
const { CrossServerIntegralRankView, CrossServerHeroListView, CrossServerScoreRecordView, CrossServerMyLikeView } =
  ViewConst;

export const previews = {
  CupPointsRanking: cup(() => App.ViewManager.open(CrossServerIntegralRankView, 2), false),
  CupKnockoutRanking: cup(() => App.ViewManager.open(CrossServerIntegralRankView, 2)),
  CupHeroes: cup(() => App.ViewManager.open(CrossServerHeroListView, 100)),
  CupRecords: cup(() => App.ViewManager.open(CrossServerScoreRecordView, { data: records })),
  CupPredictions: cup(() => App.ViewManager.open(CrossServerMyLikeView, history())),
};
