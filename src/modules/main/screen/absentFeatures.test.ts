/*
 * Checks that a tap on a button for an unbuilt feature brings up one message, while unknown names,
 * features opened without a tap and taps after the cleanup bring none. The alert is replaced by a
 * recorder, and real taps go through the stage.
 */
import { beforeEach, expect, test } from 'vitest';
import { App } from '#core/App';
import { Cleanup } from '#core/Cleanup';
import { controllerNames } from '#core/controllerNames';
import { LayerManager } from '#core/LayerManager';
import { Group } from '#engine/Group';
import { TouchEvent } from '#engine/touch';
import { gameStage } from '#tests/gameStage';
import { tapAt } from '#tests/stage';
import { tellOfAbsentFeatures } from './absentFeatures';

/** All are built by now: this one never is. */
const absent = 'ComingSoonController';
// The name has to be on the list to count as a known feature; 'no feature at all' is left off it
// to show the difference.
(controllerNames as string[]).push(absent);

const said: unknown[] = [];
beforeEach(() => {
  said.length = 0;
  App.AlertManger.show = ((...what: unknown[]) => void said.push(what[1])) as typeof App.AlertManger.show;
});

test('only a tap that asks for a feature which is not there yet gets a word', () => {
  const stage = gameStage();
  const cleanup = new Cleanup(null);
  tellOfAbsentFeatures(cleanup);
  const button = Object.assign(new Group(), { width: 100, height: 100, takesTouch: true });
  LayerManager.UI_Popup.addChild(button);
  const tap = (opens: string) => {
    const open = () => App.ControllerManager.open(opens);
    button.addEventListener(TouchEvent.TAP, open);
    tapAt(stage, 50, 50);
    button.removeEventListener(TouchEvent.TAP, open);
    // Taking the entries out while counting them lets each tap start from zero.
    return said.splice(0).length;
  };
  expect([absent, 'no feature at all'].map(tap)).toEqual([1, 0]);
  // one that opens by itself
  App.ControllerManager.open(absent);
  // The name left over from the opening above must be forgotten when the finger lifts, before the
  // tap is judged.
  expect(tap('no feature at all')).toBe(0);
  cleanup.run();
  expect(tap(absent)).toBe(0);
});
