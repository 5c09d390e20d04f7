import './GuildJoinView';
import './GuildFlagView';
import './GuildLangSwitchView';
