import { group, image, label, skin } from '#engine/parts';
import { centred, text } from '#ui/kit/text';

const outlines = { green: '#1f5a1c', gold: '#8a4310', purple: '#4a1e7c', blue: '#184680' } as const;

/** A button that says how often it summons, and what that costs. */
const pullButton = (name: string, color: keyof typeof outlines) =>
  skin(
    name,
    {
      width: 186,
      height: 72,
      states: { down: { bgImg: { source: `btn_${color}_l_down` } }, disabled: { bgImg: { source: 'btn_grey_l' } } },
    },
    [
      image('bgImg', { source: `btn_${color}_l`, left: 0, right: 0, top: 0, bottom: 0 }),
      label('labelDisplay', {
        ...centred,
        size: 22,
        weight: 800,
        color: '#fffdf0',
        outline: 2.4,
        outlineColor: outlines[color],
        left: 12,
        right: 12,
        top: 6,
      }),
      group('', { centerX: 0, top: 33, height: 30, layout: { kind: 'horizontal', gap: 4, align: 'center' } }, [
        image('resIcon', { width: 28, height: 28 }),
        label('costLb', { size: 21, weight: 800, color: '#ffffff', outline: 2.4, outlineColor: outlines[color] }),
      ]),
      image('iconDisplay', { right: -6, top: -8 }),
    ],
  );

export const SummonOnceSkin = pullButton('SummonOnceSkin', 'blue');
export const SummonTenSkin = pullButton('SummonTenSkin', 'gold');

/** What the settings offer, with its box. */
const option = (name: string, source: string) =>
  skin(name, { width: 372, height: 50 }, [
    image('', { source, x: 2, centerY: 0 }),
    label('labelDisplay', { ...text.light, size: 18, x: 50, width: 320, height: 50, valign: 'middle' }),
  ]);
export const SummonOptionSkin = option('SummonOptionSkin', 'check_off');
export const SummonChosenOptionSkin = option('SummonChosenOptionSkin', 'check_on');

/** A picture over its name. */
export const SummonIconSkin = skin('SummonIconSkin', { width: 92, height: 107 }, [
  image('discImg', { source: 'round_red', x: 10, y: 8, width: 72, height: 72 }),
  image('resIcon', { source: 'icon_prop_13', x: 20, y: 18, width: 52, height: 52 }),
  label('labelDisplay', { ...text.icon, size: 18, left: 0, right: 0, top: 80, fit: true }),
  image('iconDisplay', { right: 4, top: 2 }),
]);

/** A button at the foot of the tavern, with its sign. */
export const SummonFootSkin = skin(
  'SummonFootSkin',
  { width: 190, height: 58, states: { down: { bgImg: { source: 'btn_purple_m_down' } } } },
  [
    image('bgImg', { source: 'btn_purple_m', left: 0, right: 0, top: 0, bottom: 0 }),
    image('iconDisplay', { x: 12, top: 5, width: 44, height: 44 }),
    label('labelDisplay', {
      ...centred,
      size: 22,
      weight: 800,
      color: '#fffdf0',
      outline: 2.4,
      outlineColor: '#4a1e7c',
      left: 58,
      right: 14,
      centerY: -3,
    }),
  ],
);

export const HeroSummonExpBarSkin = skin('HeroSummonExpBarSkin', { width: 312, height: 27 }, [
  image('', { source: 'bar_l', left: 0, right: 0, top: 0, bottom: 0 }),
  image('thumb', { source: 'bar_l_gold', x: 4, y: 4, width: 304, height: 19 }),
  label('labelDisplay', { ...text.bar, left: 0, right: 0, centerY: 0 }),
]);
