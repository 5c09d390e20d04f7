/** Daily dungeons. */
export const ActiveCopyUtil = {
  /** The combat power advised for each stage, from the first one on. */
  COMBAT_ARR: [3000, 8000, 15000, 30000, 45000, 70000, 95000, 150000, 300000],
  /** The fight last started: what the line-up editor and the next fight need. */
  battleData: null as { type: number; lineupType: number; data: unknown } | null,
};

export const AdvancedRoadConst = {
  /** Claims the reward of a mission, by `applyFunc` of its controller. */
  SetPrizeReq: 10001,
} as const;

/** The steps of the arena's own short tutorial. */
export const ArenaGuideUtil = {
  GUIDE1: 2001,
  GUIDE2: 2002,
  GUIDE3: 2003,
  GUIDE4: 2004,
  GUIDE5: 2005,
  GUIDE6: 2006,
  GUIDE7: 2007,
} as const;

/** The tabs of the bag. */
export const BagShowType = { Prop: 1, Fragment: 2, Equipment: 3, Artifact: 4 } as const;

export const CommunityAssistantConst = {
  /** Stands after the name on the assistant's records. */
  CA_BEAUTY_NAME: 'tname',
  /** The event of her new name. */
  CA_TNAME_CHANGE: 'CA_TNAME_CHANGE',
} as const;
