import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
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

test('the screen leaves nothing behind', async () => {
  vi.spyOn(resources, 'isLoaded').mockReturnValue(true);
  vi.spyOn(App.Socket, 'send').mockReturnValue();
  vi.spyOn(App.Socket, 'isConnecting').mockReturnValue(true);
  gameStage();
  App.GuideUtils.currGuideId = 100;
  const hero = Object.assign(new HeroVo(), { urid: 7, role_id: 507, level: 20, items: {}, gems: [] });
  App.HeroData.memberList = GlobalData.heroInfoCacheData = { 7: hero };
  const vo = new PrizeVo();
  vo.setData(ResType.Hero, 507, 1);
  vo.urid = 7;
  const show = (): void => App.ControllerManager.open('HeroInfoController', [vo, [vo]]);
  expect(leftovers(show, () => App.ControllerManager.close('HeroInfoController'))).toEqual({});
  expect(failures).toEqual([]);
});
