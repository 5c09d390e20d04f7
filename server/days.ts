/** Seconds. When clocks are put on or back, one day of the year is an hour shorter or longer. */
export const DAY = 24 * 3600;

/** Days are numbered by their dates, from 1 January 1970, and begin at midnight where the server stands. */
export function dayAt(seconds: number): number {
  const date = new Date(seconds * 1000);
  return Date.UTC(date.getFullYear(), date.getMonth(), date.getDate()) / 1000 / DAY;
}

/** When a day begins, in seconds. */
export function midnightOf(day: number): number {
  const date = new Date(day * DAY * 1000);
  return new Date(date.getUTCFullYear(), date.getUTCMonth(), date.getUTCDate()).getTime() / 1000;
}

/** A day's date, such as "2026-05-04". */
export const dateOf = (day: number): string => new Date(day * DAY * 1000).toISOString().slice(0, 10);
