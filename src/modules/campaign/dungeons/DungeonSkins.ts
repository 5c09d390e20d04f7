import * as words from '#data/words';
import { button, group, image, label, list, scroller, skin } from '#engine/parts';
import { windowFrame } from '#ui/kit/pieces';
import { boxed, centred, text } from '#ui/kit/text';
import { popUpSkin } from '#ui/kit/windowSkin';
import { prizeRow } from '#ui/parts';

const still = { takesTouch: false } as const;

/** A way down: who guards it, and what lies there. All of it can be tapped; its icon is the red point. */
const door = <const Name extends string>(name: Name, source: string) =>
  skin(name, { width: 580, height: 248, states: { down: { btnImg: { source: 'btn_green_m_down' } } } }, [
    image('', { source: 'frame_window_plain', left: 0, right: 0, top: 0, bottom: -8 }),
    image('', { source, x: 8, y: 8, width: 564, height: 232 }),
    image('', { source: 'frame_thread', x: 4, y: 4, width: 572, height: 240 }),
    image('btnImg', { source: 'btn_green_m', x: 26, y: 152, width: 192, height: 66 }),
    label('labelDisplay', {
      ...centred,
      size: 26,
      weight: 800,
      color: '#fffdf0',
      outline: 2.6,
      outlineColor: '#1f5a1c',
      x: 38,
      y: 165,
      width: 168,
    }),
    image('iconDisplay', { x: 200, y: 142 }),
  ]);
export const GoldDungeonSkin = door('GoldDungeonSkin', 'activecopy_bg1_jpg');
export const ResourceDungeonSkin = door('ResourceDungeonSkin', 'activecopy_bg2_jpg');
export const HeroDungeonSkin = door('HeroDungeonSkin', 'activecopy_bg3_jpg');

const ribbon = { width: 350, height: 95, ...still } as const;
const name = {
  ...text.title,
  size: 27,
  outline: 3,
  outlineColor: '#4a2a4e',
  width: 188,
  align: 'left',
  fit: true,
} as const;

/** Three doors in a cave. */
export const ActiveCopySkin = skin('ActiveCopySkin', { width: 640, height: 1136 }, [
  image('caveImg', { source: 'herogame_bg_jpg', left: -120, right: -120, bottom: 0, height: 1400 }),
  group('group', { width: 640, height: 1000, centerX: 0, centerY: 0, passThrough: true }, [
    image('', { source: 'ribbon_red_l', centerX: 0, y: 8, ...still }),
    label('titleTxt', { ...text.title, size: 36, centerX: 0, y: 29, width: 380, fit: true }),
    button('btn1', { skinName: 'GoldDungeonSkin', x: 30, y: 124 }),
    button('btn2', { skinName: 'ResourceDungeonSkin', x: 30, y: 408 }),
    button('btn3', { skinName: 'HeroDungeonSkin', x: 30, y: 692 }),
    image('txtImg1', { ...ribbon, x: 4, y: 128 }),
    label('nameTxt1', { ...name, x: 106, y: 158 }),
    image('txtImg2', { ...ribbon, x: 4, y: 412 }),
    label('nameTxt2', { ...name, x: 106, y: 442 }),
    image('txtImg3', { ...ribbon, x: 4, y: 696 }),
    label('nameTxt3', { ...name, x: 106, y: 726 }),
  ]),
  button('closeBtn', { skinName: 'BackButtonSkin', x: 14, y: 16 }),
  button('helpBtn', { skinName: 'HelpButtonSkin', right: 14, y: 16 }),
]);

/** A step of a dungeon. */
export const ActiveCopyItemSkin = skin('ActiveCopyItemSkin', { width: 536, height: 128 }, [
  image('', { source: 'row_paper', left: 0, right: 0, top: 0, bottom: -6 }),
  image('stageImg', { x: 2, y: 6, width: 84, height: 84, ...still }),
  image('powerImg', { source: 'attr_power', x: 8, y: 90, width: 28, height: 28, ...still }),
  label('combatTxt', { ...text.number, size: 20, x: 38, y: 92, width: 66, fit: true }),
  prizeRow('prizeC', { x: 98, y: 24, size: 0.7, gap: 10 }),
  button('battleBtn', { skinName: 'ButtonGreenMSkin', x: 384, y: 34, width: 142, name: 'battleBtn' }),
]);

const [frame, ...title] = windowFrame({ title: 'titleTxt', close: 'closeBtn' });

/** The steps of one dungeon below the picture of its door. */
export const ActiveCopyListSkin = popUpSkin(
  'ActiveCopyListSkin',
  { width: 604, height: 960, centerY: 12, passThrough: true },
  [
    frame,
    image('doorImg', { source: 'activecopy_bg1_jpg', x: 24, y: 24, width: 556, height: 231, ...still }),
    image('', { source: 'fade_bottom', x: 24, y: 175, width: 556, height: 80, alpha: 0.6, ...still }),
    ...title,
    image('', { source: 'capsule_plum', x: 36, y: 206, width: 250, height: 38, ...still }),
    label('ts_timeTxt', { ...text.light, msg: words.timeLeft20198, size: 18, x: 48, y: 215, width: 110, fit: true }),
    label('timeTxt', { ...text.timer, size: 19, x: 164, y: 214, width: 112, fit: true }),
    image('', { source: 'capsule_plum', x: 300, y: 206, width: 246, height: 38, ...still }),
    label('ts_numTxt', { ...text.light, size: 18, x: 312, y: 215, width: 130, fit: true }),
    label('numTxt', { ...text.amount, ...centred, x: 446, y: 214, width: 50 }),
    button('addBtn', { skinName: 'PlusButtonSkin', x: 514, y: 199 }),
    scroller('listSco', { x: 34, y: 270, width: 536, height: 656 }, [
      list('list', { layout: { kind: 'vertical', gap: 14 } }),
    ]),
  ],
);

/** More attempts for diamonds. */
export const ActiveCopyBuySkin = popUpSkin('ActiveCopyBuySkin', { width: 520, height: 430, passThrough: true }, [
  ...windowFrame({ title: 'titleTxt', close: 'closeBtn', msg: words.buy20037 }),
  label('descTxt', { ...text.heading, ...boxed, size: 22, x: 50, y: 68, width: 420, height: 72, wordWrap: true }),
  button('minusBtn', { skinName: 'MinusButtonSkin', x: 92, y: 162 }),
  image('', { source: 'field', x: 154, y: 163, width: 150, height: 50, ...still }),
  label('numTxt', { ...text.heading, x: 160, y: 175, width: 138, align: 'center' }),
  button('plusBtn', { skinName: 'PlusButtonSkin', x: 314, y: 162 }),
  button('maxBtn', { skinName: 'MostButtonSkin', x: 376, y: 162 }),
  group('', { x: 145, y: 238, width: 230, height: 42, ...still }, [
    image('', { source: 'capsule', left: 10, right: 0, top: 2, height: 38 }),
    image('', { source: 'diamond', x: 0, y: 0, width: 42, height: 42 }),
    label('diamondTxt', { ...text.amount, ...centred, x: 46, y: 10, width: 172 }),
  ]),
  button('buyBtn', { skinName: 'ButtonGoldLSkin', msg: words.buy20037, centerX: 0, bottom: 38, width: 280 }),
]);
