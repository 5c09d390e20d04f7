import './GuildBattleController';
