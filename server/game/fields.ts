/** Reads a field of a request, or throws because no client of ours sends that. */
export type Read<T> = (value: unknown) => T;

/** The request can't come from the game. */
export class Malformed extends Error {}

/** Many ids and numbers come as texts. */
export const int: Read<number> = (value) => {
  const number = typeof value === 'string' && /^-?\d{1,15}$/.test(value) ? Number(value) : value;
  if (!Number.isSafeInteger(number)) throw new Malformed('not a whole number');
  return number as number;
};

export const id: Read<number> = (value) => {
  const number = int(value);
  if (number <= 0) throw new Malformed('not an id');
  return number;
};

/** How many of something; more than this is a mistake or mischief. */
export const amount: Read<number> = (value) => {
  const number = id(value);
  if (number > 10_000) throw new Malformed('too many');
  return number;
};

export const text: Read<string> = (value) => {
  if (typeof value !== 'string' || value.length > 10_000) throw new Malformed('not a text');
  return value;
};

/** The code of a language, which others read beside what was written in it. */
export const language: Read<string> = (value) => {
  const code = text(value);
  if (!/^[\w-]{2,12}$/.test(code)) throw new Malformed('not a language');
  return code;
};

export const oneOf =
  <const T extends number>(...values: T[]): Read<T> =>
  (value) => {
    const number = int(value);
    if (!(values as number[]).includes(number)) throw new Malformed(`not one of ${values.join(', ')}`);
    return number as T;
  };

export const optional =
  <T>(read: Read<T>, otherwise: T): Read<T> =>
  (value) =>
    value === undefined || value === null || value === '' ? otherwise : read(value);

/** A list, or a text with its parts joined by a letter. */
export const list =
  <T>(read: Read<T>, joint = '_'): Read<T[]> =>
  (value) => {
    const parts: unknown =
      typeof value === 'number' ? [value] : Array.isArray(value) ? value : text(value).split(joint);
    return (parts as unknown[]).filter((part) => part !== '').map(read);
  };

/** A list of lists of ids, as JSON text: the heroes chosen for each slot. */
export const picks: Read<number[][]> = (value) => {
  let slots: unknown;
  try {
    slots = JSON.parse(text(value));
  } catch {
    throw new Malformed('not a list');
  }
  if (!Array.isArray(slots) || !slots.every(Array.isArray)) throw new Malformed('not a list of lists');
  return (slots as unknown[][]).map((slot) => slot.map(id));
};

export type Shape = Record<string, Read<unknown>>;
export type Fields<T extends Shape> = { [Name in keyof T]: ReturnType<T[Name]> };

export function readFields<T extends Shape>(shape: T, message: Record<string, unknown>): Fields<T> {
  return Object.fromEntries(
    Object.entries(shape).map(([name, read]) => {
      try {
        return [name, read(message[name])];
      } catch (error) {
        throw new Malformed(`${name} is ${(error as Error).message}`);
      }
    }),
  ) as Fields<T>;
}
