const PITCH = process.stdout.isTTY ? 200 : 4000;

/**
 * Says what begins and, until it is done, again and again how far it has come.
 * @template T
 * @param {string} what
 * @param {() => Promise<T>} work
 * @param {() => string} [reached] The seconds that it has taken, if nothing better can be said.
 */
export async function during(what, work, reached) {
  console.log(`${what} …`);
  const start = Date.now();
  const timer = setInterval(() => {
    const text = `  ${reached?.() ?? `${Math.round((Date.now() - start) / 1000)} s`}`;
    process.stdout.write(process.stdout.isTTY ? `\r${text} ` : `${text}\n`);
  }, PITCH);
  try {
    return await work();
  } finally {
    clearInterval(timer);
    if (process.stdout.isTTY) process.stdout.write('\r\x1b[K');
  }
}
