import type { BaseEuiView } from '#core/BaseEuiView';
import type * as Reply from './replies';

/**
 * The screens of the cup and the boss in their order: the class, which is its key in `ViewConst` too, and the controller's
 * member that reaches it. Each is made as soon as its class is defined: a new one is one line in `index.ts`.
 */
export const screens = [
  ['CrossServerPVPMainView', null],
  ['CrossServerIntegralRankView', 'crossServerIntegralRankView'],
  ['CrossServerPVPKnockoutView', 'crossServerPVPKnockoutView'],
  ['CrossServerScoreRecordView', null],
  ['CrossServerTournView', null],
  ['CrossServerPVPMatchInfoView', 'crossServerPVPMatchInfoView'],
  ['CrossServerMyLikeView', 'crossServerMyLikeView'],
  ['CrossServerMatchDetailView', null],
  ['CrossServerMatchDetail2View', 'crossServerMatchDetail2View'],
  ['WorldBossPrizeView', null],
  ['WorldBossRecordView', 'worldBossRecordView'],
  ['CrossServerPVPPrizeView', null],
  ['CrossServerHeroListView', null],
  ['WorldBossDmgRankView', 'worldBossDmgRankView'],
  ['SemiFinalsLineup', null],
  ['CrossServerStakeTips', null],
  ['WorldBossMainView', null],
] as const satisfies readonly (readonly [view: string, member: keyof Told | null])[];

/** What the proxy tells the screens. Each screen says `implements` for its own. */
export interface Told {
  crossServerPVPMatchInfoView: { showMatchInfo(reply: Reply.MatchInfo): void };
  crossServerIntegralRankView: { showView(reply: Reply.RankReply): void; showView0(reply: Reply.RankReply): void };
  crossServerPVPKnockoutView: {
    updateReq17419(reply: Reply.StakeReply): void;
    updateSupportCount(reply: Reply.StakeReply): void;
  };
  crossServerMyLikeView: { updateReq17419(reply: Reply.StakeReply): void };
  crossServerMatchDetail2View: { updateReq17419(reply: Reply.StakeReply): void };
  worldBossRecordView: {
    showRankInfo(reply: Reply.Results): void;
    showTimeCount(times: Reply.Results['b'] | undefined): void;
    showSemiFinalsInfo(seasons: Reply.HallOfFame): void;
  };
  worldBossDmgRankView: {
    showDmgRankInfo(rows: readonly Reply.RankRow[]): void;
    showMyDmgInfo(row: Reply.RankRow): void;
  };
}
export type Screens = { [K in keyof Told]: BaseEuiView & Told[K] };
