// The report itself is the client's: `BattleReport` in src/modules/battle/replay/report.ts.

/** What an action may be. */
export const [ATTACK, SKILL] = [1, 2] as const;

export const LEFT_PET = 13;
export const RIGHT_PET = 14;
/** 0 the left side (the player's), 1 the right one. */
export const sideOf = (place: number): 0 | 1 => (place <= 6 || place === LEFT_PET ? 0 : 1);
