import * as words from '#data/words';
import { button, group, image, label, rect, skin } from '#engine/parts';
import { closeHint } from '#ui/kit/closeHint';
import { text } from '#ui/kit/text';

/** A great compass before the evening sun. Its ring and its needle turn; the prizes stay where they are. */
export const CanyonWheelSkin = skin('CanyonWheelSkin', { width: 640, height: 1136 }, [
  image('', { source: 'canyon_evening_jpg', centerX: 0, centerY: -18, width: 660, height: 1444, takesTouch: false }),
  rect('bgImg', { left: 0, right: 0, top: 0, bottom: 0, fillAlpha: 0 }),
  group('contentC', { x: 0, y: 100, width: 640, height: 880, passThrough: true }, [
    group('cricleOGp', { x: 320, y: 320, originX: 320, originY: 320, width: 640, height: 640, takesTouch: false }, [
      image('', { source: 'canyon_ring_png', width: 640, height: 640 }),
    ]),
    image('', { source: 'canyon_compass_png', x: 28, y: 34, width: 584, height: 584, takesTouch: false }),
    group('prizeGp', { x: 28, y: 40, width: 584, height: 560, passThrough: true }),
    group('cricleTGp', { x: 320, y: 320, originX: 160, originY: 160, width: 320, height: 320, takesTouch: false }, [
      image('', { source: 'will_needle', width: 320, height: 320 }),
    ]),
    group('', { x: 220, y: 664, width: 200, height: 48, takesTouch: false }, [
      image('', { source: 'capsule_plum', left: 12, right: 0, top: 2, bottom: 2 }),
      image('', { source: 'prop120', x: -8, y: -8, width: 64, height: 64 }),
      label('mapFragments', { ...text.gold, size: 27, x: 58, y: 7, width: 130, align: 'center', fit: true }),
    ]),
    button('oneBtn', { skinName: 'ButtonGoldLSkin', x: 170, y: 728, width: 300, height: 80 }),
    label('startLab', {
      ...text.plate,
      size: 34,
      outlineColor: '#8a4310',
      x: 190,
      y: 743,
      width: 260,
      fit: true,
      takesTouch: false,
    }),
  ]),
  button('logBtn', { skinName: 'ButtonPurpleMSkin', msg: words.log21011, right: 18, bottom: 24, width: 150 }),
  closeHint('clickhintBg', { bottom: 46 }),
]);
