/** The client reads "<MSG_20043>" as one of the game's own texts, so what players write mustn't look like it. */
export const looksLikeOurs = (words: string): boolean => words.includes('MSG_');

/** Spaces, fillers, and signs that only join or shape the letters beside them. Names may have them. */
const UNSEEN = /[\s\p{Default_Ignorable_Code_Point}\u2800]/gu;
const spoken = (name: string): string => name.normalize('NFKD').toLowerCase().replace(UNSEEN, '');
/** Nobody could tell them apart. */
export const areAlike = (one: string, other: string): boolean => spoken(one) === spoken(other);
