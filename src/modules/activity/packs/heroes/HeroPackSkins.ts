import * as words from '#data/words';
import { button, group, image, label, skin } from '#engine/parts';
import { closeHint } from '#ui/kit/closeHint';
import { text } from '#ui/kit/text';
import { windowSkin } from '#ui/kit/windowSkin';
import { headline, packView } from '#ui/offers/packs';
import { dim, whole } from '#ui/offers/pieces';
import { prizeRow } from '#ui/parts';

/** A row of packs that turns, and the one that stands in its middle. */
export const SkinAndHeroSkin = skin('SkinAndHeroSkin', { width: 640, height: 1136 }, [
  dim,
  group('contentGroup', { ...whole, passThrough: true }, [
    group('', { left: 0, right: 0, top: 70, height: 150, clips: true, passThrough: true }, [
      group('cellList', { left: 0, right: 0, top: 10, height: 140 }),
    ]),
    group('childGroup', { left: 10, right: 10, top: 226, bottom: 90, passThrough: true }),
  ]),
  closeHint('clickhintBg', { bottom: 44 }),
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

const size = { width: 620, height: 820 };
const inside = { left: 22, right: 22, top: 22, bottom: 22 } as const;
const frame = [
  image('', { source: 'frame_window_dark', ...whole, bottom: -8 }),
  group('', inside, [packView(), ...headline('band_purple')]),
  image('', { source: 'frame_inset', left: 20, right: 20, top: 20, bottom: 20, takesTouch: false }),
  button('closeBtn', { skinName: 'CloseButtonSkin', right: -6, top: -24 }),
] as const;

/** A hero with all that he needs. */
export const HeroPackSkin = skin('HeroPackSkin', size, [...frame]);

/** A round button with its name below. */
const round = <const Id extends string>(id: Id, source: string, msg: number, top: number) =>
  group(id, { right: 40, top, width: 68, height: 92 }, [
    image('', { source: 'disc_purple', x: 4, y: 0 }),
    image('', { source, x: 20, y: 15 }),
    label('', { ...text.icon, msg, x: -16, y: 60, width: 100 }),
  ]);
/** New clothes for a hero; the eye shows them on their card. */
const clothes = [...frame, round('lookG', 'pic_eye', words.preview20031, 96)] as const;
export const SkinPackSkin = skin('SkinPackSkin', size, clothes);
export const HSkinPackSkin1 = skin('HSkinPackSkin1', size, clothes);

/** The hero himself wears them, and the other pack is a tap away. */
const other = (role: string, way: string, source: string, x: number) =>
  [
    image(role, { source, x, y: 330, width: 150, height: 70 }),
    button(way, { skinName: 'ButtonBlueSSkin', msg: words.go20183, x: x + 20, y: 406, width: 110 }),
  ] as const;
export const HSkinPackSkin = skin('HSkinPackSkin', size, [
  ...clothes,
  group('roleGroup', { ...inside, top: 130, passThrough: true }),
  ...other('role1', 'roleBtn1', 'actTab_4014', 50),
  ...other('role2', 'roleBtn2', 'actTab_4015', 420),
  round('switchG', 'pic_swap', words.go20183, 200),
]);

/** The hero of the pack is the player's own choice. */
export const CustomChoosePackSkin = skin('CustomChoosePackSkin', size, frame);
export const CustomChooseItemSkin = skin('CustomChooseItemSkin', { width: 108, height: 108 }, [
  group('emptyC', { width: 108, height: 108 }, [
    image('', { source: 'cell_empty' }),
    image('', { source: 'slot_hero', centerX: 0, centerY: 0 }),
    image('', { source: 'mark_plus', x: 68, y: 68, width: 44, height: 44 }),
  ]),
  prizeRow('cellC', { size: 1 }),
  group('switchImg', { x: 70, y: -8, width: 44, height: 44 }, [
    image('', { source: 'disc_purple', ...whole }),
    image('', { source: 'pic_swap', centerX: 0, centerY: -1, width: 26, height: 26 }),
  ]),
]);

export const CustomHeroPackSkin = windowSkin(
  'CustomHeroPackSkin',
  { width: 580, height: 720, titleMsg: words.pickAHero302600 },
  [
    group('selectGp', { centerX: 0, y: 66, width: 108, height: 108 }, [prizeRow('chosenC', { size: 1 })]),
    label('contentTxt', {
      ...text.body,
      msg: words.chooseTheHeroWhose302901,
      centerX: 0,
      y: 188,
      width: 490,
      height: 76,
      align: 'center',
      wordWrap: true,
    }),
    label('herolistTxt', { ...text.heading, msg: words.heroesToChooseFrom302902, centerX: 0, y: 276, fit: true }),
    image('', { source: 'panel_sunk', left: 40, right: 40, top: 312, bottom: 122 }),
    prizeRow('heroList', { centerX: 0, y: 328, size: 1, gap: 16, columns: 4 }),
    button('cancelBtn', { skinName: 'ButtonBlueLSkin', msg: words.cancel20021, left: 48, bottom: 36, width: 220 }),
    button('saveBtn', { skinName: 'ButtonGreenLSkin', msg: words.save21298, right: 48, bottom: 36, width: 220 }),
  ],
);
