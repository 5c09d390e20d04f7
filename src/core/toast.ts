import { App } from './App';
import { peerOf } from './classes';

const SIMPLE_ALERT = 1;
const TRY_AGAIN = 30001;

/** The text in the middle of the screen that goes by itself. The game server has no screen. */
export function toast(text: string): void {
  if (App.has('AlertManger')) App.AlertManger.show(SIMPLE_ALERT, text);
}

/** Something didn't come, and may come next time. */
export const tryAgain = (): void => toast(peerOf('BaseMessagesList').getMessage?.(TRY_AGAIN) ?? '');
