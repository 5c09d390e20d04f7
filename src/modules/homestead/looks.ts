import type { Picture } from '#engine/Picture';
import type { Building, Store } from './replies';
import { storeOf } from './HomesteadData';

/** How a building looks and where its store's art lies in the picture, by the thousands of its kind. */
interface Look {
  picture: string;
  /** Each building of the group has pictures of its own. */
  own?: true;
  at: { x: number; y: number };
  icon?: string;
}
const looks: Record<number, Look> = {
  1: { picture: 'mainbg', at: { x: 0, y: 0 } },
  2: { picture: 'farmbg', own: true, at: { x: 153, y: 161 }, icon: 'resDesc3' },
  3: { picture: 'crystalbg', own: true, at: { x: 234, y: 21 }, icon: 'resDesc4' },
  4: { picture: 'mineralbg', at: { x: 44, y: 49 }, icon: 'resDesc2' },
  5: { picture: 'diamondbg', at: { x: 0, y: 0 }, icon: 'resDesc1' },
  7: { picture: 'sciencebg', at: { x: 188, y: 60 } },
};
export const groupOf = (kind: number): number => Math.floor(kind / 1000);
const lookOf = (kind: number): Look | undefined => looks[groupOf(kind)];

/** Buildings grow twice. What isn't built yet shows what it could be. */
export const stageOf = (level: number): number => (level >= 1 && level <= 5 ? 1 : level >= 6 && level <= 10 ? 2 : 3);

export function pictureOf({ b: kind, c: level }: Building): string {
  const look = lookOf(kind);
  return look ? `${look.picture}${look.own ? `${kind % 100}_` : ''}${stageOf(level)}_jpg` : '';
}
export const iconOf = (kind: number): string => {
  const icon = lookOf(kind)?.icon;
  return icon ? `homestead_json.${icon}` : '';
};

export type Filling = 'full' | 'low' | 'high' | 'empty';
export function fillingOf(stock: number, capacity: number): Filling {
  if (stock >= capacity) return 'full';
  if (stock <= 0) return 'empty';
  return stock < capacity / 2 ? 'low' : 'high';
}

/** What lies in the picture: the store's art, and what comes over it as it fills. */
function artOf(kind: number, filling: Filling): string[] {
  const step = filling === 'empty' ? 1 : filling === 'low' ? 2 : 3;
  if (groupOf(kind) === 3) return [1, 2, 3].map((layer) => (layer <= step ? `crystalstate${kind % 100}${layer}` : ''));
  const art = { 2: 'farmstate', 4: 'goldstate', 5: 'diamondstate' }[groupOf(kind)];
  if (art) return [art + step];
  return groupOf(kind) === 7 ? ['sciencestate', 'sciencestate1'] : [];
}

/** Lays the art of a building's store into its picture, in up to three parts. */
export function drawStore(
  parts: readonly Picture[],
  building: Building,
  store: Store | null = storeOf(building),
): void {
  const { b: kind } = building;
  const art = artOf(kind, store ? fillingOf(store.a, store.b) : 'empty');
  parts.forEach((part, layer) => {
    part.source = art[layer] ? `homestead_json.${art[layer]}` : '';
    Object.assign(part, lookOf(kind)?.at);
  });
}
