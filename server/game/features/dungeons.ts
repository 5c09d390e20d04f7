import { FunctionType } from '#data/FunctionType';
import { BaseCopyDeployList, BaseSceneList } from '#data/tables';
import type { Attempts, DoorState, DungeonReply } from '#modules/campaign/dungeons/replies';
import { ProtocolType } from '#net/ProtocolType';
import { type Asked, type Battle, sceneReward, stageBattle } from '#server/game/battles';
import { readPrice, times } from '#server/game/costs';
import { type Call, type Feature, on } from '#server/game/feature';
import { amount, id, oneOf } from '#server/game/fields';
import type { Player } from '#server/game/Player';
import { need } from '#server/game/Refusal';

declare module '#server/game/RoleData' {
  interface RoleData {
    /** Stages of the daily dungeons that were beaten, and can be swept. */
    dungeons?: number[];
  }
}

const LINEUP = 5;
const RUNS_A_DAY = 2;
const DOORS = [1, 2, 3];
const door = oneOf(1, 2, 3);

const bought = (player: Player, type: number): number => player.today[`dungeonBought${type}`] ?? 0;
const runsOf = (player: Player, type: number): number => RUNS_A_DAY + bought(player, type);
const runsLeft = (player: Player, type: number): number => runsOf(player, type) - (player.today[`dungeon${type}`] ?? 0);

const attempts = (player: Player, type: number): Attempts => ({
  a: runsOf(player, type),
  b: runsLeft(player, type),
  c: Math.max(0, (player.vip?.copy_buy_limit ?? 0) - bought(player, type)),
  d: type,
});

/** A stage's type in the tables is one more than its dungeon's number. */
const stagesOf = (type: number) => Object.values(BaseSceneList.list).filter((row) => row.scene_type === type + 1);

function needStage({ data }: Player, type: number, scene: number): void {
  const dungeon = BaseCopyDeployList.getInfo(type);
  const stage = BaseSceneList.getInfo(scene);
  need(dungeon && data.level >= dungeon.level_limit);
  need(stage?.scene_type === type + 1 && data.level >= stage.level_r);
}

function dungeonBattle({ fsid, act_copy_ty: type }: Asked, { player }: Call): Battle {
  needStage(player, type, fsid);
  need(runsLeft(player, type) > 0, 'attempts');
  return stageBattle(LINEUP, fsid, ({ won }) => {
    if (!won) return { able_times: runsLeft(player, type) };
    player.countToday(`dungeon${type}`, runsOf(player, type));
    const beaten = (player.data.dungeons ??= []);
    if (!beaten.includes(fsid)) beaten.push(fsid);
    const prizes = sceneReward(fsid);
    player.give(prizes);
    return { prizes, able_times: runsLeft(player, type) };
  });
}

const isOpen = (player: Player, type: number): boolean =>
  runsLeft(player, type) > 0 && player.data.level >= (BaseCopyDeployList.getInfo(type)?.level_limit ?? 0);

const dungeonOpen = (player: Player): boolean => DOORS.some((type) => isOpen(player, type));

export const dungeons = {
  fights: { 2: dungeonBattle },

  redPoints: { [FunctionType.EVENTRAID]: dungeonOpen },

  [ProtocolType.ACTIVITYCOPY_DISPLAYCOPYDETAILS_UP]: on({ type: door }, ({ type }, { player }): DungeonReply => ({
    ...attempts(player, type),
    e: player.tomorrow,
    f: stagesOf(type).map(({ scene_id }) => ({ a: scene_id, b: player.data.dungeons?.includes(scene_id) ? 1 : 0 })),
  })),

  [ProtocolType.ACTIVITYCOPY_BUYTIMESCOPY_UP]: on({ type: door, num: amount }, ({ type, num }, { player }) => {
    need(num <= attempts(player, type).c, 'purchases');
    player.pay(times(readPrice(BaseCopyDeployList.getInfo(type)?.price_times), num));
    player.countToday(`dungeonBought${type}`, Infinity, num);
    return attempts(player, type);
  }),

  [ProtocolType.ACTIVITYCOPY_SHOWCOPYLIMIT_UP]: (_, { player }): DoorState[] =>
    DOORS.map((type) => ({ a: type, b: Number(isOpen(player, type)) })),

  [ProtocolType.ACTIVITYCOPY_SWEEP_UP]: on({ a: id, b: door }, ({ a: scene, b: type }, { player, award }) => {
    needStage(player, type, scene);
    need(player.data.dungeons?.includes(scene));
    player.countToday(`dungeon${type}`, runsOf(player, type));
    player.did('dungeonFight');
    player.did('dungeonWin');
    const reward = sceneReward(scene);
    award(reward);
    return { a: type };
  }),
} satisfies Feature;
