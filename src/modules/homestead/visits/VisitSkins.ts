import { boardSkin } from '#ui/kit/boardSkin';
import { text } from '#ui/kit/text';
import * as words from '#data/words';
import { button, group, image, label, list, scroller, skin } from '#engine/parts';

/** A friend's row. The flag at its corner says that a store there is full. */
export const HomesteadFriendListItemSkin = skin('HomesteadFriendListItemSkin', { width: 520, height: 134 }, [
  image('', { source: 'row_paper', left: 0, right: 0, top: 0, bottom: -2 }),
  group('headGp', { x: 18, y: 18, width: 86, height: 86, passThrough: true }),
  image('', { source: 'capsule_gold', x: 34, y: 92, width: 54, height: 26 }),
  label('levelTxt', { ...text.icon, x: 36, y: 96, width: 50 }),
  image('sexImg', { x: 118, y: 18, width: 28, height: 28 }),
  label('nameTxt', { ...text.heading, size: 23, x: 152, y: 18, width: 200, fit: true }),
  label('onlineTxt', {
    ...text.good,
    size: 19,
    weight: 800,
    outlineColor: '#1f5a1c',
    x: 118,
    y: 54,
    width: 220,
    fit: true,
  }),
  button('closenessBtn', { skinName: 'IconButtonSkin', x: 112, y: 78, width: 46, height: 46 }),
  label('closenessTxt', { ...text.quiet, size: 17, x: 166, y: 92, width: 174, fit: true }),
  button('visitBtn', { skinName: 'ButtonBlueMSkin', msg: words.visit364177, right: 16, y: 58, width: 144 }),
  image('stealImg', { source: 'homesteadvisit_json.full_store', right: 46, y: -4, takesTouch: false }),
  group('tipGp', { x: 84, y: 4, width: 260, height: 78, takesTouch: false, visible: false }, [
    image('', { source: 'tip', left: 0, right: 0, top: 0, bottom: 0 }),
    button('closenessBtn0', { skinName: 'IconButtonSkin', x: 14, y: 14, width: 46, height: 46 }),
    label('tipTxt', { ...text.body, size: 19, x: 68, y: 28, width: 176, fit: true }),
  ]),
]);

/** A day's raids: its date, then 134 for each line. */
export const HomesteadStealRecordItemSkin = skin('HomesteadStealRecordItemSkin', { width: 520, height: 174 }, [
  image('', { source: 'band_purple', centerX: 0, y: 0, width: 190, height: 38 }),
  label('dayTxt', { ...text.bar, size: 19, centerX: 0, y: 7, width: 130 }),
  group('recordGp', { x: 0, y: 40, width: 520, height: 134, passThrough: true }),
]);
export const StealRecordInfoComponentSkin = skin('StealRecordInfoComponentSkin', { width: 520, height: 134 }, [
  image('', { source: 'row_paper', left: 0, right: 0, top: 2, bottom: 6 }),
  image('', { source: 'homesteadvisit_json.raid', x: 14, y: 20 }),
  label('nameTxt', { ...text.heading, size: 22, color: '#2a5aa9', x: 112, y: 16, width: 280, fit: true }),
  label('timeTxt', { ...text.quiet, size: 17, right: 20, y: 20, width: 80, align: 'right' }),
  label('infoTxt1', { ...text.row, size: 19, x: 112, y: 52, width: 390, fit: true }),
  label('infoTxt2', { ...text.row, size: 19, x: 112, y: 84, width: 390, fit: true }),
]);

export const HomesteadVisitListSkin = boardSkin(
  'HomesteadVisitListSkin',
  { width: 580, height: 850, hint: 446, msg: words.visit364177 },
  [
    image('', { source: 'tab_rail', left: 24, right: 24, top: 112 }),
    group('tabGp', { x: 44, y: 60, width: 430, height: 54, layout: { kind: 'horizontal', gap: 10 } }, [
      button('tab1', { skinName: 'TabButtonSkin', width: 190 }),
      button('tab2', { skinName: 'TabButtonSkin', width: 190 }),
    ]),
    button('helpBtn', { skinName: 'HelpButtonSkin', right: 36, y: 50 }),
    scroller('listSco', { left: 30, right: 30, top: 132, bottom: 30 }, [
      list('list', { width: 520, virtual: false, layout: { kind: 'vertical', gap: 8 } }),
    ]),
    group('emptyGp', { x: 90, y: 300, width: 400, height: 260, takesTouch: false, visible: false }, [
      image('', { source: 'homestead_json.place_friends', centerX: 0, y: 0, width: 140, height: 140 }),
      label('emptyTxt', { ...text.quiet, size: 21, x: 0, y: 160, width: 400, height: 70, align: 'center' }),
    ]),
  ],
);
