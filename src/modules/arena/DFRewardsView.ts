import { defineClass } from '#core/classes';
import { ProtocolType } from '#net/ProtocolType';
import { ArenaUtil } from './ArenaUtil';
import type { Band } from './HGRewardsItem';
import { MatchRewardsView } from './MatchRewardsView';
import { TRIO } from './weekPrizes';

/** What the Trio Arena gives. */
export class DFRewardsView extends MatchRewardsView {
  protected readonly skinFile = 'DFRewardsSkin';
  protected readonly state = ProtocolType.ARENACHAMPION_SHOWARENACHAMPION_DOWN;
  protected readonly arena = TRIO;
  protected get rank(): string {
    return ArenaUtil.myRank ? String(ArenaUtil.myRank) : '';
  }
  protected prizesOf({ arena_cross_prize_2 }: Band): string {
    return arena_cross_prize_2;
  }
}
defineClass('DFRewardsView', DFRewardsView);
