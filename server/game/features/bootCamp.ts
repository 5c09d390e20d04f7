import { ActType } from '#data/ActType';
import { readReward } from '#data/PrizeParser';
import { BaseActivityMissionList, type Info } from '#data/tables';
import type { Section } from '#modules/main/screen/icons/BootCamp';
import {
  AHEAD,
  type AllClaimed,
  BOUNTIES,
  CHALLENGES,
  CHOICE,
  FIRST_PACKS,
  LAST_DAY,
  type MissionLimit,
  type MissionsDetail,
  type MissionState,
  OFFERS,
  OPEN,
  READY,
  TAKEN,
} from '#modules/tasks/bootCamp/replies';
import { ProtocolType } from '#net/ProtocolType';
import { ownDay, runBetween } from '#server/game/calendar/runs';
import { sum } from '#server/game/costs';
import { eventsOf } from '#server/game/events';
import { type Call, type Feature, on } from '#server/game/feature';
import { id, oneOf } from '#server/game/fields';
import { claimFreePack, isFree } from '#server/game/freePacks';
import { goals, progress } from '#server/game/goals';
import { boughtOf, countBought, eventOffer, needLeft, needRoom, packsOf } from '#server/game/offers';
import type { Player } from '#server/game/Player';
import { need } from '#server/game/Refusal';
import { beginGrowthRoad } from './advancedRoad';
import { chestDue } from './campaign';
import { tenDaysSection } from './tenDays';

declare module '#server/game/RoleData' {
  interface RoleData {
    /** Missions of the newcomers' camp whose reward was taken. */
    camp?: number[];
  }
}

const { TenDayChallenge, BountyMissions, NovicePreferential } = ActType;
const STAGE_BOXES = 204;

type Mission = Info<'BaseActivityMissionList'>;
const missionsOf = (types: readonly number[]): Mission[] =>
  Object.values(BaseActivityMissionList.list).filter(({ mission_type }) => types.includes(mission_type));
const limitOf = ({ mission_limit }: Mission): MissionLimit => JSON.parse(mission_limit);
const dayOf = ({ mission_params }: Mission): number => JSON.parse(mission_params).days;

/** Deeds count while the camp lasts. */
function doneOf(player: Player, type: number): number {
  const goal = goals.camp[type as keyof typeof goals.camp];
  return progress(player, goal, runBetween(player, 1, LAST_DAY));
}

function stateOf(player: Player, mission: Mission, done: number): number {
  if (player.data.camp?.includes(mission.mission_id)) return TAKEN;
  if (dayOf(mission) > ownDay(player)) return AHEAD;
  return done >= (limitOf(mission).min ?? Infinity) ? READY : OPEN;
}

const offerOf = (player: Player, mission: Mission) =>
  eventOffer(player, TenDayChallenge, mission.mission_id, limitOf(mission).limit ?? 0);

/** How often it was bought. Those to choose from share their limit. */
function soldOf(player: Player, mission: Mission): number {
  const shared =
    mission.act_spec_type === CHOICE
      ? missionsOf([OFFERS]).filter(({ act_spec_type }) => act_spec_type === CHOICE)
      : [mission];
  return shared.reduce((sold, one) => sold + boughtOf(offerOf(player, one)), 0);
}

/** Once the camp is over, nothing is left. */
function offerState(player: Player, mission: Mission, isOver: boolean): MissionState {
  const { limit = 0 } = limitOf(mission);
  const sold = isOver ? limit : soldOf(player, mission);
  const isSoldOut = sold >= limit;
  return { progress: sold, state: dayOf(mission) > ownDay(player) ? AHEAD : isSoldOut ? TAKEN : READY };
}

function statesOf(player: Player, types: readonly number[]): MissionsDetail['list'] {
  const isOver = !eventsOf(player).has(TenDayChallenge);
  const done = new Map(types.filter((type) => type !== OFFERS).map((type) => [type, doneOf(player, type)]));
  return Object.fromEntries(
    missionsOf(types).map((mission): [number, MissionState] => {
      const count = done.get(mission.mission_type);
      if (count === undefined) return [mission.mission_id, offerState(player, mission, isOver)];
      const state = stateOf(player, mission, count);
      return [mission.mission_id, { progress: count, state: isOver && state === READY ? OPEN : state }];
    }),
  );
}

const tracks = CHALLENGES.filter((type) => type !== OFFERS);
function readyOf(player: Player, types: readonly number[]): Mission[] {
  const states = statesOf(player, types);
  return missionsOf(types).filter(({ mission_id }) => states[mission_id]?.state === READY);
}
const isReady = (player: Player, types: readonly number[]): boolean => readyOf(player, types).length > 0;

function take({ player, award }: Call, missions: readonly Mission[]): void {
  need(missions.length, 'nothing');
  (player.data.camp ??= []).push(...missions.map(({ mission_id }) => mission_id));
  award(sum(missions.map((one) => readReward(one.mission_prizes) ?? {})));
}

const hasFreePack = (player: Player): boolean =>
  packsOf(player, NovicePreferential).some(({ a, b }) => b > 0 && isFree(a));

/** The camp's parts, in the order of its tabs, after the gifts of the first days, which have no tab there. */
export function campSections(player: Player): Section[] {
  const days = ownDay(player);
  const runs = eventsOf(player);
  const isOn = days <= LAST_DAY;
  const section = (act_id: number, isOpen: boolean, isDue: () => boolean): Section => {
    const a = Number(isOpen && isDue());
    return { act_id, a, b: Number(isOn ? isOpen : a), days };
  };
  return [
    { ...tenDaysSection(player), days },
    section(TenDayChallenge, runs.has(TenDayChallenge), () => isReady(player, tracks)),
    section(BountyMissions, runs.has(BountyMissions), () => isReady(player, BOUNTIES)),
    section(STAGE_BOXES, isOn, () => chestDue(player)),
    section(NovicePreferential, isOn && days >= FIRST_PACKS, () => hasFreePack(player)),
  ];
}

/** Ten days of goals, bounties and deals for somebody new. */
export const bootCamp = {
  events: {
    [TenDayChallenge]: {
      detail: (player) => ({ list: statesOf(player, CHALLENGES) }),
      isDue: (player) => isReady(player, tracks),
      sell({ player, award }, item) {
        const mission = BaseActivityMissionList.getInfo(item);
        need(mission?.mission_type === OFFERS);
        const offer = offerOf(player, mission);
        needLeft(offer);
        need(offerState(player, mission, false).state === READY, 'purchases');
        const reward = readReward(mission.mission_prizes) ?? {};
        needRoom(player, reward);
        player.pay({ d: limitOf(mission).cur_price ?? 0 });
        countBought(offer);
        award(reward);
        for (const hero of Object.keys(reward.r ?? {})) beginGrowthRoad(player, Number(hero));
      },
    },
    [BountyMissions]: {
      detail: (player) => ({ list: statesOf(player, BOUNTIES) }),
      isDue: (player) => isReady(player, BOUNTIES),
      claim: on({ aiid: id }, ({ aiid }, call) => {
        const ready = readyOf(call.player, BOUNTIES);
        take(
          call,
          ready.filter(({ mission_id }) => mission_id === aiid),
        );
        return {};
      }),
    },
    [NovicePreferential]: {
      detail: (player) => ({ lst: packsOf(player, NovicePreferential) }),
      isDue: hasFreePack,
      claim: claimFreePack(NovicePreferential),
    },
  },

  /** All that is ready in a track of the challenge. */
  [ProtocolType.ACTIVITY_ONEKEYPRIZES_UP]: on(
    { aid: oneOf(TenDayChallenge), type: oneOf(...tracks) },
    ({ aid, type }, call): AllClaimed => {
      need(eventsOf(call.player).has(aid), 'nothing');
      const missions = readyOf(call.player, [type]);
      take(call, missions);
      return { mission_ids: missions.map(({ mission_id }) => mission_id) };
    },
  ),
} satisfies Feature;
