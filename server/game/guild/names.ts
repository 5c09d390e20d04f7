import { looksLikeOurs } from '#server/names';
import { CONTROL, VISIBLE } from '#server/game/features/people';

const [LONGEST_NAME, LONGEST_NOTICE] = [8, 500];

export const isGuildName = (name: string): boolean =>
  name.length <= LONGEST_NAME && VISIBLE.test(name) && !CONTROL.test(name) && !looksLikeOurs(name);

export const isNotice = (notice: string): boolean => notice.length <= LONGEST_NOTICE && !looksLikeOurs(notice);
