/** Daily dungeons. */
export const ActiveCopyUtil = {
  /** The combat power advised for each stage, from the first one on. */
  COMBAT_ARR: [3000, 8000, 15000, 30000, 45000, 70000, 95000, 150000, 300000],
  /** The fight last started: what the line-up editor and the next fight need. */
  battleData: null as { type: number; lineupType: number; data: unknown } | null,
};
