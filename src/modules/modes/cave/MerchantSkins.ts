import * as words from '#data/words';
import { button, group, image, label, skin } from '#engine/parts';
import { dimmer } from '#ui/kit/pieces';
import { text } from '#ui/kit/text';
import { prizeRow } from '#ui/parts';

const screen = { width: 640, height: 1136 } as const;
const art = (name: string): string => `moku_atlas_json.moku_${name}`;

/** Another offer, for diamonds. */
export const MerchantRefreshButtonSkin = skin(
  'MerchantRefreshButtonSkin',
  {
    width: 220,
    height: 72,
    states: { down: { bgImg: { source: 'btn_gold_l_down' } }, disabled: { bgImg: { source: 'btn_grey_l' } } },
  },
  [
    image('bgImg', { source: 'btn_gold_l', left: 0, right: 0, top: 0, bottom: 0 }),
    label('labelDisplay', { ...text.plate, size: 25, outlineColor: '#8a4310', x: 14, y: 16, width: 116, fit: true }),
    image('iconDisplay', { source: 'diamond', x: 134, y: 17, width: 34, height: 34 }),
    label('costTxt', { ...text.count, size: 22, align: 'left', x: 170, y: 19, width: 42, fit: true }),
  ],
);

/** A merchant of the cave behind his counter, with one thing for sale. */
export const BusinessmanSkin = skin('BusinessmanSkin', screen, [
  dimmer('bgImg'),
  group('group', { width: 600, height: 800, centerX: 0, centerY: 0 }, [
    image('', { source: 'frame_window_dark', left: -8, right: -8, top: 40, bottom: -16 }),
    image('', { source: art('stall'), x: 10, y: 0, width: 580, height: 500 }),
    image('npcImg', { source: art('npc'), x: 20, y: 134, width: 340, height: 330 }),
    image('', { source: 'glow', x: 326, y: 230, width: 240, height: 240, takesTouch: false }),
    prizeRow('cellC', { x: 390, y: 318, size: 1 }),
    group('effectC', { x: 390, y: 318, width: 108, height: 108, takesTouch: false }),
    image('', { source: art('counter'), x: 0, y: 426, width: 600, height: 130 }),
    image('', { source: 'ribbon_red_s', x: 133, y: 508 }),
    label('nameTxt', { ...text.title, size: 29, x: 190, y: 533, width: 220, fit: true }),
    group('priceC', { x: 372, y: 268, width: 146, height: 44, takesTouch: false }, [
      image('', { source: 'capsule_paper', left: 0, right: 0, top: 0, bottom: 0 }),
      image('priceImg', { source: 'diamond', x: 12, y: 4, width: 36, height: 36 }),
      label('priceTxt', { ...text.number, size: 25, x: 50, y: 6, width: 84, align: 'center', fit: true }),
    ]),
    group('oldC', { x: 372, y: 234, width: 146, height: 32, takesTouch: false, visible: false }, [
      image('', { source: 'capsule_clear', left: 14, right: 14, top: 2, bottom: 2 }),
      label('oldTxt', { ...text.light, size: 19, x: 20, y: 5, width: 106, align: 'center', fit: true }),
      image('', { source: 'white', x: 40, y: 15, width: 66, height: 3 }),
    ]),
    group('saleC', { x: 484, y: 300, width: 76, height: 66, takesTouch: false, visible: false }, [
      image('', { source: 'round_red', width: 76, height: 66 }),
      label('saleTxt', { ...text.icon, size: 21, x: 4, y: 19, width: 68, fit: true }),
    ]),
    label('timesTxt', { ...text.light, size: 20, x: 60, y: 596, width: 480, align: 'center', fit: true }),
    button('refreshBtn', { skinName: 'MerchantRefreshButtonSkin', msg: words.refresh20099, x: 66, y: 632 }),
    button('buyBtn', { skinName: 'ButtonGreenLSkin', msg: words.buy20037, x: 314, y: 632, width: 220 }),
    button('leaveBtn', { skinName: 'ButtonBlueMSkin', msg: words.leave20155, x: 215, y: 718, width: 170 }),
  ]),
]);
