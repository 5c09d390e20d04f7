import * as words from '#data/words';
import { image, label, rect } from '#engine/parts';
import { text } from './text';

/** The banner that unrolls: its paper, and what hides it before. */
const paper = { source: 'frame_window_plain', x: 35, y: 30, width: 570 } as const;
const hidden = (height: number) => ({ x: 0, y: -height, width: 640, height });

/** Light and banner of a victory. `height`: how far the banner unrolls. */
export const wonBanner = (height: number) =>
  [
    image('winFlash', {
      source: 'xuanzhuanguang02',
      x: 320,
      y: 100,
      originX: 330,
      originY: 330,
      width: 660,
      height: 660,
    }),
    image('winBg', { ...paper, height }),
    rect('winMask', hidden(height)),
  ] as const;

export const lostBanner = (height: number) =>
  [image('failBg', { ...paper, height }), rect('failMask', hidden(height))] as const;

export const wonTitle = label('winTxt', {
  ...text.title,
  msg: words.victory190309,
  size: 32,
  outlineColor: '#b3541a',
  x: 170,
  y: 196,
  width: 300,
  fit: true,
});

/** It hangs crooked. */
export const lostTitle = <const Id extends string>(id: Id, y = 160) =>
  label(id, {
    ...text.title,
    msg: words.defeat21303,
    size: 30,
    outlineColor: '#3a3054',
    x: 320,
    y,
    originX: 100,
    originY: 22,
    width: 200,
    fit: true,
    rotation: -7,
  });
