import type { WindowAt } from '#core/windows';
import type { ViewConst } from '#data/ViewConst';

/**
 * The screens of the arenas in their order: the class, which is its key in `ViewConst` too, and the controller's member
 * that reaches it. Each is made as soon as its class is defined: a new one is one line in `index.ts`.
 */
export const screens = [
  ['ArenaMainView', 'arenaView'],
  ['ChallengerView', 'challengerView'],
  ['ArenaHGView', 'arenaHGView'],
  ['HGRecordsView', 'hgRecordsView'],
  ['HGRewardsView', 'hgRewardsView'],
  ['DFLineupView', 'dFLineupView'],
  ['DFEnemyLineupView', null],
  ['DFRandView', 'dFRandView'],
  ['DFChallengerView', 'dFChallengerView'],
  ['DFRewardsView', 'dfRewardsView'],
  ['DFRecordsView', 'dfRecordsView'],
  ['ArenaZDView', 'arenaZDView'],
  ['TeamHallView', 'teamHallView'],
  ['TeamCreateView', 'teamCreateView'],
  ['MyTeamView', 'myTeamView'],
  ['TeamDetailsView', 'teamDetailsView'],
  ['TeamApplyView', 'teamApplyView'],
  ['TeamInviteView', 'teamInviteView'],
  ['ZDLineupView', 'zdLineupView'],
  ['ReceiveTeamInviteView', 'receiveTeamInviteView'],
  ['ZDChallengerView', 'zdChallengerView'],
  ['ZDAlterNameView', 'zdAlterNameView'],
  ['TeamMemberView', 'teamMemberView'],
  ['ZDEnemyLineupView', 'zdEnemyLineupView'],
  ['ZDRecordsView', 'zdRecordsView'],
  ['ZDRewardsView', 'zdRewardsView'],
  ['ArenaGuideView', 'hgGuideView'],
] as const;
type Screen = (typeof screens)[number];

/** The controller's members. */
export type Screens = { [One in Screen as One[1] & string]: WindowAt<(typeof ViewConst)[One[0]]> };
