import type { Event } from '#engine/events';
import type { EventReply } from './WonderfulActProxy';

/** For listeners that count: of one reply that several features announce they hear once. */
export function onceEach<Reply extends object = EventReply>(fn: (reply: Reply) => void): (event: Event) => void {
  const heard = new WeakSet<object>();
  return ({ data }) => {
    const reply = data as Reply | null;
    if (!reply || heard.has(reply)) return;
    heard.add(reply);
    fn(reply);
  };
}
