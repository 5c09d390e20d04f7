import '#engine/components';
import { resources } from '#engine/resources';
import { Screen } from '#engine/screen';
import { Stage } from '#engine/Stage';
import * as scenes from './scenes';

await resources.loadManifest('/resource/default.res.json', '/resource/');
await new Promise<void>((done) => {
  resources.addEventListener('groupComplete', () => done());
  resources.loadGroup('common');
});
const stage = new Stage();
const screen = await Screen.open(stage, document.getElementById('game') as HTMLElement);
const { renderer } = screen;
scenes.countDraws(renderer.gl as WebGL2RenderingContext);

const pair = async (ours: () => scenes.Scene, bare: () => scenes.Scene): Promise<object> => {
  // Each is measured twice in turn, and its better run counts: other work on the machine disturbs both alike.
  const runs = [ours, bare, ours, bare];
  const figures: scenes.Figure[] = [];
  for (const run of runs) figures.push(await scenes.time(run(), stage, renderer));
  const best = (a: number, b: number): scenes.Figure => {
    const [one, two] = [figures[a], figures[b]] as [scenes.Figure, scenes.Figure];
    return one.median < two.median ? one : two;
  };
  const [own, other] = [best(0, 2), best(1, 3)];
  return { ours: own, pixi: other, times: Math.round((own.median / other.median) * 100) / 100 };
};

const open = await scenes.time(scenes.clipped(stage, false), stage, renderer, 6);
const clipped = await scenes.time(scenes.clipped(stage, true), stage, renderer, 6);
Object.assign(globalThis, {
  figures: {
    list: await pair(
      () => scenes.list(stage),
      () => scenes.bareList(stage.view),
    ),
    moving: await pair(
      () => scenes.moving(stage),
      () => scenes.bareMoving(stage.view),
    ),
    clipDrawCalls: clipped.drawCalls - open.drawCalls,
  },
});
