import { BaseArtifactList, BaseItemList } from '#data/tables';
import { statsOf } from './heroes';
import type { Player } from './Player';
import type { HeroData } from './RoleData';

const PLACES = 6;
const SLOTS = [1, 2, 3, 4];

/** The best things that a player has of a kind, worn or not: one for each place of a team. */
function bestOf(bag: Record<number, number>, worn: readonly number[], valueOf: (thing: number) => number): number[] {
  const stored = Object.entries(bag).flatMap(([thing, count]) =>
    Array.from({ length: Math.min(PLACES, count) }, () => Number(thing)),
  );
  return [...worn, ...stored]
    .filter((thing) => valueOf(thing) > 0)
    .sort((one, other) => valueOf(other) - valueOf(one))
    .slice(0, PLACES);
}

/**
 * What the best heroes would have in the best equipment. Who wears what at the moment doesn't count, or players would
 * undress before somebody measures them.
 */
export function bestCombat(player: Player): number {
  const { heroes, bag } = player.data;
  const all = Object.values(heroes);
  const items = SLOTS.map((slot) =>
    bestOf(
      bag.i,
      all.flatMap((hero) => hero.items[slot] ?? []),
      (item) => {
        const row = BaseItemList.getInfo(item);
        return row?.item_use_type === slot ? row.item_quality * 100 + row.item_star : 0;
      },
    ),
  );
  const artifacts = bestOf(
    bag.s,
    all.flatMap((hero) => hero.artifact ?? []),
    (artifact) => BaseArtifactList.getInfo(artifact)?.artifact_exp ?? 0,
  );
  const dress = (hero: HeroData, place: number): HeroData => ({
    ...hero,
    items: Object.fromEntries(SLOTS.flatMap((slot, at) => (items[at]?.[place] ? [[slot, items[at][place]]] : []))),
    artifact: artifacts[place],
  });
  return all
    .map((hero) => ({ hero, bare: statsOf(player, { ...hero, items: {}, artifact: undefined }).combat }))
    .sort((one, other) => other.bare - one.bare)
    .slice(0, PLACES)
    .reduce((sum, { hero }, place) => sum + statsOf(player, dress(hero, place)).combat, 0);
}
