export const FLAGS = 20;

/** The picture of a guild's flag by its number. */
export const guildFlag = (flag: number | string): string =>
  `guild_atlas_json.guild_hui${Math.min(FLAGS, Math.max(1, Number(flag) || 1))}`;
