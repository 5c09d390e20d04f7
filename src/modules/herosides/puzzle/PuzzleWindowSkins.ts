import { win } from '#core/parts';
import * as words from '#data/words';
import { button, group, image, label, rect, skin } from '#engine/parts';
import { dimmer } from '#ui/kit/pieces';
import { text } from '#ui/kit/text';

const still = { takesTouch: false } as const;
const prizes = { passThrough: true, layout: { kind: 'horizontal', gap: 16, pack: 'center' } } as const;

/** What a level is about, and what its first win brings. */
export const HeroGameAwardSkin = skin('HeroGameAwardSkin', { width: 640, height: 1136 }, [
  dimmer('bgImg'),
  group('winC', { width: 560, height: 590, centerX: 0, centerY: 0, passThrough: true }, [
    win('win', { left: 0, right: 0, top: 0, bottom: 0 }),
    image('', { source: 'herogame_show_jpg', x: 34, y: 56, width: 492, height: 220, ...still }),
    image('', { source: 'frame_thread', x: 30, y: 52, width: 500, height: 228, ...still }),
    label('ts_afkTxt', { ...text.heading, size: 22, x: 40, y: 296, width: 480, align: 'center', fit: true }),
    image('', { source: 'panel_sunk', x: 34, y: 330, width: 492, height: 136, ...still }),
    group('prizeC', { ...prizes, x: 44, y: 344, width: 472, height: 108 }),
    button('startBtn', { skinName: 'ButtonGoldLSkin', centerX: 0, bottom: 36, width: 300 }),
  ]),
]);

/** A banner that unrolls under the title; the clips of a battle's result play on it. */
export const HeroGameWinSkin = skin('HeroGameWinSkin', { width: 640, height: 1136 }, [
  rect('bgImg', { left: -400, right: -400, top: -700, bottom: -700, fillColor: 0x160c26, fillAlpha: 0.72 }),
  group('winGp', { width: 640, height: 620, centerX: 0, centerY: -90, ...still }, [
    image('winFlash', {
      source: 'xuanzhuanguang02',
      x: 320,
      y: 100,
      originX: 330,
      originY: 330,
      width: 660,
      height: 660,
    }),
    image('winBg', { source: 'frame_window_plain', x: 35, y: 30, width: 570, height: 470 }),
    group('winBgC', { width: 640, height: 500 }, [
      label('', {
        ...text.title,
        msg: words.victory190309,
        size: 32,
        outlineColor: '#b3541a',
        x: 170,
        y: 196,
        width: 300,
        fit: true,
      }),
      label('desc', { ...text.heading, size: 23, x: 120, y: 262, width: 400, align: 'center', fit: true }),
      image('trayImg', { source: 'panel_sunk', x: 70, y: 300, width: 500, height: 150 }),
    ]),
  ]),
  group('prizeC', { ...prizes, width: 480, height: 108, centerX: 0, centerY: -26 }),
  button('compBtn', { skinName: 'ButtonGreenLSkin', centerX: 0, centerY: 190, width: 280, height: 80 }),
]);

export const HeroGameFailSkin = skin('HeroGameFailSkin', { width: 640, height: 1136 }, [
  rect('bgImg', { left: -400, right: -400, top: -700, bottom: -700, fillColor: 0x160c26, fillAlpha: 0.72 }),
  group('titleGroup', { width: 640, height: 500, centerX: 0, centerY: -90, ...still }, [
    image('failBg', { source: 'frame_window_plain', x: 35, y: 30, width: 570, height: 440 }),
    group('content', { width: 640, height: 470 }, [
      label('', {
        ...text.title,
        msg: words.defeat21303,
        size: 30,
        outlineColor: '#3a3054',
        x: 320,
        y: 125,
        originX: 100,
        originY: 22,
        width: 200,
        fit: true,
        rotation: -7,
      }),
      image('', { source: 'herogame_show_jpg', x: 98, y: 222, width: 444, height: 199, alpha: 0.9 }),
      image('', { source: 'frame_thread', x: 94, y: 218, width: 452, height: 207 }),
    ]),
  ]),
  group('winGp', { width: 640, height: 100, centerX: 0, centerY: 190, passThrough: true }, [
    button('closeBtn', { skinName: 'ButtonBlueLSkin', msg: words.back21378, x: 60, y: 14, width: 220 }),
    button('resetBtn', { skinName: 'ButtonGoldLSkin', msg: words.again21027, x: 300, y: 14, width: 280 }),
  ]),
]);
