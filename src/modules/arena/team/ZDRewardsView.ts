/*
 * Sets up the shared rewards window for the Team Arena, with its own skin, state message and prize
 * column.
 */
import { defineClass } from '#core/classes';
import { ArenaUtil, MatchRewardsView, TEAM } from '#modules/arena/api';
import type { Band } from '#modules/arena/HGRewardsItem';
import { ProtocolType } from '#net/ProtocolType';

/** What the Team Arena gives. */
export class ZDRewardsView extends MatchRewardsView {
  protected readonly skinFile = 'ZDRewardsSkin';
  protected readonly state = ProtocolType.ARENATEAM_SHOWARENATEAM_DOWN;
  protected readonly arena = TEAM;
  protected override readonly firstTab = 1;
  /**
   * Shows "0" until the team is submitted and the season's state has come, since either may be
   * missing.
   */
  protected get rank(): string {
    const { isSubmit, zuduiShowData: state } = ArenaUtil;
    return isSubmit && state ? String(state.b) : '0';
  }
  protected prizesOf({ arena_cross_team_prize }: Band): string {
    return arena_cross_team_prize;
  }
}
defineClass('ZDRewardsView', ZDRewardsView);
