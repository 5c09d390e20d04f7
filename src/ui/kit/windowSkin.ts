import { win } from '#core/parts';
import { group, skin } from '#engine/parts';
import type { Part } from '#engine/skin';
import { dimmer } from './pieces';

/**
 * The skin of a window for `PopUp`: a dimmed screen and, in its middle, the paper frame with ribbon and close button.
 * Content begins 40 px inside and 60 px from the top. The view has `bgImg`, `group` and `win`.
 */
export const windowSkin = <const P extends readonly Part[]>(
  name: string,
  { width, height, titleMsg }: { width: number; height: number; titleMsg?: number },
  parts: P,
) =>
  skin(name, { width: 640, height: 1136 }, [
    dimmer('bgImg'),
    group('group', { width, height, centerX: 0, centerY: 0 }, [
      win('win', { left: 0, right: 0, top: 0, bottom: 0, ...(titleMsg ? { titleMsg } : {}) }),
      group('', { left: 0, right: 0, top: 0, bottom: 0, passThrough: true }, parts),
    ]),
  ]);
