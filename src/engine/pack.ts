import { Decoder, Encoder } from '@msgpack/msgpack';

const encoder = new Encoder({ ignoreUndefined: true });
const decoder = new Decoder({ useBigInt64: false });

/** Maps with text keys in the order written, lists, texts, numbers, true and false, nothing. */
export const encode = (value: unknown): Uint8Array => encoder.encode(value);
/** Throws for what is no whole value. */
export const decode = (bytes: Uint8Array): unknown => decoder.decode(bytes);
