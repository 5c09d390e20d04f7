import type { Gem } from '#data/HeroVo';
import type { RewardMap } from '#data/PrizeParser';

export type { Gem };

export interface HeroData {
  id: number;
  role: number;
  level: number;
  /** Its tier, with stars of 7 and more the stars themselves. */
  tier: number;
  locked?: boolean;
  /** Worn equipment, by slot. */
  items: Record<number, number>;
  artifact?: number;
  gem?: Gem;
  talents?: number[];
  skin?: number;
  /** A skin card that is worn, and whether it is hidden. */
  card?: number;
  cardHidden?: boolean;
}

/** The four parts of the bag, by the letters of reward maps: equipment, props, fragments, artifacts. */
export type BagPart = 'i' | 'p' | 'c' | 's';

/**
 * All that is kept of a player's role, as plain data. Features add what they need beside their code:
 * ``declare module '#server/game/RoleData' { interface RoleData { wishes?: number[] } }``
 */
export interface RoleData {
  id: number;
  world: number;
  nickname: string;
  /** The chosen portrait. */
  avatar: number;
  gender: number;
  level: number;
  exp: number;
  vip: number;
  vipExp: number;
  gold: number;
  diamonds: number;
  /** From advanced summons. */
  energy: number;
  /** How many heroes there is room for, VIP apart. */
  room: number;
  /** In seconds, as all times here. */
  created: number;
  /** Counts that start anew each day. */
  today: Record<string, number>;
  day: number;
  loginDays: number;
  loginDay: number;
  /** The last of the counted days: a line may stay open over midnight. */
  hereOn?: number;
  guide: number;
  guide3Days: number;
  bag: Record<BagPart, Record<number, number>>;
  heroes: Record<number, HeroData>;
  /** Every portrait that was ever won; heroes bring theirs. */
  avatars: number[];
  /** Those that were won as prizes and not looked at yet. */
  newPortraits?: number[];
}

declare module '#server/store' {
  interface Sections {
    [role: `roles/${number}`]: RoleData;
  }
}

/** What a role begins with. Tests start players further on. */
export interface Start {
  /** The tutorial's step. Without one the player is through with it. */
  guide?: number;
  level?: number;
  vip?: number;
  /** The last campaign stage won. */
  stage?: number;
  /** Role ids, or heroes with what is special about them. */
  heroes?: (number | (Partial<HeroData> & { role: number }))[];
  /** Gold, diamonds, items … on top of the usual. */
  rewards?: RewardMap;
  /** The player has been here today: no offer and no gift opens by itself. */
  isBack?: boolean;
}
