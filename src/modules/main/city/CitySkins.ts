import { group, image, label, scroller, skin } from '#engine/parts';
import { text } from '#ui/kit/text';

/** The town, as wide as its map: its layers move at their own speeds under a scroller that takes the finger. */
export const CityMapSkin = skin('CityMapSkin', { width: 640, height: 1136 }, [
  group('cityC', { width: 640, height: 1400, passThrough: true }, [
    image('houImg', { source: 'city_hou_jpg', takesTouch: false }),
    group('houYunC', { childrenTakeTouch: false, passThrough: true }, [
      image('yun1', { x: -230, y: 250, visible: false }),
      // Where the flock's way leads through the first view, below the top bar.
      group('birdC', { x: 400, y: 140, passThrough: true }),
    ]),
    group('houC0', { childrenTakeTouch: false, passThrough: true }, [
      image('', { source: 'city_far_png', y: 330, takesTouch: false }),
    ]),
    group('houC', { childrenTakeTouch: false, passThrough: true }, [
      image('', { source: 'city_back_png', y: 484, takesTouch: false }),
    ]),
    group('zhongC', { childrenTakeTouch: false, passThrough: true }, [
      image('', { source: 'city_1_png', y: 484, takesTouch: false }),
      image('', { source: 'city_2_png', x: 960, y: 484, takesTouch: false }),
    ]),
    group('zhongEffC', { childrenTakeTouch: false, passThrough: true }),
    scroller('scroller', { width: 640, height: 1136, policyX: 'on', policyY: 'on', bounces: false }, [
      group('mapC', {}, [group('', { width: 1920, height: 1400, passThrough: true })]),
    ]),
  ]),
]);

/** A building with its name below. Its foot stands at 159, 236. */
export const CityItemSkin = skin('CityItemSkin', { width: 318, height: 310 }, [
  group('buildingC', { x: 159, y: 236, originX: 159, originY: 236, width: 318, height: 300 }),
  group('clickbg', { x: 49, y: 62, width: 220, height: 218 }),
  group('', { x: 159, y: 236, originX: 122, scaleX: 0.86, scaleY: 0.86, width: 244, height: 46 }, [
    image('nameBg', { source: 'main_BtnBg', centerX: 0, top: 0, width: 250, height: 46 }),
    label('nameTxt', { ...text.plate, size: 24, centerX: 0, top: 9, width: 200, fit: true }),
    image('iconDian', { source: 'dot', x: 230, y: -10, visible: false }),
  ]),
]);

/** A sign that bobs over a building, a little below the place that it is given. */
export const FarmSignSkin = skin('FarmSignSkin', { width: 60, height: 96 }, [
  group('handGp', { y: 30, width: 60, height: 60 }, [image('', { source: 'disc_blue', width: 60, height: 60 })]),
  group('hourglassGp', { y: 30, width: 60, height: 60, visible: false }, [
    image('', { source: 'disc_blue', width: 60, height: 60 }),
    image('', { source: 'hourglass2', x: 9, y: 6, width: 42, height: 42 }),
  ]),
  image('img', { source: 'popgiftbox', x: 30, y: 58, width: 30, height: 30, originX: 15, originY: 15 }),
]);
