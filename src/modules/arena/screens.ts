import type { BaseEuiView } from '#core/BaseEuiView';
import type { Group } from '#engine/Group';
import type { LineupReply } from '#modules/battle/api';
import type {
  Rivals,
  SeasonWindow,
  SoloRecord,
  SoloRewards,
  SoloRival,
  SoloState,
  Rows,
  TeamState,
  TrioRival,
  TrioStanding,
  TrioState,
  TeamStanding,
  WeekClaim,
} from './replies';
import type { Answered, Applications, Hall, Invitations, MyTeam, TeamOrder } from './team/replies';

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
] as const satisfies readonly (readonly [view: string, member: keyof Screens | null])[];

/** What the arenas tell their screens. Each screen says `implements` for its own. */
export interface Told {
  arenaView: {
    /** The doors. */
    mainC: Group;
    showDianfengDown(state: TrioState, isKept?: boolean): void;
    showZDCountdown(state: TeamState): void;
  };
  /** These two are told even before they are first opened. */
  arenaHGView: {
    showDown(state: SoloState, isKept?: boolean): void;
    showDianfengDown(seasons: readonly SeasonWindow[]): void;
    showRecordsDown(records: readonly SoloRecord[]): void;
  };
  challengerView: { showChallengerDown(rivals: Rivals<SoloRival>): void };
  hgRewardsView: { showRewardsDown(rewards: SoloRewards): void };
  hgGuideView: { guide2(): void };

  dFLineupView: { setAttackLineup(lineup: LineupReply): void };
  dFRandView: { showDown(state: TrioState): void; showRankDown(standings: Rows<TrioStanding>): void };
  dFChallengerView: { showDFChallengerDown(rivals: Rivals<TrioRival>): void };
  dfRewardsView: { refreshItem(claim: WeekClaim): void };

  arenaZDView: { showDown(state: TeamState): void; showTeamDown(standings: readonly TeamStanding[]): void };
  teamHallView: { showAllTeam(hall: Hall): void; setInvitedRedDotState(count?: number): void };
  myTeamView: { setTeamInfo(team: MyTeam): void; setApplyRedDotState(count: number): void; setBtnState(): void };
  teamApplyView: {
    showAllApply(list: Applications): void;
    handerApply(answer: Answered): void;
    handerdeleteApply(): void;
  };
  receiveTeamInviteView: {
    showAllInvited(list: Invitations): void;
    handerApply(answer: Answered): void;
    handerdeleteApply(): void;
  };
  zdLineupView: { setZDteam(team: TeamOrder): void; updateTeamName(name: string): void };
  zdRewardsView: { refreshItem(claim: WeekClaim): void };
}

type Silent =
  | 'hgRecordsView'
  | 'dfRecordsView'
  | 'teamCreateView'
  | 'teamDetailsView'
  | 'teamInviteView'
  | 'zdChallengerView'
  | 'zdAlterNameView'
  | 'teamMemberView'
  | 'zdEnemyLineupView'
  | 'zdRecordsView';
export type Screens = { [K in keyof Told]: BaseEuiView & Told[K] } & { [K in Silent]: BaseEuiView };
