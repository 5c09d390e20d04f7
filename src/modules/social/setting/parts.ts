// Words for the skins of the settings. Only types are imported.
import type { ComponentProps } from '#engine/parts';
import { maker } from '#engine/skin';
import type { SetupHSlider } from './SetupHSlider';

declare module '#engine/skin' {
  interface Kinds {
    setupSlider: { is: SetupHSlider; props: ComponentProps & { minimum?: number; maximum?: number } };
  }
}

export const setupSlider = maker('setupSlider');
