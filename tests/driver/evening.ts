const gap = new Date(2026, 4, 4, 20).getTime() - Date.now();

/**
 * The clock of tested games, in milliseconds: they begin on a Monday evening, whenever the tests run. What neighbours do and
 * say, and which events run, follows from the time.
 */
export const evening = (): number => Date.now() + gap;
