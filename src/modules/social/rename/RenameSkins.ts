import * as words from '#data/words';
import { button, group, image, input, label, skin } from '#engine/parts';
import { dimmer, windowFrame } from '#ui/kit/pieces';
import { text } from '#ui/kit/text';

const whole = { left: 0, right: 0, top: 0, bottom: 0 } as const;

/** For a new name that costs something: room for the price above the word. */
export const ButtonRenameSkin = skin(
  'ButtonRenameSkin',
  {
    width: 240,
    height: 72,
    states: { down: { bgImg: { source: 'btn_gold_l_down' } }, disabled: { bgImg: { source: 'btn_grey_l' } } },
  },
  [
    image('bgImg', { source: 'btn_gold_l', ...whole }),
    label('labelDisplay', {
      ...text.count,
      size: 25,
      align: 'center',
      outlineColor: '#8a4310',
      x: 96,
      y: 19,
      width: 130,
    }),
    image('iconDisplay', { right: -6, top: -8 }),
  ],
);

/** A quill over an empty name plate. */
export const RenameMainSkin = skin('RenameMainSkin', { width: 640, height: 1136 }, [
  dimmer('bgImg'),
  group('group', { width: 540, height: 380, centerX: 0, centerY: -60 }, [
    ...windowFrame({ title: 'titleTxt', close: 'closeBtn', msg: words.changeName190298 }),
    image('', { source: 'letter_sheet', left: 36, right: 36, top: 62, height: 172 }),
    image('', { source: 'letter_seal', right: 52, top: 76, width: 58, height: 58, takesTouch: false }),
    label('', { ...text.quiet, msg: words.enterYourNewName190330, x: 66, y: 92, width: 330, fit: true }),
    image('', { source: 'field_focus', x: 62, y: 144, width: 416, height: 60 }),
    input('nameTxt', { ...text.heading, x: 82, y: 146, width: 376, height: 56, valign: 'middle', maxLength: 14 }),
    button('renameBtn', { skinName: 'ButtonCSkin', centerX: 0, bottom: 44, width: 240 }),
    group('priceGroup', { x: 166, bottom: 56, width: 100, height: 40, takesTouch: false }, [
      image('', { source: 'diamond', width: 38, height: 38 }),
      label('priceTxt', { ...text.count, size: 21, align: 'left', x: 40, y: 6, width: 60, text: '100' }),
    ]),
  ]),
]);
