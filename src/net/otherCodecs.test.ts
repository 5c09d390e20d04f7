import { expect, test, vi } from 'vitest';
import { App } from '#core/App';
import { ByteArrayMsgByProtobuf, UTFMsgByJson } from './otherCodecs';

test('messages as text, and by the id of their type', () => {
  const heard = vi.spyOn(App.MessageCenter, 'dispatch').mockReturnValue(undefined);
  const text = new UTFMsgByJson();
  text.receive(text.encode({ m: 7, d: { a: 1 } }));
  expect(heard).toHaveBeenCalledWith('7', { a: 1 });
  heard.mockRestore();

  const body = { encode: (value: unknown) => Uint8Array.of(value as number), decode: ([value]: Uint8Array) => value };
  const codec = new ByteArrayMsgByProtobuf({ gold: 258 }, () => body);
  expect(codec.encode({ key: 'gold', body: 9 })).toEqual(Uint8Array.of(1, 2, 9));
  expect(codec.decode(Uint8Array.of(1, 2, 0, 1, 9))).toEqual({ key: 'gold', body: 9 });
  expect(codec.decode(Uint8Array.of(1, 2, 0, 2, 9))).toBeUndefined();
});
