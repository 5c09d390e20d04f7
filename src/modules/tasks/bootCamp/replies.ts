/** A mission before its day, on its way, reached, and claimed. Offers wait, are on sale, or were bought. */
export const [AHEAD, OPEN, READY, TAKEN] = [-1, 0, 1, 2] as const;

export interface MissionState {
  /** How far the player is; of an offer, how often they have bought it. */
  progress: number;
  state: number;
}

/** The challenge's missions and offers, or the bounties' chests, by the numbers of `BaseActivityMissionList`. */
export interface MissionsDetail {
  aid: number;
  list: Record<string, MissionState>;
}

/** A pack, and how many more of it can be had. */
export interface PackState {
  a: number;
  b: number;
}
export interface PacksDetail {
  aid: number;
  lst: PackState[] | Record<string, PackState>;
}

/** A chest or a free pack was claimed, or an offer bought. */
export interface Claimed {
  aid: number;
  aiid: number;
}
export interface AllClaimed {
  mission_ids: number[];
}

/** What the tables hold as JSON. */
export interface MissionLimit {
  /** The target. */
  min?: number;
  /** Of an offer: how often it can be bought, and its prices in diamonds. */
  limit?: number;
  cur_price?: number;
  ori_price?: number;
}

/** The kinds of missions of the challenge, in the order of its tracks. The last one sells. */
export const CHALLENGES = [1, 2, 3, 4, 5, 6, 13] as const;
export const OFFERS = 13;
export const BOUNTIES = [7, 8, 9, 10, 11, 12] as const;
/** The camp's last day. What was reached can be claimed a little longer. */
export const LAST_DAY = 10;
/** The first day with packs. */
export const FIRST_PACKS = 4;
/** Of these offers one can be chosen. */
export const CHOICE = 1;
