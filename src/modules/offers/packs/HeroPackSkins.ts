import * as words from '#data/words';
import { button, group, image, label, scroller, skin } from '#engine/parts';
import { text } from '#ui/kit/text';
import { headline, packView } from '#ui/offers/packs';
import { dim, tapOutside, whole } from '#ui/offers/pieces';

/** A row of packs that turns, and the one that stands in its middle. */
export const SkinAndHeroSkin = skin('SkinAndHeroSkin', { width: 640, height: 1136 }, [
  dim,
  group('contentGroup', { ...whole, passThrough: true }, [
    group('', { left: 0, right: 0, top: 70, height: 150, clips: true, passThrough: true }, [
      group('cellList', { left: 0, right: 0, top: 10, height: 140 }),
    ]),
    group('childGroup', { left: 10, right: 10, top: 226, bottom: 90, passThrough: true }),
  ]),
  tapOutside,
]);

export const SkinAndHeroTabItemSkin = skin(
  'SkinAndHeroTabItemSkin',
  { width: 250, height: 116, states: { down: { ringImg: { visible: true }, shadeImg: { visible: false } } } },
  [
    image('ringImg', { source: 'frame_thread', left: -7, right: -7, top: -7, bottom: -7, visible: false }),
    image('iconImg', { width: 250, height: 116 }),
    image('shadeImg', { source: 'panel_clear', ...whole }),
    image('dianImg', { source: 'dot', right: -6, top: -8, visible: false }),
  ],
);

const frame = [
  image('', { source: 'frame_window_dark', ...whole, bottom: -8 }),
  group('', { left: 22, right: 22, top: 22, bottom: 22 }, [packView(), ...headline('band_purple')]),
  image('', { source: 'frame_inset', left: 20, right: 20, top: 20, bottom: 20, takesTouch: false }),
] as const;
const size = { width: 620, height: 820 };

/** A hero with all that it needs. */
export const HeroPackSkin = skin('HeroPackSkin', size, [
  ...frame,
  image('titleImg1', { x: 30, y: 80 }),
  image('titleImg2', { x: 30, y: 120 }),
  button('closeBtn', { skinName: 'CloseButtonSkin', right: -6, top: -24 }),
]);

/** New clothes for a hero; the eye shows them on their card. */
const skinPack = <const Name extends string>(name: Name) =>
  skin(name, size, [
    ...frame,
    image('titleImg0', { x: 30, y: 80 }),
    image('titleImg1', { x: 30, y: 120 }),
    group('lookG', { right: 40, top: 96, width: 68, height: 92 }, [
      image('', { source: 'disc_purple', x: 4, y: 0 }),
      image('', { source: 'pic_eye', x: 20, y: 15 }),
      label('', { ...text.icon, msg: words.preview20031, x: -16, y: 60, width: 100 }),
    ]),
    button('closeBtn', { skinName: 'CloseButtonSkin', right: -6, top: -24 }),
  ]);
export const SkinPackSkin = skinPack('SkinPackSkin');
export const HSkinPackSkin1 = skinPack('HSkinPackSkin1');

/** The hero of the pack is the player's own choice. */
export const CustomChoosePackSkin = skin('CustomChoosePackSkin', size, [
  ...frame,
  group('chooseG', { x: 250, y: 92, width: 120, height: 120 }),
  button('closeBtn', { skinName: 'CloseButtonSkin', right: -6, top: -24 }),
]);
export const CustomChooseItemSkin = skin('CustomChooseItemSkin', { width: 120, height: 120 }, [
  image('', { source: 'glow', x: -40, y: -40, width: 200, height: 200 }),
  image('', { source: 'cell_empty', x: 6, y: 6 }),
  image('', { source: 'slot_hero', x: 28, y: 28 }),
  image('addImg', { source: 'mark_plus', x: 72, y: 72, width: 44, height: 44 }),
  group('cellC', { x: 6, y: 6, width: 108, height: 108 }),
]);
export const CustomHeroPackSkin = skin('CustomHeroPackSkin', { width: 640, height: 1136 }, [
  dim,
  group('group', { width: 560, height: 640, centerX: 0, centerY: 0 }, [
    image('', { source: 'frame_window', ...whole, bottom: -8 }),
    image('', { source: 'ribbon_red_m', centerX: 0, top: -36 }),
    label('titleTxt', { ...text.title, centerX: 0, top: -14, width: 290, fit: true }),
    image('', { source: 'panel_sunk', left: 36, right: 36, top: 60, bottom: 116 }),
    scroller('cellScroller1', { left: 44, right: 44, top: 68, bottom: 124 }, [
      group('cellList1', { layout: { kind: 'tile', columns: 4, gapX: 12, gapY: 12, paddingTop: 6, paddingLeft: 2 } }),
    ]),
    button('okBtn', { skinName: 'ButtonGreenLSkin', msg: words.ok20020, centerX: 0, bottom: 32, width: 260 }),
    button('closeBtn', { skinName: 'CloseButtonSkin', right: -20, top: -22 }),
  ]),
]);
