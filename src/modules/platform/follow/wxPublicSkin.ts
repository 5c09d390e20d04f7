import { button, group, image, label, skin } from '#engine/parts';
import { dimmer, windowFrame } from '#ui/kit/pieces';
import { text } from '#ui/kit/text';

export const wxPublicSkin = skin('wxPublicSkin', { width: 640, height: 1136 }, [
  dimmer('bgImg'),
  group('group', { width: 500, height: 340, centerX: 0, centerY: 0 }, [
    ...windowFrame({ title: 'titleTxt', close: 'closeBtn' }),
    image('', { source: 'panel_sunk', left: 40, right: 40, top: 70, bottom: 124 }),
    label('nameTxt', { ...text.number, left: 50, right: 50, top: 120, align: 'center', fit: true }),
    button('copyBtn0', { skinName: 'ButtonGreenMSkin', label: '复制', centerX: 0, bottom: 42, width: 200 }),
  ]),
]);
