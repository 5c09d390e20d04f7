// What the guild's windows share.
export { GuildController } from './GuildController';
export { GuildConst } from './GuildConst';
export { hasTongues, withoutBlanks } from './texts';
export { GENDERS, isOwn } from './people';
