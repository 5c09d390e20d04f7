import type { Label } from '#engine/Label';
import { App } from './App';

const running = new WeakMap<Label, () => void>();

/** Nothing counts down in the label any more. */
export const endCount = (label: Label): void => running.get(label)?.();

/** To the second: "1d 08:20:14". */
const toTheSecond = (left: number): string => App.DateUtils.getFormatBySecond(left, 1);

/**
 * Counts down in a label to a time of the server's. A new time takes the place of the old one, and at 0 it ends, once. It
 * gives back what ends it before: `this.whileOpen.add(countDown(label, end))`. Views and events' panels have a method.
 */
export function countDown(
  label: Label,
  end: number,
  { show = toTheSecond, done }: { show?: (left: number) => string; done?: () => void } = {},
): () => void {
  running.get(label)?.();
  const tick = (): void => {
    const left = Math.max(0, end - App.getServerTime());
    label.text = show(left);
    if (left > 0) return;
    stop();
    done?.();
  };
  const stop = (): void => {
    App.TimerManager.remove(tick, label);
    if (running.get(label) === stop) running.delete(label);
  };
  running.set(label, stop);
  App.TimerManager.doTimer(1000, 0, tick, label);
  tick();
  return stop;
}
