import { ActType } from '#data/ActType';
import { readReward } from '#data/PrizeParser';
import { BaseActivityItemsList, BaseActivityList } from '#data/tables';
import { CLAIMABLE, claimable, claimsOf } from '#server/game/claims';
import { done, type Deed } from '#server/game/deeds';
import { eventsOf } from '#server/game/events';
import type { EventRules, Feature } from '#server/game/feature';
import type { Player } from '#server/game/Player';

const REWARD = 414253;

/** Goals of an event: whoever reaches one gets its reward by letter. */
export function tasks(event: number, deed: Deed): EventRules {
  const progress = (player: Player): number => {
    const run = eventsOf(player).get(event);
    return run ? done(player, deed, run) : 0;
  };
  const goals = (player: Player) => claimable(player, event, (target) => progress(player) >= target);
  return {
    detail: (player) => ({ lst: goals(player).map((goal) => ({ ...goal, c: progress(player) })) }),
    did(player, what) {
      if (what !== deed || !eventsOf(player).has(event)) return;
      for (const { a, b } of goals(player)) {
        if (b !== CLAIMABLE) continue;
        claimsOf(player, event).push(a);
        const gifts = readReward(BaseActivityItemsList.getInfo(a)?.act_item_prizes ?? '') ?? {};
        player.mail({ title: Number(BaseActivityList.GetInfo(event)?.act_name), text: REWARD, gifts });
      }
    },
  };
}

export const monthTasks: Feature = {
  events: {
    [ActType.MonthActArena]: tasks(ActType.MonthActArena, 'arenaWin'),
    [ActType.MonthActCompose]: tasks(ActType.MonthActCompose, 'fuse'),
    [ActType.MonthActMission]: tasks(ActType.MonthActMission, 'dispatch'),
  },
};
