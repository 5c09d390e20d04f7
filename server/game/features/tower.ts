import { FunctionType } from '#data/FunctionType';
import { readReward } from '#data/PrizeParser';
import { BaseLastTowerList, BaseLastTowerPrizesList, BaseSceneList } from '#data/tables';
import { ProtocolType } from '#net/ProtocolType';
import { type Asked, type Battle, sceneReward, stageBattle } from '#server/game/battles';
import { type Call, type Feature, on } from '#server/game/feature';
import { amount, id, oneOf } from '#server/game/fields';
import type { Player } from '#server/game/Player';
import { need } from '#server/game/Refusal';
import { needOpen } from '#server/game/unlocks';

interface Passed {
  role: number;
  at: number;
}

declare module '#server/game/RoleData' {
  interface RoleData {
    tower?: { passed: number; keys: number; keysAt: number; prizes: number[]; rankPrizes: number[] };
  }
}
declare module '#server/store' {
  interface Sections {
    /** Who was first on each floor of a world's tower. */
    [tower: `tower/${number}`]: Record<number, Passed[]>;
  }
}

const LINEUP = 6;
/** The tower's scenes follow this number. */
export const BEFORE_FIRST_FLOOR = 20000;
const KEYS = 10;
/** A key comes back each hour while some are missing. Only a lost fight costs one. */
const KEY_EVERY = 3600;
const REMEMBERED = 10;

function towerOf(player: Player) {
  const { now, data } = player;
  const tower = (data.tower ??= { passed: 0, keys: KEYS, keysAt: now, prizes: [], rankPrizes: [] });
  const back = Math.floor((now - tower.keysAt) / KEY_EVERY);
  if (tower.keys >= KEYS) tower.keysAt = now;
  else if (back > 0) {
    tower.keysAt += back * KEY_EVERY;
    tower.keys = Math.min(KEYS, tower.keys + back);
  }
  return tower;
}

const isPassed = (player: Player, scene: number): boolean => scene - BEFORE_FIRST_FLOOR <= towerOf(player).passed;

function remember({ game, data, now }: Player, floor: number): void {
  const name = `tower/${data.world}` as const;
  const floors = game.store.get(name) ?? {};
  const first = (floors[floor] ??= []);
  if (first.length < REMEMBERED) first.push({ role: data.id, at: now });
  game.store.set(name, floors);
}

const firstOn = ({ game, data }: Player, scene: number) =>
  (game.store.get(`tower/${data.world}`)?.[scene - BEFORE_FIRST_FLOOR] ?? []).flatMap(({ role, at }, rank) => {
    const other = game.player(role)?.data;
    return other ? [{ b: other.nickname, c: other.level, d: other.avatar, f: at, g: rank + 1 }] : [];
  });

function towerBattle({ fsid }: Asked, { player }: Call): Battle {
  needOpen(player, FunctionType.TOWER);
  const tower = towerOf(player);
  const floor = fsid - BEFORE_FIRST_FLOOR;
  need(floor === tower.passed + 1 && tower.keys > 0);
  return stageBattle(LINEUP, fsid, ({ won }) => {
    const is_last = BaseSceneList.getInfo(fsid + 1) ? 0 : 1;
    if (!won) {
      tower.keys -= 1;
      return { is_last };
    }
    tower.passed = floor;
    remember(player, floor);
    const prizes = sceneReward(fsid);
    player.give(prizes);
    return { is_last, prizes };
  });
}

const floorPrizes = (player: Player) => {
  const { prizes } = towerOf(player);
  return Object.values(BaseLastTowerPrizesList.list).map(({ scene_id }) => ({
    a: scene_id,
    b: prizes.includes(scene_id) ? 2 : isPassed(player, scene_id) ? 1 : 0,
  }));
};

const rankPrizes = (player: Player) => {
  const { rankPrizes: taken } = towerOf(player);
  return Object.values(BaseLastTowerPrizesList.list1).map(({ scene_id }) => {
    const [l] = firstOn(player, scene_id);
    return { a: scene_id, b: taken.includes(scene_id) ? 2 : isPassed(player, scene_id) ? 1 : 0, ...(l && { l }) };
  });
};

const towerDue = (player: Player): boolean => floorPrizes(player).some(({ b }) => b === 1);

const kind = oneOf(0, 1);

export const tower: Feature = {
  fights: { 4: towerBattle },

  redPoints: { [FunctionType.TOWER]: towerDue },

  [ProtocolType.TOWER_SHOW_UP]: (_, { player }) => {
    const { passed } = towerOf(player);
    return { a: passed, b: passed + 1, c: Number(rankPrizes(player).some(({ b }) => b === 1)) };
  },

  [ProtocolType.TOWER_SCENESHOW_UP]: on({ scene_id: id }, ({ scene_id }) => ({ a: scene_id, b: [] })),

  [ProtocolType.TOWER_BUYPOWER_UP]: on({ num: amount }, ({ num }, { player }) => {
    const price = readReward(BaseLastTowerList.getInfo(1)?.price)?.d ?? 0;
    player.pay({ d: price * num });
    const own = towerOf(player);
    own.keys += num;
    return { a: true, b: own.keys };
  }),

  [ProtocolType.TOWER_GETPOWERANDCOUNTDOWN_UP]: (_, { player }) => {
    const { keys, keysAt } = towerOf(player);
    return { a: keys, b: keys < KEYS ? keysAt + KEY_EVERY : 0 };
  },

  [ProtocolType.TOWER_PRIZESSHOW_UP]: on({ type: kind }, ({ type }, { player }) =>
    type ? rankPrizes(player) : floorPrizes(player),
  ),

  [ProtocolType.TOWER_GETPRIZES_UP]: on({ type: kind, scene_id: id }, ({ type, scene_id }, { player, show }) => {
    const own = towerOf(player);
    const taken = type ? own.rankPrizes : own.prizes;
    const row = (type ? BaseLastTowerPrizesList.list1 : BaseLastTowerPrizesList.list)[scene_id];
    need(row && isPassed(player, scene_id) && !taken.includes(scene_id), 'nothing');
    taken.push(scene_id);
    const reward = readReward(row.prizes) ?? {};
    player.give(reward);
    show(reward);
    return { a: scene_id, b: 2 };
  }),

  [ProtocolType.TOWER_GETPRIZESONEKEY_UP]: (_, { player }) => {
    const due = floorPrizes(player).filter(({ b }) => b === 1);
    need(due.length > 0, 'nothing');
    for (const { a } of due) {
      towerOf(player).prizes.push(a);
      player.give(readReward(BaseLastTowerPrizesList.list[a]?.prizes) ?? {});
    }
    return floorPrizes(player);
  },

  [ProtocolType.TOWER_GETPASSEDRANK_UP]: on({ scene_id: id }, ({ scene_id }, { player }) => ({
    list: firstOn(player, scene_id),
  })),
};
