import { win } from '#core/parts';
import * as words from '#data/words';
import { button, group, image, label, rect, skin } from '#engine/parts';
import { dimmer } from '#ui/kit/pieces';
import { lostBanner, lostTitle, wonBanner, wonTitle } from '#ui/kit/result';
import { centred, text } from '#ui/kit/text';
import { prizeRow } from '#ui/parts';

const still = { takesTouch: false } as const;
const prizes = { size: 1, gap: 16, centerX: 0 } as const;

/** What a level is about, and what its first win brings. */
export const HeroGameAwardSkin = skin('HeroGameAwardSkin', { width: 640, height: 1136 }, [
  dimmer('bgImg'),
  group('winC', { width: 560, height: 650, centerX: 0, centerY: 0, passThrough: true }, [
    win('win', { left: 0, right: 0, top: 0, bottom: 0 }),
    image('', { source: 'herogame_show_jpg', x: 34, y: 56, width: 492, height: 220, ...still }),
    image('', { source: 'frame_thread', x: 30, y: 52, width: 500, height: 228, ...still }),
    label('', { ...text.body, msg: words.pullThePinsIn430003, x: 40, y: 290, width: 480, align: 'center' }),
    label('ts_afkTxt', { ...text.heading, ...centred, size: 22, x: 40, y: 354, width: 480 }),
    image('', { source: 'panel_sunk', x: 34, y: 388, width: 492, height: 136, ...still }),
    prizeRow('prizeC', { ...prizes, y: 402 }),
    button('startBtn', { skinName: 'ButtonGoldLSkin', centerX: 0, bottom: 36, width: 300 }),
  ]),
]);

const dark = { left: -400, right: -400, top: -700, bottom: -700, fillColor: 0x160c26, fillAlpha: 0.72 } as const;

/** A banner that unrolls under the title; the clips of a battle's result play on it. */
export const HeroGameWinSkin = skin('HeroGameWinSkin', { width: 640, height: 1136 }, [
  rect('bgImg', dark),
  group('contentC', { width: 640, height: 700, centerX: 0, centerY: -50, passThrough: true }, [
    group('winGp', { width: 640, height: 620, ...still }, [
      ...wonBanner(470),
      group('winBgC', { width: 640, height: 500 }, [
        wonTitle,
        label('desc', { ...text.heading, ...centred, size: 23, x: 120, y: 262, width: 400 }),
        image('trayImg', { source: 'panel_sunk', x: 70, y: 300, width: 500, height: 150 }),
      ]),
    ]),
    prizeRow('prizeC', { ...prizes, y: 321 }),
    button('compBtn', { skinName: 'ButtonGreenLSkin', centerX: 0, y: 540, width: 280, height: 80 }),
  ]),
]);

export const HeroGameFailSkin = skin('HeroGameFailSkin', { width: 640, height: 1136 }, [
  rect('bgImg', dark),
  group('contentC', { width: 640, height: 700, centerX: 0, centerY: -50, passThrough: true }, [
    group('titleGroup', { width: 640, height: 500, ...still }, [
      ...lostBanner(440),
      group('content', { width: 640, height: 470 }, [
        lostTitle('', 164),
        image('', { source: 'herogame_show_jpg', x: 98, y: 232, width: 444, height: 199, alpha: 0.9 }),
        image('', { source: 'frame_thread', x: 94, y: 228, width: 452, height: 207 }),
      ]),
    ]),
    group('winGp', { width: 640, height: 100, y: 540, passThrough: true }, [
      button('closeBtn', { skinName: 'ButtonBlueLSkin', msg: words.back21378, x: 60, y: 0, width: 220 }),
      button('resetBtn', { skinName: 'ButtonGoldLSkin', msg: words.again21027, x: 300, y: 0, width: 280 }),
    ]),
  ]),
]);
