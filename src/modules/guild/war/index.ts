import './GuildBattleController';
import './GuildBattleNewMainView';
import './GuildBattleSignView';
import './GuildBattleFightingView';
import './GuildBattleInfoView';
