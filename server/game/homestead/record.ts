import { HomesteadType as Type } from '#data/HomesteadType';
import type { Building, HomesteadReply, PacksReply } from '#modules/homestead/replies';
import type { Player } from '#server/game/Player';
import { energyOf, factoryOf } from './factory';
import { buildingsOf, homesteadOf } from './state';

/** The levels of the war room that open the wild areas. */
const areas = [1, 4, 7, 10, 13, 16, 18];
/** Packs of each kind on a day. */
export const PACKS_A_DAY = 10;
export const packs = { 1: 'homesteadCrystal', 2: 'homesteadFood' } as const;

export const highestArea = (player: Player): number => {
  const level = homesteadOf(player).levels[Type.WarRoom] ?? 0;
  return Math.max(1, areas.filter((needed) => level >= needed).length);
};

export const packsOf = ({ today }: Player): PacksReply => ({
  ...{ a: 1, b: 1, e: PACKS_A_DAY, f: PACKS_A_DAY },
  ...{ g: today[packs[1]] ?? 0, h: today[packs[2]] ?? 0 },
});

/** What some buildings have besides a level. */
const stateOf = (player: Player, kind: number): Partial<Building> =>
  kind === Type.Factory ? factoryOf(player) : kind === Type.EnergyStation ? { s: { a: energyOf(player) } } : {};

/** All that the screens of a homestead show. */
export const recordOf = (player: Player): HomesteadReply => ({
  a: highestArea(player),
  res: homesteadOf(player).res,
  lst: buildingsOf(player).map((building) => ({ ...building, ...stateOf(player, building.b) })),
  buy: packsOf(player),
  red_point: 0,
});
