// What the guild's windows share.
export { GuildController } from './GuildController';
export { GuildConst } from './GuildConst';
export { drawRank, drawWho } from './rankRow';
export { founding, LONGEST_NAME, LONGEST_NOTICE } from './replies';
export { hasTongues, takesName, withoutBlanks } from './texts';
export { isOfficer, isOwn } from './people';
