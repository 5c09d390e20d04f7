import { group, image, label, skin } from '#engine/parts';
import type { Part } from '#engine/skin';
import { closeHint } from './closeHint';
import { dimmer } from './pieces';
import { text } from './text';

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
      image('', { source: isGold ? 'ribbon_gold_m' : 'ribbon_red_m', centerX: 0, top: -36 }),
      label('titleTxt', {
        ...{ ...text.title, centerX: 0, top: -14, width: 290, fit: true },
        ...(isGold ? { outlineColor: '#8a4310' } : {}),
        ...(msg ? { msg } : {}),
      }),
      ...parts,
    ]),
    closeHint('closeImg', { centerY: hint }),
  ]);
