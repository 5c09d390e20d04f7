/** The Beast Cave's maps: passed with a chest to open, done, the next one, and those behind it. */
export const MapCons = { NO_GOT_REWARDS: 1, GOT_REWARDS: 2, CURRENT_UNLOCK: 3, LOCKED: 4 } as const;
