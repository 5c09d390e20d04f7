import * as words from '#data/words';
import { button, group, image, label, list, skin } from '#engine/parts';
import { closeHint } from '#ui/kit/closeHint';
import { text } from '#ui/kit/text';
import { headline, packView, packWindow } from '#ui/offers/packs';
import { dim, timeLeft, whole } from '#ui/offers/pieces';
import { badge } from '#ui/offers/promotion';

const tab = <const Id extends string>(id: Id, season: number) =>
  button(id, { skinName: 'SeasonTabSkin', icon: `colorfulShop_atlas_json.season${season}` });
const line = <const Id extends string>(id: Id, y: number) =>
  label(id, { ...text.body, size: 17, x: 14, y, width: 156, align: 'center', fit: true });

/** New clothes for every season, and the packs that they come in. */
export const OpenServiceGiftPackSkin = skin('OpenServiceGiftPackSkin', { width: 640, height: 1136 }, [
  dim,
  group('group', { width: 620, height: 890, centerX: 0, centerY: 10 }, [
    image('', { source: 'frame_window_dark', ...whole, bottom: -8 }),
    image('skinImg', { source: 'colorfulShop_skinBg1', x: 22, y: 22, width: 576, height: 440 }),
    image('', { source: 'frame_inset', left: 20, right: 20, top: 20, bottom: 20, takesTouch: false }),
    group('tabG', { x: 38, y: 70, layout: { kind: 'vertical', gap: 8 } }, [
      tab('icon0', 1),
      tab('icon1', 2),
      tab('icon2', 3),
      tab('icon3', 4),
    ]),
    group('', { x: 400, y: 74, width: 184, height: 132, takesTouch: false }, [
      image('', { source: 'tip', ...whole }),
      line('desc1', 14),
      line('desc2', 40),
      line('desc3', 66),
      line('desc4', 92),
    ]),
    group('lookG', { x: 520, y: 330, width: 68, height: 92 }, [
      image('', { source: 'disc_purple', x: 4, y: 0 }),
      image('', { source: 'pic_eye', x: 20, y: 15 }),
      label('desc5', { ...text.icon, msg: words.preview20022, x: -16, y: 60, width: 100 }),
    ]),
    timeLeft('timeTxt', { centerX: 0, y: 434 }, 'timeC'),
    label('desc', {
      ...text.light,
      size: 17,
      msg: words.newServerNewLooks302515,
      x: 40,
      y: 480,
      width: 540,
      align: 'center',
      fit: true,
    }),
    list('giftList', { x: 30, y: 512, width: 560, layout: { kind: 'vertical', gap: 10 } }),
    image('', { source: 'ribbon_red_m', centerX: 0, top: -36 }),
    label('titleTxt', { ...text.title, msg: words.giftShop302513, centerX: 0, top: -14, width: 290, fit: true }),
    button('closeBtn', { skinName: 'CloseButtonSkin', right: -6, top: -24 }),
    closeHint('clickhintBg'),
  ]),
]);

export const SeasonTabSkin = skin(
  'SeasonTabSkin',
  { width: 80, height: 80, states: { down: { ringImg: { visible: true } } } },
  [
    image('ringImg', { source: 'avatar_ring', x: -8, y: -8, width: 96, height: 96, visible: false }),
    image('iconDisplay', {}),
  ],
);

/** A pack of the season: what it was worth, and what it costs. */
export const OpenServiceGiftPackItemSkin = skin('OpenServiceGiftPackItemSkin', { width: 560, height: 164 }, [
  image('itemBg', { source: 'row_chosen', ...whole, bottom: -4 }),
  label('titleTxt', { ...text.heading, size: 21, x: 18, y: 14, width: 280, fit: true }),
  label('desc0', { ...text.quiet, size: 16, x: 300, y: 18, width: 150, align: 'right', fit: true }),
  group('prizeG', { x: 16, y: 60 }),
  group(
    'valueG',
    { x: 484, y: -26, width: 124, height: 124, scaleX: 0.66, scaleY: 0.66, takesTouch: false },
    badge('desc1', words.greatValue302614),
  ),
  label('originalPrice', { ...text.quiet, size: 17, x: 378, y: 68, width: 166, align: 'center' }),
  image('', { source: 'line', x: 416, y: 78, width: 90 }),
  button('buyBtn', { skinName: 'ButtonGoldMSkin', x: 378, y: 92, width: 166 }),
]);

/** A pack alone, with whoever wears its clothes. Nothing opens it so far. */
export const OpenServiceGiftPackDetailedSkin = skin('OpenServiceGiftPackDetailedSkin', { width: 640, height: 1136 }, [
  dim,
  ...packWindow('group', [
    group('', { left: 22, right: 22, top: 22, bottom: 22 }, [
      packView(),
      ...headline('band_green'),
      button('shuoBtn', { skinName: 'InfoButtonSkin', x: 20, y: 84 }),
      label('heroTxt', { ...text.plate, size: 22, align: 'left', x: 90, y: 98, width: 160, fit: true }),
    ]),
  ]),
]);
