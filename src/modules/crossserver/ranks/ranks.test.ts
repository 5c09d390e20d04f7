import { afterEach, expect, test } from 'vitest';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import type { List } from '#engine/List';
import { CommonRankType } from '#modules/battle/api';
import { startGame } from '#tests/driver/game';
import type { CommonRankItems } from './CommonRankItems';
import type { RankReply } from './replies';

let game: Awaited<ReturnType<typeof startGame>>;
afterEach(() => game.end());

test('each ranking is shown and kept under its own name, however late it comes', async () => {
  game = await startGame({ start: { level: 60, stage: 107 } });
  await game.login();
  await game.until(() => game.find('TopHeadPanel'));
  const { Guanka, Tower, ActBoss, ActBossGuild } = CommonRankType;
  const open = (...types: number[]): void => App.ControllerManager.open('CommonRankController', types);
  const known = (type: number): RankReply | undefined => GlobalData.rankCacheData[type] as RankReply | undefined;

  // Closed before its reply comes, and another one opened.
  open(Tower);
  App.ControllerManager.close('CommonRankController');
  open(Guanka);
  await game.until(() => known(Guanka));
  await game.pass(1000);
  expect([known(Tower), known(Guanka)?.rb?.f]).toEqual([undefined, '7-17']);
  const mine = (game.find('CommonRankMainView.myC') as List).children[0] as CommonRankItems;
  expect([mine.rankLb.text, mine.scoreLb.text, mine.nameLb.text]).toEqual([
    String(known(Guanka)?.rb?.e),
    '7-17',
    GlobalData.selfRoleVo.nickname,
  ]);
  const list = game.find('CommonRankMainView.cellList1') as List;
  const rows = [1, 2, 3].map((at) => list.rowAt(at) as CommonRankItems);
  expect(rows.map((row) => [row.rank3Img.visible, row.rankLb.text])).toEqual([
    [false, ''],
    [true, ''],
    [false, '4'],
  ]);
  game.tap('CommonRankMainView.win.closeBtn');
  await game.until(() => !game.views().includes('CommonRankMainView'));

  open(ActBoss, ActBossGuild);
  await game.until(() => game.views().includes('ActBossRankMainView'));
  App.ControllerManager.close('CommonRankController');
  for (const types of [[ActBossGuild, ActBoss], [ActBoss, 5], []]) {
    open(...types);
    expect(App.ControllerManager.getController('CommonRankController')).toBeNull();
  }
});
