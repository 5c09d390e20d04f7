/*
 * Describes the full-screen line-up editor as data, together with the small skins for its element
 * filters, team tabs, skip box and pet buttons. The editor picks those up by the string in
 * skinName, so a skin's name and its uses have to change together. A state lists just the
 * properties that differ from the normal look: a pressed filter swaps its background and its
 * label's colour and keeps the rest. Parts are placed either by x and y or by distances from the
 * edges of their parent, and those on edges follow when a button is given another width.
 */
import * as words from '#data/words';
import { button, group, image, label, list, rect, scroller, skin } from '#engine/parts';
import { elementFilters } from '#ui/kit/elements';
import { boxed, centred, text } from '#ui/kit/text';

/** A choice of element. */
export const ElementFilterSkin = skin(
  'ElementFilterSkin',
  {
    width: 76,
    height: 52,
    states: { down: { bgImg: { source: 'pill_on' }, labelDisplay: { color: '#6b3512', outline: 0 } } },
  },
  [
    image('bgImg', { source: 'pill_off', left: 0, right: 0, top: 5, height: 42 }),
    image('iconDisplay', { width: 38, height: 38, centerX: 0, top: 6 }),
    label('labelDisplay', { ...text.icon, size: 20, left: 6, right: 6, centerY: -1, fit: true }),
  ],
);

/** One of three teams. */
export const TeamTabSkin = skin(
  'TeamTabSkin',
  { width: 74, height: 50, states: { down: { bgImg: { source: 'btn_gold_s' } } } },
  [
    image('bgImg', { source: 'btn_purple_s', left: 0, right: 0, top: 2, height: 46 }),
    image('iconDisplay', { centerX: 0, top: 5, width: 34, height: 34 }),
  ],
);

/**
 * A tick box with its text to the left of the tick. The selected state changes only the picture,
 * from check_off to check_on, so the label looks the same either way. The label is held by both
 * edges, and its 48 on the right keeps it clear of the tick: at the skin's own width of 160 it
 * gets 112, and at the 156 that the full-screen editor sets it gets 108. A much narrower box would
 * therefore take room from the text and not from the tick.
 */
export const SkipBoxSkin = skin(
  'SkipBoxSkin',
  { width: 160, height: 56, states: { selected: { checkImg: { source: 'check_on' } } } },
  [
    image('checkImg', { source: 'check_off', right: 0, centerY: 0 }),
    label('labelDisplay', { ...text.row, left: 0, right: 48, centerY: 0, align: 'right', fit: true }),
  ],
);

/** The pet that goes along, or a paw while there is none. */
export const LineupPetSkin = skin('LineupPetSkin', { width: 76, height: 76 }, [
  image('', { source: 'base_role_kuang', x: -2, y: -2, width: 80, height: 80 }),
  image('iconDisplay', { width: 62, height: 62, x: 7, y: 7 }),
]);

/** A hint for new players. */
const word = <I extends string>(id: I) => [
  image('', { source: 'panel_clear', x: 0, y: 0, width: 340, height: 58 }),
  label(id, { ...text.light, ...boxed, size: 23, x: 6, y: 1, width: 328, height: 56, fit: true }),
];

/**
 * Later parts lie over earlier ones, so tipC at the end covers the rest. Icons buff1 to buff6 are
 * the player's side, buff7 to buff12 the enemy's; each row steps by 33, a 30 wide icon and a gap
 * of 3, so the sixth starts at 171 and ends at 201 of 208. Both effect groups come before the
 * icons and lie beneath them. colorGroupExt ends 6 above the list panel, 442 against 436, so a
 * change to that height moves both. saveBtn and saveBtn0 share one spot; with both visible,
 * saveBtn0 covers the other.
 */
export const BattleLineup2Skin = skin('BattleLineup2Skin', { width: 640, height: 1136 }, [
  // Until the picture is there, nothing shines through.
  rect('', { x: 0, y: -290, width: 640, height: 1700, fillColor: 0x2e2154 }),
  image('bgImg', { x: 0, y: -290, width: 640, height: 1400 }),
  image('', { source: 'fade_top', left: 0, right: 0, top: 0, height: 120, alpha: 0.7 }),
  group('fightC', { x: 57, y: 98, width: 650, height: 760, takesTouch: false }),

  group('selfC', { x: 8, y: 10, width: 308, height: 86 }, [
    image('', { source: 'panel_gold', left: 0, right: 0, top: 0, bottom: 0 }),
    button('petBtn', { skinName: 'LineupPetSkin', x: 6, y: 5 }),
    image('', { source: 'attr_power', x: 92, y: 8, width: 32, height: 32 }),
    label('selfCombatTxt', { ...text.gold, x: 128, y: 9, width: 168, fit: true }),
    group('selfBuffC', { x: 90, y: 42, width: 208, height: 38, childrenTakeTouch: false }, [
      image('', { source: 'field_dark', left: 0, right: 0, top: 0, bottom: 0 }),
      group('selfEffC', { x: 104, y: 18 }),
      image('buff1', { x: 6, y: 4, width: 30, height: 30 }),
      image('buff2', { x: 39, y: 4, width: 30, height: 30 }),
      image('buff3', { x: 72, y: 4, width: 30, height: 30 }),
      image('buff4', { x: 105, y: 4, width: 30, height: 30 }),
      image('buff5', { x: 138, y: 4, width: 30, height: 30 }),
      image('buff6', { x: 171, y: 4, width: 30, height: 30 }),
    ]),
  ]),
  group('enemyC', { x: 324, y: 10, width: 308, height: 86 }, [
    image('', { source: 'panel_gold', left: 0, right: 0, top: 0, bottom: 0 }),
    button('enemyPetBtn', { skinName: 'LineupPetSkin', x: 226, y: 5 }),
    label('enemyCombatTxt', { ...text.gold, color: '#ff9a78', x: 12, y: 9, width: 168, align: 'right', fit: true }),
    image('', { source: 'attr_power', x: 184, y: 8, width: 32, height: 32 }),
    group('enemyBuffC', { x: 10, y: 42, width: 208, height: 38, childrenTakeTouch: false }, [
      image('', { source: 'field_dark', left: 0, right: 0, top: 0, bottom: 0 }),
      group('enemyEffC', { x: 104, y: 18 }),
      image('buff7', { x: 6, y: 4, width: 30, height: 30 }),
      image('buff8', { x: 39, y: 4, width: 30, height: 30 }),
      image('buff9', { x: 72, y: 4, width: 30, height: 30 }),
      image('buff10', { x: 105, y: 4, width: 30, height: 30 }),
      image('buff11', { x: 138, y: 4, width: 30, height: 30 }),
      image('buff12', { x: 171, y: 4, width: 30, height: 30 }),
    ]),
  ]),

  group('wordC', { x: 150, y: 590, width: 340, height: 118, takesTouch: false, visible: false }, [
    group('wordC1', { x: 0, y: 0 }, word('wordTxt1')),
    group('wordC2', { x: 0, y: 60 }, word('wordTxt2')),
  ]),

  group('colorGroupExt', { centerX: 0, bottom: 442, layout: { kind: 'horizontal', gap: 8 }, takesTouch: false }, [
    button('', { skinName: 'TeamTabSkin', icon: 'zhanyi_no1' }),
    button('', { skinName: 'TeamTabSkin', icon: 'zhanyi_no2' }),
    button('', { skinName: 'TeamTabSkin', icon: 'zhanyi_no3' }),
  ]),

  group('listC', { x: 0, bottom: 0, width: 640, height: 436 }, [
    image('', { source: 'panel_lower', left: -120, right: -120, top: 0, bottom: -20 }),
    group('btnsC', { centerX: 0, top: 16, layout: { kind: 'horizontal', gap: 8 }, takesTouch: false }, [
      button('', { skinName: 'ElementFilterSkin', msg: words.all190205 }),
      ...elementFilters,
    ]),
    image('', { source: 'panel_sunk', left: 16, right: 16, top: 72, bottom: 94 }),
    image('emptyImg', { source: 'slot_hero', centerX: 0, top: 140, visible: false }),
    scroller('itemScr', { left: 34, right: 24, top: 80, bottom: 100 }, [list('heroList', {})]),
    button('closeBtn', { skinName: 'ButtonBlueMSkin', msg: words.back21378, left: 18, bottom: 18, width: 146 }),
    button('saveBtn', { skinName: 'ButtonGoldLSkin', msg: words.challenge20041, left: 178, right: 18, bottom: 11 }),
    button('saveBtn0', { skinName: 'ButtonGreenLSkin', msg: words.save20203, left: 178, right: 18, bottom: 11 }),
    button('skipBtn', { skinName: 'SkipBoxSkin', msg: words.skipBattle23005, right: 16, bottom: 19, width: 156 }),
  ]),
  group('tipC', { width: 120, height: 52, takesTouch: false, visible: false }, [
    image('', { source: 'tip', left: 0, right: 0, top: 0, height: 52 }),
    image('', { source: 'tip_tail', centerX: 0, top: 43 }),
    label('tipTxt', { ...text.row, ...centred, left: 8, right: 8, top: 13 }),
  ]),
]);
