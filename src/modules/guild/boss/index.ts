import './GuildBossNewView';
import './GuildBossPrizeView';
import './GuildBossRankMainView';
