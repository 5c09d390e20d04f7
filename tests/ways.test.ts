import { afterEach, expect, test, vi } from 'vitest';
import '../src/features';
import { App } from '#core/App';
import type { BaseEuiView } from '#core/BaseEuiView';
import { definedClasses } from '#core/classes';
import { BaseChipList, BaseGuideC1List, BaseItemList, BasePropList, BaseStrongList, type Info } from '#data/tables';
import { readIds } from '#data/tables/heroes';
import { MainUIUtil } from '#modules/main/api';
import { icons } from '#modules/main/screen/icons/iconTable';
import { windows } from '#net/artAhead';
import { loadTables } from '#server/game/tables';
import { gameStage } from './gameStage';

afterEach(() => void vi.restoreAllMocks());

/** Whether a feature's number opens something that is there. */
function leadsOn(feature: number): boolean {
  const opened: [name: string, arg?: unknown][] = [];
  vi.spyOn(App.ControllerManager, 'open').mockImplementation((...what) => void opened.push(what));
  vi.spyOn(MainUIUtil, 'openMainSys').mockImplementation((tab) => void opened.push([tab]));
  App.FunctionData.OpenCtrlByFuncID(feature);
  return opened.length > 0 && opened.every(([name, arg]) => App.ControllerManager.canOpen(name, arg ?? undefined));
}

test('whatever items, advice and icons lead to is there', () => {
  loadTables();
  gameStage();
  const things: { func_id: string }[] = [BasePropList, BaseItemList, BaseChipList].flatMap(({ list }) =>
    Object.values<{ func_id: string }>(list),
  );
  const features = new Set([
    ...things.flatMap(({ func_id }) => readIds(func_id)),
    ...Object.values(BasePropList.list).map(({ target_id }) => target_id),
    ...Object.values(BaseStrongList.list).map(({ func_id }) => func_id),
    ...Object.values<Info<'BaseGuideC1List'>>(BaseGuideC1List.list).map(({ func_id }) => func_id),
  ]);
  features.delete(0);
  expect([...features].filter((feature) => !leadsOn(feature))).toEqual([]);

  const shut = Object.entries(icons).flatMap(([name, { opens }]) => {
    const [feature, arg] = (typeof opens === 'function' ? opens() : opens) ?? [];
    return feature && !App.ControllerManager.canOpen(feature, arg) ? name : [];
  });
  expect(shut).toEqual([]);
});

test('windows whose art is stored ahead have some', () => {
  const views = Object.values(windows).flatMap((names) => names?.filter((name) => name.endsWith('View')) ?? []);
  const artOf = (name: string): unknown => (definedClasses().get(name) as typeof BaseEuiView | undefined)?.art[0];
  expect(views.filter((name) => !artOf(name))).toEqual([]);
});
