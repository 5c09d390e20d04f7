import { afterEach, expect, test } from 'vitest';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { ViewConst } from '#data/ViewConst';
import type { Component } from '#engine/Component';
import { ProtocolType as P } from '#net/ProtocolType';
import { startGame } from '#tests/driver/game';
import type { MokuGuankaView } from './MokuGuankaView';
import { MokuUtil } from './MokuUtil';
import { Operation, type PointReply } from './replies';

let game: Awaited<ReturnType<typeof startGame>> | undefined;
afterEach(async () => {
  await game?.end();
  game = undefined;
});

const strong = [502, 503, 504, 507, 511, 520].map((role) => ({ role, level: 100, tier: 5 }));
const MAP = 'MokuGuankaView';

/** From the town into the Beast Cave, with a team chosen by taps. */
async function enter() {
  const one = (game = await startGame({ start: { level: 65, stage: 60, heroes: strong, isBack: true } }));
  const server = await one.server.game();
  await one.main.onAddToStage();
  await one.login();
  await one.until(() => one.find('CityView'));
  App.ControllerManager.open('MokuController');
  await one.until(() => one.find('MokuLineupView.heroList[5]'));
  const player = server.player(GlobalData.selfRoleVo.uid)!;
  return { ...one, switches: server.switches, player };
}

test('probe', async () => {
  const { tap, until, find, pass, player } = await enter();
  await pass(500);
  for (const at of [0, 1, 2, 3, 4, 5]) {
    tap(`MokuLineupView.heroList[${at}]`);
    await pass(300);
  }
  tap('MokuLineupView.saveBtn');
  await until(() => !find('MokuLineupView'));
  console.log(player.data.lineups[17]);
  await pass(500);
  const view = find('MokuView') as any;
  console.log(view.rows.map((r: any) => r.state));
  tap('MokuView.listG[14].container');
  await until(() => find(MAP));
});
