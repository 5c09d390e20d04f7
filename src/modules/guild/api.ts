// What the guild's windows share.
export { GuildController } from './GuildController';
export { GuildConst } from './GuildConst';
export { drawRank, drawWho } from './rankRow';
export { hasTongues, LONGEST_NAME, LONGEST_NOTICE, takesName, withoutBlanks } from './texts';
export { isOfficer, isOwn } from './people';
