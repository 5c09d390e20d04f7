/** The client reads "<MSG_20043>" as one of the game's own texts, so what players write mustn't look like it. */
export const looksLikeOurs = (words: string): boolean => words.includes('MSG_');
