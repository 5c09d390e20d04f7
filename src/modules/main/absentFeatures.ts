import { App } from '#core/App';
import type { Cleanup } from '#core/Cleanup';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { TouchEvent } from '#engine/touch';
import { AlertConsts } from '#ui/alerts/AlertConsts';

const COMING_SOON = 302751;

/** A tap that asks for a feature which isn't there yet gets a word instead of silence. */
export function tellOfAbsentFeatures(cleanup: Cleanup): void {
  const stage = App.StageUtils.getStage();
  const forget = (): void => void (App.ControllerManager.absent = '');
  const tell = (): void => {
    if (App.ControllerManager.absent)
      App.AlertManger.show(AlertConsts.SimpleAlert, BaseMessagesList.getMessage(COMING_SOON));
    forget();
  };
  // What opened by itself in between is nothing the player asked for.
  stage.addEventListener(TouchEvent.END, forget);
  stage.addEventListener(TouchEvent.TAP, tell);
  cleanup.add(() => {
    stage.removeEventListener(TouchEvent.END, forget);
    stage.removeEventListener(TouchEvent.TAP, tell);
  });
}
