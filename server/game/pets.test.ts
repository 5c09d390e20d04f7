import { expect, it } from 'vitest';
import { ProtocolType as P } from '#net/ProtocolType';
import { petBonus } from '#data/PetData';
import { play } from './testPlayer';

const RICH = { g: 1e9, p: { 19: 100_000, 20: 100_000, 52: 60 } };

function enter(level = 30) {
  const { player, game } = play({ level, rewards: RICH, heroes: [502] });
  const wake = (chariot_id: unknown) => player.ask(P.CHARIOT_ACTIVATECHARIOT_UP, { chariot_id });
  const step = (operate_type: number, upgrade_type: number, place_id?: number) =>
    player.ask(P.CHARIOT_UPGRADECHARIOT_UP, { chariot_id: 2, operate_type, upgrade_type, place_id });
  const raise = (levels: number) => Array.from({ length: levels }, () => step(1, 1).f).at(-1);
  return { player, game, wake, step, raise };
}

it('wakes each pet once, for its bells, and none for young players', () => {
  const { player, wake, step } = enter();
  expect([step(1, 1), wake(3), wake(7), wake(2), wake(2)]).toEqual([30001, 190184, 30001, { a: 2 }, 30001]);
  expect(player.role.count('p', 52)).toBe(30);
  // The first pet's bells are a present, once.
  for (const _ of [1, 2]) player.ask(P.CHARIOT_SHOWCHARIOT_UP);
  expect(player.role.count('p', 51)).toBe(30);
  const young = enter(29);
  young.player.ask(P.CHARIOT_SHOWCHARIOT_UP);
  expect([young.wake(2), young.player.role.count('p', 51)]).toEqual([30001, 0]);
});

it('lets pets grow by the rules of their tables, and gives all of it back', () => {
  const { player, wake, step, raise } = enter();
  wake(2);
  const { gold, bag } = structuredClone(player.role.data);
  expect([step(1, 2), step(2, 1), step(3, 1, 1), raise(29)]).toEqual([30001, 30001, 30001, 30]);
  expect([step(1, 1), step(1, 2)]).toEqual([30001, { b: 1, c: 2, d: 2, f: 30 }]);
  // The second tier opens the first passive skill; the active one follows the pet.
  expect([step(3, 1, 1).b, step(3, 1, 2), step(3, 1), step(2, 1).b, step(2, 2)]).toEqual([2, 30001, 30001, 2, 30001]);
  expect(player.ask(P.CHARIOT_SHOWCHARIOT_UP)).toEqual([{ a: 2, b: 30, c: 2, d: [{ a1: 1, b1: 2 }], e: 2, g: 1 }]);
  expect(petBonus(player.role.data.pets)).toEqual([120, 780]);

  raise(30);
  step(1, 2);
  raise(30);
  step(1, 2);
  expect([raise(30), step(1, 1), step(1, 2)]).toEqual([120, 30001, 30001]);
  for (let level = 2; level < 120; level += 1) step(2, 1);
  expect([step(2, 1), step(2, 2).b, step(2, 2), step(2, 1).b]).toEqual([30001, 2, 30001, 2]);

  const reset = () => player.ask(P.CHARIOT_RESETCHARIOT_UP, { chariot_id: 2 });
  expect(reset()).toMatchObject({ b: 1, c: 19, e: 20 });
  expect([reset(), player.role.data.gold]).toEqual([21710, gold]);
  expect(player.role.data.bag.p).toMatchObject({ 19: bag.p[19]! + 60, 20: bag.p[20]! + 10 });
});

it('sends a pet into the fight with its team', () => {
  const { player, wake } = enter();
  wake(2);
  const [hero] = Object.keys(player.role.data.heroes);
  player.ask(P.HERO_EMBATTLE_UP, { ty: 1, urids: `${hero}_0_0_0_0_0`, chariot_ids: '2' });
  const { frs } = player.ask(P.SCENE_FIGHT_UP, { ty: 1, fsid: 1 });
  expect(frs.find(([, , place]: number[]) => place === 13)).toBeDefined();
});
