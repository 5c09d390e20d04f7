// Words for skins that stand for the chests of events. Only types are imported.
import type { Place } from '#engine/parts';
import { maker } from '#engine/skin';
import type { ChangeBox2222 } from './ChangeBox2222';

declare module '#engine/skin' {
  interface Kinds {
    changeBox: { is: ChangeBox2222; props: Place };
  }
}

export const changeBox = maker('changeBox');
