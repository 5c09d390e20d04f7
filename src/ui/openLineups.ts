import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import type { Button } from '#engine/Button';
import { hasLevel } from '#ui/alerts/hasLevel';

/** The player's level from which line-ups can be changed. */
export const LINEUP_LEVEL = 18;

/** Grey as long as a tap only says when they can be changed. */
export function showLineups(button: Button): void {
  button.skinState = GlobalData.selfRoleVo.level < LINEUP_LEVEL ? 'disabled' : '';
}

/** The line-ups that defend the player, or a word on when they can be changed. */
export function openLineups(): void {
  if (hasLevel(LINEUP_LEVEL)) App.ControllerManager.open('ZhenRongController');
}
