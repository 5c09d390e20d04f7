import * as words from '#data/words';
import { button, image, label } from '#engine/parts';
import { text } from '#ui/kit/text';
import { windowSkin } from '#ui/kit/windowSkin';
import { prizeRow } from '#ui/parts';

const line = { x: 48, width: 444, align: 'center' } as const;

export const TestStoreSkin = windowSkin('TestStoreSkin', { width: 540, height: 394, titleMsg: words.purchase21030 }, [
  image('', { source: 'panel_sunk', x: 32, y: 64, width: 476, height: 150 }),
  label('nameTxt', { ...text.heading, ...line, y: 78, fit: true }),
  prizeRow('prizeC', { centerX: 0, y: 116 }),
  label('', {
    ...text.quiet,
    ...line,
    msg: words.thisGameTakesNo416400,
    y: 226,
    height: 48,
    valign: 'middle',
    fit: true,
  }),
  button('payBtn', { skinName: 'ButtonGoldLSkin', centerX: 0, y: 284, width: 260 }),
  // Below the frame: players never see it.
  button('loseBtn', {
    skinName: 'ButtonPurpleMSkin',
    msg: words.payLoseTheAnswer416404,
    centerX: 0,
    y: 420,
    width: 464,
  }),
]);
