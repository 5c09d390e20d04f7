import { defineClass } from '#core/classes';
import { ProtocolType } from '#net/ProtocolType';
import { ArenaUtil } from './ArenaUtil';
import { DFRewardWeekItem } from './DFRewardWeekItem';
import type { Band } from './HGRewardsItem';
import { MatchRewardsView } from './MatchRewardsView';
import type { WeekRecord } from './replies';
import type { Told } from './screens';
import { TRIO } from './weekPrizes';

type Trio = Told['dfRewardsView'];

/** What the Trio Arena gives. */
export class DFRewardsView extends MatchRewardsView implements Trio {
  protected readonly skinFile = 'DFRewardsSkin';
  protected readonly state = ProtocolType.ARENACHAMPION_SHOWARENACHAMPION_DOWN;
  protected readonly arena = TRIO;
  protected readonly weekRow = DFRewardWeekItem;
  protected get week(): WeekRecord | null {
    return ArenaUtil.weekDFPrizeData;
  }
  protected get rank(): string {
    return ArenaUtil.myRank ? String(ArenaUtil.myRank) : '';
  }
  protected prizesOf({ arena_cross_prize_2 }: Band): string {
    return arena_cross_prize_2;
  }
}
defineClass('DFRewardsView', DFRewardsView);
