import { App } from '#core/App';
import { BaseEuiView } from '#core/BaseEuiView';
import { definedClasses } from '#core/classes';
import { ViewConst } from '#data/ViewConst';
import { LayerManager } from '#core/LayerManager';
import { advance, after, cancel } from '#engine/clock';
import type { Node } from '#engine/Node';
import { transport } from '#engine/resources';
import type { resources } from '#engine/resources';
import type { Screen } from '#engine/screen';
import type { Stage } from '#engine/Stage';
import { uploads } from '#engine/uploads';
import { count, nodesBelow } from '#tests/leftovers';

const files = import.meta.glob<{ previews: Record<string, () => Node | Promise<Node>> }>('/src/**/*.preview.ts');
const page = globalThis as unknown as {
  preview: { stage: Stage; screen: Screen; resources: typeof resources };
};

/** How much of the game's time a preview has to show itself, and what it leaves behind to end. */
const [SHOWN, ENDED] = [2000, 4000];

let loading = 0;
/** Gives what has come its turn, without the pause that browsers make between timers. */
const turn = (): Promise<void> =>
  new Promise((done) => {
    const { port1, port2 } = new MessageChannel();
    port1.onmessage = () => {
      port1.close();
      done();
    };
    port2.postMessage(0);
  });

/** From now on all that happens here follows the game's time, which passes as fast as the machine can. */
function takeOver(): void {
  globalThis.requestAnimationFrame = () => 0;
  uploads.close(); // they come with the frames
  const timers = new Map<number, number>();
  let last = 0;
  const start = (fn: () => void, ms: number, again: boolean): number => {
    const id = (last += 1);
    const run = (): void => {
      if (again) timers.set(id, after(ms, run));
      else timers.delete(id);
      fn();
    };
    timers.set(id, after(ms, run));
    return id;
  };
  const stop = (id?: number): void => {
    cancel(timers.get(id ?? 0));
    timers.delete(id ?? 0);
  };
  Object.assign(globalThis, {
    setTimeout: (fn: () => void, ms = 0) => start(fn, ms, false),
    setInterval: (fn: () => void, ms = 0) => start(fn, ms, true),
    clearTimeout: stop,
    clearInterval: stop,
  });
  for (const name of ['bytes', 'image'] as const) {
    const load = transport[name].bind(transport) as (...args: unknown[]) => Promise<never>;
    transport[name] = async (...args: unknown[]) => {
      loading += 1;
      try {
        return await load(...args);
      } finally {
        loading -= 1;
      }
    };
  }
}

/** Lets this much of the game's time pass. It stands still while something loads, however long that takes. */
async function pass(ms: number, isReady = () => true): Promise<void> {
  for (let left = ms; left > 0;) {
    if (!loading) {
      advance(100, 50);
      if (isReady()) left -= 100;
    }
    // oxlint-disable-next-line no-await-in-loop -- one step after the other
    await turn();
  }
  page.preview.screen.draw();
}

const isView = (type: unknown): type is typeof BaseEuiView =>
  typeof type === 'function' && type.prototype instanceof BaseEuiView;

/** Shows one preview as it will look after a while. */
async function show(make: () => Node | Promise<Node>): Promise<void> {
  let made = false;
  const showing = Promise.resolve(make())
    .then((node) => page.preview.stage.addChild(node))
    .finally(() => (made = true));
  await pass(SHOWN, () => made);
  await showing;
}

/** Closes all windows, and tells whether there were any. */
async function clear(): Promise<boolean> {
  const isWindow = App.ViewManager.openNames.length > 0;
  App.ControllerManager.disposeAll();
  for (const key of Object.values(ViewConst)) App.ViewManager.destroy(key);
  App.AlertManger.dispose();
  page.preview.stage.removeChildren();
  await pass(ENDED);
  return isWindow;
}

const left = () => ({ ...count(), nodes: LayerManager.all.reduce((sum, layer) => sum + nodesBelow(layer), 0) });

/**
 * In the preview's page: makes each preview of its share and says what went wrong with which. Windows open and close
 * twice, and what the second time has left behind is told, too; the first time may fill pools and make singletons.
 */
export async function makeAll(share: number, shares: number): Promise<string[]> {
  const wrong = new Set<string>();
  let name = '';
  const told = (what: unknown): string => (what instanceof Error && what.stack) || String(what);
  const note = (what: unknown): void => void wrong.add(`${name}: ${told(what).slice(0, 600)}`);
  globalThis.addEventListener('error', (event) => note((event.error as Error | undefined)?.stack ?? event.message));
  globalThis.addEventListener('unhandledrejection', (event) => note(event.reason));
  console.error = (...words: unknown[]) => note(words.map(told).join(' '));
  takeOver();
  // Every login makes it. Here the first light around a portrait would, whenever its picture comes.
  void App.HeroData;
  await clear();
  for (const load of Object.values(files).filter((_, at) => at % shares === share))
    // oxlint-disable-next-line no-await-in-loop -- they share the layers
    for (const [title, make] of Object.entries((await load()).previews)) {
      name = title;
      try {
        // oxlint-disable no-await-in-loop
        await show(make);
        if (!(await clear())) continue;
        const before = left();
        await show(make);
        await clear();
        // oxlint-enable no-await-in-loop
        const now = left();
        for (const key of Object.keys(now) as (keyof typeof now)[])
          if (now[key] > before[key]) note(`leaves ${now[key] - before[key]} ${key} behind`);
      } catch (error) {
        note(error);
        // oxlint-disable-next-line no-await-in-loop
        await clear();
      }
    }
  // What a view names to no purpose would neither come with it nor be freed after it.
  const { resources: art } = page.preview;
  for (const [view, type] of definedClasses()) {
    name = view;
    for (const one of isView(type) ? type.art : [])
      if (!one.endsWith('Skin') && !art.hasGroup(one) && !art.has(one)) note(`there is no art ${one}`);
  }
  return [...wrong];
}
