// The arena's screens. Each is found by its class name, so all it needs is to be imported here.
import './arenaFights';
import './ArenaControl';
import './ArenaMainView';
import './ArenaHGView';
import './ChallengerView';
import './HGRecordsView';
import './HGRewardsView';
import './ArenaGuideView';
import './DFLineupView';
import './DFEnemyLineupView';
import './DFRandView';
import './DFChallengerView';
import './DFRewardsView';
import './DFRecordsView';
import './team/index';
