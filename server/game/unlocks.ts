import { BaseFuncsTriggersList } from '#data/tables';
import type { Somebody } from './Game';
import type { Player } from './Player';
import { need } from './Refusal';

/** Whether the player's level has opened a feature, by its number. */
export const isOpen = ({ data }: Somebody, feature: number): boolean =>
  data.level >= (BaseFuncsTriggersList.getInfo(feature)?.func_level ?? 0);

export const needOpen = (player: Player, feature: number): void => need(isOpen(player, feature));
