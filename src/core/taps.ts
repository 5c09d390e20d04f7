import { clock } from '#engine/clock';
import type { Node } from '#engine/Node';
import { TouchEvent } from '#engine/touch';

/**
 * Lets something through only once in `ms` milliseconds: quick taps count once. Buttons that share one also share
 * its pause, so that no second tap reaches what the first has brought.
 */
export function pause(ms: number): () => boolean {
  let last = -Infinity;
  return () => {
    const now = clock.now();
    if (now - last < ms) return false;
    last = now;
    return true;
  };
}

/** A pause of its own, in milliseconds, or one that it shares. */
export type TapGuard = number | (() => boolean);

/** Hears taps on a part, until the part's own end. */
export function onTap(part: Node | undefined, fn: (event: TouchEvent) => void, guard: TapGuard = 200): void {
  const may = typeof guard === 'number' ? pause(guard) : guard;
  part?.addEventListener(TouchEvent.TAP, (event: TouchEvent) => may() && fn(event));
}

const touches = [TouchEvent.BEGIN, TouchEvent.END, TouchEvent.RELEASE_OUTSIDE, TouchEvent.CANCEL];

/**
 * Tells when a finger comes down on a part, and when it has gone from it, wherever that was. Gives back the way to end it
 * before the part's own end.
 */
export function onHold(part: Node, tell: (isHeld: boolean, event: TouchEvent) => void): () => void {
  const hear = (event: TouchEvent): void => tell(event.type === TouchEvent.BEGIN, event);
  for (const type of touches) part.addEventListener(type, hear);
  return () => touches.forEach((type) => part.removeEventListener(type, hear));
}
