import * as words from '#data/words';
import { button, image, label } from '#engine/parts';
import { text } from '#ui/kit/text';
import { windowSkin } from '#ui/kit/windowSkin';

export const TestStoreSkin = windowSkin(
  'TestStoreSkin',
  { width: 540, height: 470, titleMsg: words.pretendStore416400 },
  [
    image('', { source: 'panel_sunk', x: 32, y: 64, width: 476, height: 168 }),
    label('nameTxt', { ...text.heading, x: 48, y: 80, width: 444, align: 'center', fit: true }),
    label('priceTxt', { ...text.number, size: 32, x: 48, y: 114, width: 444, align: 'center', fit: true }),
    label('', {
      ...text.quiet,
      msg: words.nobodyTakesMoneyHere416401,
      x: 48,
      y: 160,
      width: 444,
      height: 62,
      align: 'center',
      valign: 'middle',
      wordWrap: true,
    }),
    button('payBtn', { skinName: 'ButtonGoldLSkin', msg: words.pay416402, x: 276, y: 252, width: 226 }),
    button('refuseBtn', { skinName: 'ButtonBlueLSkin', msg: words.refuse416403, x: 38, y: 252, width: 226 }),
    button('loseBtn', {
      skinName: 'ButtonPurpleMSkin',
      msg: words.payLoseTheAnswer416404,
      centerX: 0,
      y: 350,
      width: 464,
    }),
  ],
);
