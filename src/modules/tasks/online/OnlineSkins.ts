import * as words from '#data/words';
import { button, group, image, label, scroller, skin } from '#engine/parts';
import { closeHint } from '#ui/kit/closeHint';
import { dimmer, windowFrame } from '#ui/kit/pieces';
import { text } from '#ui/kit/text';
import { prizeRow } from '#ui/parts';

/** The next gift stands at the edge of the campaign, below the box of the stages. */
export const OnlineRewardsSkin = skin('OnlineRewardsSkin', { width: 640, height: 1136 }, [
  group('giftC', { x: -1, y: 256, width: 106, height: 132 }, [
    image('', { source: 'panel_night', x: 0, y: 0, width: 106, height: 132 }),
    image('timeBg', { source: 'capsule_clear', x: 6, y: 103, width: 94, height: 22 }),
    label('timeTxt', { ...text.timer, size: 16, align: 'center', x: 8, y: 105, width: 90, fit: true }),
  ]),
  group('levelGiftC', { x: -1, y: 256, width: 106, height: 132, visible: false }, [
    image('', { source: 'panel_night', x: 0, y: 0, width: 106, height: 132 }),
    image('', { source: 'capsule_clear', x: 6, y: 103, width: 94, height: 22 }),
    label('levelTxt', { ...text.timer, size: 16, align: 'center', x: 8, y: 105, width: 90, fit: true }),
    label('endTxt', { ...text.timer, size: 14, align: 'center', x: 6, y: 6, width: 94, fit: true }),
  ]),
  group('guideBg', { x: -1, y: 256, width: 106, height: 132, takesTouch: false }),
]);

/** A gift: what it is, and when it comes. */
export const OnlineGiftSkin = skin('OnlineGiftSkin', { width: 108, height: 138 }, [
  prizeRow('cellC', { width: 108, height: 108, size: 1 }),
  image('takenImg', { source: 'mark_check', centerX: 0, y: 26, takesTouch: false }),
  image('dianImg', { source: 'dot', x: 90, y: -6 }),
  label('timeTxt', { ...text.good, size: 17, x: 0, y: 112, width: 108, align: 'center', fit: true }),
]);

export const OnlineRewardsPreSkin = skin('OnlineRewardsPreSkin', { width: 640, height: 1136 }, [
  dimmer('bgImg'),
  group('group', { width: 580, height: 484, centerX: 0, centerY: 0 }, [
    ...windowFrame({ title: 'titleTxt', msg: words.onlineGifts190170, close: 'closeBtn' }),
    image('', { source: 'panel_sunk', left: 30, right: 30, top: 56, bottom: 120 }),
    scroller('scr', { left: 44, right: 40, top: 64, bottom: 128 }, [
      group('list', {
        passThrough: true,
        layout: { kind: 'tile', columns: 4, gapX: 18, gapY: 10, paddingTop: 14, paddingLeft: 4 },
      }),
    ]),
    button('getBtn', { skinName: 'ButtonGreenLSkin', msg: words.claimAll20118, centerX: 0, bottom: 34, width: 240 }),
    closeHint('closeImg', { bottom: -40 }),
  ]),
]);
