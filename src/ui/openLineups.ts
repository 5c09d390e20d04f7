import { App } from '#core/App';
import { hasLevel } from '#ui/alerts/hasLevel';

/** The player's level from which line-ups can be changed. */
export const LINEUP_LEVEL = 18;

/** The line-ups that defend the player, or a word on when they can be changed. */
export function openLineups(): void {
  if (hasLevel(LINEUP_LEVEL)) App.ControllerManager.open('ZhenRongController');
}
