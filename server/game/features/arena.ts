import { FunctionType } from '#data/FunctionType';
import { ProtocolType } from '#net/ProtocolType';
import type { Rivals, SeasonWindow, SoloRewards, SoloRival, WeekClaim } from '#modules/arena/replies';
import {
  bandOf,
  claimWeek,
  contestOf,
  endSeason,
  hasNews,
  TEAM_WEEK,
  entered,
  rules,
  rankIn,
  standings,
} from '#server/game/arena/contest';
import * as solo from '#server/game/arena/solo';
import { seasonOf } from '#server/game/calendar/seasons';
import { type Feature, on } from '#server/game/feature';
import { id } from '#server/game/fields';

/** The arena in which one team fights one other. */
export const arena = {
  opensWith: FunctionType.ARENA,
  fights: { 3: solo.soloBattle },
  redPoints: {
    // The building has one for all three arenas.
    [FunctionType.ARENA]: (player) =>
      hasNews(player, player.data.arenas?.solo, rules.solo.week) ||
      hasNews(player, player.data.arenas?.trio, rules.trio.week) ||
      hasNews(player, player.data.teamArena, TEAM_WEEK),
  },
  seasonEnds: {
    day: solo.endDay,
    fortnight: (player, season) => endSeason(player, 'solo', season),
  },

  [ProtocolType.ARENACRYSTAL_SHOWARENASTATE_UP]: (_, { player }): SeasonWindow[] => {
    const { start, end } = seasonOf(player, 'fortnight');
    return [{ start_time: start, end_time: end }];
  },
  [ProtocolType.ARENACRYSTAL_SHOWARENACRYSTAL_UP]: (_, { player }) => solo.soloState(player),
  [ProtocolType.ARENACRYSTAL_SHOWARENARECORD_UP]: (_, call) => solo.soloRecords(call),
  [ProtocolType.ARENACRYSTAL_EXTRACTCHALLENGERARENA_UP]: (_, { player }): Rivals<SoloRival> => ({
    a: solo.soloRivals(player),
    b: solo.fightsToday(player),
  }),
  [ProtocolType.ARENACRYSTAL_SHOWARENAPRIZES_UP]: (_, { player }): SoloRewards => {
    const rank = rankIn(standings(player, 'solo'), player);
    return {
      histroy_rank_max: contestOf(player, 'solo')?.best || rank,
      prize_end_time: player.tomorrow,
      season_end_time: seasonOf(player, 'fortnight').end,
      prize_auto_id: bandOf(rank)?.auto_id ?? 0,
    };
  },
  [ProtocolType.ARENACRYSTAL_GETWEEKARENAPRIZE_UP]: on({ item_id: id }, ({ item_id }, { player, show }): WeekClaim => {
    show(claimWeek(player, entered(player, 'solo'), rules.solo.week, item_id));
    return { a: item_id };
  }),
} satisfies Feature;
