import './bossFight';
import './GuildBossNewView';
import './GuildBossPrizeView';
import './GuildBossRankMainView';
