// Words for the skins of wishes. Only types are imported.
import type { ComponentProps } from '#engine/parts';
import { maker } from '#engine/skin';
import type { HeroHopeItem1, HeroHopeItem2 } from './HeroHopeItem';

declare module '#engine/skin' {
  interface Kinds {
    wishRow: { is: HeroHopeItem2; props: ComponentProps };
    shortWishRow: { is: HeroHopeItem1; props: ComponentProps };
  }
}

export const wishRow = maker('wishRow');
export const shortWishRow = maker('shortWishRow');
