import { clock } from '#engine/clock';
import { App } from './App';
import { Cleanup } from './Cleanup';

interface Turn {
  readonly at: number;
  taken(reply: unknown): void;
}

/** Who has waited for so long is forgotten, or he would take the reply of the next one. */
const PATIENCE = 60_000;

const queues = new Map<number, Turn[]>();

function queueOf(request: number): Turn[] {
  const known = queues.get(request);
  if (known) return known;
  const queue: Turn[] = [];
  queues.set(request, queue);
  const cleanup = new Cleanup(queue);
  const end = (): void => {
    queues.delete(request);
    cleanup.run();
  };
  const next = (): Turn | undefined => {
    const turn = queue.shift();
    if (!queue.length) end();
    return turn;
  };
  const reply = request + 1;
  // A refusal may carry a payload, too, and is told by its own key after that.
  cleanup.message(reply, (payload: unknown, code = 0) => {
    if (!code) next()?.taken(payload);
  });
  cleanup.message(`${reply}MSG_ERR`, next);
  for (const key of ['SOCKET_CLOSE', 'SOCKET_CONNECT']) cleanup.message(key, end);
  return queue;
}

/**
 * For requests whose replies don't say what they answer. They come in the order of the requests, refusals among them, so
 * each goes to whoever has waited longest. Proxies use it through `sendInTurn`.
 */
export function sendInTurn<T>(map: { c: number; [field: string]: unknown }, taken: (reply: T) => void): void {
  const now = clock.now();
  const queue = queueOf(map.c);
  while (queue[0] && now - queue[0].at > PATIENCE) queue.shift();
  queue.push({ at: now, taken: taken as Turn['taken'] });
  App.Socket.send(map);
}
