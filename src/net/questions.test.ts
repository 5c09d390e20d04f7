import { afterEach, expect, test, vi } from 'vitest';
import { App } from '#core/App';
import { Cleanup } from '#core/Cleanup';
import { encode } from '#engine/pack';
import { ByteArrayByMsgpack } from './ByteArrayMsg';
import { ProtocolType as P } from './ProtocolType';

const open = new Cleanup(null);
afterEach(() => open.run());

test('after a refusal open screens ask anew, once, whatever they hear', () => {
  const sent: number[] = [];
  const line = { readyState: 1, send: () => {} };
  vi.spyOn(App.Socket, 'isConnecting').mockReturnValue(true);
  Object.assign(App.Socket, { _socket: line, _msg: { send: (_: unknown, { c }: { c: number }) => sent.push(c) } });
  const codec = new ByteArrayByMsgpack();
  const refuse = (request: number): void => codec.receive(encode({ m: request + 1, r: 30_001 }));
  // One screen shows two events.
  open.renewal(() => {
    for (const aid of [1, 2]) App.Socket.send({ c: P.ACTIVITY_DETAIL_UP, aid });
  });
  refuse(P.ACTIVITY_GOTPRIZES_UP);
  expect(sent).toHaveLength(2);
  for (const request of [...sent]) refuse(request);
  expect(sent).toHaveLength(2);
  // What the player asks by a tap counts again.
  refuse(P.ACTIVITY_DETAIL_UP);
  expect(sent).toHaveLength(4);
  Object.assign(App.Socket, { _socket: null, _msg: null });
});
