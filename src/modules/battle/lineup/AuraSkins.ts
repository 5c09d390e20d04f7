import * as words from '#data/words';
import { group, image, label, scroller, skin } from '#engine/parts';
import { closeHint } from '#ui/kit/closeHint';
import { text } from '#ui/kit/text';

const line = { size: 20, weight: 700, color: 0x9b694a, wordWrap: false, fit: true } as const;
const heading = { ...text.gold, size: 22 } as const;
const slot = { width: 34, height: 34 } as const;

/** What the elements of a line-up give. */
export const LineupGuanghuanSkin = skin('LineupGuanghuanSkin', { width: 580, height: 634 }, [
  group('group', { width: 580, height: 634 }, [
    image('', { source: 'frame_window_dark', left: 0, right: 0, top: 0, bottom: -8 }),
    image('', { source: 'ribbon_red_m', centerX: 0, top: -36 }),
    label('nameTxt', { ...text.title, centerX: 0, top: -14, width: 290, fit: true }),

    image('', { source: 'panel_plum', left: 34, right: 34, top: 62, height: 138 }),
    group('buffC', { x: 52, y: 78, width: 100, height: 106 }),
    image('', { source: 'panel_night', x: 62, y: 74, width: 82, height: 114 }),
    // As they stand: the back row at the left, the first place at the foot
    image('buff1', { ...slot, x: 105, y: 150 }),
    image('buff2', { ...slot, x: 105, y: 114 }),
    image('buff3', { ...slot, x: 105, y: 78 }),
    image('buff4', { ...slot, x: 67, y: 150 }),
    image('buff5', { ...slot, x: 67, y: 114 }),
    image('buff6', { ...slot, x: 67, y: 78 }),
    image('buff_on', { source: 'mark_check', x: 82, y: 110, visible: false }),
    group('totalC', { x: 40, y: 62, width: 500, height: 138 }, [
      label('buffTitle1', { ...heading, x: 128, y: 14, width: 340, fit: true }),
      label('buffTxt1', { ...line, x: 128, y: 54, width: 186 }),
      label('buffTxt2', { ...line, x: 326, y: 54, width: 170 }),
      label('buffTxt3', { ...line, x: 128, y: 92, width: 190 }),
      label('buffTxt4', { ...line, x: 326, y: 92, width: 170 }),
    ]),

    label('buffTitle2', { ...heading, x: 44, y: 218, width: 490, fit: true }),
    image('', { source: 'field_dark', left: 34, right: 34, top: 250, height: 132 }),
    label('buffZu1', { ...line, x: 52, y: 264, width: 232 }),
    label('buffZu2', { ...line, x: 298, y: 264, width: 232 }),
    label('buffZu3', { ...line, x: 52, y: 302, width: 232 }),
    label('buffZu4', { ...line, x: 298, y: 302, width: 232 }),
    label('buffZu5', { ...line, x: 52, y: 340, width: 232 }),
    label('buffZu6', { ...line, x: 298, y: 340, width: 232 }),

    label('buffTitle3', { ...heading, x: 44, y: 400, width: 490, fit: true }),
    image('', { source: 'field_dark', left: 34, right: 34, top: 432, height: 150 }),
    image('', { ...slot, source: 'element_1', x: 48, y: 444 }),
    label('one1', { ...line, x: 90, y: 450, width: 190 }),
    image('', { ...slot, source: 'element_2', x: 294, y: 444 }),
    label('one2', { ...line, x: 336, y: 450, width: 190 }),
    image('', { ...slot, source: 'element_3', x: 48, y: 489 }),
    label('one3', { ...line, x: 90, y: 495, width: 190 }),
    image('', { ...slot, source: 'element_4', x: 294, y: 489 }),
    label('one4', { ...line, x: 336, y: 495, width: 190 }),
    image('', { ...slot, source: 'element_5', x: 48, y: 534 }),
    label('one5', { ...line, x: 90, y: 540, width: 190 }),
    image('', { ...slot, source: 'element_6', x: 294, y: 534 }),
    label('one6', { ...line, x: 336, y: 540, width: 190 }),
    closeHint('closeImg', { bottom: -62 }),
  ]),
]);

export const LineupGuanghuanItemSkin = skin('LineupGuanghuanItemSkin', { width: 500, height: 96 }, [
  image('', { source: 'row_plum', left: 0, right: 0, top: 0, bottom: 0 }),
  image('selectedImg', { source: 'frame_thread', left: 0, right: 0, top: 0, bottom: 0 }),
  image('buffImg', { x: 12, y: 12, width: 72, height: 72 }),
  label('desTxt', { ...text.light, x: 96, y: 12, width: 390 }),
  label('effTxt', { ...text.light, x: 96, y: 40, width: 390 }),
]);

const counters = [1, 2, 3, 4, 1] as const;

/** Which element beats which. */
export const KezhiSkin = skin('KezhiSkin', { width: 600, height: 800 }, [
  group('group', { width: 600, height: 800 }, [
    image('', { source: 'frame_window', left: 0, right: 0, top: 0, bottom: -8 }),
    image('', { source: 'ribbon_red_m', centerX: 0, top: -36 }),
    label('titleTxt', { ...text.title, msg: words.elementCounters190128, centerX: 0, top: -14, width: 290, fit: true }),
    scroller('scr', { x: 17, y: 56, width: 566, height: 700 }, [
      group('contentC', { width: 566 }, [
        image('panelImg', { source: 'panel_sunk', left: 18, right: 18, top: 0, height: 320 }),
        ...counters.map((element, at) => image('', { source: `element_${element}`, x: 58 + at * 100, y: 16 })),
        ...[0, 1, 2, 3].map((at) => image('', { source: 'arrow_to', x: 112 + at * 100, y: 24, width: 42, height: 34 })),
        image('', { source: 'element_5', x: 208, y: 84 }),
        image('', { source: 'element_6', x: 308, y: 84 }),
        image('', { source: 'arrow_to', x: 262, y: 84, width: 42, height: 26 }),
        image('', { source: 'arrow_to', x: 304, y: 108, width: 42, height: 26, scaleX: -1 }),
        label('descTxt', { ...text.body, x: 34, y: 150, width: 498, align: 'center', lineSpacing: 4 }),
        label('buffTitle', { ...text.heading, x: 24, y: 336, width: 518, msg: words.lineupAura23199, fit: true }),
        group('rowsC', { x: 24, y: 376, width: 518, layout: { kind: 'vertical', gap: 6 } }),
      ]),
    ]),
    closeHint('closeImg', { bottom: -62 }),
  ]),
]);
