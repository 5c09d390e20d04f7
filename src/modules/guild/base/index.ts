import './GuildMenuView';
import './GuildOneSignView';
