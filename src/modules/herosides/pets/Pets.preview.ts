/*
 * Sets up the pet screen in several states for previews. barn empties the pet data, fakes the bag
 * and the list reply, opens the feature and, after a pause, runs an optional step on the view,
 * such as a tap on a button, tab or head.
 */
import { App } from '#core/App';
import type { PetRecord } from '#data/PetData';
import { ViewConst } from '#data/ViewConst';
import { after } from '#engine/clock';
import { ProtocolType } from '#net/ProtocolType';
import { feature } from '#ui/previewData';
import './PetController';
import type { PetMainNewView } from './PetMainNewView';

/** Three pets of different ages. */
const some: PetRecord[] = [
  { a: 1, b: 42, c: 2, d: [{ a1: 1, b1: 9 }], e: 12, g: 1 },
  { a: 2, b: 30, c: 1, d: [], e: 4, g: 1 },
  { a: 3, b: 1, c: 1, d: [], e: 1, g: 1 },
];
const atCap: PetRecord[] = [{ a: 1, b: 60, c: 2, d: [], e: 40, g: 1 }];
/**
 * With g at 1 the active skill's tier can still be raised; at 2 that is done.
 */
const grown = (g: number): PetRecord[] => [{ a: 6, b: 120, c: 4, d: [{ a1: 1, b1: 30 }], e: 120, g }];

const barn = (pets: PetRecord[], then: (view: PetMainNewView) => void = () => {}) =>
  feature('PetController', {
    // Pets left by an earlier preview would otherwise still be there.
    before: () => {
      App.PetData.currData = undefined;
      App.BagData.getNumsInBag = (_, prop) => ({ 19: 1260, 20: 84, 54: 30 })[prop] ?? 12;
    },
    replies: { [ProtocolType.CHARIOT_SHOWCHARIOT_UP]: pets },
    after: () => after(600, () => then(App.ViewManager.getView(ViewConst.PetMainNewView) as unknown as PetMainNewView)),
  });
const tap = (part: 'tierBtn' | 'skillTierBtn' | 'previewBtn') => (view: PetMainNewView) =>
  view[part].dispatchEventWith('touchTap');
const tabOf = (tab: number) => (view: PetMainNewView) => view.tabC.children[tab]?.dispatchEventWith('touchTap');
/**
 * Counts from 1, so headOf(4) taps the child at 3, a pet that some doesn't own.
 */
const headOf = (pet: number) => (view: PetMainNewView) => view.headTab.children[pet - 1]?.dispatchEventWith('touchTap');

export const previews = {
  Pets: barn(some),
  PetSkills: barn(some, tabOf(1)),
  PetNew: barn(some, headOf(4)),
  PetsNone: barn([]),
  PetTier: barn(atCap, tap('tierBtn')),
  PetSkillTier: barn(grown(1), tap('skillTierBtn')),
  PetGrown: barn(grown(2)),
  PetInfo: barn(some, tap('previewBtn')),
};
