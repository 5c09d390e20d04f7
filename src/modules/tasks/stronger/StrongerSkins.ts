import * as words from '#data/words';
import { button, group, image, label, scroller, skin } from '#engine/parts';
import { dimmer, windowFrame } from '#ui/kit/pieces';
import { text } from '#ui/kit/text';

const whole = { left: 0, right: 0, top: 0, bottom: 0 } as const;

/** Something worth having. Below it unfold the places where it can be got. */
export const StrongerItemSkin = skin('StrongerItemSkin', { width: 500, height: 103 }, [
  group('headC', { x: 0, y: 0, width: 500, height: 93 }, [
    image('', { source: 'row_paper', ...whole, bottom: -6 }),
    image('icon', { x: 18, y: 14, width: 64, height: 64 }),
    label('titleTxt', { ...text.heading, x: 100, y: 20, width: 320, height: 52, valign: 'middle', fit: true }),
    image('status0', { source: 'sign_down', right: 18, centerY: 0 }),
    image('status1', { source: 'sign_up', right: 18, centerY: 0 }),
  ]),
  group('childC', { x: 0, y: 98, passThrough: true, layout: { kind: 'vertical', gap: 0 } }),
]);

export const StrongerChildItemSkin = skin('StrongerChildItemSkin', { width: 500, height: 66 }, [
  image('', { source: 'panel_sunk', left: 20, right: 20, top: 0, height: 60 }),
  label('titleTxt', { ...text.row, x: 42, y: 8, width: 280, height: 44, valign: 'middle' }),
  button('gobtn', { skinName: 'ButtonBlueSSkin', right: 32, y: 8, width: 120 }),
]);

export const StrongerMainSkin = skin('StrongerMainSkin', { width: 640, height: 1136 }, [
  dimmer('bgImg'),
  group('group', { width: 580, height: 820, centerX: 0, centerY: 0 }, [
    ...windowFrame({ title: 'titleTxt', close: 'closeBtn', msg: words.getStronger20304 }),
    scroller('scr', { left: 40, right: 36, top: 62, bottom: 30 }, [
      group('list', { passThrough: true, layout: { kind: 'vertical', gap: 10 } }),
    ]),
  ]),
]);
