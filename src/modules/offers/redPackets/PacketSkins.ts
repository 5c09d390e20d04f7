import { button, group, image, label, skin } from '#engine/parts';
import { text } from '#ui/kit/text';
import { dim } from '#ui/offers/pieces';
import { promotion } from '#ui/offers/promotion';

const screen = { width: 640, height: 1136 };
/** One red packet for each of seven days. */
export const CashRedpacketMainSkin = skin('CashRedpacketMainSkin', screen, [
  dim,
  ...promotion(
    'cashRedbg_png',
    [
      image('heroImg', { source: 'act_oldplayer', x: 60, y: 40, width: 290, height: 368 }),
      group('', { x: 350, y: 130, width: 230, height: 150, takesTouch: false }, [
        image('', { source: 'tip', left: 0, right: 0, top: 0, bottom: 0 }),
        label('cashNoTxt', { ...text.number, size: 26, x: 14, y: 26, width: 202, align: 'center', fit: true }),
        label('loginDayTxt', { ...text.body, size: 18, x: 14, y: 72, width: 202, align: 'center', fit: true }),
        label('countDownTxt', { ...text.good, size: 16, x: 14, y: 106, width: 202, align: 'center', fit: true }),
      ]),
      button('helpBtn', { skinName: 'HelpButtonSkin', x: 34, y: 98 }),
      image('', { source: 'ribbon_gold_m', centerX: 0, y: 380 }),
      label('titleTxt', {
        ...text.title,
        size: 30,
        outlineColor: '#8a4310',
        centerX: 0,
        y: 401,
        width: 290,
        fit: true,
      }),
      group('rpGroup', { x: 45, y: 476, width: 530, height: 302 }),
      button('tixianBtn', { skinName: 'OfferButtonSkin', x: 310, bottom: 36, originX: 150, originY: 40, width: 300 }),
    ],
    920,
  ),
]);

export const CashRedpacketItemSkin = skin('CashRedpacketItemSkin', { width: 116, height: 146 }, [
  group('packetItemGp', { width: 116, height: 146 }, [
    image('itemBg', { source: 'cashRed_atlas_json.smallRed1', x: 6, y: 0 }),
  ]),
  image('tixianImg', { source: 'coin', x: 78, y: -6, width: 40, height: 40 }),
  image('guafenImg', { source: 'mark_check', x: 64, y: 78, width: 48, height: 48, visible: false }),
  image('', { source: 'capsule_gold', x: 16, y: 120, width: 84, height: 26 }),
  label('loginDayTxt', { ...text.icon, size: 15, x: 18, y: 124, width: 80, fit: true }),
]);

export const CashRedpacketBigSkin = skin('CashRedpacketBigSkin', screen, [
  dim,
  group('group', { width: 420, height: 560, centerX: 0, centerY: 0 }, [
    image('', { source: 'glow', centerX: 0, centerY: -40, width: 700, height: 700 }),
    image('redImg', { source: 'cashRed_atlas_json.bigRed1', x: 54, y: 20 }),
    label('cashNoTxt', { ...text.gold, size: 32, outline: 3, x: 10, y: 460, width: 400, align: 'center', fit: true }),
  ]),
]);
