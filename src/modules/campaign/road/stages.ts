import * as words from '#data/words';

export const LAST_STAGE = 7;

/** The texts of all stages follow those of the first one. */
export const textsOf = (stage: number) => ({
  name: words.whisperingWood368502 + stage - 1,
  talk: words.followTheFirefliesThey368509 + stage - 1,
  score: words.forestPoints368517 + stage - 1,
});
