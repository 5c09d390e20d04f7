import type { Game } from '#server/game/Game';
import { need } from '#server/game/Refusal';
import { areAlike, looksLikeOurs } from '#server/names';
import { CONTROL, VISIBLE } from '#server/game/features/people';
import { LONGEST_NAME, LONGEST_NOTICE } from '#modules/guild/replies';

/** Refuses what can't be the name of a guild in this world; `own` is the one that takes it, if it is there already. */
export function needGuildName(game: Game, world: number, name: string, own = 0): void {
  need(name.length <= LONGEST_NAME && VISIBLE.test(name) && !CONTROL.test(name) && !looksLikeOurs(name), 'guildName');
  const others = game.guilds.in(world).filter(({ data }) => data.id !== own);
  need(!others.some(({ data }) => areAlike(data.name, name)), 'nameTaken');
}

export const isNotice = (notice: string): boolean => notice.length <= LONGEST_NOTICE && !looksLikeOurs(notice);
