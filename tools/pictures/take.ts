import { mkdirSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import sharp from 'sharp';
import type { Start } from '#server/game/RoleData';
import { serve } from '#server/main';
import { takePhone } from '#tests/driver/phone';
import { buildChanged } from '#tools/build';
import { type Play, acts } from './acts';
import { rookie, veteran } from './players';

export interface Wanted {
  /** All, if none are named. */
  acts: string[];
  language: string;
  /** Width x height in pixels. */
  size: string;
  folder: string;
}

const HOUR = 3_600_000;

/** Lets the game go on for this long. On a busy machine its frames come late, and it takes longer. */
const go = (ms: number): string => `new Promise((done) => {
  let [left, last] = [${ms}, performance.now()];
  const step = (now) => {
    left -= Math.min(100, now - last);
    last = now;
    if (left > 0) requestAnimationFrame(step);
    else done();
  };
  requestAnimationFrame(step);
})`;

async function begin(player: Start, { language, size, folder }: Wanted) {
  const [width = 640, height = 1136] = size.split('x').map(Number);
  const data = mkdtempSync(join(tmpdir(), 'pictures-'));
  let ahead = 0;
  const server = await serve({
    port: 0,
    folder: data,
    game: { start: player, seed: 11, now: () => Date.now() + ahead },
  });
  const phone = await takePhone(server.address, { size: { width, height }, language, isTouched: true });
  const { page } = phone;
  const play: Play = {
    ...phone,
    wait: (ms) => page.evaluate(go(ms)) as Promise<void>,
    async shot(name, rest = 600) {
      await page.evaluate(go(rest));
      const picture = await page.screenshot();
      await sharp(picture)
        .webp({ quality: 84, effort: 6 })
        .toFile(join(folder, `${name}.webp`));
      console.log(name);
    },
    open: (controller) => page.evaluate(`game.App.ControllerManager.open('${controller}')`) as Promise<void>,
  };
  return {
    play,
    /** The heroes gather loot meanwhile. */
    later: (): void => void (ahead += 5 * HOUR),
    async end(): Promise<void> {
      if (phone.troubles.length) console.log(phone.troubles.join('\n'));
      await phone.end();
      await server.close();
      rmSync(data, { recursive: true, force: true });
    },
  };
}

async function takeAct(name: string, wanted: Wanted): Promise<void> {
  const act = acts[name];
  if (!act) throw new Error(`No act is named ${name}; there are ${Object.keys(acts).join(', ')}`);
  const { play, later, end } = await begin(name === 'defeat' ? rookie : veteran, wanted);
  try {
    await play.until('NoticeView.okBtn', 60_000);
    if (name === 'town') await play.shot('notice', 1200);
    // A busy machine may take the window for still while it grows, and miss its button.
    while (await play.isSeen('NoticeView')) await play.tap('NoticeView.okBtn', 2000).catch(() => {});
    if (name === 'town') await play.shot('login', 2500);
    await play.tap('LoginView');
    if (name === 'town') await play.shot('loading', 700);
    await play.tap('StoryView.skipBtn', 60_000);
    await play.until('MainView', 60_000);
    later();
    await act(play);
  } catch (error) {
    const path = join(tmpdir(), `${name}-failed.png`);
    await play.page.screenshot({ path }).catch(() => {});
    throw new Error(`The act ${name} failed; ${path} shows where`, { cause: error });
  } finally {
    await end();
  }
}

/** Plays the shipped game and keeps a picture of each screen that it comes to. */
export async function takePictures(wanted: Wanted): Promise<void> {
  await buildChanged(false);
  mkdirSync(wanted.folder, { recursive: true });
  for (const name of wanted.acts.length ? wanted.acts : Object.keys(acts)) {
    // oxlint-disable-next-line no-await-in-loop -- each wants the whole machine
    await takeAct(name, wanted);
  }
}
