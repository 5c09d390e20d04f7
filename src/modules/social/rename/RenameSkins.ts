import * as words from '#data/words';
import { button, image, input, label } from '#engine/parts';
import { windowFrame } from '#ui/kit/pieces';
import { text } from '#ui/kit/text';
import { popUpSkin } from '#ui/kit/windowSkin';

/** A quill over an empty name plate. */
export const RenameMainSkin = popUpSkin('RenameMainSkin', { width: 540, height: 380, centerY: -60 }, [
  ...windowFrame({ title: 'titleTxt', close: 'closeBtn', msg: words.changeName190298 }),
  image('', { source: 'letter_sheet', left: 36, right: 36, top: 62, height: 172 }),
  image('', { source: 'letter_seal', right: 52, top: 76, width: 58, height: 58, takesTouch: false }),
  label('', { ...text.quiet, msg: words.enterYourNewName190330, x: 66, y: 92, width: 330, fit: true }),
  image('', { source: 'field_focus', x: 62, y: 144, width: 416, height: 60 }),
  input('nameTxt', { ...text.heading, x: 82, y: 146, width: 376, height: 56, valign: 'middle', maxLength: 14 }),
  button('renameBtn', { skinName: 'ButtonCSkin', centerX: 0, bottom: 40, width: 280 }),
]);
