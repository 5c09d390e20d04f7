import * as words from '#data/words';
import { button, group, image, label, skin } from '#engine/parts';
import { text } from '#ui/kit/text';
import { tabWindow } from '#ui/offers/pieces';

const screen = { width: 640, height: 1136 };

export const WonderfulActMainSkin = skin('WonderfulActMainSkin', screen, tabWindow(words.events20045));
export const TimeLimitActMainSkin = skin('TimeLimitActMainSkin', screen, tabWindow(words.limitedTimeEvents21224));
export const MonthActMainSkin = skin('MonthActMainSkin', screen, [
  ...tabWindow(words.thisMonth302300),
  group('effectG', { right: 16, bottom: 0, width: 96, height: 80, takesTouch: false }),
  button('shopBtn', { skinName: 'MonthShopButtonSkin', icon: 'act_6013', msg: words.shop190278, right: 16, bottom: 0 }),
]);
export const MonthShopButtonSkin = skin('MonthShopButtonSkin', { width: 96, height: 80 }, [
  image('iconDisplay', { x: 48, y: 27, width: 62, height: 62, originX: 31, originY: 31 }),
  label('labelDisplay', { ...text.icon, left: -8, right: -8, y: 54, align: 'center', fit: true }),
]);

/** An activity's tab; "down" is the chosen one. */
export const WonderfulTabItemSkin = skin(
  'WonderfulTabItemSkin',
  {
    width: 124,
    height: 124,
    states: {
      down: {
        bgImg: { visible: true },
        nameTxt: { color: '#6b3512', outline: 0 },
        timeTxt: { color: '#047a4c', outline: 0 },
      },
    },
  },
  [
    image('bgImg', { source: 'tab_on', left: 3, right: 3, top: 0, bottom: 0, visible: false }),
    image('iconImg', { x: 30, y: 2, width: 64, height: 64 }),
    label('nameTxt', { ...text.icon, size: 18, x: 8, y: 66, width: 108, height: 36, valign: 'middle', fit: true }),
    label('timeTxt', {
      ...text.timer,
      size: 15,
      outline: 1.6,
      outlineColor: '#2e1c47',
      x: 4,
      y: 102,
      width: 116,
      align: 'center',
      fit: true,
    }),
    image('dianImg', { source: 'dot', x: 90, y: 4, visible: false }),
  ],
);
