// The arena in which three players fight together.
import './ArenaZDView';
import './TeamHallView';
import './TeamCreateView';
import './ZDAlterNameView';
import './MyTeamView';
import './TeamMemberView';
import './TeamApplyView';
import './TeamInviteView';
import './ReceiveTeamInviteView';
import './TeamDetailsView';
import './ZDLineupView';
import './ZDEnemyLineupView';
import './ZDChallengerView';
import './ZDRecordsView';
import './ZDRewardsView';
