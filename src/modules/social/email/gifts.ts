/*
 * Parses a letter's reward and sorts it by descending rank: diamonds count 12, gold 11, and other
 * prizes their quality, so quality 5 follows both.
 */
import { SortType } from '#data/enums';
import { PrizeParser, type Reward } from '#data/PrizeParser';
import type { PrizeVo } from '#data/PrizeVo';

const [DIAMONDS, GOLD] = [12, 11];

const valueOf = ({ sort, quality }: PrizeVo): number =>
  sort === SortType.Diamond ? DIAMONDS : sort === SortType.Gold ? GOLD : quality;

/** What a letter brings, the best first. */
export const giftsOf = (reward: Reward): PrizeVo[] =>
  PrizeParser.parse(reward).sort((one, other) => valueOf(other) - valueOf(one));
