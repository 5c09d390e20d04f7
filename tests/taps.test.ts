import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { Button } from '#engine/Button';
import type { Node } from '#engine/Node';
import { seeded } from '#server/fight/random';
import { startGame } from '#tests/driver/game';

/** What stands in the town and on the campaign's map. */
const HOME = /^(MainView|CityView|MainIconView|ZhanYiView|OnlineRewardsView|BattleView)$/;
const LEAVES = /close|back|ok|confirm|skip|yes|cancel|city/i;
const BROKEN = /NaN|undefined|\bnull\b|\[object|Infinity|\{\d\}/;
const PARTS = ['i', 'p', 'c', 's'] as const;

let game: Awaited<ReturnType<typeof startGame>>;
// The settings lead to a page beside the game's.
beforeEach(() => void vi.stubGlobal('location', { href: 'http://localhost/' }));
afterEach(async () => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
  await game.end();
});

function* shown(node: Node): Generator<Node & { text?: unknown }> {
  for (const child of (node as Node & { children?: Node[] }).children ?? []) {
    if (!child.visible) continue;
    yield child;
    yield* shown(child);
  }
}

/** Everything on the screen that a finger can reach. */
function targets(): { name: string; x: number; y: number }[] {
  const stage = App.StageUtils.getStage();
  stage.layoutAll();
  return [...shown(stage)].flatMap((node) => {
    if (!(node instanceof Button) && !node.hasEventListener('touchTap')) return [];
    const { x, y } = node.localToStage(node.width / 2, node.height / 2);
    if (x <= 0 || y <= 0 || x >= stage.width || y >= stage.height) return [];
    let at = stage.hit(x, y);
    while (at && at !== node) at = at.parent;
    return at ? [{ name: `${node.parent?.name}.${node.name || node.constructor.name}`, x, y }] : [];
  });
}

test.each([12, 40, 80])(
  'whoever taps at random on level %i breaks nothing, finds home and has what the server knows',
  { timeout: 120_000 },
  async (level) => {
    const faults = new Set<string>();
    const way: string[] = [];
    const blame = (fault: string): void => void faults.add(`${fault}, after ${way.slice(-6).join(', ')}`);
    vi.spyOn(console, 'error').mockImplementation((...args) =>
      blame(args.map((one) => (one instanceof Error ? one.stack : String(one))).join(' ')),
    );
    game = await startGame({ start: { level, stage: level * 2, rewards: { g: 500_000, d: 3000, p: { 4: 5, 5: 5 } } } });
    await game.login();
    const server = await game.server.game();
    const random = seeded(level);
    const counts = new Map<string, number>();

    const tap = async (x: number, y: number, times = 1): Promise<void> => {
      const { touches } = App.StageUtils.getStage();
      for (let i = 0; i < times; i += 1) {
        touches.begin(i + 1, x, y);
        touches.end(i + 1, x, y);
      }
      await game.pass(random() < 0.5 ? 50 : 600);
    };
    const isHome = (): boolean => game.views().every((view) => HOME.test(view)) && !game.isWaiting();
    const goHome = async (): Promise<void> => {
      // A fight may have to end first.
      for (let i = 0; i < 500 && !isHome(); i += 1) {
        const ways = targets().filter(({ name }) => LEAVES.test(name));
        // Many windows close by a tap beside them.
        const beside = { x: random() * 640, y: random() < 0.5 ? 3 : 1000 };
        const { x, y } = ways[Math.floor(random() * ways.length * 1.5)] ?? beside;
        await tap(x, y);
      }
      if (!isHome()) blame(`No way home from ${game.views().join(', ')}`);
    };

    for (let round = 0; round < 5; round += 1) {
      for (let i = 0; i < 40; i += 1) {
        // What was tapped least comes first. A screen without anything new is left.
        const [one] = targets()
          .map((target) => ({ ...target, rank: (counts.get(target.name) ?? 0) + random() }))
          .toSorted((a, b) => a.rank - b.rank);
        if (!one || one.rank > 2) {
          await goHome();
          continue;
        }
        counts.set(one.name, (counts.get(one.name) ?? 0) + 1);
        way.push(one.name);
        await tap(one.x, one.y, random() < 0.3 ? 5 : 1);
        for (const { text } of shown(App.StageUtils.getStage()))
          if (typeof text === 'string' && BROKEN.test(text)) blame(`"${text}"`);
      }
      await goHome();
      await game.pass(1500);
      const { selfRoleVo: me } = GlobalData;
      const player = server.player(me.uid)!.data;
      expect({ gold: me.gold, diamonds: me.diamond }).toEqual({ gold: player.gold, diamonds: player.diamonds });
      expect(Object.keys(App.HeroData.memberList)).toEqual(Object.keys(player.heroes));
      PARTS.forEach((part, at) => {
        for (const [id, count] of Object.entries(player.bag[part]))
          if (App.BagData.getNumsInBag(at + 1, id) !== count) blame(`${count} of ${part}${id} on the server only`);
      });
    }
    expect([...faults]).toEqual([]);
  },
);
