import { stageName } from '#content/tables/stages';
import { BaseFormula } from '#data/BaseFormula';
import type { QuickIdleState } from '#data/BagData';
import { FunctionType } from '#data/FunctionType';
import { readReward } from '#data/PrizeParser';
import { BaseGameCheckpointList, BaseGameKeysPrizeList, BaseSceneList, type Info } from '#data/tables';
import type { BoxReply, BoxRow } from '#modules/battle/boxes/boxes';
import type { PuzzleReply } from '#modules/herosides/puzzle/HeroGameProxy';
import type { CampaignReply, IdleReply, KeyChestReply, LootReply } from '#modules/campaign/stages/ZhanYiProxy';
import { ProtocolType } from '#net/ProtocolType';
import { type Asked, type Battle, sceneReward, stageBattle } from '#server/game/battles';
import { type Call, type Feature, on } from '#server/game/feature';
import { id } from '#server/game/fields';
import { collect, hasten, settle } from '#server/game/idle';
import type { Player } from '#server/game/Player';
import { ranking } from '#server/game/ranking';
import { need } from '#server/game/Refusal';
import { CAMPAIGN_LINEUP } from './lineups';

declare module '#server/game/RoleData' {
  interface RoleData {
    /** Stages whose chests were taken. */
    chests?: number[];
    /** Puzzles that were solved, and whether the key chest was opened. */
    puzzles?: number[];
    keyChest?: boolean;
  }
}

const QUICK_IDLE = 2 * 3600;
const FREE_A_DAY = 1;
const QUICK_OPENS = 29;
const KEYS_NEEDED = 3;

function state(player: Player): IdleReply {
  const loot = settle(player);
  const { hook, start, since, counted } = player.data.campaign;
  return {
    b: hook,
    c: start,
    d: counted,
    e: since,
    f: Math.floor(loot.gold ?? 0),
    g: Math.floor(loot.exp ?? 0),
    h: Math.floor(loot.essence ?? 0),
  };
}

/** Found once the tables are there, since every answer looks for chests that are due. */
let withChests: Info<'BaseSceneList'>[] | undefined;
const chestStages = () =>
  (withChests ??= Object.values(BaseSceneList.list).filter((row) => row.scene_type === 1 && row.box_prizes));

const keysOf = ({ data: { puzzles = [] } }: Player): number =>
  puzzles.filter((puzzle) => (BaseGameCheckpointList.getInfo2(puzzle)?.get_key_num ?? 0) > 0).length;

const quickIdleFree = (player: Player): boolean =>
  player.data.campaign.passed >= QUICK_OPENS && !player.today.quickIdle;

export const chestDue = ({ data }: Player): boolean =>
  chestStages().some(({ scene_id }) => scene_id <= data.campaign.passed && !data.chests?.includes(scene_id));

function campaignBattle({ fsid }: Asked, { player }: Call): Battle {
  const { campaign: own, level } = player.data;
  const row = BaseSceneList.getInfo(fsid);
  need(row && fsid === own.hook && fsid === own.passed + 1 && level >= row.level_r);
  return stageBattle(CAMPAIGN_LINEUP, fsid, ({ won }) => {
    if (!won) return {};
    const prizes = sceneReward(fsid);
    own.passed = fsid;
    player.give(prizes);
    return { prizes };
  });
}

export const campaign = {
  fights: { 1: campaignBattle },
  ranks: { 1: (player) => ranking(player, ({ data }) => data.campaign.passed, stageName) },

  redPoints: { [FunctionType.QUICKHOOK]: quickIdleFree, [FunctionType.BATTLE_GIFT]: chestDue },

  [ProtocolType.SCENE_SHOW_UP]: (_, { player }): CampaignReply => ({
    a: player.data.campaign.passed,
    ...state(player),
    i: {},
  }),

  [ProtocolType.SCENE_HOOK_UP]: on({ hsid: id }, ({ hsid }, { player }): IdleReply => {
    const own = player.data.campaign;
    const row = BaseSceneList.getInfo(hsid);
    need(row?.scene_type === 1 && hsid <= own.passed + 1 && player.data.level >= row.level_r);
    settle(player);
    Object.assign(own, { hook: hsid, start: player.now });
    player.changed.add('main');
    return state(player);
  }),

  [ProtocolType.SCENE_HOOKGOT_UP]: (_, { player }): LootReply => {
    const { since } = player.data.campaign;
    player.did('idleLoot');
    return { d: JSON.stringify(collect(player)), c: player.now, l: since };
  },

  [ProtocolType.SCENE_SPOILS_UP]: () => ({ a: 0 }),

  [ProtocolType.SCENE_FASTAFK_UP]: (_, { player }): QuickIdleState => ({
    a: player.today.quickIdle ?? 0,
    b: player.tomorrow,
  }),

  [ProtocolType.SCENE_FASTAFKGOT_UP]: (_, { player }) => {
    need(player.data.campaign.passed >= QUICK_OPENS);
    const uses = player.today.quickIdle ?? 0;
    need(uses < (player.vip?.fast_afk_number ?? FREE_A_DAY), 'attempts');
    player.pay({ d: uses ? BaseFormula.calcfastprice(uses + 1) : 0 });
    player.countToday('quickIdle', Infinity);
    player.did('quickIdle');
    return { a: hasten(player, QUICK_IDLE) };
  },

  [ProtocolType.SCENE_SHOWSCENEBOXPRIZE_UP]: (_, { player: { data } }): BoxRow[] =>
    chestStages().map(({ scene_id }) => [
      scene_id,
      data.chests?.includes(scene_id) ? 2 : scene_id <= data.campaign.passed ? 1 : 0,
    ]),

  [ProtocolType.SCENE_GOTSCENEBOXPRIZE_UP]: on({ a: id }, ({ a }, { player, award }): BoxReply => {
    const { data } = player;
    const reward = readReward(chestStages().find(({ scene_id }) => scene_id === a)?.box_prizes);
    need(reward && a <= data.campaign.passed && !data.chests?.includes(a), 'nothing');
    (data.chests ??= []).push(a);
    award(reward);
    return { ok: 1, a };
  }),

  [ProtocolType.SMALLGAME_GETGAMECHECKPOINT_UP]: (_, { player: { data } }) => ({
    b: data.keyChest ? [1] : [],
    c: data.puzzles ?? [],
  }),

  [ProtocolType.SMALLGAME_GOTPRIZES_UP]: on({ gid: id }, ({ gid }, { player }): PuzzleReply => {
    const { data } = player;
    const puzzle = BaseGameCheckpointList.getInfo2(gid);
    need(puzzle && data.campaign.passed >= puzzle.scene_id);
    const puzzles = (data.puzzles ??= []);
    const isNew = !puzzles.includes(gid);
    if (isNew) {
      puzzles.push(gid);
      player.give(readReward(puzzle.prize) ?? {});
    }
    return { a: gid, b: isNew ? 1 : 0, c: puzzles };
  }),

  [ProtocolType.SMALLGAME_GOTUNLOCKPRIZES_UP]: on({ aiid: id }, ({ aiid }, { player, award }): KeyChestReply => {
    const reward = readReward(BaseGameKeysPrizeList.getInfo(aiid)?.prize);
    need(reward && !player.data.keyChest && keysOf(player) >= KEYS_NEEDED, 'nothing');
    player.data.keyChest = true;
    award(reward);
    return { a: keysOf(player) };
  }),
} satisfies Feature;
