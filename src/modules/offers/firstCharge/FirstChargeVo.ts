/** A day of rewards that a payment has begun. */
export class FirstChargeVo {
  id!: number;
  /** 0 not yet, 1 claimable, 2 claimed. */
  state!: number;
  isCurDay!: boolean;
  dayId!: number;
  actId!: number;
}
