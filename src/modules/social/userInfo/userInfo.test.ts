import { afterEach, expect, test } from 'vitest';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { GameEvent } from '#data/GameEvent';
import { BaseArenaRobotList } from '#data/tables';
import { ViewConst } from '#data/ViewConst';
import type { Group } from '#engine/Group';
import { ProtocolType as P } from '#net/ProtocolType';
import { startGame } from '#tests/driver/game';

let game: Awaited<ReturnType<typeof startGame>>;
afterEach(() => game?.end());

const NAME = 'BaseUserInfoController';
const isOpen = (view: string): boolean => game.views().includes(view);
const heroes = () => game.find('BaseUserInfoMainView.heroC') as Group | undefined;
async function tap(path: string): Promise<void> {
  await game.until(() => game.find(path)?.visible, path);
  await game.pass(500);
  game.tap(path);
  await game.pass(500);
}
async function look(arg: object): Promise<void> {
  App.ControllerManager.open(NAME, arg);
  await game.until(() => isOpen('BaseUserInfoMainView') && heroes()?.numChildren, 'the card');
}

test("another player's card shows their heroes, and leads to a letter, a friendship or the black list", async () => {
  game = await startGame({ start: { level: 20, stage: 20 } });
  await game.login();
  await game.until(() => game.find('TopHeadPanel'));
  const server = await game.server.game();
  const [, other] = server.neighbours.in(GlobalData.selfRoleVo.sid);
  const { id: uid, nickname } = other!.data;

  await look({ uid, view: true });
  expect([game.text('BaseUserInfoMainView.nameTxt'), game.text('BaseUserInfoMainView.idTxt')]).toEqual([
    nickname,
    `ID ${uid}`,
  ]);
  // Answers about somebody else change nothing here.
  App.MessageCenter.dispatch(P.FRIEND_APPLY_DOWN, { a: 7 }, 0);
  App.MessageCenter.dispatch(P.CHAT_ADDBLACKLIST_DOWN, { a: uid }, 190_434);
  await tap('BaseUserInfoMainView.heroC[0]');
  await game.until(() => isOpen('ComplexHeroInfoMainView'));
  App.ControllerManager.close('SimpleHeroInfoController');

  await tap('BaseUserInfoMainView.emailBtn');
  await game.until(() => game.text('EmailSendView.nameTxt') === nickname);
  await tap('EmailSendView.closeBtn');
  await game.until(() => !isOpen('EmailSendView') && isOpen('BaseUserInfoMainView'));

  server.switches.behave(P.FRIEND_APPLY_UP, { payload: { a: uid } });
  await tap('BaseUserInfoMainView.friendBtn');
  await game.until(() => !isOpen('BaseUserInfoMainView'));

  let hidden = 0;
  App.SendEvent.addEventListener(GameEvent.BLACKLIST_CHANGE, () => (hidden += 1), game);
  server.switches.behave(P.CHAT_ADDBLACKLIST_UP, { payload: { a: uid } });
  await look({ uid, view: true });
  await tap('BaseUserInfoMainView.blackBtn');
  await game.until(() => !isOpen('BaseUserInfoMainView'));
  expect([hidden, GlobalData.blockChatCacheData]).toEqual([1, [uid]]);

  // The friends who stand on a floor or in an area have cards, too.
  App.ControllerManager.open('TowerController');
  await game.until(() => isOpen('TowerMainView'));
  App.ViewManager.open(ViewConst.TowerFriendView, [{ a: uid, b: nickname, c: 502, d: 9, e: 1 }]);
  await tap('TowerFriendView.friendList[0]');
  await game.until(() => heroes()?.numChildren);
  App.ControllerManager.close(NAME);
  App.ControllerManager.close('TowerController');

  // Robots are in the tables, and nobody is asked about them.
  const robot = Object.values(BaseArenaRobotList.list)[0]!;
  await look({ uid: robot.r_uid, type: 2, isRobot: 1 });
  const power = Number(game.text('BaseUserInfoMainView.combatTxt'));
  expect([game.text('BaseUserInfoMainView.nameTxt'), power > 0]).toEqual([robot.name, true]);
  App.ControllerManager.close(NAME);
});
