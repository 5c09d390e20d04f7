/** The client reads "<MSG_20043>" as one of the game's own texts, so what players write mustn't look like it. */
export const looksLikeOurs = (words: string): boolean => words.includes('MSG_');

const spoken = (name: string): string => name.normalize('NFKC').toLowerCase().replace(/\s/g, '');
/** Nobody could tell them apart. */
export const areAlike = (one: string, other: string): boolean => spoken(one) === spoken(other);
