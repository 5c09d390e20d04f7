import './GuildMainView';
import './GuildManageView';
import './GuildUserManageView';
import './GuildApplyView';
import './GuildRecruitView';
import './GuildRankView';
import './GuildLogView';
import './GuildSettingView';
