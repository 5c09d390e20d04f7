import * as words from '#data/words';
import { button, group, image, label, rect, scroller, skin } from '#engine/parts';
import { elementFilters } from '#ui/kit/elements';
import { windowFrame } from '#ui/kit/pieces';
import { centred, text } from '#ui/kit/text';
import { popUpSkin } from '#ui/kit/windowSkin';
import { heroComposeCell, prizeRow } from '#ui/parts';

/** Says whether the places fill themselves. */
const auto = (name: string, box: string) =>
  skin(
    name,
    {
      width: 156,
      height: 58,
      states: { down: { bgImg: { source: 'btn_blue_m_down' } }, disabled: { bgImg: { source: 'btn_grey_m' } } },
    },
    [
      image('bgImg', { source: 'btn_blue_m', left: 0, right: 0, top: 0, bottom: 0 }),
      image('', { source: box, x: 12, centerY: -3, width: 34, height: 34 }),
      label('labelDisplay', {
        ...centred,
        size: 21,
        weight: 800,
        color: '#fffdf0',
        outline: 2.1,
        outlineColor: '#184680',
        left: 50,
        right: 12,
        centerY: -3,
      }),
    ],
  );
export const FusionAutoSkin = auto('FusionAutoSkin', 'check_off');
export const FusionAutoOnSkin = auto('FusionAutoOnSkin', 'check_on');

/** The four places stand beside the hero who comes of them. */
const places = [
  { x: 12, y: 192 },
  { x: 12, y: 370 },
  { x: 492, y: 192 },
  { x: 492, y: 370 },
];

/** A hall with the hero to be made, and below it all who can be made of this element. */
export const HeroComposeSkin = skin('HeroComposeSkin', { width: 640, height: 1136 }, [
  rect('', { left: -200, right: -200, top: -100, bottom: -100, fillColor: 0x24_14_3a }),
  image('bgImg', { source: 'role_zhenyingbg1_jpg', x: 0, y: 64, width: 640, height: 640 }),
  group('contentC', { x: 0, y: 0, width: 640, height: 1136, passThrough: true }, [
    group('rightC', { x: 0, y: 0, width: 640, height: 700, passThrough: true }, [
      image('waysImg', { source: 'compose_ways_png', x: 0, y: 64, width: 640, height: 640, takesTouch: false }),
      group('roleEffC', { x: 320, y: 450, takesTouch: false, childrenTakeTouch: false }),
      group('roleC', { x: 320, y: 538, takesTouch: false }),
      group(
        'slotC',
        { x: 0, y: 0, width: 640, height: 560, passThrough: true },
        places.map((place) => heroComposeCell('', place)),
      ),
      group(
        'effC',
        { x: 0, y: 0, takesTouch: false, childrenTakeTouch: false },
        places.map(({ x, y }) => group('', { x: x + 68, y: y + 88 })),
      ),
      button('closeBtn', { skinName: 'BackButtonSkin', x: 12, y: 104 }),
      image('', { source: 'plate_name', x: 120, y: 108, width: 400, height: 50 }),
      image('elementImg', { x: 106, y: 106, width: 54, height: 54 }),
      label('nameTxt', { ...text.plate, x: 168, y: 117, width: 304, fit: true }),
      button('helpBtn', { skinName: 'HelpButtonSkin', x: 568, y: 104 }),
      group(
        'starC',
        {
          x: 160,
          y: 166,
          width: 364,
          height: 44,
          scaleX: 0.88,
          scaleY: 0.88,
          takesTouch: false,
          layout: { kind: 'horizontal', gap: 10, pack: 'center', align: 'center' },
        },
        [
          group('starC1', { height: 40, layout: { kind: 'horizontal', gap: -4, align: 'center' } }),
          image('arrowImg', { source: 'arrow_to', width: 34, height: 34 }),
          group('starC2', { height: 40, layout: { kind: 'horizontal', gap: -4, align: 'center' } }),
        ],
      ),
      button('infoBtn', { skinName: 'IconButtonSkin', icon: 'sign_info', x: 436, y: 486, width: 52, height: 52 }),
    ]),
    group('leftC', { x: 0, top: 660, bottom: 0, width: 640, passThrough: true }, [
      image('', { source: 'panel_lower', left: -120, right: -120, top: 0, bottom: -20 }),
      image('', { source: 'panel_sunk', left: 14, right: 14, top: 116, bottom: 16 }),
      group(
        'tabC',
        { centerX: 0, top: 56, passThrough: true, layout: { kind: 'horizontal', gap: 27 } },
        elementFilters,
      ),
      group(
        'dotC',
        { centerX: 0, top: 52, width: 591, height: 20, takesTouch: false },
        elementFilters.map((_, at) => image('', { source: 'dot', x: 58 + 103 * at, y: 0, visible: false })),
      ),
      scroller('itemScr', { left: 28, right: 20, top: 122, bottom: 22 }, [
        group('heroList', {
          layout: { kind: 'tile', columns: 5, gapX: 11, gapY: 12, paddingTop: 12, paddingBottom: 10 },
          passThrough: true,
        }),
      ]),
      button('composeBtn', {
        skinName: 'ButtonGoldLSkin',
        msg: words.fuse23253,
        centerX: 0,
        top: -42,
        width: 260,
        height: 84,
      }),
      button('autoBtn0', { skinName: 'FusionAutoSkin', msg: words.auto190013, left: 14, top: -28 }),
      button('autoBtn1', { skinName: 'FusionAutoOnSkin', msg: words.auto190013, left: 14, top: -28, visible: false }),
      button('zhenrongBtn', { skinName: 'ButtonPurpleMSkin', msg: words.lineup20208, right: 14, top: -28, width: 156 }),
    ]),
  ]),
]);

/** What a fusion leaves over. */
export const HeroComposeAwardSkin = popUpSkin('HeroComposeAwardSkin', { width: 560, height: 420 }, [
  ...windowFrame({ title: 'titleTxt', close: 'closeBtn', msg: words.yourRewards20027, ribbon: 'ribbon_gold_m' }),
  image('', { source: 'panel_sunk', left: 30, right: 30, top: 64, bottom: 122 }),
  image('', { source: 'glow', centerX: 0, top: 20, width: 480, height: 300, alpha: 0.7, takesTouch: false }),
  scroller('prizeScr', { left: 34, right: 34, top: 70, bottom: 128 }, [
    group('prizeC', { passThrough: true }, [prizeRow('rewardC', { size: 1, gap: 14, columns: 4 })]),
  ]),
  button('okBtn', { skinName: 'ButtonGreenLSkin', msg: words.ok20020, centerX: 0, bottom: 34, width: 240 }),
]);
