/** Hundredths as yuan, as short as they can be written. */
export const yuan = (hundredths: number): string => String(Number(hundredths) / 100);
