import * as words from '#data/words';
import { button, group, image, label, scroller, skin } from '#engine/parts';
import { text } from '#ui/kit/text';
import { formTag, headline, packView, packWindow } from '#ui/offers/packs';
import { dim, whole } from '#ui/offers/pieces';
import { badge } from '#ui/offers/promotion';

const screen = { width: 640, height: 1136 };
const inside = { left: 22, right: 22, top: 22, bottom: 22 };
const bubble = { ...text.body, size: 17, x: 26, width: 208, align: 'center', lineSpacing: -3 } as const;

/** What has just been reached, said in a bubble, and the pack that helps on. */
export const TriggerGiftSkin = skin('TriggerGiftSkin', screen, [
  dim,
  ...packWindow('contentGroup', [
    group('', inside, [
      packView(),
      ...headline(),
      image('', { source: 'tip', left: 12, top: 72, width: 236, height: 90 }),
      label('desc2', { ...text.heading, size: 19, x: 24, y: 82, width: 212, align: 'center', fit: true }),
      label('desc3', { ...bubble, msg: words.heresAPackTo302485, y: 108 }),
      label('desc5', { ...bubble, y: 85, visible: false }),
      group(
        '',
        { right: 8, top: 72, width: 116, height: 116, takesTouch: false },
        badge('valueTxt', words.greatValue302614),
      ),
      formTag('desc4', 204),
      label('desc1', {
        ...text.light,
        size: 16,
        msg: words.onceItsGoneIts302483,
        centerX: 0,
        bottom: 7,
        width: 500,
        align: 'center',
      }),
    ]),
  ]),
]);

const arrow = { skinName: 'IconButtonSkin', centerY: -20, width: 72, height: 72 };

/** One of several offers; the arrows lead to the others. */
export const TriggertActMainSkin = skin('TriggertActMainSkin', screen, [
  dim,
  group('contentGroup', { width: 620, height: 800, centerX: 0, centerY: 0, passThrough: true }, [
    // The marks stand between the window and its hint.
    ...packWindow('', [group('childGroup', { ...inside, passThrough: true })], -80),
    button('leftBtn', { ...arrow, icon: 'arrow_left', x: -12 }),
    button('rightBtn', { ...arrow, icon: 'arrow_right', right: -12 }),
    scroller('cellScroller1', { centerX: 0, bottom: -46, width: 320, height: 24, policyX: 'auto', policyY: 'off' }, [
      group('cellList1', { layout: { kind: 'horizontal', gap: 8 } }),
    ]),
  ]),
]);

/** Marks the offer that is shown. */
export const TriggertActTabItemSkin = skin(
  'TriggertActTabItemSkin',
  { width: 18, height: 18, states: { down: { markImg: { source: 'page_on' } } } },
  [image('markImg', { source: 'page_off', ...whole })],
);
