import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { Texture, TextureSource } from 'pixi.js';
import { WebSocket } from 'ws';
import { encodeTable } from '#content/tables/archive';
import { columns } from '#content/tables/columns';
import { rowsOf } from '#content/tables/rows';
import { App } from '#core/App';
import { isAllShown } from '#data/calm';
import { GlobalData } from '#core/GlobalData';
import { remote } from '#core/remote';
import { settings } from '#core/settings';
import { storage } from '#core/storage';
import { ViewConst } from '#data/ViewConst';
import { advance } from '#engine/clock';
import { kit } from '#engine/kit';
import { resources } from '#engine/resources';
import { Stage } from '#engine/Stage';
import { Main } from '#net/Main';
import { Preloading } from '#net/Preloading';
import { lines } from '#net/Socket';
import type { GameOptions } from '#server/game/Game';
import { serve } from '#server/main';
import { evening } from './evening';

/** How much of the game's time may pass before something comes. */
const PATIENCE = 90_000;
const CONTESTS = [2, 3, 4, 6, 7, 10, 11];

/**
 * The real client against the real server, in one process and without a screen:
 *
 * ```ts
 * const game = await startGame({ start: { level: 30, stage: 40 } });
 * await game.login();
 * await game.press('MainView.bagBtn');
 * await game.until(() => game.views().includes('BagView'));
 * expect(game.text('BagView.countTxt')).toBe('3');
 * await game.end();
 * ```
 *
 * Players begin behind the tutorial, unless `start` names its step, and have been here today, so that nothing opens by
 * itself. The client's clock stands still but in `pass`, `until` and `press`. Paths are those of `#core/remote`.
 */
export async function startGame({ language = 'en', ...options }: Partial<GameOptions> & { language?: string } = {}) {
  const folder = mkdtempSync(join(tmpdir(), 'game-'));
  const server = await serve({
    port: 0,
    folder,
    game: { seed: 7, now: evening, ...options, start: { isBack: true, ...options.start } },
  });
  const address = server.address.replace('localhost', '127.0.0.1').replace(/\/$/, '');
  const sockets: WebSocket[] = [];
  const before = { open: lines.open, loadGroup: resources.loadGroup, settings: { ...settings } };
  lines.open = (at) => {
    const socket = new WebSocket(at);
    // Whoever hangs up before anybody has answered hears no complaint in a browser.
    socket.on('error', () => {});
    sockets.push(socket);
    return socket as never;
  };
  // Art counts as loaded: screens are built and touched, but nobody sees them.
  resources.useManifest({ resources: {}, groups: { basedata: [] } }, '');
  resources.loadGroup = (group) => {
    const load = { leave: () => {} };
    queueMicrotask(() => resources.dispatchEventWith('groupComplete', false, { group, load }));
    return load;
  };
  Object.assign(settings, await (await fetch(`${address}/settings.json`)).json());
  storage.clear();
  storage.setItem('LANGUAGE', language);
  GlobalData.GATE_WAY = address;
  GlobalData.quDao = 1;
  const texts = 'BaseMessagesList';
  GlobalData.messageObj = { name: `${texts}.data`, read: () => encodeTable(columns[texts], rowsOf(texts)) };
  await server.game();
  advance(0);
  App.StageUtils.setStage(new Stage());
  const main = new Main();
  // Buttons are as large as their pictures.
  const picture = new Texture({ source: new TextureSource({ width: 60, height: 60 }) });
  kit.getAsset = (source, done) => done(picture, source);

  /** Lets the client's time pass, and gives the network its turn. */
  const pass = async (ms: number): Promise<void> => {
    for (let left = ms; left > 0; left -= 250) {
      advance(Math.min(left, 250));
      // oxlint-disable-next-line no-await-in-loop -- one step after the other
      await new Promise((done) => setTimeout(done, 2));
    }
  };
  const until = async (isTrue: () => unknown, what = isTrue.toString()): Promise<void> => {
    // Counted in the game's time, which goes slower where the machine is busy.
    for (let spent = 0; !isTrue(); spent += 50) {
      if (spent > PATIENCE) throw new Error(`It never came: ${what}; open are: ${remote.views().join(', ')}`);
      // oxlint-disable-next-line no-await-in-loop
      await pass(50);
    }
  };
  /** The wheel of something that loads takes all touches. */
  const canTouch = (path: string): boolean => {
    try {
      return Boolean(remote.middle(path));
    } catch {
      return false;
    }
  };
  const untilFree = async (path: string): Promise<void> => {
    await until(() => remote.find(path)?.stage, path);
    await pass(600);
    await until(() => canTouch(path), path);
  };
  const { BufferLoading } = App;
  const isWaiting = (): boolean => BufferLoading.parent !== null;
  let cut: WebSocket | undefined;

  return {
    ...remote,
    server,
    main,
    pass,
    until,
    /** Until a part is there, stands still and nothing lies over it. */
    untilFree,
    /** Taps a part as soon as it can be, and gives what follows its time. */
    async press(path: string): Promise<void> {
      await untilFree(path);
      remote.tap(path);
      await pass(600);
    },
    /** The sockets that the client has opened so far. */
    sockets,
    /** Breaks the line as a tunnel would. */
    drop: (): void => {
      cut = sockets.at(-1);
      cut?.terminate();
    },
    isWaiting,
    /** Until the game has a line again in place of a dropped one, and takes taps. */
    untilBack: () => until(() => sockets.at(-1) !== cut && GlobalData.canSendHeart && !isWaiting(), 'the line'),
    /** From the login screen to the town, once its greetings have come. Begins the client, unless a test already has. */
    async login(): Promise<void> {
      if (!main['undos'].length) await main.onAddToStage();
      await until(() => remote.views().includes('LoginView') && GlobalData.serverData);
      if (remote.views().includes('NoticeView')) {
        App.ViewManager.close(ViewConst.NoticeView);
        await pass(50);
      }
      remote.tap('LoginView');
      await until(() => GlobalData.selfRoleVo?.uid, 'the player');
      // Contests that run today don't greet whoever has heard of them.
      for (const contest of CONTESTS)
        GlobalData.setLocalItem(`${GlobalData.selfRoleVo.uid}crossAlert${contest}`, 'true');
      await until(() => GlobalData.canSendHeart && GlobalData.lastCleanTime > 0, 'the town');
      // Events that a test begins afterwards don't greet the player any more.
      await until(() => Preloading.canGreet && isAllShown(), 'the greeting');
    },
    /** Leaves nothing of this game to the next one. */
    async end(): Promise<void> {
      main.end();
      await pass(100);
      for (const socket of sockets) socket.terminate();
      await server.close();
      Object.assign(lines, { open: before.open });
      resources.loadGroup = before.loadGroup;
      Object.assign(settings, before.settings);
      storage.clear();
      rmSync(folder, { recursive: true, force: true });
    },
  };
}
