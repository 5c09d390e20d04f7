import { button, group, image, label, skin } from '#engine/parts';
import { text } from '#ui/kit/text';
import { dim, prizeBoard, timeLeft } from '#ui/offers/pieces';
import { badge, promotion } from '#ui/offers/promotion';

/** A second hero for a second top-up. */
export const SecondChargeMainSkin = skin('SecondChargeMainSkin', { width: 640, height: 1136 }, [
  dim,
  ...promotion(
    'secondcharge_bg_png',
    [
      group('roleGroup', { x: -244, y: 70 }),
      group('', { x: 24, y: 92, width: 124, height: 124, takesTouch: false }, badge('desc3', 190532)),
      image('', { source: 'tip', x: 400, y: 96, width: 190, height: 104 }),
      label('desc1', {
        ...text.heading,
        size: 21,
        msg: 190416,
        x: 412,
        y: 108,
        width: 166,
        align: 'center',
        fit: true,
      }),
      label('desc2', {
        ...text.body,
        size: 17,
        msg: 190533,
        x: 412,
        y: 138,
        width: 166,
        align: 'center',
        lineSpacing: -3,
      }),
      image('hyy_name', { x: 400, y: 210 }),
      image('five_star_gift', { x: 400, y: 250 }),
      image('xscs', { x: 30, y: 220 }),
      image('', { source: 'ribbon_gold_m', centerX: 0, y: 380 }),
      label('desc0', {
        ...text.title,
        size: 27,
        outlineColor: '#8a4310',
        msg: 190415,
        centerX: 0,
        y: 403,
        width: 290,
        fit: true,
      }),
      label('desc8', { ...text.icon, size: 18, msg: 319794, x: 40, y: 468, width: 540, align: 'center', fit: true }),
      prizeBoard('prizeList', { left: 28, right: 28, top: 516 }, 5),
      timeLeft('timeTxt', { centerX: 0, top: 498 }),
      label('desc4', { msg: 190420, visible: false }),
      label('desc9', { msg: 190419, visible: false }),
      label('desc5', { msg: 190405, visible: false }),
      label('desc7', { ...text.light, size: 17, msg: 319792, x: 40, y: 664, width: 540, align: 'center', fit: true }),
      label('desc', { ...text.gold, size: 20, x: 30, bottom: 62, width: 130, align: 'center', fit: true }),
      button('getAwardBtn', {
        skinName: 'OfferButtonSkin',
        msg: 190114,
        x: 310,
        bottom: 38,
        originX: 132,
        originY: 40,
      }),
      label('desc6', { ...text.light, size: 16, msg: 190531, right: 30, bottom: 54, width: 130, align: 'center' }),
    ],
    830,
  ),
]);
