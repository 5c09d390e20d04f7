import type { Made, Make } from '#content/job';
import { makeBattleClip, makeClip } from './clip';
import { markerMotions } from './markerMotions';
import { makeCards, makePortraits } from './portraits';
import type { Recipe } from './recipe';
import { makeSkeleton } from './skeleton';

export type Order =
  | { kind: 'fighter' | 'pet' | 'marker'; name: string; look: Recipe }
  | { kind: 'portraits' | 'cards'; name: string; looks: Record<string, Recipe> };

export const make: Make<Order> = async (order): Promise<Made> => {
  const { name } = order;
  switch (order.kind) {
    case 'fighter': {
      const [clip, skeleton] = [await makeBattleClip(name, order.look), await makeSkeleton(name, order.look)];
      return {
        files: { ...clip.files, ...skeleton.files },
        resources: { ...clip.resources, ...skeleton.resources },
      };
    }
    case 'pet':
      return makeSkeleton(`s_${name}`, order.look, true);
    case 'marker':
      return makeClip(name, order.look, markerMotions, 24);
    case 'portraits':
      return makePortraits(name, order.looks);
    case 'cards':
      return makeCards(name, order.looks);
  }
};
