import { App } from '#core/App';
import { kit } from '#engine/kit';
import type { Node } from '#engine/Node';
import type { resources } from '#engine/resources';
import type { Stage } from '#engine/Stage';

const files = import.meta.glob<{ previews: Record<string, () => Node | Promise<Node>> }>('/src/**/*.preview.ts');

/** In the preview's page: makes one preview after the other, and says what went wrong with which. */
export async function makeAll(): Promise<string[]> {
  const page = (globalThis as unknown as { preview: { stage: Stage; resources: typeof resources } }).preview;
  const wrong = new Set<string>();
  let name = '';
  const note = (what: unknown): void => void wrong.add(`${name}: ${String(what).slice(0, 600)}`);
  globalThis.addEventListener('error', (event) => note((event.error as Error | undefined)?.stack ?? event.message));
  globalThis.addEventListener('unhandledrejection', (event) => note(event.reason));
  console.error = (...words: unknown[]) => note(words.join(' '));
  const { getAsset } = kit;
  kit.getAsset = (source, done) => {
    if (!page.resources.has(source)) note(`there is no picture ${source}`);
    getAsset?.(source, done);
  };
  // Some previews show what comes by and by.
  const later = globalThis.setTimeout;
  let pause = 0;
  globalThis.setTimeout = ((fn: () => void, ms = 0) => {
    if (ms < 1000) pause = Math.max(pause, ms + 50);
    return later(fn, ms);
  }) as typeof setTimeout;
  for (const load of Object.values(files))
    // oxlint-disable-next-line no-await-in-loop -- they share the layers
    for (const [title, make] of Object.entries((await load()).previews)) {
      App.ControllerManager.disposeAll();
      App.ViewManager.clear();
      App.AlertManger.dispose();
      page.stage.removeChildren();
      name = title;
      pause = 30;
      try {
        // oxlint-disable-next-line no-await-in-loop
        page.stage.addChild(await make());
      } catch (error) {
        note(error);
      }
      // oxlint-disable-next-line no-await-in-loop
      await new Promise((done) => later(done, pause));
    }
  return [...wrong];
}
