/*
 * Lays out the pop-ups for the hall's bonuses, for the claim of points and for the heroes behind
 * those points, with the cell that shows one hero and the screen on which a lit hero appears. It
 * holds descriptions only: views read the parts by the ids given here, so an id changed here must
 * change in its view too. Skins also refer to each other by name, as the medals do to
 * 'BonusMedalSkin'. Small helpers keep repeated medals, plates and rows at one size, and both hero
 * lists share one tile layout.
 */
import * as words from '#data/words';
import { button, group, image, label, list, scroller, skin } from '#engine/parts';
import { elementFilters } from '#ui/kit/elements';
import { windowFrame } from '#ui/kit/pieces';
import { centred, text } from '#ui/kit/text';
import { popUpSkin } from '#ui/kit/windowSkin';

/** A profession's medal on the board; "down" is the chosen one. */
export const BonusMedalSkin = skin(
  'BonusMedalSkin',
  { width: 104, height: 104, states: { down: { discImg: { source: 'round_gold' }, ringImg: { visible: true } } } },
  [
    image('ringImg', { source: 'glow', x: -18, y: -18, width: 140, height: 140, visible: false }),
    image('discImg', { source: 'round_purple', x: 4, y: 4, width: 96, height: 96 }),
    image('iconDisplay', { x: 23, y: 21, width: 58, height: 58 }),
  ],
);

/**
 * Medals count from 1, and the number sets both the icon and the place. A medal is 104 wide and
 * the step is 108, which leaves a gap of 4: medal 1 starts at 2, medal 3 at 218, and medal 5 at
 * 434, so it ends at 538 on a board of 540. A sixth would not fit. The middles are at 54, 162,
 * 270, 378 and 486, and the level plates under them repeat these numbers, so a new step has to be
 * carried over there by hand.
 */
const medal = (number: number) =>
  button('', {
    skinName: 'BonusMedalSkin',
    icon: `hcollect_atlas_json.hcollect_zy${number}`,
    x: 2 + (number - 1) * 108,
    y: 268,
  });
/**
 * Here x is the middle of the plate, not its left edge, so a caller can pass the middle of the
 * medal above: 54 with the usual width of 76 starts the plate at 16, and 270 with a width of 92
 * starts it at 224. At y 354 the plate covers the lowest 18 of a medal that ends at 372. It takes
 * no touch, so that a press on this strip still belongs to the medal. The id keeps its literal
 * type, by which a view can know the label.
 */
const level = <const Id extends string>(id: Id, x: number, y: number, width = 76) =>
  group('', { x: x - width / 2, y, width, height: 28, takesTouch: false }, [
    image('', { source: 'capsule_plum', left: 0, right: 0, top: 0, bottom: 0 }),
    label(id, { ...text.icon, size: 18, left: 4, right: 4, top: 4, fit: true }),
  ]);

/**
 * One row for a bonus, its name on the left and its amount on the right. The name ends at 154 and
 * the amount begins at 158, so the two cannot meet, and a long text has to fit its own width. Rows
 * are 40 high and are set 44 apart by the callers: 4, 48, 92 and 136, the last one ending at 176
 * in a group of 180. A fifth row would need a higher group.
 */
const effect = <const Name extends string, const Value extends string>(name: Name, value: Value, y: number) =>
  group('', { x: 12, y, width: 340, height: 40, takesTouch: false }, [
    image('', { source: 'panel_clear', left: 0, right: 0, top: 0, bottom: 0, alpha: 0.5 }),
    label(name, { ...text.lightRow, x: 14, y: 8, width: 140, fit: true }),
    label(value, { ...text.amount, size: 21, x: 158, y: 8, width: 170, align: 'right', fit: true }),
  ]);

/** What the halls give to heroes: a tree for all, and a medal for each profession. */
export const HeroCollectSkillSkin = popUpSkin('HeroCollectSkillSkin', { width: 604, height: 900 }, [
  ...windowFrame({ title: 'titleTxt', close: 'closeBtn', msg: words.hallOfWisdom21719, ribbon: 'ribbon_gold_m' }),
  group('boardC', { x: 32, y: 56, width: 540, height: 400, passThrough: true }, [
    image('', { source: 'hcollect_board_png', x: 0, y: 0, takesTouch: false }),
    group('tabC', { x: 0, y: 0, width: 540, height: 400, passThrough: true }, [
      medal(1),
      medal(2),
      medal(3),
      medal(4),
      medal(5),
      button('', { skinName: 'IconButtonSkin', x: 170, y: 4, width: 200, height: 238 }),
    ]),
    level('zhanshiLvTxt', 54, 354),
    level('youxiaLvTxt', 162, 354),
    level('cikeLvTxt', 270, 354),
    level('fashiLvTxt', 378, 354),
    level('mushiLvTxt', 486, 354),
    level('allLvTxt', 270, 214, 92),
  ]),
  group('contentC', { x: 32, y: 468, width: 540, height: 244, passThrough: true }, [
    image('', { source: 'panel_plum', left: 0, right: 0, top: 0, bottom: 0 }),
    label('nameTxt', { ...text.gold, x: 20, y: 14, width: 360, fit: true }),
    button('resetBtn', { skinName: 'ButtonBlueSSkin', msg: words.reset20038, right: 12, top: 8, width: 130 }),
    group('effectC', { x: 4, y: 56, width: 360, height: 180, takesTouch: false }, [
      effect('effNameTxt1', 'effTxt1', 4),
      effect('effNameTxt2', 'effTxt2', 48),
      effect('effNameTxt3', 'effTxt3', 92),
      effect('effNameTxt4', 'effTxt4', 136),
    ]),
    group('skillC', {
      x: 370,
      y: 90,
      width: 184,
      height: 100,
      scaleX: 0.86,
      scaleY: 0.86,
      passThrough: true,
      layout: { kind: 'horizontal', gap: 8, pack: 'center', align: 'center' },
    }),
  ]),
  group('', { x: 32, y: 724, width: 540, height: 46, takesTouch: false }, [
    image('', { source: 'capsule', x: 20, y: 4, width: 176, height: 40 }),
    image('', { source: 'prop37', x: 8, y: 0, width: 48, height: 48 }),
    label('numTxt1', { ...text.amount, ...centred, x: 62, y: 13, width: 122 }),
    image('', { source: 'capsule', x: 356, y: 4, width: 176, height: 40 }),
    image('', { source: 'prop40', x: 344, y: 0, width: 48, height: 48 }),
    label('numTxt2', { ...text.amount, ...centred, x: 398, y: 13, width: 122 }),
  ]),
  group('costC', { centerX: 0, y: 724, width: 130, height: 46, takesTouch: false }, [
    image('', { source: 'capsule_plum', left: 4, right: 0, top: 4, bottom: 2 }),
    image('costImg', { source: 'prop37', x: 6, y: 1, width: 44, height: 44 }),
    label('costTxt', { ...text.count, size: 26, align: 'left', x: 52, y: 8, width: 78, fit: true }),
  ]),
  button('levelUpBtn', {
    skinName: 'ButtonGreenLSkin',
    msg: words.upgrade21244,
    centerX: 0,
    y: 780,
    width: 300,
    height: 80,
  }),
  image('maxImg', { source: 'heroinfo_mj_en', centerX: 0, y: 764, visible: false }),
]);

/** A hero and the points that it brings. */
export const HeroCollectHeroCellSkin = skin('HeroCollectHeroCellSkin', { width: 108, height: 144 }, [
  image('gridImg', { source: 'base_kuang', x: 0, y: 0, width: 108, height: 108 }),
  image('icon', { x: 12, y: 12, width: 84, height: 84 }),
  image('star', { x: 0, y: 0, width: 108, height: 108 }),
  image('element', { x: 4, y: 4, width: 34, height: 34 }),
  label('levelTxt', { ...text.count, size: 20, x: 40, y: 7, width: 58 }),
  image('', { source: 'prop37', x: 12, y: 108, width: 32, height: 32 }),
  label('numTxt', { ...text.good, x: 46, y: 114, width: 60, fit: true }),
]);

/**
 * Shared by the claim and by the list of points, whose scrollers are equally wide: 580 less 42 and
 * 36 leaves 502. Four cells of 108 with three gaps of 22 take 498 of that, so a wider cell or gap
 * would no longer fit four in a row. Whoever changes HeroCollectHeroCellSkin's width has to do
 * this sum again. The constant type keeps 'tile' a literal and not just a string.
 */
const heroes = { kind: 'tile', columns: 4, gapX: 22, gapY: 10, paddingTop: 14, paddingBottom: 8 } as const;

/** Points for new stars, to be claimed. */
export const HeroCollectAwardSkin = popUpSkin('HeroCollectAwardSkin', { width: 580, height: 640 }, [
  ...windowFrame({ title: 'titleTxt', close: 'closeBtn', ribbon: 'ribbon_gold_m' }),
  label('descTxt', {
    ...text.body,
    msg: words.yourHeroesReachedNew21730,
    left: 44,
    right: 44,
    top: 62,
    align: 'center',
  }),
  group('', { centerX: 0, top: 116, width: 240, height: 66, takesTouch: false }, [
    image('', { source: 'plate_power', left: 0, right: 0, top: 0, height: 62 }),
    image('', { source: 'prop37', x: 10, y: 2, width: 56, height: 56 }),
    label('totalTxt', { ...text.gold, ...centred, size: 30, x: 70, y: 14, width: 150 }),
  ]),
  image('', { source: 'panel_sunk', left: 30, right: 30, top: 192, bottom: 122 }),
  scroller('itemScr', { left: 42, right: 36, top: 196, bottom: 126 }, [list('heroList', { layout: heroes })]),
  button('okBtn', { skinName: 'ButtonGreenLSkin', msg: words.claim20088, centerX: 0, bottom: 34, width: 260 }),
]);

/** The heroes behind the points, by element. */
export const HeroCollectTopUnlockSkin = popUpSkin('HeroCollectTopUnlockSkin', { width: 580, height: 760 }, [
  ...windowFrame({ title: 'titleTxt', close: 'closeBtn', msg: words.hallPoints23462 }),
  group('colorC', { centerX: 0, top: 60, passThrough: true, layout: { kind: 'horizontal', gap: 6 } }, elementFilters),
  image('', { source: 'panel_sunk', left: 30, right: 30, top: 122, bottom: 122 }),
  scroller('itemScr', { left: 42, right: 36, top: 126, bottom: 126 }, [list('heroList', { layout: heroes })]),
  button('okBtn', { skinName: 'ButtonGreenLSkin', msg: words.ok20020, centerX: 0, bottom: 34, width: 260 }),
]);

/** A hero is lit: alone on a pedestal, in the light. The figure stands 180 above the group's lower edge. */
export const HeroCollectEffectSkin = skin('HeroCollectEffectSkin', { width: 640, height: 1136 }, [
  image('bgImg', { source: 'hcollect_bg2_jpg', left: 0, right: 0, bottom: 0, height: 1400 }),
  image('', { source: 'glow', centerX: 0, centerY: -60, width: 900, height: 900, takesTouch: false }),
  group('group', { centerX: 0, centerY: 0, width: 640, height: 900, takesTouch: false, childrenTakeTouch: false }, [
    image('', { source: 'ajiuguan_taizi', x: 140, y: 656, width: 360, height: 144 }),
  ]),
]);
