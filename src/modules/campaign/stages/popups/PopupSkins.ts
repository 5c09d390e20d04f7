import * as words from '#data/words';
import { button, group, image, label, scroller, skin } from '#engine/parts';
import type { PartOf } from '#engine/skin';
import { centred, text } from '#ui/kit/text';
import { windowSkin } from '#ui/kit/windowSkin';
import { prizeRow } from '#ui/parts';
import { LINE } from './fitWindow';

const whole = { left: 0, right: 0, top: 0, bottom: 0 };

const rate = <const Id extends string>(
  id: Id,
  source: string,
  x: number,
): PartOf<'', 'group', readonly [PartOf<'', 'image'>, PartOf<'', 'image'>, PartOf<Id, 'label'>]> =>
  group('', { x, y: 0, width: 152, height: 46 }, [
    image('', { source: 'capsule_paper', left: 0, right: 0, top: 0, bottom: 0 }),
    image('', { source, x: 6, y: 3, width: 38, height: 38 }),
    label(id, { ...text.row, ...centred, size: 20, left: 46, right: 12, centerY: -1 }),
  ]);
/** Gold, spirit and experience for five seconds. */
const rates = [
  rate('goldTxt', 'base_icon1', 0),
  rate('spiritTxt', 'prop1', 164),
  rate('expTxt', 'base_icon3', 328),
] as const;

/** The rewards, which are scrolled when there are many. */
const rewards = (top: number, gap: number) =>
  group('listC', { left: 34, right: 34, top, height: 107 }, [
    image('', { source: 'panel_sunk', ...whole }),
    scroller('cellScr', { left: 9, right: 5, top: 10, bottom: 10 }, [prizeRow('cellC', { ...LINE, gap })]),
  ]);

/** What a stage brings, and the way to it. */
export const GuajiSkin = windowSkin('GuajiSkin', { width: 548, height: 560 }, [
  label('ts_bornTxt', { ...text.heading, ...centred, msg: words.idleIncome20206, left: 36, right: 36, top: 64 }),
  group('', { centerX: 0, top: 100, width: 480, height: 46 }, rates),
  image('', { source: 'band_blue', centerX: 0, top: 164, width: 330 }),
  label('rewardTxt', { ...text.icon, size: 21, centerX: 0, top: 173, width: 270, fit: true }),
  rewards(220, 5),
  button('commentBtn', { skinName: 'InfoButtonSkin', right: 30, top: 60, visible: false }),
  button('moveBtn', { skinName: 'ButtonGreenLSkin', msg: words.go20183, centerX: 0, bottom: 36, width: 240 }),
]);

/** What the heroes have gathered since the player last looked. */
export const DiaoluoSkin = windowSkin('DiaoluoSkin', { width: 548, height: 640, titleMsg: words.idleRewards190039 }, [
  image('', { source: 'chest_gold_open', centerX: 0, top: 42, width: 112, height: 112 }),
  group('', { centerX: 0, top: 152, width: 330, height: 44 }, [
    image('', { source: 'capsule_plum', left: 0, right: 0, top: 0, height: 44 }),
    label('ts_afkTxt', {
      ...text.lightRow,
      size: 20,
      msg: words.idleTime190249,
      left: 18,
      width: 160,
      centerY: -1,
      fit: true,
    }),
    label('timeTxt', { ...text.timer, size: 22, right: 18, width: 124, centerY: -1, align: 'right', fit: true }),
  ]),
  group('', { centerX: 0, top: 210, width: 480, height: 46 }, rates),
  label('rewardTxt', { ...text.heading, ...centred, msg: words.idleRewards190039, left: 36, right: 36, top: 272 }),
  rewards(306, 8),
  button('okBtn', { skinName: 'ButtonGreenLSkin', msg: words.claim20088, centerX: 0, bottom: 36, width: 240 }),
]);

/** Under a stage that is locked: the level that it takes, and how to get there. */
export const ZhanYiConditionSkin = skin('ZhanYiConditionSkin', { width: 400, height: 146 }, [
  group('', { width: 400, height: 146 }, [
    image('', { source: 'frame_card_dark', ...whole }),
    image('', { source: 'mark_lock', x: 20, y: 16, width: 42, height: 42 }),
    label('descTxt', { ...text.gold, left: 72, right: 24, top: 24, fit: true }),
    image('', { source: 'line', left: 22, right: 22, top: 66 }),
    label('ts_upTxt', { ...text.lightRow, left: 24, right: 24, top: 76, msg: words.wantToLevelUp190226, fit: true }),
    label('ts_howTxt', {
      ...text.light,
      size: 19,
      left: 24,
      right: 24,
      top: 104,
      msg: words.idleRewardsBringYou21130,
      fit: true,
    }),
  ]),
]);
