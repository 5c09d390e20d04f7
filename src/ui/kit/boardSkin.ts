import { group, image, skin } from '#engine/parts';
import type { Part } from '#engine/skin';
import { closeHint } from './closeHint';
import { dimmer, ribbon } from './pieces';

interface Board {
  width: number;
  height: number;
  /** Where its middle lies, and where it is said how to close it, from the middle of the screen. */
  centerY?: number;
  hint: number;
  /** The title's text. */
  msg?: number;
  isGold?: boolean;
}

/** The skin of a window that a tap beside it closes. Content begins 36 px inside and 56 px from the top. */
export const boardSkin = <const P extends readonly Part[]>(
  name: string,
  { width, height, centerY = -20, hint, msg, isGold = false }: Board,
  parts: P,
) =>
  skin(name, { width: 640, height: 1136 }, [
    dimmer('bgImg'),
    group('contentGp', { width, height, centerX: 0, centerY }, [
      image('', { source: 'frame_window', left: 0, right: 0, top: 0, bottom: -8 }),
      ...ribbon('titleTxt', isGold ? 'gold' : 'red', -36, msg),
      ...parts,
    ]),
    closeHint('closeImg', { centerY: hint }),
  ]);
