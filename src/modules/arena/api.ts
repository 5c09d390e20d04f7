// What the arenas share.
export { roll } from './ArenaScreen';
export { ArenaUtil } from './ArenaUtil';
export { ArenaZDRankVO } from './ArenaZDRankVO';
export { fitScreen } from './fitScreen';
export { fighter, LineupStrip, type StripParts } from './lineupStrip';
export { seasonCaption } from './seasonCaption';
export { hasWeekPrize, TEAM } from './weekPrizes';
export { DFEnemyLineupItem } from './DFEnemyLineupItem';
export { MatchSkip, moveRow, OrderRow, stackRows } from './lineupOrder';
export { MatchRewardsView } from './MatchRewardsView';
export { RecordItem } from './RecordItem';
export { RecordsView } from './RecordsView';
export { RivalsView } from './RivalsView';
