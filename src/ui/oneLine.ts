/** Line breaks, and signs that turn the reading direction of whatever stands behind them. */
const BROKEN = /[\p{Cc}\p{Zl}\p{Zp}\u202a-\u202e\u2066-\u2069]+/gu;

/** What another player wrote, as it can stand in a line. */
export const oneLine = (text: string | undefined): string => (text ?? '').replace(BROKEN, ' ');
