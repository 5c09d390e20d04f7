import * as words from '#data/words';
import { button, group, image, label, list, scroller, skin } from '#engine/parts';
import { closeHint } from '#ui/kit/closeHint';
import { dimmer, rowFrame, windowFrame } from '#ui/kit/pieces';
import { boxed, centred, text } from '#ui/kit/text';
import { popUpSkin } from '#ui/kit/windowSkin';
import { prizeRow } from '#ui/parts';

/** A stage, what its box holds, and what can be done about it. */
export const BattleGiftItemSkin = skin('BattleGiftItemSkin', { width: 520, height: 132 }, [
  ...rowFrame('lblGet'),
  prizeRow('prizeC', { x: 18, y: 49 }),
  group('parcelC', { x: 18, y: 49, passThrough: true }),
  button('getBtn', { skinName: 'ButtonBSkin', right: 12, top: 58, width: 150 }),
]);

/** A hero looks over the window's edge and tells where a box is waiting. */
export const BattleGiftMainSkin = popUpSkin('BattleGiftMainSkin', { width: 600, height: 1010, passThrough: true }, [
  image('', { source: 'battlegift_di_png', x: -4, y: -60, width: 330, height: 330 }),
  image('imgHero', { x: 40, y: 6, width: 244, height: 300 }),
  image('', { source: 'panel_night', x: 286, y: 74, width: 300, height: 134 }),
  label('desc1', { ...text.gold, ...centred, x: 302, y: 88, width: 268 }),
  label('desc2', { ...text.light, ...boxed, x: 302, y: 124, width: 268, height: 72 }),
  ...windowFrame(
    { title: 'titleTxt', close: 'closeBtn', msg: words.stageChallenge302685 },
    { left: 10, right: 10, top: 290, bottom: 60 },
  ),
  scroller('scroller', { left: 36, right: 36, top: 352, bottom: 88 }, [
    list('list', { layout: { kind: 'vertical', gap: 14, paddingLeft: 4, paddingTop: 2 } }),
  ]),
  closeHint('clickhintBg', { bottom: 16 }),
]);

export const BattleGiftPreSkin = skin('BattleGiftPreSkin', { width: 420, height: 540 }, [
  dimmer('bgImg'),
  group('group', { width: 420, height: 540 }, [
    ...windowFrame({ title: 'nameTxt0', close: 'closeBtn' }),
    group('prizeC', { x: 48, y: 66, width: 324, height: 440, passThrough: true }),
  ]),
]);
