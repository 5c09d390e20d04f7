import { App } from '#core/App';
import type { Cleanup } from '#core/Cleanup';
import { TouchEvent } from '#engine/touch';
import { say } from '#ui/alerts/say';

const COMING_SOON = 302751;

const forget = (): void => void (App.ControllerManager.absent = '');

/** For those who open what the player asked for a while ago. */
export function sayIfAbsent(): void {
  if (App.ControllerManager.absent) say(COMING_SOON);
  forget();
}

/** A tap that asks for a feature which isn't there yet gets a word instead of silence. */
export function tellOfAbsentFeatures(cleanup: Cleanup): void {
  const stage = App.StageUtils.getStage();
  // What opened by itself in between is nothing the player asked for.
  stage.addEventListener(TouchEvent.END, forget);
  stage.addEventListener(TouchEvent.TAP, sayIfAbsent);
  cleanup.add(() => {
    stage.removeEventListener(TouchEvent.END, forget);
    stage.removeEventListener(TouchEvent.TAP, sayIfAbsent);
  });
}
