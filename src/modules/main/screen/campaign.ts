import { peerOf } from '#core/classes';

/** What the main screen asks of the campaign. */
interface Campaign {
  /** From when on idle loot gathers, in server seconds. */
  hookTime: number;
  showZhanYi(): void;
  hideZhanYi(): void;
  prizeEffCurShow(): void;
}

export const campaign = (): Partial<Campaign> => peerOf('ZhanYiUtils');
