import { afterEach, expect, test, vi } from 'vitest';
import { App } from '#core/App';
import { CommonConfig } from '#core/CommonConfig';
import { GlobalData } from '#core/GlobalData';
import { ActType } from '#data/ActType';
import { PlatformCons } from '#data/enums';
import type { Button } from '#engine/Button';
import { AlertConsts } from '#ui/alerts/AlertConsts';
import { startGame } from '#tests/driver/game';

let game: Awaited<ReturnType<typeof startGame>>;
const { platform } = CommonConfig;
afterEach(async () => {
  CommonConfig.platform = platform;
  Reflect.deleteProperty(globalThis, 'wx');
  await game.end();
});

test('the gift for the desktop is given once the platform has put the game there', async () => {
  game = await startGame({ start: { level: 20, stage: 20 } });
  await game.login();
  const { until, pass, tap, find, views } = game;
  const server = await game.server.game();
  server.switches.events.push(ActType.AddDesktop);
  const player = server.player(GlobalData.selfRoleVo.uid)!;
  const { diamonds } = player.data;
  App.ControllerManager.open('WonderfulActController', [18]);
  const warned = vi.spyOn(App.AlertManger, 'show');
  const button = 'AddDesktopMainView.buyBtn';
  await until(() => (find(button) as Button | undefined)?.enabled);
  await pass(1000);
  tap(button);
  await pass(1000);
  expect(warned).toHaveBeenCalledWith(AlertConsts.SimpleAlert, 'This only works in the mini game.');

  CommonConfig.platform = PlatformCons.QQ;
  let errMsg = 'something else';
  const saveAppToDesktop = ({ success }: { success(result: object): void }): void => success({ errMsg });
  Object.assign(globalThis, { wx: { saveAppToDesktop } });
  tap(button);
  await pass(1000);
  expect([player.data.diamonds - diamonds, views().includes('AddDesktopMainView')]).toEqual([0, true]);
  errMsg = 'saveAppToDesktop:ok';
  tap(button);
  await until(() => !views().includes('AddDesktopMainView'));
  expect(player.data.diamonds - diamonds).toBe(100);
});
