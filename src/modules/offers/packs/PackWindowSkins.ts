import * as words from '#data/words';
import { group, image, label, skin } from '#engine/parts';
import { text } from '#ui/kit/text';
import { headline, packView, packWindow } from '#ui/offers/packs';
import { dim } from '#ui/offers/pieces';
import { badge } from '#ui/offers/promotion';

const screen = { width: 640, height: 1136 };
const inside = { left: 22, right: 22, top: 22, bottom: 22 };
const hint = label('clickhintBg', {
  ...text.light,
  msg: words.tapOutsideToClose21015,
  color: '#cdbde6',
  centerX: 0,
  bottom: 60,
});

/** What has just been reached, said in a bubble, and the pack that helps on. */
export const TriggerGiftSkin = skin('TriggerGiftSkin', screen, [
  dim,
  ...packWindow('contentGroup', [
    group('', inside, [
      packView(),
      ...headline(),
      image('', { source: 'tip', left: 12, top: 80, width: 236, height: 96 }),
      label('desc2', { ...text.heading, size: 19, x: 24, y: 90, width: 212, align: 'center', fit: true }),
      label('desc3', {
        ...text.body,
        size: 17,
        msg: words.heresAPackTo302485,
        x: 26,
        y: 116,
        width: 208,
        align: 'center',
        lineSpacing: -3,
      }),
      label('desc5', {
        ...text.body,
        size: 17,
        x: 26,
        y: 92,
        width: 208,
        align: 'center',
        lineSpacing: -3,
        visible: false,
      }),
      group('', { right: 8, top: 72, width: 116, height: 116, takesTouch: false }, badge('valueTxt', 302614)),
      image('valueImg', { right: 8, top: 72 }),
      label('desc0', { msg: words.timeLeft302484, visible: false }),
      label('desc1', { msg: words.onceItsGoneIts302483, visible: false }),
      label('desc4', { ...text.icon, msg: words.starForm302487, right: 20, top: 190, width: 160, visible: false }),
    ]),
  ]),
  hint,
]);

/** The chain of legends: each pack opens the next. */
export const ChuanQiMainViewSkin = skin('ChuanQiMainViewSkin', screen, [
  dim,
  ...packWindow('contentGroup', [
    group('', inside, [
      image('Legend_brave_db', { visible: false }),
      packView(4, { desc: 'des0', buy: 'buyBtn' }),
      ...headline('band_gold'),
      image('valueImg', { centerX: 0, top: 16 }),
      image('value_num', { left: 14, top: 70 }),
      label('des1', {
        ...text.light,
        size: 16,
        msg: words.eachPackOpensThe302720,
        right: 12,
        bottom: 34,
        width: 138,
        align: 'center',
        lineSpacing: -3,
      }),
      group('chuanqi_txt', { visible: false }, [label('desc3', {})]),
      group('chuanqi_en', { visible: false }, [label('desc3_en', {}), label('timeTxt_en', {})]),
    ]),
  ]),
  hint,
]);

export const OneYuanGiftSkin = skin('OneYuanGiftSkin', screen, [
  dim,
  ...packWindow('group', [group('', inside, [packView(), ...headline('band_green')])]),
  hint,
]);
