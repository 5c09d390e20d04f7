import type { Payload } from '#data/PlayerState';
import type { Event } from '#engine/events';

/** For listeners that count: of one reply that several features announce they hear once. */
export function onceEach(fn: (reply: Payload) => void): (event: Event) => void {
  const heard = new WeakSet<object>();
  return ({ data }) => {
    const reply = data as Payload;
    if (!reply || heard.has(reply)) return;
    heard.add(reply);
    fn(reply);
  };
}
