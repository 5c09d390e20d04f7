import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { remote } from '#core/remote';
import { ResType } from '#data/enums';
import { HeroVo } from '#data/HeroVo';
import { PrizeVo } from '#data/PrizeVo';
import { BaseRoleList } from '#data/tables';
import { onFailure } from '#engine/events';
import { resources } from '#engine/resources';
import { loadTables } from '#server/game/tables';
import { gameStage } from '#tests/gameStage';
import { leftovers } from '#tests/leftovers';
import './HeroInfoController';
import type { HeroInfoMainView } from './HeroInfoMainView';
import './items/index';
import { neighboursOf } from './neighboursOf';
import { type HeroState, ownedState } from './tabsOf';

beforeAll(loadTables);
afterAll(() => void vi.restoreAllMocks());
/** There is no art here. */
const failures: unknown[] = [];
afterAll(onFailure((error) => String(error).includes('There is no resource') || failures.push(error)));

test('tabs and ways on follow the hero', () => {
  const stateOf = (role: number, tier: number, level: number, more: object = {}): HeroState =>
    ownedState(
      Object.assign(Object.create(BaseRoleList.getInfo(role)!), more),
      Object.assign(new HeroVo(), { quality_lv: tier, level }),
      true,
    );
  const look = ({ tabs, next, rises, isTop }: HeroState): unknown[] => [tabs.map(Number).join(''), next, rises, isTop];
  const puppet = { is_puppet: 1 };
  expect(look(stateOf(507, 0, 20))).toEqual(['11001', null, true, false]);
  expect(look(stateOf(507, 5, 100))).toEqual(['11001', 'compose', false, false]);
  expect(look(stateOf(601, 6, 140))).toEqual(['11101', 'awaken', false, false]);
  expect(look(stateOf(1101, 11, 240))).toEqual(['11011', 'break', false, false]);
  expect(look(stateOf(1101, 11, 240, puppet))).toEqual(['11000', null, false, true]);
  GlobalData.heroRisingStarLimit = 1;
  expect(look(stateOf(1101, 11, 240))).toEqual(['11001', 'unseal', false, false]);
  GlobalData.heroRisingStarLimit = 0;
});

test('the arrows step through the list; a hero beside it counts as its last', () => {
  const list = [1, 2, 3].map((urid) => Object.assign(new PrizeVo(), { urid }));
  const [first, second, third] = list as [PrizeVo, PrizeVo, PrizeVo];
  expect(neighboursOf(first, list)).toEqual([undefined, second]);
  expect(neighboursOf(second, list)).toEqual([first, third]);
  expect(neighboursOf(Object.assign(new PrizeVo(), { urid: 9 }), list)).toEqual([second, undefined]);
  expect(neighboursOf(first, [first])).toEqual([]);
});

/** A hero's screen on a stage of its own. */
function prepare() {
  vi.spyOn(resources, 'isLoaded').mockReturnValue(true);
  vi.spyOn(App.Socket, 'send').mockReturnValue();
  vi.spyOn(App.Socket, 'isConnecting').mockReturnValue(true);
  const stage = gameStage();
  App.GuideUtils.currGuideId = 100;
  const hero = Object.assign(new HeroVo(), { urid: 7, role_id: 507, level: 20, items: {}, gems: [] });
  App.HeroData.memberList = GlobalData.heroInfoCacheData = { 7: hero };
  const vo = new PrizeVo(ResType.Hero, 507, 1);
  vo.urid = 7;
  const show = (): void => App.ControllerManager.open('HeroInfoController', [vo, [vo]]);
  return { stage, show, hide: (): void => App.ControllerManager.close('HeroInfoController') };
}

test('the screen leaves nothing behind', () => {
  const { show, hide } = prepare();
  expect(leftovers(show, hide)).toEqual({});
  expect(failures).toEqual([]);
});

test('a window that changes its shape finds everything where it stands in a window of that shape', () => {
  const { stage, show, hide } = prepare();
  stage.scaleMode = 'fixedWidth';
  const fit = (height: number): void => {
    stage.setScreen(360, height);
    App.StageUtils.fitScreens();
  };
  const places = (): number[] => {
    stage.layoutAll();
    const { hallC, lowerC, gearC, leftBtn, risingImg, attributeC, skillC } = remote.find(
      'HeroInfoMainView',
    ) as HeroInfoMainView;
    return [hallC.scaleY, ...[lowerC, gearC, leftBtn, risingImg, attributeC, skillC].map(({ y }) => y)];
  };
  const heights = [640, 800, 700];
  const fresh = heights.map((height) => {
    fit(height);
    show();
    const found = places();
    hide();
    return found;
  });
  show();
  const followed = heights.map((height) => {
    fit(height);
    return places();
  });
  hide();
  expect(followed).toEqual(fresh);
  expect(new Set(fresh.map(String)).size).toBe(3);
});
