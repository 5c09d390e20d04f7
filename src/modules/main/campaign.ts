import { definedClasses } from '#core/classes';

/** What the main screen asks of the campaign. */
interface Campaign {
  /** From when on idle loot gathers, in server seconds. */
  hookTime: number;
  showZhanYi(): void;
  hideZhanYi(): void;
  prizeEffCurShow(): void;
}

const absent: Partial<Campaign> = {};

/** By name, so that nothing is loaded for it. */
export const campaign = (): Partial<Campaign> =>
  (definedClasses().get('ZhanYiUtils') as Partial<Campaign> | undefined) ?? absent;
