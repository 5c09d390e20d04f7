import './GuildBattleController';
import './GuildBattleNewMainView';
import './GuildBattleSignView';
import './GuildBattleFightingView';
import './GuildBattleInfoView';
import './GuildBattleNoteView';
import './GuildBattleRankView';
import './GuildBattleTournView';
