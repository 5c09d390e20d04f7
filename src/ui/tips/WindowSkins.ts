import * as words from '#data/words';
import { button, group, image, label, scroller, skin } from '#engine/parts';
import { closeHint } from '#ui/kit/closeHint';
import { numberBox, win } from '#core/parts';
import { boxed, text } from '#ui/kit/text';
import { popUpSkin, windowSkin } from '#ui/kit/windowSkin';
import { prizeCell, prizeRow } from '#ui/parts';
import { price } from './pieces';

const whole = { left: 0, right: 0, top: 0, bottom: 0 };

/** Idle rewards at once. */
export const QuickHookSkin = windowSkin('QuickHookSkin', { width: 520, height: 520, titleMsg: words.quickIdle306514 }, [
  image('', { source: 'panel_sunk', left: 40, right: 40, top: 62, bottom: 118 }),
  image('', { source: 'glow', centerX: 0, top: 52, width: 240, height: 200 }),
  image('', { source: 'chest_gold_open', centerX: 0, top: 92, width: 120, height: 120 }),
  label('descText', { ...text.body, x: 54, y: 226, width: 412, align: 'center' }),
  group('', { centerX: 0, y: 284, height: 44, layout: { kind: 'horizontal', gap: 10, align: 'center' } }, [
    label('ts_sign', { ...text.row, msg: words.attemptsLeft190346 }),
    label('countTxt', { ...text.number }),
  ]),
  label('timeText', { ...text.quiet, x: 60, y: 338, width: 400, align: 'center' }),
  button('freeBtn', { skinName: 'ButtonGreenLSkin', msg: words.free20017, centerX: 0, bottom: 36, width: 240 }),
  button('buyBtn', { skinName: 'ButtonPriceSkin', msg: words.claim20088, centerX: 0, bottom: 36 }),
]);

/** How many to take of an offer. */
export const ActFestivalNumSkin = windowSkin(
  'ActFestivalNumSkin',
  { width: 500, height: 470, titleMsg: words.exchange21481 },
  [
    image('', { source: 'panel_sunk', left: 40, right: 40, top: 62, bottom: 118 }),
    prizeCell('cell', { x: 196, y: 84 }),
    numberBox('numBox', { skinName: 'NumberBoxSkin', centerX: 0, y: 212 }),
    price('ownerResIcon', 'ownerResNumtxt', { centerX: 0, y: 284 }),
    button('buyBtn', { skinName: 'ButtonGreenLSkin', centerX: 0, bottom: 36, width: 240 }),
  ],
);

export const LangSwitchSkin = windowSkin(
  'LangSwitchSkin',
  { width: 520, height: 440, titleMsg: words.chooseALanguage190425 },
  [
    scroller('cellScroller1', { left: 42, right: 42, top: 72, bottom: 40 }, [
      group('cellList1', { layout: { kind: 'tile', gapX: 16, gapY: 14 } }),
    ]),
  ],
);
export const ButtonLangSwitchSkin = skin(
  'ButtonLangSwitchSkin',
  {
    width: 210,
    height: 68,
    states: { down: { bgImg: { source: 'row_chosen' }, chosenImg: { visible: true }, labelDisplay: { right: 52 } } },
  },
  [
    image('bgImg', { source: 'row_paper', ...whole }),
    label('labelDisplay', { ...text.heading, size: 22, align: 'center', left: 14, right: 14, centerY: -2, fit: true }),
    image('chosenImg', { source: 'mark_check', right: 10, centerY: -3, width: 38, height: 38, visible: false }),
  ],
);

export const TopOffsetSkin = popUpSkin('TopOffsetSkin', { width: 500, height: 290 }, [
  win('win', { ...whole, titleMsg: words.screenPosition190206, setCloseBtn: false }),
  label('ts_desc', {
    ...text.row,
    msg: words.isANotchOr190231,
    x: 48,
    y: 72,
    width: 404,
    align: 'center',
    lineSpacing: 4,
  }),
  numberBox('numBox', { skinName: 'NumberBoxSkin', centerX: 0, bottom: 56 }),
]);

/** Asks how the player likes the game. */
export const CommentSkin = windowSkin('CommentSkin', { width: 540, height: 490 }, [
  image('', { source: 'panel_sunk', left: 40, right: 40, top: 62, bottom: 118 }),
  group('', { centerX: 0, y: 92, layout: { kind: 'horizontal', gap: 2, align: 'center' } }, [
    ...[66, 78, 92, 78, 66].map((size) => image('', { source: 'star_big', width: size, height: size })),
  ]),
  label('ts_desc1Txt', {
    ...text.heading,
    msg: words.enjoyingTheAdventure21386,
    x: 60,
    y: 214,
    width: 420,
    align: 'center',
  }),
  label('ts_desc2Txt', {
    ...text.body,
    msg: words.aKindRatingHelps21387,
    x: 70,
    y: 262,
    width: 400,
    align: 'center',
    lineSpacing: 4,
  }),
  button('feedbackBtn', { skinName: 'ButtonBlueLSkin', msg: words.tellUsMore190440, x: 46, bottom: 36, width: 214 }),
  button('commentBtn', { skinName: 'ButtonGreenLSkin', msg: words.rateUs190441, x: 280, bottom: 36, width: 214 }),
]);

export const JoinGroupSkin = windowSkin('JoinGroupSkin', { width: 480, height: 300, titleMsg: words.community306550 }, [
  group('cellList1', { centerX: 0, centerY: 14, layout: { kind: 'horizontal', gap: 24 } }),
]);
export const ButtonJoinGroupSkin = skin('ButtonJoinGroupSkin', { width: 180, height: 168 }, [
  image('', { source: 'panel_white', ...whole }),
  image('iconDisplay', { centerX: 0, y: 22, width: 92, height: 92 }),
  label('labelDisplay', { ...text.row, left: 10, right: 10, bottom: 16, align: 'center', fit: true }),
]);

/** A gift for a player who has come back: the hero who has waited says so. */
export const OldPlayerAwardSkin = popUpSkin('OldPlayerAwardSkin', { width: 540, height: 700 }, [
  image('', { source: 'glow', centerX: -110, y: -60, width: 420, height: 420 }),
  image('heroImg', { source: 'act_oldplayer', x: -10, y: -44 }),
  image('', { source: 'tip', x: 256, y: 44, width: 270, height: 118 }),
  label('ts_title0Txt', {
    ...text.heading,
    ...boxed,
    msg: words.welcomeBackWeMissed23282,
    x: 274,
    y: 54,
    width: 234,
    height: 96,
  }),
  image('', { source: 'frame_window', left: 0, right: 0, top: 290, bottom: -8 }),
  image('bgTitle', { centerX: 0, top: 254 }),
  label('ts_title1xt', {
    ...text.title,
    size: 24,
    msg: words.yourRewards20027,
    x: 204,
    y: 276,
    width: 162,
    fit: true,
  }),
  prizeRow('prizeList', { centerX: 0, y: 344, size: 1, gap: 20, columns: 3 }),
  button('getBtn', { skinName: 'ButtonGreenLSkin', msg: words.claim20088, centerX: 0, bottom: 28, width: 240 }),
]);

/** A hero presents the events. */
export const TovricGuideSkin = popUpSkin('TovricGuideSkin', { width: 540, height: 560 }, [
  image('', { source: 'glow', centerX: 0, y: -130, width: 560, height: 560 }),
  image('heroImg', { source: 'act_tovric', centerX: 0, y: -40 }),
  image('', { source: 'frame_card', left: 30, right: 30, top: 300, bottom: 10 }),
  image('bgTitle0', { centerX: 0, top: 268 }),
  label('titleTxt0', { ...text.title, size: 25, x: 204, y: 290, width: 162, fit: true }),
  image('bgTitle1', { centerX: 0, top: 362 }),
  label('titleTxt1', {
    ...text.title,
    size: 25,
    msg: words.events20045,
    outlineColor: '#184680',
    x: 204,
    y: 384,
    width: 162,
    fit: true,
  }),
  button('goBtn', { skinName: 'ButtonGoldLSkin', msg: words.go20183, centerX: 0, bottom: 32, width: 240 }),
  closeHint('clickhintBg', { bottom: -94 }),
]);
