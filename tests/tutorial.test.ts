import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { serve } from '#server/main';
import { evening } from './driver/evening';
import { type Tap, nextTap } from './driver/guided';
import { type Phone, takePhone } from './driver/phone';

const folder = mkdtempSync(join(tmpdir(), 'tutorial-'));
let phone: Phone;
let server: Awaited<ReturnType<typeof serve>>;

beforeAll(async () => {
  server = await serve({ port: 0, folder, game: { now: evening, seed: 5 } });
  phone = await takePhone(server.address, { speed: 4 });
});
afterAll(async () => {
  await phone.end();
  await server.close();
  rmSync(folder, { recursive: true, force: true });
});

/** How many looks without anything new to tap mean that the player is stuck. */
const PATIENCE = 600;

test('a new player is told the story, and led by the hand from the first step to the last', async () => {
  const way: string[] = [];
  const look = () =>
    phone.page.evaluate<{ step: number; tap: Tap | null } | null>(
      `globalThis.game?.App ? { step: game.App.GuideUtils.currGuideId, tap: (${nextTap.toString()})(game) } : null`,
    );
  let quiet = 0;
  for (let seen = await look(); (seen?.step ?? 0) < 100; seen = await look()) {
    quiet += 1;
    if (quiet > PATIENCE) throw new Error(`Nothing leads on after ${way.slice(-3).join(', ')}`);
    await phone.wait(100);
    const tap = seen?.tap;
    const what = tap ? `${tap.step} ${tap.what}` : '';
    // A window may still be on its way.
    if (!tap || (what === way.at(-1) && quiet % 10)) continue;
    if (what !== way.at(-1)) quiet = 0;
    way.push(what);
    await phone.page.mouse.click(tap.x / 2, tap.y / 2);
  }
  expect(way).toEqual(expect.arrayContaining(['0 StoryView', '1 talk', '6 zhaoLBtnFree', '48 saveBtn']));
  expect(phone.troubles).toEqual([]);
});
