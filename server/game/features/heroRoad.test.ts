import { expect, it } from 'vitest';
import type { TaskRow } from '#modules/tasks/heroRoad/replies';
import { ProtocolType as P } from '#net/ProtocolType';
import { DAY } from '#server/days';
import { play } from '#server/game/testPlayer';

const [aid, CHEST, NOTHING] = [913, 91_301, 21710];

it('pays for deeds along the road, each once, and with all the points for the chest', () => {
  const { player, pass } = play({ level: 40 });
  const { role } = player;
  const detail = () => player.ask(P.ACTIVITY_DETAIL_UP, { aid });
  const task = (kind: number): TaskRow => detail().lst.find(({ p_id }: TaskRow) => p_id === kind);
  const claim = (id: unknown, type = 1) => player.ask(P.ACTIVITY_GOTPRIZES_UP, { aid, type, id });
  role.did('market', 3);
  pass(14 * DAY);
  // What was done before doesn't count.
  expect([task(201).done, claim(2011)]).toEqual([0, NOTHING]);
  role.did('market', 2);
  expect(player.last(P.PUSH_DOPUSHACTSTATE_DOWN)).toBeUndefined();
  role.did('market', 2);
  expect(player.last(P.PUSH_DOPUSHACTSTATE_DOWN)).toMatchObject([{ act_id: aid }]);
  expect(task(201)).toMatchObject({ id: 2011, done: 3, progress: 100, state: 1 });
  const { diamonds } = role.data;
  expect([claim([2011, 2012]), claim([2011, 2011]).pid, claim(2011)]).toEqual([NOTHING, [201], NOTHING]);
  expect([role.data.diamonds - diamonds, detail().d, task(201).id]).toEqual([10, 10, 2012]);

  role.did('market', 30);
  role.did('trialWin', 60);
  role.did('arenaFight', 60);
  role.did('arenaWin', 60);
  role.did('guildTech', 30);
  for (let step = 0; step < 3; step += 1) {
    expect(claim(CHEST, 2)).toBe(NOTHING);
    claim(detail().lst.flatMap(({ id, state }: TaskRow) => (state === 1 ? [id] : [])));
  }
  expect([detail().d, task(201)]).toMatchObject([300, { id: 2013, state: 2 }]);
  expect([claim(CHEST, 2).aiid, claim(CHEST, 2), detail().e, role.data.bag.p[30_061]]).toEqual([
    [CHEST],
    NOTHING,
    1,
    1,
  ]);
});
