import { once } from 'node:events';
import { appendFileSync, existsSync, mkdirSync, readFileSync, truncateSync } from 'node:fs';
import { connect, createServer } from 'node:net';
import { join } from 'node:path';

/** @param {number} id */
const isThere = (id) => {
  try {
    return process.kill(id, 0);
  } catch (error) {
    return /** @type {NodeJS.ErrnoException} */ (error).code === 'EPERM'; // somebody else's
  }
};

/**
 * The system closes a server's door with its process, however that ends.
 * @param {number} door
 * @returns {Promise<boolean>}
 */
const isOpen = (door) =>
  new Promise((tell) => {
    const line = connect(door, '127.0.0.1', () => {
      line.destroy();
      tell(true);
    }).on('error', () => tell(false));
  });

/** @typedef {{ leave(): void } | { leave: null, owner: number, port: number }} Owned What frees the folder again, or who has it. */

/**
 * Lets one process at a time have a folder. In a file there, each who wants it adds a line with its door and its process,
 * and the first of those that live has it. Runs before any package is installed.
 * @param {string} folder
 * @param {number} [port] Where its owner serves the game.
 * @returns {Promise<Owned>}
 */
export async function ownFolder(folder, port = 0) {
  const door = createServer((line) => line.destroy());
  await once(door.listen(0, '127.0.0.1'), 'listening');
  door.unref();
  mkdirSync(folder, { recursive: true });
  const file = join(folder, 'running');
  const own = [/** @type {import('node:net').AddressInfo} */ (door.address()).port, process.pid, port].join(' ');
  const read = () => readFileSync(file, 'utf8').split('\n');
  do {
    appendFileSync(file, `${own}\n`);
    const lines = read();
    for (const line of lines.slice(0, lines.lastIndexOf(own))) {
      const [at = 0, owner = 0, served = 0] = line.split(' ').map(Number);
      // oxlint-disable-next-line no-await-in-loop -- hardly ever more than one
      if (!at || !isThere(owner) || !(await isOpen(at))) continue;
      door.close();
      return { leave: null, owner, port: served };
    }
    // An owner that has just left has emptied the file.
  } while (!read().includes(own));
  return {
    leave() {
      if (existsSync(file)) truncateSync(file);
      door.close();
    },
  };
}
