import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { expect, onTestFinished, test, vi } from 'vitest';
import { WebSocket } from 'ws';
import type { Game } from './game/Game';
import { listen } from './lines';

async function open(lookEvery?: number) {
  const http = createServer();
  const receive = vi.fn<(frame: Uint8Array, send: (frame: Uint8Array) => void) => void>();
  const closed = vi.fn<() => void>();
  const store = { isStuck: false };
  const connect = (send: (frame: Uint8Array) => void) => ({
    receive: (frame: Uint8Array) => receive(frame, send),
    closed,
  });
  const game = { store, connect } as unknown as Game;
  listen({ http, game: async () => game, pages: ['https://friend.example'], lookEvery });
  await new Promise<void>((done) => http.listen(0, '127.0.0.1', done));
  const host = `127.0.0.1:${(http.address() as AddressInfo).port}`;
  onTestFinished(() => void http.close());
  const join = async (options: { origin?: string; autoPong?: boolean } = {}): Promise<WebSocket | null> => {
    const socket = new WebSocket(`ws://${host}/game`, options);
    onTestFinished(() => socket.terminate());
    return new Promise((done) => socket.once('open', () => done(socket)).on('error', () => done(null)));
  };
  return { host, join, store, receive, closed };
}

test("only the game's own pages and those of the settings open a line", async () => {
  const { host, join } = await open();
  const origins = [undefined, `http://${host}`, 'https://friend.example', 'https://other.example', 'null'];
  const opened = await Promise.all(origins.map(async (origin) => (await join({ origin })) !== null));
  expect(opened).toEqual([true, true, true, false, false]);
});

test('a flood of more than can be answered ends the line', async () => {
  const { join, receive, closed } = await open();
  receive.mockImplementation(() => {
    for (const until = performance.now() + 1; performance.now() < until;);
  });
  const socket = await join();
  for (let time = 0; time < 5000; time += 1) socket?.send(new Uint8Array([1]));
  await vi.waitFor(() => expect(closed).toHaveBeenCalled(), 30_000);
  expect(receive.mock.calls.length).toBeLessThan(1000);
});

test('who reads slowly gets all of a large answer, and who never reads is sent no more', async () => {
  const { join, receive, closed } = await open();
  const large = new Uint8Array(20_000_000); // more than the system takes off the server's hands
  receive.mockImplementation((_, send) => send(large));
  const socket = await join();
  const ask = async (times: number): Promise<void> => {
    receive.mockClear();
    socket?.pause();
    for (let time = 0; time < times; time += 1) socket?.send(new Uint8Array([1]));
    await vi.waitFor(() => expect(receive).toHaveBeenCalledTimes(times), 30_000);
  };
  const heard = new Promise<Buffer>((done) => socket?.once('message', done));
  await ask(1);
  socket?.resume();
  expect((await heard).length).toBe(large.length);
  expect(closed).not.toHaveBeenCalled();
  await ask(2);
  await vi.waitFor(() => expect(closed).toHaveBeenCalled(), 30_000);
});

test('who no longer answers is dropped, and nobody else', async () => {
  const { join, closed } = await open(400); // a busy machine answers late, too
  const there = await join();
  const gone = await join({ autoPong: false });
  await new Promise((done) => gone?.once('close', done));
  await vi.waitFor(() => expect(closed).toHaveBeenCalledTimes(1), 30_000);
  expect(there?.readyState).toBe(WebSocket.OPEN);
});

test('while nothing can be saved nobody is answered, and no line opens', async () => {
  const { join, store, receive, closed } = await open();
  const socket = await join();
  store.isStuck = true;
  socket?.send(new Uint8Array([1]));
  await vi.waitFor(() => expect(closed).toHaveBeenCalled(), 30_000);
  expect([receive.mock.calls.length, await join()]).toEqual([0, null]);
  store.isStuck = false;
  expect(await join()).not.toBeNull();
});
