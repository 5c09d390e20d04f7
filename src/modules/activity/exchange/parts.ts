// Words for skins that hold the plain chests of events. Only types are imported.
import type { Place } from '#engine/parts';
import { maker } from '#engine/skin';
import type { ChangeBox } from './ChangePropPanel';

declare module '#engine/skin' {
  interface Kinds {
    plainChangeBox: { is: ChangeBox; props: Place };
  }
}

export const plainChangeBox = maker('plainChangeBox');
