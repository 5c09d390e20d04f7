import { worldAreas } from './worldAreas';
import * as words from '#data/words';
import { button, group, image, label, rect, scroller, skin } from '#engine/parts';
import type { Part } from '#engine/parts';
import { text } from '#ui/kit/text';

const HEIGHT = 2401;
const pages = [1, 2, 3, 4, 5, 6, 7] as const;

/** The land of an isle, its landmark included; its middle is the place where the player stands. */
const areas: Part[] = worldAreas.map(({ x, y, w }, at) =>
  group(`area${at + 1}`, { x: x - w / 2, y: y - 92, width: w, height: 248, takesTouch: false }),
);
const names: Part[] = worldAreas.flatMap(({ x, y, w }, at) => [
  image('', { source: 'plate_name', x: x - 130, y: y + w * 0.2 - 4, width: 260 }),
  label(`nameTxt${at + 1}`, { ...text.plate, size: 22, x: x - 100, y: y + w * 0.2 + 1, width: 200, fit: true }),
]);
/** At the isle's front edge, beside the player's place. */
const friends: Part[] = worldAreas.map(({ x, y, w }, at) =>
  group(`click${at + 1}`, {
    x: x + w * 0.25,
    y: y + w * 0.2 - 62,
    height: 60,
    visible: false,
    childrenTakeTouch: false,
  }),
);

/** The campaign's areas as isles in the sky. */
export const WorldMapSkin = skin('WorldMapSkin', { width: 640, height: 1136 }, [
  rect('', { left: -400, right: -400, top: 0, bottom: 0, fillColor: 0x2a1e6a }),
  image('mapImg', { source: 'guanka_worldMap_Bg_jpg' }),
  scroller('mapScr', { left: 0, right: 0, top: 0, bottom: 0, policyX: 'off', bounces: false }, [
    group('mapC', { width: 800, height: HEIGHT }, [
      image('', { source: 'worldmap_qian1_png', x: 0, y: 0 }),
      image('', { source: 'worldmap_qian2_png', x: 0, y: 1200 }),
      group('effC', { takesTouch: false }),
      group('yunC', { takesTouch: false, childrenTakeTouch: false }),
      ...areas,
      ...names,
      group('markC', { takesTouch: false, childrenTakeTouch: false }),
      ...friends,
    ]),
  ]),
  image('', { source: 'worldmap_yun_qian_png', x: -80, bottom: 0, takesTouch: false }),
  group('topGp', { left: 0, right: 0, top: 0, height: 96, takesTouch: false }, [
    image('', { source: 'fade_top', left: 0, right: 0, top: 0, height: 130, takesTouch: false }),
    group(
      'diffGp',
      { centerX: 0, top: 20, width: 574, height: 72, takesTouch: false },
      pages.map((page, at) =>
        button(`diffBtn${page}`, {
          skinName: 'WorldPageSkin',
          label: String(page),
          x: 41 + 82 * at,
          y: 36,
          originX: 33,
          originY: 33,
        }),
      ),
    ),
  ]),
  button('backBtn', { skinName: 'ButtonBlueMSkin', msg: words.back21378, left: 16, bottom: 18, width: 150 }),
]);

/** One of the campaign's difficulties. */
export const WorldPageSkin = skin(
  'WorldPageSkin',
  {
    width: 66,
    height: 66,
    states: {
      down: { bgImg: { source: 'disc_gold' }, labelDisplay: { outlineColor: '#8a4310' } },
      disabled: { bgImg: { source: 'disc_grey' }, lockImg: { visible: true }, labelDisplay: { visible: false } },
    },
  },
  [
    image('bgImg', { source: 'disc_blue', left: 0, right: 0, top: 0, bottom: 0 }),
    label('labelDisplay', { ...text.title, size: 32, outlineColor: '#184680', left: 4, right: 4, centerY: -3 }),
    image('lockImg', { source: 'mark_lock', centerX: 0, centerY: -3, width: 34, height: 34, visible: false }),
  ],
);
