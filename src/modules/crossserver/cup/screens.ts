import type { Windows } from '#core/windows';

/**
 * The screens of the cup and the boss in their order, by their classes, which are their keys in `ViewConst` too. Each is made
 * as soon as its class is defined: a new one is one line in `index.ts`.
 */
export const screens = [
  'CrossServerPVPMainView',
  'CrossServerIntegralRankView',
  'CrossServerPVPKnockoutView',
  'CrossServerScoreRecordView',
  'CrossServerTournView',
  'CrossServerPVPMatchInfoView',
  'CrossServerMyLikeView',
  'CrossServerMatchDetailView',
  'CrossServerMatchDetail2View',
  'WorldBossPrizeView',
  'WorldBossRecordView',
  'CrossServerPVPPrizeView',
  'CrossServerHeroListView',
  'WorldBossDmgRankView',
  'SemiFinalsLineup',
  'CrossServerStakeTips',
  'WorldBossMainView',
] as const;

/** The controller's members that reach them. */
export type Screens = { [Name in (typeof screens)[number] as Uncapitalize<Name>]: Windows[Name] };
