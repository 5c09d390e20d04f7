import { setTimeout } from 'node:timers/promises';
import { ownFolder } from '#server/ownFolder.js';
import { during } from './during.js';

/**
 * Who installs or builds in one copy of the project waits for the others, but not for the one that has started it.
 * @param {() => Promise<void>} work
 */
export async function inTurn(work) {
  const ask = async () => {
    const turn = await ownFolder('game');
    return turn.leave ?? (turn.owner === process.ppid ? () => {} : null);
  };
  /** @returns {Promise<() => void>} */
  const wait = async () => {
    await setTimeout(500);
    return (await ask()) ?? wait();
  };
  const leave = (await ask()) ?? (await during('Waiting for another start or build', wait));
  await work().finally(leave);
}
