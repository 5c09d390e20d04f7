import { expect, test, vi } from 'vitest';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { ObjectPool } from '#core/ObjectPool';
import { ViewConst } from '#data/ViewConst';
import { advance } from '#engine/clock';
import { loadTables } from '#server/game/tables';
import { gameStage } from '#tests/gameStage';
import { tapOn } from '#tests/stage';
import { PrizeCell } from '#ui/cells/PrizeCell';
import './AdsController';
import type { AdsAlertView } from './AdsAlertView';

test("a tap on the video's reward explains it, whoever had the cell before", () => {
  loadTables();
  const stage = gameStage();
  GlobalData.selfRoleVo.vip = 0;
  ObjectPool.push(new PrizeCell(false));
  App.ControllerManager.open('AdsController');
  advance(600);
  stage.layoutAll();
  const view = App.ViewManager.getView(ViewConst.AdsAlertView) as AdsAlertView;
  const open = vi.spyOn(App.ControllerManager, 'open').mockReturnValue(undefined);
  const cell = view.prizeG.children[0] as PrizeCell;
  tapOn(cell);
  expect(open.mock.calls).toEqual([['PrizeTipController', cell.vo]]);
  open.mockRestore();
  App.ControllerManager.close('AdsController');
});
