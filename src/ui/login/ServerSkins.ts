import { button, group, image, input, label, list, rect, scroller, skin } from '#engine/parts';
import { windowFrame } from '#ui/kit/pieces';
import { text } from '#ui/kit/text';

const tab = { skinName: 'TabButtonSkin', width: 140, height: 54, y: 0 };
const page = { left: 0, right: 0, top: 116, bottom: 0, takesTouch: false };

export const XuanquSkin = skin('XuanquSkin', { width: 640, height: 1136 }, [
  rect('bgImg', { width: 640, height: 1136 }),
  group('group', { width: 600, height: 760, centerX: 0, centerY: 0 }, [
    ...windowFrame({ title: 'titleTxt', close: 'closeBtn', ribbon: 'ribbon_red_l' }),
    group('typeGroup', { left: 36, top: 62, height: 54 }, [button('', tab), button('', tab), button('', tab)]),
    group('group0', page, [
      image('', { source: 'panel_sunk', left: 214, right: 30, top: 0, bottom: 36 }),
      scroller('', { left: 30, width: 176, top: 0, bottom: 40 }, [group('tabGroup', { width: 176 })]),
      scroller('', { left: 224, right: 40, top: 10, bottom: 46 }, [
        list('quList', { layout: { kind: 'vertical', gap: 5 } }),
      ]),
    ]),
    group('group1', page, [
      image('', { source: 'panel_sunk', left: 30, right: 30, top: 0, bottom: 36 }),
      scroller('cellScroller', { left: 44, right: 44, top: 12, bottom: 48 }, [
        group('cellList1', { width: 512, layout: { kind: 'vertical', gap: 8 } }),
      ]),
    ]),
    group('group2', page, [
      image('', { source: 'field', left: 36, right: 36, top: 8, bottom: 120 }),
      input('feedbackTxt', {
        ...text.body,
        left: 58,
        right: 58,
        top: 28,
        bottom: 138,
        multiline: true,
        maxLength: 500,
      }),
      button('sendBtn', { skinName: 'ButtonGreenMSkin', centerX: 0, bottom: 42, width: 200 }),
    ]),
  ]),
]);

export const XuanquBtnItemSkin = skin(
  'XuanquBtnItemSkin',
  {
    width: 172,
    height: 52,
    states: { down: { bgImg: { source: 'pill_on' }, labelDisplay: { color: '#6b3512', outline: 0 } } },
  },
  [
    image('bgImg', { source: 'pill_off', left: 0, right: 0, top: 0, bottom: 0 }),
    label('labelDisplay', { ...text.icon, size: 19, left: 12, right: 12, centerY: -1, fit: true }),
  ],
);

export const XuanquItemSkin = skin('XuanquItemSkin', { width: 336, height: 78 }, [
  image('', { source: 'row_paper', left: 0, right: 0, top: 0, bottom: -4 }),
  image('bgSelected', { source: 'row_chosen', left: 0, right: 0, top: 0, bottom: -4 }),
  image('statusImg', { left: 14, centerY: 0, width: 28, height: 28 }),
  label('quTxt', { ...text.row, left: 50, right: 92, centerY: 0, fit: true }),
  group('roleGroup', { right: 10, centerY: 0, width: 66, height: 66, takesTouch: false }, [
    image('headImg', { left: 3, right: 3, top: 3, bottom: 3 }),
    label('levelTxt', { ...text.count, right: 2, bottom: 0 }),
  ]),
]);

export const PointItemSkin = skin('PointItemSkin', { width: 512, height: 66 }, [
  image('', { source: 'row_paper', left: 0, right: 0, top: 0, bottom: -4 }),
  image('bgSelected', { source: 'row_chosen', left: 0, right: 0, top: 0, bottom: -4 }),
  label('quTxt', { ...text.row, left: 22, width: 180, centerY: 0, fit: true }),
  label('xuTxt', { ...text.row, x: 208, centerY: 0 }),
  label('pingTxt', { ...text.quiet, right: 70, width: 110, centerY: 0, align: 'right' }),
  image('statusImg', { right: 18, centerY: 0, width: 40, height: 34 }),
]);

export const FangSkin = skin('FangSkin', { width: 640, height: 1136 }, [
  rect('bgImg', { width: 640, height: 1136 }),
  group('group', { width: 540, height: 360, x: 320, y: 568, originX: 270, originY: 180 }, [
    ...windowFrame({ title: 'titleTxt', close: 'closeBtn' }),
    image('', { source: 'panel_sunk', left: 36, right: 36, top: 66, bottom: 124 }),
    label('txt', { ...text.row, left: 56, right: 56, top: 74, bottom: 132, align: 'center', valign: 'middle' }),
    button('okBtn', { skinName: 'ButtonGreenMSkin', centerX: 0, bottom: 42, width: 200 }),
    label('txt0', { ...text.short, left: 36, right: 36, y: 107, align: 'center', alpha: 0 }),
  ]),
]);
