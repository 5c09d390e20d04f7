import * as words from '#data/words';
import { button, group, image, label, skin } from '#engine/parts';
import { dimmer, windowFrame } from '#ui/kit/pieces';
import { text } from '#ui/kit/text';

/** Only players of mini games see it. */
export const SettingServiceSkin = skin('SettingServiceSkin', { width: 640, height: 1136 }, [
  dimmer('bgImg'),
  group('group', { width: 520, height: 420, centerX: 0, centerY: 0 }, [
    ...windowFrame({ title: 'titleTxt', close: 'closeBtn', msg: words.contactSupport416007 }),
    label('whereTxt', { ...text.row, left: 40, right: 40, top: 66, align: 'center' }),
    image('', { source: 'panel_sunk', left: 40, right: 40, top: 104, height: 90 }),
    label('contactTxt', { ...text.number, left: 50, right: 50, top: 132, align: 'center', fit: true }),
    label('invitationTxt', {
      ...text.body,
      left: 40,
      right: 40,
      top: 214,
      height: 90,
      align: 'center',
      valign: 'middle',
      wordWrap: true,
    }),
    button('copyBtn', { skinName: 'ButtonGreenMSkin', msg: words.copy414110, centerX: 0, bottom: 42, width: 200 }),
  ]),
]);
