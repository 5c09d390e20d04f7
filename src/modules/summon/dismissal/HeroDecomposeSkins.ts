import * as words from '#data/words';
import { button, group, image, label, list, scroller, skin } from '#engine/parts';
import { ribbon } from '#ui/kit/pieces';
import { text } from '#ui/kit/text';
import { windowSkin } from '#ui/kit/windowSkin';
import { herosCell, nothing } from '#ui/parts';

/** The middles of the ten places, clockwise from the top, as the picture of the ring has them. */
const middle = { x: 311, y: 398 };
const RADIUS = 190;
const places = Array.from({ length: 10 }, (_, at) => {
  const angle = ((18 + at * 36) * Math.PI) / 180;
  return { x: Math.round(middle.x + RADIUS * Math.sin(angle)), y: Math.round(middle.y - RADIUS * Math.cos(angle)) };
});

/** A number of stars. */
export const StarFilterSkin = skin(
  'StarFilterSkin',
  {
    width: 70,
    height: 52,
    states: { down: { bgImg: { source: 'pill_on' }, labelDisplay: { color: '#6b3512', outline: 0 } } },
  },
  [
    image('bgImg', { source: 'pill_off', left: 0, right: 0, top: 5, height: 42 }),
    label('labelDisplay', { ...text.icon, size: 22, x: 12, width: 18, top: 13 }),
    image('', { source: 'star_gold', x: 31, top: 12, width: 26, height: 26 }),
  ],
);

/** A round sign over its name. */
export const RitualSignSkin = skin('RitualSignSkin', { width: 96, height: 102 }, [
  image('', { source: 'round_purple', x: 12, y: 0, width: 72, height: 72 }),
  image('iconDisplay', { x: 22, y: 9, width: 52, height: 52 }),
  label('labelDisplay', { ...text.icon, size: 18, left: 0, right: 0, top: 74, fit: true }),
]);

/** A ring of places around a fire, and below it the heroes who may be let go. */
export const HeroDecomposeSkin = skin('HeroDecomposeSkin', { width: 640, height: 1136 }, [
  image('bgImg', { left: 0, right: 0, top: 0, height: 1400 }),
  group('contentC', { x: 0, y: 0, width: 640, height: 1136, takesTouch: false }, [
    group('rightC', { x: 9, top: 0, width: 622, height: 636, takesTouch: false }, [
      ...ribbon('titleTxt', 'red', 78, words.heroRelease20316),
      image('', { source: 'yxfj_ring_png', x: 58, y: 145, width: 506, height: 506, takesTouch: false }),
      image('glowImg', { source: 'glow', x: 311, y: 350, originX: 120, originY: 120, width: 240, height: 240 }),
      group('fireC', { x: 311, y: 398, takesTouch: false }, [
        image('fireImg', { source: 'yxfj_fire_png', originX: 80, originY: 142 }),
      ]),
      group(
        'slotC',
        { x: 0, y: 0, takesTouch: false },
        places.map((place) => herosCell('', { ...place, originX: 54, originY: 54, scaleX: 0.8, scaleY: 0.8 })),
      ),
      group(
        'effC',
        { x: 0, y: 0, takesTouch: false, childrenTakeTouch: false },
        places.map((place) => group('', place)),
      ),
      button('decomposeBtn', { skinName: 'ButtonGoldLSkin', msg: words.release20033, x: 211, y: 456, width: 200 }),
      button('helpBtn', { skinName: 'HelpButtonSkin', x: 14, y: 110 }),
      button('shopBtn', { skinName: 'RitualSignSkin', msg: words.exchange21481, icon: 'common2_shop3', x: 524, y: 96 }),
      button('previewBtn', { skinName: 'RitualSignSkin', msg: words.preview20031, icon: 'chest_gold', x: 2, y: 528 }),
      button('zhenrongBtn', { skinName: 'RitualSignSkin', msg: words.lineup20208, icon: 'nav_heroes', x: 524, y: 528 }),
    ]),
    group('leftC', { x: 9, top: 640, bottom: 0, width: 622 }, [
      image('', { source: 'panel_lower', left: -129, right: -129, top: 0, bottom: -20 }),
      group('starC', { left: 8, top: 14, passThrough: true, layout: { kind: 'horizontal', gap: 6 } }, [
        button('', { skinName: 'StarFilterSkin', label: '1' }),
        button('', { skinName: 'StarFilterSkin', label: '2' }),
        button('', { skinName: 'StarFilterSkin', label: '3' }),
        button('', { skinName: 'StarFilterSkin', label: '4' }),
        button('', { skinName: 'StarFilterSkin', label: '5' }),
      ]),
      label('numTxt', { ...text.row, right: 14, top: 29, width: 206, align: 'right', fit: true }),
      image('', { source: 'panel_sunk', left: 5, right: 5, top: 72, bottom: 84 }),
      nothing('nothing', { centerX: 0, top: 130, icon: 'slot_hero' }),
      scroller('itemScr', { left: 23, right: 15, top: 79, bottom: 90 }, [
        list('heroList', { layout: { kind: 'tile', columns: 5, gapX: 9, gapY: 6, paddingTop: 4, paddingBottom: 4 } }),
      ]),
      group('startC', { centerX: 0, bottom: 150, width: 108, height: 108, visible: false }),
      button('closeBtn', { skinName: 'ButtonBlueMSkin', msg: words.back21378, left: 8, bottom: 14, width: 190 }),
      button('putBtn', { skinName: 'ButtonGreenMSkin', msg: words.autoFill20032, left: 212, right: 8, bottom: 14 }),
    ]),
  ]),
]);

/** What heroes leave behind. */
export const HeroDecomposeAwardSkin = windowSkin('HeroDecomposeAwardSkin', { width: 560, height: 420 }, [
  image('', { source: 'panel_sunk', left: 30, right: 30, top: 64, bottom: 122 }),
  group('effC', { x: 280, y: 180, takesTouch: false, childrenTakeTouch: false }),
  scroller('prizeScr', { left: 34, right: 34, top: 70, bottom: 128 }, [group('prizeC', { x: 0, y: 0 })]),
  button('okBtn', { skinName: 'ButtonGreenLSkin', centerX: 0, bottom: 34, width: 240 }),
]);
