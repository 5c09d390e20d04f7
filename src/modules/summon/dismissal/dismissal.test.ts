import { afterAll, afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { App } from '#core/App';
import { HeroVo } from '#data/HeroVo';
import { GameEvent } from '#data/GameEvent';
import { ProtocolType as P } from '#net/ProtocolType';
import { startGame } from '#tests/driver/game';
import type { HeroDecomposeView } from './HeroDecomposeView';

let game: Awaited<ReturnType<typeof startGame>>;
let view: HeroDecomposeView;
const COIN = 3;
const [FIVE, FOUR, SIX, NEEDED] = [502, 487, 601, 102];
/** The first six heroes stand in the campaign's line-up. */
const LINEUP = [SIX, SIX, SIX, SIX, SIX, NEEDED];

beforeAll(async () => {
  const three = Array.from({ length: 20 }, () => 319);
  game = await startGame({ start: { level: 30, stage: 20, heroes: [...LINEUP, FIVE, FOUR, 101, 201, ...three] } });
  await game.login();
  App.GuideUtils.currGuideId = 100;
  await game.until(() => App.HeroData.indexArr.length);
});
afterAll(() => game.end());
beforeEach(async () => {
  App.ControllerManager.open('HeroDecomposeController');
  await game.pass(500);
  view = game.find('HeroDecomposeView') as HeroDecomposeView;
});
afterEach(() => {
  vi.restoreAllMocks();
  App.ControllerManager.close('HeroDecomposeController');
});

const tap = async (path: string, ms = 300): Promise<void> => {
  game.tap(path);
  await game.pass(ms);
};
const onRing = (): number[] => view.slotC.children.flatMap((cell) => (cell as { vo?: { id: number } }).vo?.id ?? []);
const rowOf = (role: number): string => {
  const at = view.showList.findIndex(({ id }) => id === role);
  view.heroList.scrollY = Math.floor(at / 5) * 114;
  return `HeroDecomposeView.heroList.[${at}]`;
};
const canTouch = (): boolean => view.rightC.childrenTakeTouch && !view.waiting;
const count = (): number => App.HeroData.indexArr.length;

test('a preview lets nobody go, a release lets go exactly those on the ring for what it shows', async () => {
  const before = count();
  expect(view.showList.map(({ id }) => id)).not.toContain(SIX);
  expect(view.showList.at(-1)?.id).toBe(FIVE);
  await tap('HeroDecomposeView.putBtn');
  expect(onRing()).toEqual([101, 201, ...Array.from({ length: 8 }, () => 319)]);
  await tap('HeroDecomposeView.previewBtn', 600);
  const promised = game.text('HeroDecomposeAwardView.prizeC');
  await tap('HeroDecomposeAwardView.okBtn');
  expect([count(), App.BagData.getNumsInBag(2, COIN)]).toEqual([before, 0]);

  await tap('HeroDecomposeView.decomposeBtn', 1500);
  expect(game.text('HeroDecomposeAwardView.prizeC')).toBe(promised);
  expect(count()).toBe(before - 10);
  expect(App.BagData.getNumsInBag(2, COIN)).toBe(Number(promised));
  await tap('HeroDecomposeAwardView.okBtn');
  expect([onRing(), canTouch(), view.showList.length]).toEqual([[], true, before - 10 - 5]);
});

test('a hero of a line-up goes only when he is chosen by hand, after a question that names him', async () => {
  expect(view.showList[0]).toMatchObject({ id: NEEDED, locked: false });
  await tap(rowOf(NEEDED));
  expect([onRing(), game.text('YesOrNoAlert')]).toEqual([[], expect.stringContaining(view.showList[0]?.name ?? '?')]);
  await tap('YesOrNoAlert.noBtn');
  expect(onRing()).toEqual([]);
  await tap(rowOf(NEEDED));
  await tap('YesOrNoAlert.yesBtn');
  expect(onRing()).toEqual([NEEDED]);
  await tap(rowOf(NEEDED));
  expect(onRing()).toEqual([]);
  // Where there is no place for him, nobody asks.
  await tap('HeroDecomposeView.putBtn');
  await tap(rowOf(NEEDED));
  expect([onRing().length, game.find('YesOrNoAlert')?.stage ?? null]).toEqual([10, null]);
});

test('a hero who is away on a mission is asked about, too', async () => {
  const free = view.showList.find(({ urid }) => !App.HeroData.isNeeded(urid))!;
  App.HeroData.back10630({ ...App.HeroData.heroLimitStatus, i: [free.urid] });
  await tap(rowOf(free.id));
  expect([onRing(), game.text('YesOrNoAlert')]).toEqual([[], expect.stringContaining(`${free.name} is away`)]);
  await tap('YesOrNoAlert.noBtn');
});

test('Auto Fill says so when nobody can be spared', async () => {
  vi.spyOn(App.HeroData, 'isInLineup').mockReturnValue(true);
  await tap('HeroDecomposeView.putBtn', 100);
  expect([onRing(), game.text('AlertItem')]).toEqual([[], 'No spare heroes left to add']);
});

test('valuable heroes go only after a question, and nobody who has become busy meanwhile', async () => {
  const send = vi.spyOn(App.Socket, 'send');
  const asked = (): number =>
    send.mock.calls.filter(([map]) => (map as { c: number }).c === P.HERO_DECOMPOSEROLE_UP).length;
  await tap(rowOf(FIVE));
  await tap(rowOf(FOUR));
  expect(onRing()).toEqual([FIVE, FOUR]);
  await tap('HeroDecomposeView.decomposeBtn');
  await tap('AlertSkin.noBtn', 600);
  expect([asked(), canTouch()]).toEqual([0, true]);

  await tap('HeroDecomposeView.decomposeBtn');
  await tap('AlertSkin.yesBtn', 100);
  const busy = App.HeroData.indexArr.find(({ role_id }) => role_id === FIVE)?.urid as number;
  App.HeroData.back10630({ a: [busy] });
  await game.pass(1000);
  expect([asked(), onRing(), canTouch()]).toEqual([0, [FOUR], true]);
  await tap(rowOf(FIVE));
  expect(onRing()).toEqual([FOUR]);
  App.HeroData.back10630({});
});

test('a refused release and one without an answer leave a screen that works and all heroes', async () => {
  const { switches } = await game.server.game();
  const before = count();
  for (const [behaviour, wait] of [
    [{ refuse: 30001, times: 1 }, 1000],
    [{ silent: true, times: 1 }, 11_000],
  ] as const) {
    switches.behave(P.HERO_DECOMPOSEROLE_UP, behaviour);
    // oxlint-disable no-await-in-loop -- one after the other
    await tap(rowOf(319));
    await tap('HeroDecomposeView.decomposeBtn', wait);
    if (game.views().includes('HeroDecomposeAwardView')) await tap('HeroDecomposeAwardView.okBtn');
    // oxlint-enable no-await-in-loop
    expect([canTouch(), onRing(), count()]).toEqual([true, [319], before]);
    expect(game.views()).not.toContain('HeroDecomposeAwardView');
    view.operList(
      0,
      App.HeroData.indexArr.map(({ urid }) => urid),
    );
    await game.pass(300);
  }
});

test('a refused release leads the tutorial on', async () => {
  const { switches } = await game.server.game();
  App.GuideUtils.currGuideId = 19;
  switches.behave(P.HERO_DECOMPOSEROLE_UP, { refuse: 30_001, times: 1 });
  view.operList(1, [view.showList.find(({ id }) => id === 319)?.urid ?? 0]);
  await game.pass(300);
  await tap('HeroDecomposeView.decomposeBtn', 1500);
  expect([App.GuideUtils.currGuideId, game.views()]).toEqual([21, expect.not.arrayContaining(['HeroDecomposeView'])]);
  App.GuideUtils.currGuideId = 100;
  App.GuideUtils.closeGuide();
});

test('a new list of heroes takes only those away who are gone', async () => {
  await tap(rowOf(FIVE));
  await tap(rowOf(FOUR));
  const all = view.showList.length;
  const gone = App.HeroData.indexArr.find(({ role_id }) => role_id === FOUR) as HeroVo;
  delete App.HeroData.memberList[gone.urid];
  App.SendEvent.dispatchEventWith(GameEvent.HERO_DATA_UPDATE);
  expect([view.showList.length, onRing()]).toEqual([all - 1, []]);
  expect(view.showList.at(-1)).toMatchObject({ id: FIVE, selected: false });
});
