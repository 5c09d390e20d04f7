import type { RoleData } from '#server/game/RoleData';

declare module '#server/game/RoleData' {
  interface RoleData {
    /** The number of the player's guild; nobody's is 0. */
    guild?: number;
    /** 1 leads it, 2 is a deputy. */
    guildPlace?: number;
  }
}

/** Who hears a push, if they are here: one player, everybody in a guild, in a world, or in all worlds. */
export type Audience = { role: number } | { guild: number } | { world: number | 'all' };

export function isAmong(data: RoleData, to: Exclude<Audience, { role: number }>): boolean {
  if ('guild' in to) return to.guild > 0 && data.guild === to.guild;
  return to.world === 'all' || data.world === to.world;
}
