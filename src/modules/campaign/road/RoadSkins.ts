import * as words from '#data/words';
import { button, group, image, label, rect, scroller, skin } from '#engine/parts';
import { iconButton } from '#ui/kit/ButtonSkins';
import { bar } from '#ui/kit/pieces';
import { boxed, centred, text } from '#ui/kit/text';
import { popUpSkin } from '#ui/kit/windowSkin';
import { prizeRow } from '#ui/parts';

const still = { takesTouch: false } as const;

/** Seven pictures of one road below each other; the list is drawn larger than its pieces. */
export const ExpeditionRoadMainSkin = skin('ExpeditionRoadMainSkin', { width: 640, height: 1136 }, [
  image('bgImg', { source: 'e_road_db_jpg', left: -120, right: -120, bottom: 0, height: 1400 }),
  scroller('listSco', { x: 0, y: 0, width: 542, height: 963, scaleX: 1.18, scaleY: 1.18 }, [
    group('listC', {
      width: 542,
      passThrough: true,
      layout: { kind: 'vertical', gap: 0, paddingTop: 70, paddingBottom: 90 },
    }),
  ]),
  image('', { source: 'bar_bottom', left: -120, right: -120, bottom: 0, height: 92, ...still }),
  button('closeBtn', { skinName: 'ButtonBlueMSkin', msg: words.back21378, x: 16, bottom: 16, width: 160 }),
  button('helpBtn', { skinName: 'HelpButtonSkin', right: 16, bottom: 16 }),
]);

/** A stage: its host greets above, score and reward stand on the card below. */
export const ExpeditionRoadItemSkin = skin('ExpeditionRoadItemSkin', { width: 542, height: 438 }, [
  group('mapC', { x: 6, y: 3, width: 530, height: 432, clips: true, ...still }, [
    image('mapImg', { x: -8, y: 0, width: 546, height: 500 }),
    image('', { source: 'fade_top', left: 0, right: 0, top: 0, height: 60, alpha: 0.35 }),
  ]),
  image('frameImg', { source: 'frame_thread', left: 2, right: 2, top: 0, bottom: 0, ...still }),
  group('contentC', { x: 0, y: 0, width: 542, height: 410, passThrough: true }, [
    image('', { source: 'plate_name', x: 8, y: 10, width: 292, height: 48, ...still }),
    label('nameTxt', { ...text.plate, size: 23, x: 36, y: 20, width: 236, fit: true }),
    group('talkC', { x: 20, y: 76, width: 290, height: 92, ...still }, [
      image('', { source: 'tip', left: 0, right: 0, top: 0, height: 84 }),
      image('', { source: 'tip_tail', x: 286, y: 60, rotation: -90, width: 30, height: 22 }),
      label('talkTxt', {
        ...text.body,
        size: 18,
        x: 16,
        y: 8,
        width: 258,
        height: 66,
        valign: 'middle',
        wordWrap: true,
      }),
    ]),

    group('cardC', { x: 14, y: 262, width: 514, height: 162, passThrough: true }, [
      image('', { source: 'frame_card', left: 0, right: 0, top: 0, bottom: -4 }),
      label('scoreNameTxt', { ...text.heading, size: 20, x: 20, y: 13, width: 150, fit: true }),
      label('scoreTxt', { ...text.good, size: 17, x: 172, y: 15, width: 160, align: 'right', fit: true }),
      bar('scoreBar', { x: 18, y: 40, width: 316, height: 28 }, 'gold'),
      prizeRow('prizeC', { x: 18, y: 78, size: 0.7, gap: 8 }),
      iconButton('rankBtn', 'main_ranks', { x: 360, y: 10, width: 60, height: 60 }),
      group('claimEffC', { x: 155, y: 50, ...still }),
      button('getBtn', { skinName: 'ButtonGreenMSkin', msg: words.claim190016, x: 352, y: 86, width: 148 }),
      label('claimTimeTxt', {
        ...text.good,
        ...boxed,
        size: 18,
        x: 346,
        y: 88,
        width: 158,
        height: 52,
        wordWrap: true,
      }),
      label('headTipTxt', {
        ...text.quiet,
        ...boxed,
        msg: words.claimTheEarlierReward368524,
        size: 17,
        x: 346,
        y: 84,
        width: 158,
        height: 60,
        wordWrap: true,
      }),
      group('gotC', { x: 428, y: 116, rotation: -10, ...still }, [
        image('', { source: 'stamp_green', x: -70, y: -26, width: 140, height: 52 }),
        label('', {
          ...text.heading,
          ...centred,
          size: 22,
          color: '#2b7f2c',
          msg: words.claimed21521,
          x: -58,
          y: -14,
          width: 116,
        }),
      ]),
    ]),
    label('endTxt', { ...text.icon, size: 16, x: 22, y: 238, width: 300, align: 'left', fit: true }),
  ]),
  group('closedC', { x: 6, y: 3, width: 530, height: 432 }, [
    rect('', { left: 0, right: 0, top: 0, bottom: 0, fillColor: 0x1a1036, fillAlpha: 0.62 }),
    image('', { source: 'glow', centerX: 0, y: 60, width: 300, height: 260, alpha: 0.4 }),
    image('', { source: 'mark_lock', centerX: 0, y: 120, width: 104, height: 104 }),
    label('closedNameTxt', { ...text.plate, size: 27, centerX: 0, y: 236, width: 440, fit: true }),
    label('', { ...text.light, ...centred, msg: words.notOpenYet368530, size: 22, centerX: 0, y: 276, width: 440 }),
  ]),
  group('timeC', { x: 388, y: 14, width: 138, height: 36, ...still }, [
    image('', { source: 'capsule_clear', left: 0, right: 0, top: 4, height: 30 }),
    image('', { source: 'hourglass2', x: -8, y: 0, width: 36, height: 36 }),
    label('timeTxt', { ...text.timer, ...centred, size: 18, x: 28, y: 9, width: 102 }),
  ]),
  iconButton('heroBtn', 'nav_heroes', { x: 450, y: 272, width: 60, height: 60 }),
]);

/** The road has an end: an old limit falls. */
export const ExpeditionRoadOpenSkin = popUpSkin('ExpeditionRoadOpenSkin', { width: 560, height: 560, ...still }, [
  image('', { source: 'glow', centerX: 0, y: -130, width: 760, height: 620, alpha: 0.8 }),
  image('', { source: 'frame_window', left: 0, right: 0, top: 0, bottom: -8 }),
  group('', { x: 26, y: 26, width: 508, height: 300, clips: true }, [
    image('', { source: 'road_bg_7_jpg', x: -19, y: -6, width: 546, height: 500 }),
  ]),
  image('', { source: 'ribbon_gold_m', centerX: 0, y: 282 }),
  label('titleTxt', { ...text.title, outlineColor: '#8a4310', centerX: 0, y: 304, width: 290, fit: true }),
  label('descTxt', { ...text.body, ...boxed, size: 22, x: 50, y: 376, width: 460, height: 130, wordWrap: true }),
]);
