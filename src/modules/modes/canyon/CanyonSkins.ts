import * as words from '#data/words';
import { button, group, image, label, rect, skin } from '#engine/parts';
import { signButton } from '#ui/kit/SignButtons';
import { text } from '#ui/kit/text';
import { prizeRow } from '#ui/parts';

const art = (name: string): string => `canyon_atlas_json.canyon_${name}`;

export const CanyonShopButtonSkin = signButton('CanyonShopButtonSkin', art('shop'), 132);
export const CanyonRankButtonSkin = signButton('CanyonRankButtonSkin', art('rank'), 132);

/** A map, or ten of them, to set out with: the picture, what it is called, and what it costs. */
const mapButton = <const Name extends string>(name: Name, picture: string, color: 'green' | 'gold') =>
  skin(
    name,
    {
      width: 258,
      height: 206,
      states: {
        down: { bgImg: { source: `btn_${color}_l_down` } },
        disabled: { bgImg: { source: 'btn_grey_l' }, picImg: { alpha: 0.6 } },
      },
    },
    [
      image('', { source: 'panel_white', left: 0, right: 0, top: 34, bottom: 0 }),
      image('picImg', { source: picture, centerX: 0, y: -6, width: 186, height: 136 }),
      image('bgImg', { source: `btn_${color}_l`, left: 12, right: 12, bottom: 8, height: 72 }),
      label('labelDisplay', {
        ...text.plate,
        size: 27,
        outlineColor: color === 'gold' ? '#8a4310' : '#1f5a1c',
        x: 26,
        y: 142,
        width: 116,
        fit: true,
      }),
      image('iconDisplay', { x: 150, y: 134, width: 48, height: 48 }),
      label('costTxt', { ...text.count, size: 24, align: 'left', x: 200, y: 145, width: 40, fit: true }),
    ],
  );
export const CanyonOneButtonSkin = mapButton('CanyonOneButtonSkin', art('map1'), 'green');
export const CanyonTenButtonSkin = mapButton('CanyonTenButtonSkin', art('map10'), 'gold');

/** Where a cover lies over a number: 1 to 3 the steps, 4 to 6 the bonuses. */
const covered = <const N extends 1 | 2 | 3 | 4 | 5 | 6>(n: N, x: number, y: number) => {
  const isStep = n < 4;
  const size = { width: 122, height: isStep ? 112 : 50 };
  return [
    image('', { source: art(isStep ? 'step' : 'bonus'), x, y, ...size }),
    ...(isStep ? [] : [image('', { source: 'diamond', x: x + 14, y: y + 6, width: 38, height: 38 })]),
    label(`stepLab${n}`, {
      ...text.number,
      size: isStep ? 64 : 32,
      x: isStep ? x : x + 48,
      y: isStep ? y + 20 : y + 7,
      width: isStep ? 122 : 64,
      align: 'center',
    }),
    image(`maks${n}`, { source: art(isStep ? 'sand' : 'dust'), x, y, ...size, takesTouch: false }),
    rect(`step${n}`, { x, y, ...size, fillAlpha: 0 }),
  ] as const;
};
const gain = <const N extends 0 | 1 | 2>(n: N, x: number) =>
  group(`group${n}`, { x, y: 57, width: 140, height: 40, takesTouch: false, visible: false }, [
    label(`addPropertyTxt${n}`, { ...text.gold, size: 25, width: 140, align: 'center' }),
  ]);
const caption = { ...text.quiet, width: 134, align: 'center', fit: true } as const;

/**
 * The way around the gorge, and below it the covers to rub. All of it keeps its place in the middle of the window; the
 * canyon goes on above and below.
 */
export const CanyonExplorePanelSkin = skin('CanyonExplorePanelSkin', { width: 576, height: 758 }, [
  group('', { left: 0, right: 0, top: 0, bottom: 0, clips: true, takesTouch: false }, [
    image('', { source: 'canyon_bg_jpg', centerX: 0, centerY: -5, width: 576, height: 1020 }),
    image('', { source: 'panel_lower', left: -20, right: -20, centerY: 360, height: 700 }),
  ]),
  // As high as the window allows: whoever walks along the upper way would stand before it.
  group('', { width: 576, height: 62, centerX: 0, top: 0, passThrough: true }, [
    image('act_2017a', { source: 'act_2017a', x: 8, y: 6, width: 270, height: 56, takesTouch: false }),
    label('titleTxt', { ...text.plate, size: 23, x: 78, y: 17, width: 172, fit: true }),
    group('buyG', { x: 404, y: 12, width: 164, height: 46 }, [
      image('', { source: 'capsule', left: 14, right: 0, top: 4, height: 38 }),
      image('', { source: 'prop115', x: -6, y: -4, width: 54, height: 54 }),
      label('treasureMap', { ...text.amount, size: 22, x: 46, y: 9, width: 66, align: 'center', fit: true }),
      button('addBtn', { skinName: 'IconButtonSkin', icon: 'mark_plus', x: 114, y: -2, width: 54, height: 50 }),
    ]),
  ]),
  group('boardC', { width: 576, height: 758, centerX: 0, centerY: 0, passThrough: true }, [
    group('pointGroup', { x: -4, y: -14, width: 576, height: 416, passThrough: true }, [
      image('', { source: art('start'), x: 97, y: 72, width: 84, height: 84, takesTouch: false }),
    ]),
    group('wheelG', { x: 213, y: 158, width: 150, height: 176, passThrough: true }, [
      button('wheelBtn', { skinName: 'CanyonWheelButtonSkin', x: 0, y: 0 }),
      image('imgPointer', {
        source: art('pointer'),
        x: 75,
        y: 75,
        originX: 36,
        originY: 36,
        width: 72,
        height: 72,
        takesTouch: false,
      }),
      image('', { source: 'capsule_plum', x: 18, y: 130, width: 114, height: 32, takesTouch: false }),
      image('', { source: 'prop120', x: 14, y: 126, width: 40, height: 40, takesTouch: false }),
      label('treasureMapFragments', { ...text.amount, size: 19, x: 52, y: 134, width: 74, align: 'center', fit: true }),
    ]),
    group('btnGroup', { x: 18, y: 416, width: 540, height: 206, passThrough: true }, [
      button('oneBtn', { skinName: 'CanyonOneButtonSkin', msg: words.start21562, x: 0 }),
      button('tenBtn', { skinName: 'CanyonTenButtonSkin', msg: words.times20106, x: 282 }),
    ]),
    group('stepGroup', { x: 6, y: 467, width: 564, height: 170, passThrough: true, visible: false }, [
      image('', { source: 'panel_sunk', x: 54, y: 20, width: 452, height: 152, takesTouch: false }),
      image('', { source: 'band_gold', x: 170, y: -6, width: 220, height: 42, takesTouch: false }),
      label('ts_step0txt', { ...text.plate, size: 20, outlineColor: '#8a4310', x: 196, y: -1, width: 168, fit: true }),
      ...covered(1, 79, 30),
      ...covered(2, 221, 30),
      ...covered(3, 359, 30),
      label('ts_step1txt', { ...caption, msg: words.stMove190391, x: 73, y: 145 }),
      label('ts_step2txt', { ...caption, msg: words.ndMove190392, x: 215, y: 145 }),
      label('ts_step3txt', { ...caption, msg: words.rdMove190393, x: 353, y: 145 }),
    ]),
    group('prizeGroup', { x: 6, y: 401, width: 564, height: 70, passThrough: true, visible: false }, [
      label('diamondtxt', { ...text.plate, msg: words.diamonds190429, size: 17, x: 6, y: 24, width: 68, fit: true }),
      ...covered(4, 79, 10),
      ...covered(5, 221, 10),
      ...covered(6, 359, 10),
    ]),
    group('addPropertyGroup', { x: 6, y: 320, width: 564, height: 100, takesTouch: false }, [
      gain(0, 70),
      gain(1, 212),
      gain(2, 350),
    ]),
    group('conversionG', { x: 60, y: 440, width: 456, height: 150, visible: false }, [
      image('', { source: art('shop'), x: 190, y: 0, width: 76, height: 76 }),
      label('desTxt1', { ...text.heading, msg: words.exchange21481, x: 0, y: 84, width: 456, align: 'center' }),
    ]),
    label('countdownTxt', { ...text.good, size: 19, x: 20, y: 640, width: 250, fit: true }),
    label('desTxt', { ...text.body, size: 18, x: 20, y: 668, width: 250, lineSpacing: 2 }),
    button('shopBtn', { skinName: 'CanyonShopButtonSkin', msg: words.exchange21481, x: 272, y: 638 }),
    button('rankBtn', { skinName: 'CanyonRankButtonSkin', msg: words.ranking20081, x: 384, y: 638 }),
    button('helpBtn', { skinName: 'HelpButtonSkin', x: 504, y: 646 }),
    image('hand', { source: 'guide_hand', x: 32, y: 552, takesTouch: false, visible: false }),
  ]),
]);

export const CanyonWheelButtonSkin = skin('CanyonWheelButtonSkin', { width: 150, height: 150 }, [
  image('bgImg', { source: art('wheel'), width: 150, height: 150 }),
]);

/** A field of the way. The marker shows a prize that waits there and moves to the side where there is room. */
export const CanyonPointSkin = skin('CanyonPointSkin', { width: 65, height: 63 }, [
  image('glowImg', { source: art('glow'), x: -15, y: -17, width: 96, height: 96, takesTouch: false, visible: false }),
  image('bgImg', { width: 65, height: 63 }),
  label('scoreTxt', { ...text.count, size: 25, align: 'center', x: 4, y: 12, width: 57 }),
  group('effectG', { width: 65, height: 63, takesTouch: false }),
  group('goodsBg', { width: 45, height: 47, visible: false }, [
    image('img', { source: art('bubble'), width: 45, height: 47 }),
    prizeRow('goodsB', { size: 0.38 }),
    label('numTxt', { ...text.count, size: 15, width: 45 }),
  ]),
  group('scoreG', { x: -8, y: 20, width: 81, height: 34, takesTouch: false, visible: false }, [
    image('', { source: 'capsule_plum', left: 0, right: 0, top: 0, bottom: 0 }),
    label('addTxt', { ...text.gold, size: 22, left: 0, right: 0, y: 3, align: 'center' }),
  ]),
]);
