import * as words from '#data/words';
import { button, image, label } from '#engine/parts';
import { windowFrame } from '#ui/kit/pieces';
import { boxed, centred, text } from '#ui/kit/text';
import { popUpSkin } from '#ui/kit/windowSkin';

/** Only players of mini games see it. */
export const SettingServiceSkin = popUpSkin('SettingServiceSkin', { width: 520, height: 420 }, [
  ...windowFrame({ title: 'titleTxt', close: 'closeBtn', msg: words.contactSupport416007 }),
  label('whereTxt', { ...text.row, left: 40, right: 40, top: 66, align: 'center' }),
  image('', { source: 'panel_sunk', left: 40, right: 40, top: 104, height: 90 }),
  label('contactTxt', { ...text.number, ...centred, left: 50, right: 50, top: 132 }),
  label('invitationTxt', { ...text.body, ...boxed, left: 40, right: 40, top: 214, height: 90, wordWrap: true }),
  button('copyBtn', { skinName: 'ButtonGreenMSkin', msg: words.copy414110, centerX: 0, bottom: 42, width: 200 }),
]);
