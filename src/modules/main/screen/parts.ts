// Words for the skins of the main screen. Only types are imported.
import type { ButtonProps } from '#engine/parts';
import { maker } from '#engine/skin';
import type { IconButton } from './IconButton';

declare module '#engine/skin' {
  interface Kinds {
    iconButton: { is: IconButton; props: ButtonProps & { picture?: string } };
  }
}

export const iconButton = maker('iconButton');
