import { afterEach, expect, test, vi } from 'vitest';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { ActType } from '#data/ActType';
import type { Group } from '#engine/Group';
import { TouchEvent } from '#engine/touch';
import { ProtocolType as P } from '#net/ProtocolType';
import { startGame } from '#tests/driver/game';
import type { FridayActBossPanel } from './FridayActBossPanel';

const [DAY, FIRECRACKER, LIMITED] = [86_400, 31, 1];
const PANEL = 'FridayActBossPanel';
const FIGHT = `${PANEL}.fightBtn0`;

let game: Awaited<ReturnType<typeof startGame>>;
afterEach(async () => {
  vi.restoreAllMocks();
  await game.end();
});

/** Before the event's bosses, with this many firecrackers and no luck. */
async function visit(firecrackers: number) {
  vi.spyOn(Math, 'random').mockReturnValue(0.9);
  game = await startGame({ start: { level: 40, stage: 40, rewards: { p: { [FIRECRACKER]: firecrackers } } } });
  await game.login();
  // Whoever has heard of the event isn't greeted with it.
  GlobalData.setLocalItem(`${GlobalData.selfRoleVo.uid}SnowChallengeIsShow`, 'true');
  const server = await game.server.game();
  const player = server.player(GlobalData.selfRoleVo.uid)!;
  player.data.created -= 35 * DAY;
  const sent: unknown[] = [];
  const send = App.Socket.send.bind(App.Socket);
  vi.spyOn(App.Socket, 'send').mockImplementation((map) => {
    const { c, acttack_time } = map as { c: number; acttack_time: number };
    if (c === P.ACTIVITYBOSS_ACTNEWBOSSATTACK_UP) sent.push(acttack_time);
    send(map);
  });
  await game.pass(1500);
  App.ControllerManager.open('WonderfulActController', [LIMITED, ActType.FridayActNewBoss]);
  await game.until(() => game.find(`${PANEL}.cellList1[2][0]`)?.stage);
  await game.pass(500);
  return { player, server, sent, held: () => player.count('p', FIRECRACKER) };
}
const face = async (kind = 1): Promise<void> => {
  game.tap(`${PANEL}.cellList1[${kind - 1}][0].fightBtn`);
  await game.until(() => game.find(FIGHT)?.stage);
  await game.pass(500);
};
const strike = async (times: number): Promise<void> => {
  for (let one = 0; one < times; one += 1) {
    game.tap(FIGHT);
    // oxlint-disable-next-line no-await-in-loop -- one after the other
    await game.pass(400);
  }
};
const left = () => game.text(`${PANEL}.ownerResNumtxt0`);
const health = () => game.text(`${PANEL}.hpGroup`);

test('each firecracker is paid once, whenever the answer comes', async () => {
  const { sent, held, server } = await visit(40);
  const { until, pass, tap } = game;
  await face();
  await strike(2);
  expect([left(), health(), held(), sent]).toEqual(['38', '50%', 40, []]);
  await until(() => held() === 38);
  await pass(1500);
  expect([sent, left(), health()]).toEqual([[2], '38', '50%']);

  // What is thrown while an answer is awaited goes out after it, alone.
  server.switches.behave(P.ACTIVITYBOSS_ACTNEWBOSSATTACK_UP, { delay: 300 });
  await strike(1);
  await pass(1000);
  expect(sent).toEqual([2, 1]);
  server.switches.behave(P.ACTIVITYBOSS_ACTNEWBOSSATTACK_UP, null);
  await strike(1);
  expect(health()).toBe('0%');
  await until(() => held() === 36);
  await until(() => game.find(`${PANEL}.fightG`)?.visible === false);
  expect([sent, left()]).toEqual([[2, 1, 1], '36']);

  // The chest opens by a tap, and the next boss comes.
  tap(`${PANEL}.bosspos[0]`);
  await until(() => game.find('CommonPrizeView.confirmBtn'));
  await pass(600);
  tap('CommonPrizeView.confirmBtn');
  await until(() => health() === '100%');
  expect(game.text(`${PANEL}.titleTxt`)).toContain('Stage 2');

  // Whoever closes the window a moment after the last one has thrown it, too.
  await pass(500);
  await strike(1);
  App.ControllerManager.close('WonderfulActController');
  await until(() => held() === 35);
  await pass(2000);
  expect(sent).toEqual([2, 1, 1, 1]);
});

test('a refused batch is forgotten, and the boss shown as he is', async () => {
  const { player, sent, held, server } = await visit(3);
  server.switches.behave(P.ACTIVITYBOSS_ACTNEWBOSSATTACK_UP, { refuse: 30_001, times: 1 });
  const { pass, until, tap } = game;
  await face();
  await strike(3);
  // More than there are can't be thrown.
  await strike(1);
  expect(left()).toBe('0');
  await until(() => health() === '100%');
  await pass(3000);
  expect([sent, held(), left()]).toEqual([[3], 3, '3']);

  // A finger that stays down throws three in a second, until it leaves.
  player.give({ p: { [FIRECRACKER]: 50 } });
  App.BagData.req10207();
  await until(() => left() === '53');
  const button = game.find(FIGHT)!;
  button.dispatchEvent(new TouchEvent(TouchEvent.BEGIN, 1, 0, 0));
  await pass(900);
  button.dispatchEvent(new TouchEvent(TouchEvent.RELEASE_OUTSIDE, 1, 0, 0));
  await pass(600);
  expect(left()).toBe('50');
  tap(`${PANEL}.backBtn`);
  await until(() => held() === 50);
  expect([(game.find(`${PANEL}.listGroup`) as Group).visible, sent]).toEqual([true, [3, 3]]);
});

test('an answer that comes late belongs to its own boss', async () => {
  const { server, held } = await visit(20);
  const { pass, until, tap, find } = game;
  await face();
  await strike(4);
  server.switches.behave(P.ACTIVITYBOSS_ACTNEWBOSSATTACK_UP, { delay: 150, times: 1 });
  tap(`${PANEL}.backBtn`);
  await pass(100);
  await face(2);
  await strike(1);
  expect(health()).toBe('75%');
  await until(() => held() === 15);
  const panel = find(PANEL) as FridayActBossPanel;
  await until(() => panel.detailData.get(1)?.mBossHp === 0);
  expect([health(), find(`${PANEL}.fightG`)?.visible]).toEqual(['75%', true]);
  // The first one has fallen meanwhile.
  tap(`${PANEL}.backBtn`);
  await pass(100);
  await face();
  expect([health(), find(`${PANEL}.fightG`)?.visible]).toEqual(['0%', false]);
});
