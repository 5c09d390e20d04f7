import { App } from './App';
import { definedClasses } from './classes';

const SIMPLE_ALERT = 1;

/** The text in the middle of the screen that goes by itself. The game server has no screen. */
export function toast(text: string): void {
  if (definedClasses().has('AlertManger')) App.AlertManger.show(SIMPLE_ALERT, text);
}
