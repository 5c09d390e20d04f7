import type { Label } from '#engine/Label';
import { Tween } from '#engine/Tween';

const ROLL = 350;
const numbers = new WeakMap<Label, { value: number; to: number }>();

/** Shows a number; it runs up or down to it from the one before, unless that was somebody else's. */
export function roll(label: Label, to: number, fromLast: boolean): void {
  const last = numbers.get(label);
  if (fromLast && last?.to === to) return;
  Tween.removeAll(last);
  const number = { value: fromLast && last ? last.value : to, to };
  const show = (): string => (label.text = String(Math.round(number.value)));
  numbers.set(label, number);
  show();
  if (number.value !== to) Tween.of(number, { onStep: show }).to({ value: to }, ROLL);
}

export function settle(label: Label): void {
  const last = numbers.get(label);
  if (last) roll(label, last.to, false);
}
