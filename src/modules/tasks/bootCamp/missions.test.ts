import { beforeEach, expect, test, vi } from 'vitest';
import { fillTable } from '#data/tables';
import '#data/tables/activities';
import { arrangeOffers, Choice, type Offer, sortMissions } from './missions';
import { CHOICE, OFFERS } from './replies';

const offer = (mission_id: number, mission_order: number, limit: number, act_spec_type = 0) => ({
  ...{ mission_id, mission_order, act_spec_type, mission_type: OFFERS },
  ...{ mission_limit: JSON.stringify({ limit }), mission_params: '{"days":1}' },
});
beforeEach(() =>
  fillTable('BaseActivityMissionList', [
    { mission_id: 1, mission_type: 1, mission_limit: '{"min":', mission_params: '{"days":3}' },
    offer(11, 2, 1),
    offer(12, 1, 3),
    offer(13, 4, 2),
    offer(14, 0, 1, CHOICE),
    offer(15, 0, 1, CHOICE),
  ]),
);
const idsOf = (offers: Offer[]) => offers.map(({ mission_id }) => mission_id);

test('a goal that can not be read, or that no table knows, stops no others', () => {
  vi.spyOn(console, 'error').mockReturnValue(undefined);
  const list = { 99: { progress: 1, state: 1 }, 12: { progress: 0, state: 1 }, 1: { progress: 7, state: 0 } };
  const [goals, offers] = sortMissions({ list }, [1, OFFERS]);
  expect(goals?.map(({ limit, day, progress }) => [limit, day, progress])).toEqual([[{}, 3, 7]]);
  expect(idsOf(offers ?? [])).toEqual([12]);
});

test('the choice stands first and what is sold out last, and what is bought stays known', () => {
  const list = Object.fromEntries([11, 12, 13, 14, 15].map((id) => [id, { progress: Number(id === 11), state: 1 }]));
  const [missions = []] = sortMissions({ list }, [OFFERS]);
  const offers = arrangeOffers(missions);
  expect(idsOf(offers)).toEqual([[14, 15], 12, 13, 11]);
  for (const one of missions) if (one.isChoice) one.progress += 1;
  expect([offers[0] instanceof Choice && offers[0].left, list[14]?.progress]).toEqual([0, 1]);
});
