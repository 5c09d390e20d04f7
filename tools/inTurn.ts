import { setTimeout } from 'node:timers/promises';
import { ownFolder } from '#server/ownFolder';
import { during } from './during.js';

/** Builds of one copy of the project wait for each other, but not for the one that has started them. */
export async function inTurn(build: () => Promise<void>): Promise<void> {
  const ask = async () => {
    const turn = await ownFolder('node_modules/.cache');
    return turn.leave ?? (turn.owner === process.ppid ? () => {} : null);
  };
  const wait = async (): Promise<() => void> => {
    await setTimeout(500);
    return (await ask()) ?? wait();
  };
  const leave = (await ask()) ?? (await during('Waiting for another build', wait));
  await build().finally(leave);
}
