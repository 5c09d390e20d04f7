const isObject = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null;

/** Deep equality of two payloads, in which a number equals its text. */
export function objDiff(a: unknown, b: unknown): boolean {
  if (!isObject(a) || !isObject(b)) return a === b;
  const keys = Object.keys(a);
  if (keys.length !== Object.keys(b).length) return false;
  return keys.every((key) => {
    const [one, two] = [a[key], b[key]];
    // oxlint-disable-next-line eqeqeq -- the server sends some numbers as text
    return isObject(one) && isObject(two) ? objDiff(one, two) : one == two;
  });
}
