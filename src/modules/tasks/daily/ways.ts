import { FunctionType as F } from '#data/FunctionType';
import type { Way } from '#modules/tasks/api';

/** Where the tasks are done, by their numbers. */
export const ways: Record<number, Way> = {
  1: { opens: ['HeroSummonController'] },
  2: { opens: ['DianjinController'] },
  3: { opens: ['FriendController'] },
  4: { opens: ['WillPoolControl', 1], gate: F.CASINO },
  5: { opens: ['ActiveCopyController'], gate: F.EVENTRAID },
  6: { opens: ['HeroMissionController'], gate: F.MISSIONEVENT },
  7: { opens: ['MarketController', 1] },
  8: { opens: ['HeroSummonController'] },
  9: { opens: ['ArenaControl', 'ArenaHGView'], gate: F.ARENA },
  10: { opens: ['ZhanYiControl'], isTab: true },
};
