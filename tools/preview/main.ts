import { App } from '#core/App';
import { Component } from '#engine/Component';
import '#engine/components';
import { advance, after, cancel, clock, ticker } from '#engine/clock';
import { Group } from '#engine/Group';
import { kit } from '#engine/kit';
import type { Node } from '#engine/Node';
import { Screen } from '#engine/screen';
import { Stage } from '#engine/Stage';
import { resources } from '#engine/resources';
import { theme } from '#engine/theme';
import '#layers';
import '#features';

/** What a `*.preview.ts` file exports as `previews`: names, and how each thing to look at is made. */
export type Previews = Record<string, () => Node | Promise<Node>>;

const files = import.meta.glob<{ previews: Previews }>('/src/**/*.preview.ts');
const query = new URLSearchParams(location.search);
const wanted = query.get('view') ?? '';
const language = query.get('lang') ?? 'en';

async function textsOf(lang: string): Promise<void> {
  const texts = (await (await fetch(`/preview/texts.json?lang=${lang}`)).json()) as Record<string, string>;
  kit.message = (id) => texts[id] ?? `#${id}`;
  kit.language = lang;
}

/** Anything whose name is asked for: a sample, or a bare skin. */
async function find(name: string): Promise<Node | null> {
  for (const load of Object.values(files)) {
    const { previews } = await load();
    const make = previews[name];
    if (make) return make();
  }
  return theme.find(name) ? new Component(name) : null;
}

async function fillIndex(): Promise<void> {
  const index = document.getElementById('index') as HTMLElement;
  if (wanted && query.has('alone')) {
    index.remove();
    return;
  }
  const samples = (await Promise.all(Object.values(files).map((load) => load()))).flatMap((file) =>
    Object.keys(file.previews),
  );
  for (const [title, names] of Object.entries({ Samples: samples, Skins: theme.names })) {
    index.append(Object.assign(document.createElement('h3'), { textContent: title }));
    for (const name of names.sort())
      index.append(
        Object.assign(document.createElement('a'), { textContent: name, href: `?view=${name}&lang=${language}` }),
      );
  }
}

await resources.loadManifest('/resource/default.res.json', '/resource/');
theme.read(await (await fetch('/resource/default.thm.json')).text());
await textsOf(language);
await fillIndex();

const { getAsset } = kit;
kit.getAsset = (source, done) => {
  if (!resources.has(source)) console.error(`There is no picture ${source}`);
  getAsset?.(source, done);
};

const stage = new Stage();
stage.scaleMode = query.has('full') || query.has('pad') ? 'fixedWidth' : 'showAll';
const screen = await Screen.open(stage, document.getElementById('game') as HTMLElement);
const heard: [at: number, key: string][] = [];
const { SoundManager } = App;
const playEffect = SoundManager.playEffect.bind(SoundManager);
SoundManager.playEffect = (key, loops) => {
  heard.push([clock.now(), key]);
  playEffect(key, loops);
};

const node = await find(wanted || 'Gallery');
const wait = globalThis.setTimeout.bind(globalThis);
// Films begin with the opening itself, and previews that go on from there keep to the film's time.
if (query.has('film') && !query.has('at')) {
  ticker.pause();
  Object.assign(globalThis, { setTimeout: (fn: () => void, ms = 0) => after(ms, fn), clearTimeout: cancel });
}
if (node) {
  const holder = stage.addChild(
    Object.assign(new Group(), { left: 0, right: 0, top: 0, bottom: 0, takesTouch: false }),
  );
  holder.addChild(node);
  if (!node.constraints && !node.x && !node.y) {
    node.x = Math.round((stage.width - node.width) / 2) + node.originX;
    node.y = Math.round((stage.height - node.height) / 2) + node.originY;
  }
}
/**
 * Stops the game, and lets this much time pass in it, in small steps, so that art can come in between. Tells what has
 * sounded since the last time, and after how many milliseconds.
 */
async function pass(ms: number): Promise<typeof heard> {
  advance(0);
  const began = clock.now();
  for (let left = ms; left > 0; left -= 50) {
    ticker.resume();
    advance(Math.min(50, left));
    ticker.pause();
    do await new Promise((done) => wait(done, 15));
    while (resources.isLoading);
  }
  await new Promise((done) => requestAnimationFrame(() => requestAnimationFrame(done)));
  return heard.splice(0).map(([at, key]) => [Math.max(0, Math.round(at - began)), key]);
}
Object.assign(globalThis, { preview: { stage, screen, node, resources, pass, ready: true } });
