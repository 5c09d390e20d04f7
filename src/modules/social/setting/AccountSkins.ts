import * as words from '#data/words';
import { button, group, image, input, label, list, scroller, skin } from '#engine/parts';
import { windowFrame } from '#ui/kit/pieces';
import { bandFrame } from '#ui/kit/sceneFrame';
import { text } from '#ui/kit/text';
import { popUpSkin } from '#ui/kit/windowSkin';
import { nothing } from '#ui/parts';

const whole = { left: 0, right: 0, top: 0, bottom: 0 } as const;

/** A portrait to choose; the current one has a check mark. */
export const SettingIconItemSkin = skin('SettingIconItemSkin', { width: 108, height: 108 }, [
  image('', { source: 'base-cellNormal3', ...whole }),
  image('icon', { x: 12, y: 12, width: 84, height: 84 }),
  group('effG', { x: 0, y: 0, takesTouch: false }),
  image('selectImg', { source: 'cell_ring', ...whole, visible: false }),
  image('checkImg', { source: 'mark_check', x: 56, y: 56, width: 52, height: 52, visible: false }),
  image('dianImg', { source: 'dot', x: 88, y: -8, visible: false }),
]);

export const SettingIconListSkin = popUpSkin('SettingIconListSkin', { width: 580, height: 800 }, [
  ...bandFrame(117, { title: 'titleTxt', close: 'closeBtn', msg: words.chooseAvatar20193 }),
  image('', { source: 'tab_rail', left: 22, right: 22, top: 122 }),
  group('tabGroup', { x: 32, y: 72, passThrough: true, layout: { kind: 'horizontal', gap: 6 } }, [
    button('', { skinName: 'TabButtonSkin', width: 168, msg: words.heroes23255 }),
    button('', { skinName: 'TabButtonSkin', width: 168, msg: words.special23256 }),
    button('', { skinName: 'TabButtonSkin', width: 168, msg: words.skins366014 }),
  ]),
  scroller('scr', { left: 28, right: 26, top: 140, bottom: 28 }, [
    list('itemList', {
      width: 526,
      layout: { kind: 'tile', columns: 4, gapX: 24, gapY: 20, paddingTop: 12, paddingLeft: 8 },
    }),
  ]),
  nothing('nothing', { centerX: 0, top: 300 }),
]);

/** A caption and its one-line field. */
const line = <const Caption extends string, const Value extends string>(
  caption: Caption,
  value: Value,
  y: number,
  password = true,
) =>
  group('', { x: 40, y, width: 460, height: 96, passThrough: true }, [
    label(caption, { ...text.row, size: 20, x: 6, width: 440, fit: true }),
    image('', { source: 'field', y: 32, width: 460, height: 56 }),
    input(value, { ...text.body, x: 20, y: 34, width: 420, height: 52, valign: 'middle', password }),
  ]);
const form = (title: number) => windowFrame({ title: 'titleTxt', close: 'closeBtn', msg: title });
const answers = group('', { centerX: 0, bottom: 42, passThrough: true, layout: { kind: 'horizontal', gap: 20 } }, [
  button('cancelBtn', { skinName: 'ButtonBlueMSkin', width: 200 }),
  button('okBtn', { skinName: 'ButtonGreenMSkin', width: 240 }),
]);
const place = { width: 540, height: 512, centerX: 0, centerY: -40 } as const;

export const SettingRegSkin = popUpSkin('SettingRegSkin', place, [
  ...form(words.register20303),
  line('nameTitleTxt', 'nameTxt', 70, false),
  line('pwTitleTxt', 'pwTxt', 176),
  line('pw2TitleTxt', 'pw2Txt', 282),
  answers,
]);
export const SettingChgPwSkin = popUpSkin('SettingChgPwSkin', place, [
  ...form(words.changePassword20295),
  line('oldTitleTxt', 'oldTxt', 70),
  line('pwTitleTxt', 'pwTxt', 176),
  line('pw2TitleTxt', 'pw2Txt', 282),
  answers,
]);
