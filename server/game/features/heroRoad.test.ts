import { expect, it } from 'vitest';
import { EVENT_TASK, type TaskRow } from '#modules/tasks/heroRoad/replies';
import { ProtocolType as P } from '#net/ProtocolType';
import { DAY } from '#server/days';
import { goals } from '#server/game/goals';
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

  expect(claim(CHEST, 2)).toBe(NOTHING);
  for (const deed of Object.values(goals.heroRoad)) if (deed) role.did(deed, 80);
  // All at once, with those that follow in their chains.
  claim([]);
  expect(detail().d).toBeGreaterThanOrEqual(detail().c.act_item_condition_max * 1.1);
  // Nothing is asked that can't be done yet, and events have their own weeks.
  expect(detail().lst.filter(({ p_id, state }: TaskRow) => p_id !== EVENT_TASK && state !== 2)).toEqual([]);
  expect([claim(CHEST, 2).aiid, claim(CHEST, 2), detail().e, role.data.bag.p[30_061]]).toEqual([
    [CHEST],
    NOTHING,
    1,
    1,
  ]);
});
