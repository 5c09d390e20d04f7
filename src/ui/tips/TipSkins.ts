import * as words from '#data/words';
import { group, image, label, scroller, skin } from '#engine/parts';
import { closeHint } from '#ui/kit/closeHint';
import { iconButton } from '#ui/kit/ButtonSkins';
import { text } from '#ui/kit/text';
import { popUpSkin } from '#ui/kit/windowSkin';
import { nothing } from '#ui/parts';

/** The rules of a feature, or a log. */
export const BaseTipMainSkin = skin('BaseTipMainSkin', { width: 640, height: 1136 }, [
  group('group', { width: 560, height: 600, centerX: 0, centerY: 0 }, [
    image('', { source: 'frame_window', left: 0, right: 0, top: 0, bottom: -8 }),
    image('', { source: 'ribbon_blue_m', centerX: 0, top: -36 }),
    label('titleTxt', { ...text.title, outlineColor: '#184680', centerX: 0, top: -14, width: 290, fit: true }),
    scroller('cellScroller1', { left: 44, right: 40, top: 66, bottom: 36 }, [
      group('list', {}, [label('contentTxt', { ...text.body, x: 0, y: 0, width: 472, lineSpacing: 6 })]),
    ]),
    nothing('nothing', { centerX: 0, centerY: 10, titleMsg: words.noRecordsYet23038 }),
    closeHint('', { bottom: -50 }),
  ]),
]);

const grey = { size: 19, weight: 700, color: '#7e7e7e', width: 404 } as const;
const shown = { visible: true, inLayout: true };
const bonuses = { suitNameTxt: shown, suitNameTxt0: shown, suitNameTxt1: shown };
const suit = { ...bonuses, suitNameTxt2: shown };

/** What an item is and does. The panel is as high as its lines. */
export const PrizeTipSkin = popUpSkin(
  'PrizeTipSkin',
  { width: 460, height: 200, states: { defualt: {}, profession: bonuses, suit, suit2: suit } },
  [
    image('tipBg', { source: 'frame_card', left: 0, right: 0, top: 0, bottom: 0 }),
    group('cellPos', { x: 24, y: 24, width: 108, height: 108 }),
    label('nameTxt', { ...text.heading, x: 150, y: 38, width: 240, height: 58, valign: 'middle', wordWrap: true }),
    label('smallDescTxt', { ...text.quiet, x: 150, y: 102, width: 280, fit: true }),
    image('lineImg', { source: 'line', left: 24, right: 24, top: 146 }),
    group('lines', { x: 28, y: 160, width: 404, layout: { kind: 'vertical', gap: 6 } }, [
      label('descTxt', { ...text.body, width: 404, lineSpacing: 4 }),
      label('suitNameTxt', { ...text.row, width: 404, visible: false, inLayout: false }),
      label('suitNameTxt0', { ...grey, visible: false, inLayout: false }),
      label('suitNameTxt1', { ...grey, visible: false, inLayout: false }),
      label('suitNameTxt2', { ...grey, visible: false, inLayout: false }),
    ]),
    iconButton('infoBtn', 'btn_info', { right: 14, top: 14, width: 60, height: 60 }),
  ],
);

export const MokuBuffTipSkin = popUpSkin('MokuBuffTipSkin', { width: 460, height: 200 }, [
  image('', { source: 'frame_card', left: 0, right: 0, top: 0, bottom: 0 }),
  group('cellPos', { x: 24, y: 24, width: 108, height: 108 }),
  label('nameTxt', { ...text.heading, x: 150, y: 40, width: 280 }),
  label('descTxt', { ...text.body, x: 150, y: 78, width: 280, lineSpacing: 4 }),
]);
