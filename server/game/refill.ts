/**
 * What comes back one by one while some are missing: keys, stamina. Gives how many there are now, and since when the next
 * one is on its way.
 */
export function refilled(
  left: number,
  since: number,
  { now, most, every }: { now: number; most: number; every: number },
): [left: number, since: number] {
  const back = Math.floor((now - since) / every);
  if (left >= most) return [left, now];
  return back > 0 ? [Math.min(most, left + back), since + back * every] : [left, since];
}
