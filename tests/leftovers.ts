import { App } from '#core/App';
import { advance, ticker } from '#engine/clock';
import type { Node } from '#engine/Node';
import { Tween } from '#engine/Tween';

export const nodesBelow = (node: Node): number =>
  ((node as Node & { children?: readonly Node[] }).children ?? []).reduce(
    (sum, child) => sum + 1 + nodesBelow(child),
    0,
  );

export const count = () => ({
  messages: App.MessageCenter.listenerCount,
  events: App.SendEvent.listenerCount,
  timers: App.TimerManager.count,
  ticks: ticker.count,
  delays: ticker.delayCount,
  tweens: Tween.count,
  nodes: nodesBelow(App.StageUtils.getStage()),
});

/**
 * Opens and closes something twice, and names what the second time has left behind: listeners, timers, delays, tweens
 * or display objects. The first time may fill pools and make singletons. `expect(leftovers(open, close)).toEqual({})`.
 */
export function leftovers(open: () => void, close: () => void): Record<string, number> {
  const once = (): void => {
    open();
    advance(2000);
    close();
    // Longer than any closing tween, notice or guard.
    advance(4000);
  };
  once();
  const before = count();
  once();
  const after = count();
  const keys = Object.keys(before) as (keyof typeof before)[];
  return Object.fromEntries(keys.map((key) => [key, after[key] - before[key]]).filter(([, more]) => more !== 0));
}
