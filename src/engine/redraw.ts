/** While a row draws a record, `isOther` says whether it had another one before: then nothing slides from there. */
export const redraw = { isOther: false };
