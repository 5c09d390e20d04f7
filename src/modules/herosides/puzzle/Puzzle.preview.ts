import type { Component } from '#engine/Component';
import type { Group } from '#engine/Group';
import type { Node } from '#engine/Node';
import type { Picture } from '#engine/Picture';
import { fillTables } from '#ui/previewData';
import { UIEffect } from '#core/UIEffect';
import { kit } from '#engine/kit';
import { figure, picture, prizes, show, whole } from '#ui/previewParts';
import { HeroGameAwardSkin, HeroGameFailSkin, HeroGameWinSkin } from './PuzzleWindowSkins';
import { HeroGameNode1Skin, HeroGameNode3Skin } from './PuzzleLevelSkins';
import { type Kind, type Level, Trial } from './trial';

const sizes: Record<Kind, number> = { gold: 22, water: 22, fire: 24, stone: 26 };

/** A level with its balls at rest, after some pins have been pulled. */
async function level(
  view: Component & { group: Group; role: Picture },
  solid: string[],
  pools: Record<string, Kind>,
  pulled: number[] = [],
  counts: Record<string, number> = {},
): Promise<Node> {
  await fillTables();
  const trial = new Trial(view as unknown as Level, solid, pools, counts).run(200);
  for (const pin of pulled) {
    trial.pull(pin);
    trial.run(240);
    (view as unknown as Record<string, Node>)[`pull${pin}a`]!.visible = false;
  }
  trial.balls.forEach(({ kind, body }, at) => {
    const name = kind === 'gold' ? `gold${at % 7 === 3 ? 2 : 1}` : kind;
    const size = sizes[kind];
    const place = { x: body.x * 50, y: -body.y * 50, width: size, height: size, originX: size / 2, originY: size / 2 };
    view.group.addChildAt(picture(`herogame_atlas_json.herogame_${name}`, place), 6);
  });
  setTimeout(() => (view.group.y = ((view.stage?.height ?? 1136) - 800) / 2 + 30));
  const { role } = view;
  role.visible = false;
  const hero = figure(502, role.x + role.width / 2, role.y + role.height, 0.44);
  view.group.addChild(Object.assign(hero, { scaleX: -0.44 }));
  return Object.assign(view, whole);
}

const first = ['box_shu', 'box_shu1', 'gaotai'];
const pools = { gold1: 'gold', water1: 'water', fire1: 'fire' } as const;

const first3 = { d: 50, p: { 5: 1, 4: 5 } };
const over = async (window: Component): Promise<Node> => {
  const view = await level(show(HeroGameNode1Skin), first, pools, [1, 3, 2]);
  (view as Component).addChild(Object.assign(window, whole));
  return view;
};
const light = (name: string, y: number, times = -1): Node =>
  Object.assign(new UIEffect(name, times, null, null, true), { x: 320, y });

async function award(): Promise<Node> {
  const window = show(HeroGameAwardSkin);
  const view = await over(window);
  window.win.setTitle = `1-3${kit.message(23370)}`;
  window.ts_afkTxt.text = kit.message(23371);
  window.startBtn.label = kit.message(21255);
  for (const cell of prizes(first3)) window.prizeC.addChild(cell);
  return view;
}

async function won(): Promise<Node> {
  const window = show(HeroGameWinSkin);
  const view = await over(window);
  window.desc.text = kit.message(21063);
  window.compBtn.label = kit.message(20020);
  for (const cell of prizes(first3)) window.prizeC.addChild(cell);
  for (const one of [light('ui_1082', 490), light('ui_1081', 100, 1), light('ui_1086', 50)]) window.winGp.addChild(one);
  return view;
}

async function lost(): Promise<Node> {
  const window = show(HeroGameFailSkin);
  const view = await over(window);
  window.titleGroup.addChildAt(light('ui_1084', 460), 1);
  window.titleGroup.addChildAt(light('ui_1083', 65, 1), 2);
  return view;
}

export const previews = {
  PuzzleAward: award,
  PuzzleWon: won,
  PuzzleLost: lost,
  Puzzle1: () => level(show(HeroGameNode1Skin), first, pools),
  Puzzle3: () => {
    const view = show(HeroGameNode3Skin);
    view.gou1.visible = true;
    return level(view, ['box0', 'box1', 'box_shu', 'box_shu1', 'gaotai', 'gaotai0'], { ...pools, fire2: 'fire' }, [], {
      water1: 14,
      fire1: 10,
      fire2: 10,
    });
  },
  Puzzle1Won: () => level(show(HeroGameNode1Skin), first, pools, [1, 3, 2]),
};
