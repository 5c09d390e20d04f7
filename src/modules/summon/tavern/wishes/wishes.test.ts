import { afterAll, afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { App } from '#core/App';
import { BaseController } from '#core/BaseController';
import { LayerManager } from '#core/LayerManager';
import { ViewConst } from '#data/ViewConst';
import { advance } from '#engine/clock';
import { onFailure } from '#engine/events';
import type { Node } from '#engine/Node';
import type { Stage } from '#engine/Stage';
import { loadTables } from '#server/game/tables';
import { openDialogs } from '#ui/alerts/YesOrNoAlert';
import { gameStage } from '#tests/gameStage';
import { leftovers } from '#tests/leftovers';
import { tapOn } from '#tests/stage';
import { HeroHopeSelectView } from './HeroHopeSelectView';
import { HeroHopeView } from './HeroHopeView';

let stage: Stage;
let view: HeroHopeView;
let picker: HeroHopeSelectView;
let saved: string[];
const proxy = {
  HopeList: [] as unknown[] | null,
  req10649: vi.fn<() => void>(),
  req10647: (wishes: string): void => void saved.push(wishes),
};
const failures: unknown[] = [];
afterAll(onFailure((error) => !String(error).includes('There is no resource') && failures.push(error)));
afterAll(() => void vi.restoreAllMocks());
beforeAll(loadTables);
beforeEach(() => {
  stage = gameStage();
  saved = [];
  proxy.HopeList = [];
  const controller = Object.assign(new BaseController('Test'), { proxy }) as never;
  view = new HeroHopeView(controller, LayerManager.UI_Popup);
  picker = new HeroHopeSelectView(controller, LayerManager.UI_Popup);
  App.ViewManager.register(ViewConst.HeroHopeView, view);
  App.ViewManager.register(ViewConst.HeroHopeSelectView, picker);
});
afterEach(() => {
  for (const key of [ViewConst.HeroHopeView, ViewConst.HeroHopeSelectView]) App.ViewManager.destroy(key);
  if (failures.length) throw failures.pop();
});

const settle = (): void => {
  advance(1000);
  stage.layoutAll();
};
const open = (): void => {
  App.ViewManager.open(ViewConst.HeroHopeView);
  settle();
};
const tap = (node: Node | undefined): void => {
  tapOn(node as Node);
  settle();
};
const counts = (text: string): string[] => text.split('|');

test('a first list is proposed, and closing asks to save only what the player has chosen', () => {
  const choose = (...heroes: number[]): void => {
    tap(view.hopeitem5);
    for (const hero of heroes) tap(picker.heroList.shownRows[hero]);
    tap(picker.okBtn);
  };
  open();
  choose();
  tap(view.closeBtn);
  expect([view.isShow(), saved]).toEqual([false, []]);
  open();
  choose(0, 2);
  tap(view.closeBtn);
  const dialog = [...openDialogs][0] as unknown as { yesBtn: Node };
  expect([view.isShow(), saved]).toEqual([true, []]);
  tap(dialog.yesBtn);
  expect([view.isShow(), counts(saved[0] ?? '').length]).toEqual([false, 20]);
  expect(new Set(saved[0]?.split('|')).size).toBe(20);
});

test('wishes are exchanged on a copy; a freed place goes to the next hero', () => {
  open();
  const before = structuredClone(view.hopeList);
  tap(view.hopeitem5);
  const rows = (): Node[] => picker.heroList.shownRows;
  const ids = view.readyList[5]!.map(({ id }) => id);
  tap(rows()[2]); // both places are taken
  tap(rows()[0]);
  tap(picker.okBtn); // one is empty
  expect(picker.isShow()).toBe(true);
  tap(rows()[2]);
  tap(picker.closeBtn);
  expect([picker.isShow(), view.hopeList]).toEqual([false, before]);

  tap(view.hopeitem5);
  tap(rows()[0]);
  tap(rows()[2]);
  tap(picker.okBtn);
  view.updateList([502, 503]); // an answer that comes late
  expect(view.hopeList).toEqual({ ...before, 5: [ids[2], ids[1]] });
  tap(view.saveBtn);
  expect(saved[0]?.split('|').slice(16, 18).map(Number)).toEqual([ids[2], ids[1]]);
});

test.each([
  ['short', [502, 503], '502|503'],
  ['with heroes who are gone', ['502', 1, null, 503], '502|0|0|503'],
])('a list that is %s has empty places', (_, list, start) => {
  proxy.HopeList = list;
  open();
  tap(view.hopeitem6);
  for (const row of picker.heroList.shownRows.slice(0, 2)) tap(row);
  tap(picker.okBtn);
  tap(view.saveBtn);
  const places = saved[0]?.split('|') ?? [];
  expect([places.length, saved[0]?.startsWith(`${start}|0`)]).toEqual([20, true]);
  expect(places.every((place) => /^\d+$/.test(place))).toBe(true);
});

test('it waits for the saved list, saves nothing unchanged, and leaves nothing behind', () => {
  proxy.HopeList = null;
  open();
  expect([proxy.req10649.mock.calls.length, view.hopeList]).toEqual([1, null]);
  view.updateList([502, 503, 504, 507]);
  tap(view.saveBtn);
  expect([view.isShow(), saved]).toEqual([false, []]);
  proxy.HopeList = [502, 503];
  const close = (): void => App.ViewManager.close(ViewConst.HeroHopeView);
  expect(leftovers(() => App.ViewManager.open(ViewConst.HeroHopeView), close)).toEqual({});
});
