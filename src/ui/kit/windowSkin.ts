import { win } from '#core/parts';
import { type GroupProps, group, skin } from '#engine/parts';
import type { Part, StatesOf } from '#engine/skin';
import { dimmer } from './pieces';

interface Looks<P extends readonly Part[]> extends GroupProps {
  states?: StatesOf<NoInfer<P>>;
}

/**
 * The skin of a `PopUp` with a frame of its own: a dimmed screen, and in its middle the panel that grows into view. Its
 * states are checked against the panel's parts.
 */
export const popUpSkin = <const P extends readonly Part[]>(name: string, { states, ...place }: Looks<P>, parts: P) =>
  skin(name, { width: 640, height: 1136, states: states as never }, [
    dimmer('bgImg'),
    group('group', { centerX: 0, centerY: 0, ...place }, parts),
  ]);

/**
 * The same with the paper frame, its ribbon and its close button. Content begins 40 px inside and 60 px from the top. The
 * view has `win`, too.
 */
export const windowSkin = <const P extends readonly Part[]>(
  name: string,
  { titleMsg, states, ...place }: Looks<P> & { titleMsg?: number },
  parts: P,
) =>
  popUpSkin(name, { ...place, states: states as never }, [
    win('win', { left: 0, right: 0, top: 0, bottom: 0, ...(titleMsg ? { titleMsg } : {}) }),
    group('', { left: 0, right: 0, top: 0, bottom: 0, passThrough: true }, parts),
  ]);
