import { win } from '#core/parts';
import { group, skin } from '#engine/parts';
import type { Part, StatesOf } from '#engine/skin';
import { dimmer } from './pieces';

interface Looks<P extends readonly Part[]> {
  width: number;
  height: number;
  states?: StatesOf<NoInfer<P>>;
}

/**
 * The skin of a `PopUp` with a frame of its own: a dimmed screen, and in its middle the panel that grows into view. Its
 * states are checked against the panel's parts.
 */
export const popUpSkin = <const P extends readonly Part[]>(
  name: string,
  { width, height, states }: Looks<P>,
  parts: P,
) =>
  skin(name, { width: 640, height: 1136, states: states as never }, [
    dimmer('bgImg'),
    group('group', { width, height, centerX: 0, centerY: 0 }, parts),
  ]);

/**
 * The skin of a window for `PopUp`: a dimmed screen and, in its middle, the paper frame with ribbon and close button.
 * Content begins 40 px inside and 60 px from the top. The view has `bgImg`, `group` and `win`.
 */
export const windowSkin = <const P extends readonly Part[]>(
  name: string,
  { titleMsg, states, ...size }: Looks<P> & { titleMsg?: number },
  parts: P,
) =>
  popUpSkin(name, { ...size, states: states as never }, [
    win('win', { left: 0, right: 0, top: 0, bottom: 0, ...(titleMsg ? { titleMsg } : {}) }),
    group('', { left: 0, right: 0, top: 0, bottom: 0, passThrough: true }, parts),
  ]);
