import { ActType } from '#data/ActType';
import { BaseActivityList } from '#data/tables';
import { CLAIMED, claimsOf, itemsOf, sendItems } from '#server/game/claims';
import { done, type Deed } from '#server/game/deeds';
import { eventsOf } from '#server/game/events';
import type { EventRules, Feature } from '#server/game/feature';
import type { Player } from '#server/game/Player';

/** Goals of an event: whoever reaches one gets its reward by letter. Some begin anew once all are reached. */
export function tasks(event: number, deed: Deed): EventRules {
  const total = (player: Player): number => {
    const run = eventsOf(player).get(event);
    return run ? done(player, deed, run) : 0;
  };
  const rounds = (): number => Number(BaseActivityList.GetInfo(event)?.act_n_rounds_max) || 1;
  /** How much a round takes: its highest goal. */
  const length = (): number => Math.max(1, ...itemsOf(event).map((row) => row.act_item_condition_max));
  return {
    detail(player) {
      const rd = Math.min(rounds(), Math.floor(total(player) / length()) + 1);
      const c = total(player) - (rd - 1) * length();
      const taken = claimsOf(player, event);
      const lst = itemsOf(event).map(({ act_item_id: a }) => ({
        a,
        b: taken.filter((one) => one === a).length < rd ? 0 : CLAIMED,
        c,
      }));
      return { rd, mrd: rounds(), lst };
    },
    did(player, what) {
      if (what !== deed || !eventsOf(player).has(event)) return;
      const all = total(player);
      for (const { act_item_id: item, act_item_condition_max: target } of itemsOf(event)) {
        const reached = Math.min(rounds(), Math.floor((all - target) / length()) + 1);
        const given = claimsOf(player, event).filter((one) => one === item).length;
        for (let round = given; round < reached; round += 1) sendItems(player, event, [item]);
      }
    },
  };
}

export const monthTasks = {
  events: {
    [ActType.MonthActArena]: tasks(ActType.MonthActArena, 'arenaWin'),
    [ActType.MonthActCompose]: tasks(ActType.MonthActCompose, 'fuse'),
    [ActType.MonthActMission]: tasks(ActType.MonthActMission, 'dispatch'),
  },
} satisfies Feature;
