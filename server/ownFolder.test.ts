/*
 * Lets real processes race for one folder through ownFolder, then kills them, to see that one wins
 * and that neither death nor leave() blocks the next.
 */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, onTestFinished, test } from 'vitest';
import { ownFolder } from './ownFolder.js';

test('a folder has one owner, of those who come at once, too, and nobody inherits from the dead', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'own-'));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  // The timer keeps each child alive; the door alone wouldn't, being unreferenced.
  const script = `import('./server/ownFolder.js').then(async ({ ownFolder }) => {
    const { leave } = await ownFolder(process.argv[1], 7);
    console.log(leave ? 'mine' : 'taken');
    setInterval(() => {}, 1000);
  })`;
  const come = async () => {
    const child = spawn(process.execPath, ['--import', 'tsx', '-e', script, folder]);
    const [told] = await once(child.stdout, 'data');
    return { child, told: String(told).trim() };
  };
  // The last owner was killed, and its number has gone to somebody else.
  writeFileSync(join(folder, 'running'), `1 ${process.pid} 80\n`);
  const all = await Promise.all([come(), come(), come()]);
  const owners = all.filter(({ told }) => told === 'mine');
  expect(owners).toHaveLength(1);
  const [{ child }] = owners as [(typeof all)[0]];
  // The test's own process comes fourth and is told the winner's process and the port 7 it came
  // with.
  expect(await ownFolder(folder, 8)).toEqual({ leave: null, owner: child.pid, port: 7 });
  // SIGKILL leaves no time for leave(), so the dead still have their lines in the file and must be
  // passed over.
  for (const one of all) one.child.kill('SIGKILL');
  await once(child, 'close');
  const own = await ownFolder(folder, 8);
  expect(await ownFolder(folder, 9)).toMatchObject({ leave: null, port: 8 });
  own.leave?.();
  expect((await ownFolder(folder, 9)).leave).not.toBe(null);
});
