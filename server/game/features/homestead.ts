import { FunctionType } from '#data/FunctionType';
import type { HomesteadReply } from '#modules/homestead/replies';
import { ProtocolType } from '#net/ProtocolType';
import type { Feature } from '#server/game/feature';
import { recordOf } from '#server/game/homestead/record';
import { needOpen } from '#server/game/unlocks';

/** The player's own land: what it yields, how it grows, and packs for diamonds. */
export const homestead: Feature = {
  [ProtocolType.HOMESTEAD_SHOW_UP]: (_, { player }): HomesteadReply => {
    needOpen(player, FunctionType.FARM);
    return recordOf(player);
  },
};
