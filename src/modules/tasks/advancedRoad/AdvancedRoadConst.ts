export const AdvancedRoadConst = {
  /** Claims the reward of a mission, by `applyFunc` of its controller. */
  SetPrizeReq: 10001,
} as const;
