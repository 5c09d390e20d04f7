import { guideStep } from '#data/guideStep';
import { FunctionType } from '#data/FunctionType';
import { BaseGuideC1List } from '#data/tables';
import type { VipTimePush } from '#modules/main/screen/pushes';
import { ProtocolType } from '#net/ProtocolType';
import { arenaBadge } from '#server/game/arena/badge';
import { type Feature, on } from '#server/game/feature';
import { int } from '#server/game/fields';
import { takeDaily } from '#server/game/monthCards';
import type { Player } from '#server/game/Player';
import { beginsVipHour, beginVipStage } from '#server/game/vipStages';
import { growthRoadIcon } from './advancedRoad';
import { offerAtLogin } from './openedPacks';
import { grantLate, videoState } from './payments';
import { trialState } from './trial';
import { caveState } from './cave';

declare module '#server/game/RoleData' {
  interface RoleData {
    /** The tutorial's present was given. */
    tutorialGift?: boolean;
  }
}

/** The guide of the first days: its first step, and the steps that go by the stages. */
const FIRST_GOAL = 1011;
const BY_STAGES = 3;
/** The player has reached what the guide has led to: the client then asks how far that is. */
function goalReached({ data }: Player): boolean {
  const step = BaseGuideC1List.getInfo(guideStep(data.guide3Days, data.campaign.passed) || FIRST_GOAL);
  return step?.guide_func_type === BY_STAGES && step.act_open_id <= data.campaign.passed;
}

/** With it comes Downy, the first mage, who fills up the team for the last lesson. */
const TUTORIAL_GIFT = { g: 2000, d: 50, p: { 4: 2 }, r: { 362: 1 } };

export const login = {
  redPoints: { [FunctionType.OPENSERVICE]: goalReached },

  /** The town is there, or a new day begins in it. */
  [ProtocolType.USER_LOGINAFTER_UP]: (_, { player, push, show }) => {
    push(ProtocolType.PUSH_DOPUSHADS_DOWN, videoState(player));
    for (const state of [trialState, caveState]) push(ProtocolType.PUSH_DOPUSHFUNCSSTATE_DOWN, state(player));
    push(ProtocolType.PUSH_DOPUSHARENASTATE_DOWN, arenaBadge(player));
    push(ProtocolType.PUSH_DOPUSHADVANCED_DOWN, growthRoadIcon(player));
    const daily = takeDaily(player);
    if (daily) show(daily);
    grantLate(player);
    if (player.data.vip && !player.data.vipDays) beginVipStage(player);
    offerAtLogin(player, push);
    if (beginsVipHour(player)) push(ProtocolType.PUSH_DOPUSHVIPTIME_DOWN, { time: player.now } satisfies VipTimePush);
  },

  [ProtocolType.USER_SETGUIDE_UP]: on({ last_guide_id: int }, ({ last_guide_id }, { player }) => {
    player.data.guide = last_guide_id;
  }),

  [ProtocolType.USER_SETGUIDEC1_UP]: on({ a: int }, ({ a }, { player }) => {
    player.data.guide3Days = a;
  }),

  /** Both the last step and the skip button ask for it. */
  [ProtocolType.HERO_GUIDEGIVE_UP]: (_, { player, award }) => {
    if (player.data.tutorialGift) return;
    player.data.tutorialGift = true;
    award(TUTORIAL_GIFT);
  },
} satisfies Feature;
