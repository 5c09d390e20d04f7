import { reportFailure } from '#engine/events';
import { ResType } from './enums';
import { PrizeVo } from './PrizeVo';
import { BaseAvatarList } from './tables/heroes';

type Counts = Record<string, number>;

/** Rewards as the server sends them and tables hold them: amounts, and ids with their counts. */
export interface RewardMap {
  /** Avatars. */
  a?: number[];
  /** Experience. */
  e?: number;
  /** VIP experience. */
  x?: number;
  /** Gold. */
  g?: number;
  /** Diamonds. */
  d?: number;
  /** Equipment. */
  i?: Counts;
  /** Fragments. */
  c?: Counts;
  /** Heroes. */
  r?: Counts;
  /** Props. */
  p?: Counts;
  /** Artifacts. */
  s?: Counts;
}
export type Reward = RewardMap | string | number | null | undefined;

const amounts = {
  e: [ResType.Exp, 1],
  x: [ResType.VipExp, 1],
  g: [ResType.Gold, 3],
  d: [ResType.Diamond, 2],
} as const;

const idMaps = [
  ['i', ResType.Equipment],
  ['c', ResType.Fragment],
  ['r', ResType.Hero],
  ['p', ResType.Prop],
  ['s', ResType.Artifact],
] as const;

/** The map of a reward. Text that can't be read is reported and counts as none. */
export function readReward(reward: Reward): RewardMap | null {
  if (!reward || reward === '0') return null;
  if (typeof reward === 'object') return reward;
  try {
    const map: unknown = JSON.parse(String(reward));
    return map && typeof map === 'object' ? map : null;
  } catch (error) {
    reportFailure(error);
    return null;
  }
}

function entry(type: number, id: string | number, num: number): PrizeVo {
  return new PrizeVo(type, parseInt(String(id), 10), num);
}

function entriesOf(reward: Reward, order: readonly (keyof typeof amounts)[]): PrizeVo[] {
  const map = readReward(reward);
  if (!map) return [];
  const prizes = (Array.isArray(map.a) ? map.a : [])
    .filter((id) => BaseAvatarList.getInfo(id)?.avatar_type_id === 2)
    .map((id) => entry(ResType.Avatar, id, 0));
  for (const key of order) {
    const amount: unknown = map[key];
    // Not converted: callers hand a list with a 0 to have only the icon shown.
    if (amount && amount !== '0') prizes.push(entry(amounts[key][0], amounts[key][1], amount as number));
  }
  for (const [key, type] of idMaps)
    for (const [id, num] of Object.entries(map[key] ?? {})) prizes.push(entry(type, id, Number(num)));
  return prizes;
}

/** Makes the rewards' entries for lists, cells and tips. */
export class PrizeParser {
  /** In the order of lists: by kind, then lower quality, then more stars. */
  static parse(reward: Reward): PrizeVo[] {
    return entriesOf(reward, ['e', 'x', 'g', 'd']).sort(
      (a, b) => (a.sort ?? 0) - (b.sort ?? 0) || a.quality - b.quality || b.star - a.star,
    );
  }

  /** In the order of the reward itself. */
  static parse0(reward: Reward): PrizeVo[] {
    return entriesOf(reward, ['e', 'x', 'd', 'g']);
  }
}
