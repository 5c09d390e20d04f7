import * as words from '#data/words';
import { button, group, image, label, list, scroller, skin } from '#engine/parts';
import { iconButton } from '#ui/kit/ButtonSkins';
import { dimmer } from '#ui/kit/pieces';
import { text } from '#ui/kit/text';
import { prizeRow } from '#ui/parts';

const whole = { left: 0, right: 0, top: 0, bottom: 0 } as const;

/** One of the ten days, as a card. The light of a day that waits runs round its rewards. */
export const TenDaysLoginItemSkin = skin('TenDaysLoginItemSkin', { width: 112, height: 262 }, [
  image('bgImg', { source: 'tenDays_propBg1', ...whole, bottom: -4 }),
  label('dayTxt', { ...text.icon, size: 19, x: 4, y: 9, width: 104, fit: true }),
  label('timeTxt', { ...text.icon, size: 18, color: '#9cf07a', x: 4, y: 9, width: 104, fit: true }),
  prizeRow('cellC', { x: 15, y: 46, size: 0.76, columns: 1 }),
  image('btnImg', { source: 'tenDays_btn', x: 6, y: 216, width: 100, height: 40 }),
  label('btnTxt', { ...text.bar, size: 17, x: 10, y: 216, width: 92, height: 39, valign: 'middle', fit: true }),
  iconButton('fourth', 'sign_search', { x: 67, y: 34, width: 48, height: 48 }),
  image('gotImg', { source: 'mark_check', x: 16, y: 90, width: 80, height: 80, takesTouch: false }),
  group('effC', { x: -23, y: -53, width: 116, height: 156, scaleX: 1.45, scaleY: 2.35, takesTouch: false }),
]);

/** The next great reward stands in the morning sun; the ten days lie below. */
export const TenDaysLoginSkin = skin('TenDaysLoginSkin', { width: 640, height: 1136 }, [
  dimmer('bgImg'),
  group('contentGroup', { width: 640, height: 1010, centerX: 0, centerY: 6 }, [
    image('', { source: 'frame_window', left: 10, right: 10, top: 30, bottom: -8 }),
    image('sceneImg', { source: 'tenDaysLoginBG', x: 32, y: 52, width: 576, height: 392 }),
    group('showGroup', { x: 0, y: 0, width: 640, height: 444, takesTouch: false }, [
      group('effGroup', { x: 320, y: 250 }),
      image('giftImg', { x: 200, y: 128, width: 240, height: 240 }),
      group('heroGroup', { width: 640, height: 444 }),
    ]),
    image('titleImg', { source: 'tenDays_title_en', x: 128, y: 0, width: 384, height: 104 }),
    label('', { ...text.title, msg: words.dayGifts302465, x: 232, y: 29, width: 210, fit: true }),
    button('closeBtn', { skinName: 'CloseButtonSkin', right: -8, top: 8 }),
    group('captionGroup', { x: 180, y: 372, width: 280, height: 76, takesTouch: false }, [
      image('labImg', { source: 'tenDays_lab1_en', width: 280, height: 76 }),
      label('labTxt', { ...text.plate, size: 23, x: 84, y: 22, width: 158, fit: true }),
    ]),
    image('', { source: 'line', left: 32, right: 32, top: 442 }),
    scroller('scr', { left: 34, right: 34, top: 462, bottom: 18 }, [
      list('itemList', { width: 572, layout: { kind: 'tile', gapX: 3, gapY: 5, columns: 5 } }),
    ]),
  ]),
]);

/** A few rewards to look at; a tap anywhere closes it. */
export const TenDaysRewardPreViewSkin = skin('TenDaysRewardPreViewSkin', { width: 640, height: 1136 }, [
  dimmer('bgImg'),
  group('group', { width: 480, height: 220, centerX: 0, centerY: 0 }, [
    image('', { source: 'panel_gold', ...whole }),
    image('', { source: 'band_gold', centerX: 0, y: -22, width: 280 }),
    label('titleTxt', { ...text.plate, msg: words.rewardPreview21427, centerX: 0, y: -14, width: 200, fit: true }),
    prizeRow('cellC', { centerX: 0, y: 68, size: 0.8, gap: 10, columns: 4 }),
  ]),
]);
