import * as words from '#data/words';
import { button, group, image, label, list, scroller, skin } from '#engine/parts';
import { bar } from '#ui/kit/pieces';
import { text } from '#ui/kit/text';
import { dim, prizeBoard, timeLeft, whole } from '#ui/offers/pieces';
import { badge, promotion } from '#ui/offers/promotion';
import { prizeRow } from '#ui/parts';

const skill = (id: 'skillLab0' | 'skillLab1', y: number) =>
  label(id, { ...text.icon, size: 17, x: 452, y, width: 112, fit: true });

/** The first top-up and the gifts for all later ones, each with its hero. */
export const FirstChargeMainSkin = skin('FirstChargeMainSkin', { width: 640, height: 1136 }, [
  dim,
  ...promotion(
    'firstcharge_bg_png',
    [
      image('heroImg', { source: 'firstcharge_atlas_json.firstHero', x: 42, y: 6, width: 460, height: 420 }),
      image('hero_name0', { x: 26, y: 322, width: 240, height: 65, visible: false }),
      label('nameTxt0', { ...text.plate, size: 20, x: 92, y: 340, width: 136, fit: true, visible: false }),
      group(
        'tehuiGp',
        { x: 24, y: 92, width: 124, height: 124, takesTouch: false },
        badge('tehuiDesc', words.greatValue302614),
      ),
      group('skillGroup', { x: 470, y: 158, layout: { kind: 'vertical', gap: 34 } }),
      skill('skillLab0', 236),
      skill('skillLab1', 346),
      button('infoBtn', { skinName: 'InfoButtonSkin', x: 30, y: 250 }),
      button('helpBtn', { skinName: 'HelpButtonSkin', x: 30, y: 250, visible: false }),
      group('lookG', { x: 28, y: 322, width: 66, height: 80 }, [
        group('preEffGp', { width: 60, height: 60 }, [image('', { source: 'btn_play' })]),
        label('preTxt', { ...text.icon, msg: words.preview20031, x: -12, y: 60, width: 84, fit: true }),
      ]),
      image('', { source: 'ribbon_gold_m', centerX: 0, y: 380 }),
      label('titleTxt', {
        ...text.title,
        size: 32,
        outlineColor: '#8a4310',
        msg: words.firstTopUp302429,
        centerX: 0,
        y: 400,
        width: 290,
        fit: true,
      }),
      group('countPrizeBgImg', { left: 22, right: 22, y: 486 }, [
        prizeBoard('prizeList', { left: 6, right: 6, top: 14 }, 5),
        timeLeft('timeTxt', { centerX: 0, top: -4 }, 'timeC'),
        group('firstpayendImg', { width: 210, height: 38, centerX: 0, top: -4, takesTouch: false, visible: false }, [
          image('', { source: 'capsule_red', ...whole }),
          label('', {
            ...text.icon,
            msg: words.lastDay424800,
            left: 16,
            right: 16,
            centerY: 0,
            align: 'center',
            fit: true,
          }),
        ]),
      ]),
      label('labImg', {
        ...text.light,
        size: 18,
        msg: words.yourFirstTopUp425700,
        x: 40,
        y: 654,
        width: 540,
        align: 'center',
        fit: true,
      }),
      group('tabGroup', { centerX: 0, bottom: 30, layout: { kind: 'horizontal', gap: 14 } }, [
        button('tab0', {
          skinName: 'PillButtonSkin',
          msg: words.firstTopUp302429,
          width: 268,
          height: 50,
          skinState: 'down',
        }),
        button('tab1', { skinName: 'PillButtonSkin', msg: words.topUpGifts302427, width: 268, height: 50 }),
      ]),
      button('getAwardBtn', {
        skinName: 'OfferButtonSkin',
        msg: words.topUp302434,
        x: 310,
        bottom: 112,
        originX: 170,
        originY: 46,
        width: 340,
        height: 92,
      }),
      group('', { left: 28, right: 28, y: 468, height: 250, passThrough: true }, [
        label('desc0', { ...text.gold, size: 20, outline: 2.6, x: 12, y: -12, width: 320, visible: false, fit: true }),
        timeLeft('timeTxt0', { right: 0, top: -8, visible: false }, 'timeC0'),
        bar('scoreBar', { left: 0, right: 0, top: 42, height: 28, visible: false }, 'gold'),
        label('desc1', { ...text.icon, align: 'left', size: 18, x: 12, y: 14, width: 356, visible: false, fit: true }),
        scroller(
          'cellScroller',
          { left: 22, right: 22, top: 76, height: 158, policyX: 'auto', policyY: 'off', visible: false },
          [list('cellList', { layout: { kind: 'horizontal', gap: 6 } })],
        ),
      ]),
      button('vipBtn', {
        skinName: 'ButtonPurpleMSkin',
        msg: words.vipGift302445,
        x: 34,
        bottom: 104,
        width: 200,
        visible: false,
      }),
      label('desc12', {
        ...text.light,
        size: 17,
        msg: words.everyTopUpDuring302436,
        x: 40,
        y: 708,
        width: 540,
        align: 'center',
        visible: false,
      }),
      button('getAwardBtn3', {
        skinName: 'ButtonGoldLSkin',
        msg: words.topUp302434,
        right: 34,
        bottom: 100,
        width: 330,
        visible: false,
      }),
    ],
    910,
  ),
  group('VipPrizeG', { centerX: 0, centerY: 0, width: 420, height: 300, visible: false }, [
    image('', { source: 'frame_card', ...whole }),
    label('nameTxt', {
      ...text.heading,
      msg: words.vipGift302445,
      x: 30,
      y: 28,
      width: 360,
      align: 'center',
      fit: true,
    }),
    prizeRow('prizeC', { centerX: 0, y: 86, size: 0.85, gap: 12 }),
    button('closeBtn0', { skinName: 'ButtonBlueMSkin', msg: words.close302446, centerX: 0, bottom: 24 }),
  ]),
]);

/** A day of the gifts: its number or state, the gift, and the button that takes it. */
export const FirstChargeItemSkin = skin('FirstChargeItemSkin', { width: 99, height: 152 }, [
  image('', { source: 'panel_plum', ...whole }),
  label('getLab', { ...text.icon, size: 16, x: 2, y: 8, width: 95, fit: true }),
  group('prizeG', { x: 8, y: 30, scaleX: 0.77, scaleY: 0.77 }),
  image('specialImg', { source: 'chest_gold', x: 8, y: 34, width: 84, height: 74, visible: false }),
  button('getAwardBtn', { skinName: 'ButtonGreenSSkin', msg: words.claim20088, x: 3, y: 108, width: 93, height: 42 }),
]);
