import * as words from '#data/words';
import { button, group, image, label, skin } from '#engine/parts';
import { centred, text } from '#ui/kit/text';
import { windowSkin } from '#ui/kit/windowSkin';

/** Gold for diamonds. */
export const GoldPriceSkin = skin(
  'GoldPriceSkin',
  {
    width: 152,
    height: 58,
    states: { down: { bgImg: { source: 'btn_gold_m_down' } }, disabled: { bgImg: { source: 'btn_grey_m' } } },
  },
  [
    image('bgImg', { source: 'btn_gold_m', left: 0, right: 0, top: 0, bottom: 0 }),
    image('', { source: 'diamond', x: 30, centerY: -3, width: 36, height: 36 }),
    label('needNumTxt', { ...text.count, size: 24, align: 'left', x: 72, centerY: -3, width: 60 }),
  ],
);

const card = (x: number) => image('', { source: 'row_paper', x, y: 66, width: 156, height: 208 });
const heap = (source: string, x: number, size = 96) =>
  image('', { source, x: x + 78 - size / 2, y: 138 - size / 2, width: size, height: size });
const sum = { ...text.number, ...centred, size: 25, y: 196, width: 140 } as const;
const [FIRST, SECOND, THIRD] = [34, 202, 370] as const;

export const DianjinSkin = windowSkin('DianjinSkin', { width: 560, height: 400, titleMsg: words.goldenTouch20144 }, [
  card(FIRST),
  card(SECOND),
  card(THIRD),
  heap('coin', FIRST, 72),
  heap('chest_wood_open', SECOND),
  heap('chest_gold_open', THIRD),
  label('numTxt1', { ...sum, x: FIRST + 8 }),
  label('numTxt2', { ...sum, x: SECOND + 8 }),
  label('numTxt3', { ...sum, x: THIRD + 8 }),
  button('getBtn1', { skinName: 'ButtonFASkin', x: FIRST + 2, y: 246, width: 152 }),
  button('getBtn2', { skinName: 'GoldPriceSkin', x: SECOND + 2, y: 246 }),
  button('getBtn3', { skinName: 'GoldPriceSkin', x: THIRD + 2, y: 246 }),
  group('', { centerX: 0, y: 330, height: 30, layout: { kind: 'horizontal', gap: 10, align: 'center' } }, [
    label('', { ...text.quiet, msg: words.refresh20099 }),
    label('countDownTxt', { ...text.quiet, color: '#047a4c' }),
  ]),
]);
