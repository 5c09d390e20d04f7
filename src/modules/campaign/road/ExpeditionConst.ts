/** What the road's windows and stages tell each other. */
export const ExpeditionConst = {
  EX_ROAD_RANK_INFO: 'EX_ROAD_RANK_INFO',
  EX_ROAD_HERO_INFO: 'EX_ROAD_HERO_INFO',
  /** A stage asks for its reward. */
  EX_ROAD_GET_PRIZE: 'EX_ROAD_GET_PRIZE',
  EX_ROAD_PRIZE_UPDATE: 'EX_ROAD_PRIZE_UPDATE',
  /** A stage's time is up. */
  EX_ROAD_REQUEST_VIEW: 'EX_ROAD_REQUEST_VIEW',
} as const;
