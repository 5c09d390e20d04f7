import * as words from '#data/words';
import { numberBox } from '#core/parts';
import { button, group, image, label, skin } from '#engine/parts';
import { dimmer, windowFrame } from '#ui/kit/pieces';
import { text } from '#ui/kit/text';

const screen = { width: 640, height: 1136 } as const;
const art = (name: string): string => `space_atlas_json.space_${name}`;
const coupon = (id: 'couponImg', source: string) =>
  [
    image('', { source: 'glow', x: 140, y: 46, width: 220, height: 220 }),
    image(id, { source, x: 188, y: 92, width: 124, height: 124 }),
  ] as const;

export const SpaceBuySkin = skin('SpaceBuySkin', screen, [
  dimmer('bgImg'),
  group('group', { width: 500, height: 506, centerX: 0, centerY: 0 }, [
    ...windowFrame({ title: 'titleTxt', msg: words.purchase21030, close: 'closeBtn' }),
    ...coupon('couponImg', art('sweep')),
    label('useTxt', { ...text.quiet, x: 36, y: 222, width: 428, align: 'center' }),
    numberBox('numBox', { skinName: 'NumberBoxSkin', centerX: 0, y: 287 }),
    group('priceC', { x: 130, y: 354, width: 240, height: 42, takesTouch: false }, [
      image('', { source: 'capsule_paper', left: 0, right: 0, top: 0, bottom: 0 }),
      image('', { source: 'diamond', x: 14, y: 3, width: 36, height: 36 }),
      label('diamondTxt', { ...text.row, x: 54, y: 9, width: 172, align: 'center', fit: true }),
    ]),
    button('buyBtn', { skinName: 'ButtonGoldLSkin', msg: words.buy20037, x: 140, y: 408, width: 220 }),
  ]),
]);

export const SpaceSweepSkin = skin('SpaceSweepSkin', screen, [
  dimmer('bgImg'),
  group('group', { width: 500, height: 470, centerX: 0, centerY: 0 }, [
    ...windowFrame({ title: 'titleTxt', msg: words.sweep21483, close: 'closeBtn' }),
    ...coupon('couponImg', art('sweep')),
    numberBox('numBox', { skinName: 'NumberBoxSkin', centerX: 0, y: 251 }),
    group('', { x: 170, y: 318, width: 160, height: 42, takesTouch: false }, [
      image('', { source: 'capsule_paper', left: 0, right: 0, top: 0, bottom: 0 }),
      image('', { source: art('sweep'), x: 12, y: 2, width: 38, height: 38 }),
      label('ownTxt', { ...text.row, x: 54, y: 9, width: 92, align: 'center', fit: true }),
    ]),
    button('sweepBtn', { skinName: 'ButtonGreenLSkin', msg: words.sweep21483, x: 140, y: 372, width: 220 }),
  ]),
]);
