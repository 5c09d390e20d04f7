import './GuildFactoryView';
