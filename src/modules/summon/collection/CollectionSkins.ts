/*
 * Describes the map of the halls in two forms, the cards of one profession, a single card, and the
 * tabs that choose a number of stars. Both forms of the map are built from the same `parts` and
 * the same `frame`, and both have a mapScr and a mapC, so one view can work with either. What
 * differs is the way they fit the screen: one scrolls sideways at full size, the other shows
 * everything at 0.8 and keeps its scroller hidden and empty. A part added to the shared pieces
 * therefore appears in both, and has to look right at both sizes.
 */
import * as words from '#data/words';
import { type Place, button, group, image, label, list, scroller, skin } from '#engine/parts';
import { centred, text } from '#ui/kit/text';

/** What the hall's bonuses are paid with. A press on it tells where it comes from. */
const points = <const Area extends string, const Value extends string>(
  area: Area,
  value: Value,
  source: string,
  place: Place,
) =>
  group(area, { width: 176, height: 50, ...place }, [
    image('', { source: 'capsule', left: 10, right: 0, top: 4, height: 42 }),
    image('', { source, x: -4, y: -1, width: 52, height: 52 }),
    label(value, { ...text.amount, ...centred, size: 22, x: 50, y: 12, width: 112 }),
  ]);

/** A floating isle with a profession's hall. It is held by its middle, so that it can bob and be pressed. */
const isle = <const Id extends string, const Name extends string, const Dot extends string>(
  id: Id,
  name: Name,
  dot: Dot,
  number: number,
  x: number,
  y: number,
  size = 0.8,
) =>
  group(id, { x, y, originX: 140, originY: 200, width: 280, height: 400, scaleX: size, scaleY: size }, [
    image('', { source: `hcollect_isle${number}_png`, x: 0, y: 0, width: 280, height: 400 }),
    image('', { source: 'plate_name', x: 20, y: 300, width: 240, height: 48 }),
    label(name, { ...text.plate, x: 42, centerY: 123, width: 196, fit: true }),
    image(dot, { source: 'dot', x: 232, y: 288, width: 36, height: 38 }),
  ]);

/** The middle of the map, which is wider than the screen. */
const MIDDLE = 406;
/**
 * Order matters, as later parts lie over earlier ones: tree, its plate and words, then the isles.
 * The tree takes no touch; kejiBtn2 is the area for it, from 304 to 508. The upper isles are 224
 * wide at their size of 0.8, so the left one, with its middle at 192, ends at 304, and the right
 * one, at 620, begins at 508. Moving or enlarging them would cover part of that area. Numbers in
 * the names run from 1 to 5 for the isles, with 99 for the tree, as in the hall's replies.
 */
const parts = [
  // Between the isles, which stand before the tree.
  group('kejiBtn2', { x: MIDDLE - 102, y: 236, width: 204, height: 422 }),
  image('kejiBtn', {
    source: 'hcollect_tree_png',
    x: MIDDLE,
    y: 592,
    originX: 230,
    originY: 480,
    width: 460,
    height: 650,
    scaleX: 0.86,
    scaleY: 0.86,
    takesTouch: false,
  }),
  image('', { source: 'plate_gold', x: MIDDLE - 112, y: 612, width: 224, height: 46, takesTouch: false }),
  label('nameTxt99', { ...text.plate, x: MIDDLE - 90, y: 620, width: 180, msg: words.hallOfWisdom21719, fit: true }),
  image('dianImg99', { source: 'dot', x: MIDDLE + 92, y: 598, takesTouch: false }),
  isle('proBtn1', 'nameTxt1', 'dianImg1', 1, MIDDLE - 214, 412),
  isle('proBtn2', 'nameTxt2', 'dianImg2', 2, MIDDLE + 214, 412),
  isle('proBtn3', 'nameTxt3', 'dianImg3', 3, MIDDLE - 212, 732),
  isle('proBtn4', 'nameTxt4', 'dianImg4', 4, MIDDLE + 212, 732),
  isle('proBtn5', 'nameTxt5', 'dianImg5', 5, MIDDLE, 870, 0.88),
] as const;

/** What stands over the map: its title and signs, and the foot of the screen. */
const frame = (top: number) =>
  [
    group('topGroup', { left: 0, right: 0, top, height: 130, passThrough: true }, [
      image('', { source: 'ribbon_gold_m', centerX: 0, y: -10, takesTouch: false }),
      label('titleTxt', {
        ...text.title,
        outlineColor: '#8a4310',
        msg: words.heroHall22105,
        centerX: 0,
        y: 12,
        width: 290,
        fit: true,
      }),
      button('helpBtn', { skinName: 'HelpButtonSkin', x: 12, y: 0 }),
      button('logBtn', { skinName: 'IconButtonSkin', icon: 'btn_chat', right: 12, y: 0, width: 60, height: 60 }),
      points('infoC1', 'numTxt1', 'prop37', { x: 16, y: 74 }),
      points('infoC2', 'numTxt2', 'prop40', { right: 16, y: 74 }),
    ]),
    image('', { source: 'fade_bottom', left: -120, right: -120, bottom: 0, height: 190, takesTouch: false }),
    button('closeBtn', { skinName: 'ButtonBlueMSkin', msg: words.back21378, left: 24, bottom: 20, width: 190 }),
    button('topBtn', { skinName: 'ButtonGoldMSkin', msg: words.hallPoints23462, right: 24, bottom: 20, width: 250 }),
  ] as const;
/**
 * The map is 812 wide on a screen of 640, so there are 172 to scroll sideways and nothing to
 * scroll up or down; at 86 the tree stands in the middle. Without bouncing, a pull at the end
 * cannot draw the picture's edge into the screen. The tablet skin takes over the same settings but
 * hides the scroller, and places the buildings itself: 406 at 0.8 is 324.8, and less 5 it is
 * 319.8, which is the middle of 640 but for a fraction. A change of that scale needs a new x.
 */
const scrolling = { left: 0, right: 0, top: 0, bottom: 0, policyX: 'on', policyY: 'off', bounces: false } as const;

/** The halls of the heroes, above the clouds. */
export const HeroCollectSkin = skin('HeroCollectSkin', { width: 640, height: 1136 }, [
  scroller('mapScr', scrolling, [
    group('mapC', { width: 812, height: 1136, passThrough: true }, [
      image('bgImg', { source: 'hcollect_bg1_jpg', x: 0, centerY: 0, width: 812, height: 1400 }),
      group('buildingC', { x: 0, centerY: 0, width: 812, height: 1136, passThrough: true }, parts),
    ]),
  ]),
  ...frame(104),
]);

/** Tablets are low and have no top bar: they show the whole map, a little smaller. */
export const HeroCollectPadSkin = skin('HeroCollectPadSkin', { width: 640, height: 1136 }, [
  image('bgImg', { source: 'hcollect_bg1_jpg', centerX: 0, centerY: 0, width: 868, height: 1496 }),
  group('', { centerX: 0, centerY: 0, width: 640, height: 853, passThrough: true }, [
    group('buildingC', { x: -5, y: -80, width: 812, height: 1136, scaleX: 0.8, scaleY: 0.8, passThrough: true }, parts),
  ]),
  scroller('mapScr', { ...scrolling, visible: false }, [group('mapC', {})]),
  ...frame(14),
]);

/** A hero in a niche of the hall, dark until lit. */
export const HeroCollectCellItemSkin = skin('HeroCollectCellItemSkin', { width: 178, height: 262 }, [
  group('mainC', { x: 0, y: 0, width: 178, height: 262 }, [
    image('bgImg', { source: 'hcollect_atlas_json.hcollect_card', x: 0, y: 0 }),
    image('iconLockBg', { source: 'hcollect_atlas_json.hcollect_card_dark', x: 0, y: 0, visible: false }),
    // Figures stand at 90, 206 of it, at 0.45 of their size.
    group('roleC', { x: -34, y: -88, scaleX: 1.38, scaleY: 1.38, takesTouch: false, childrenTakeTouch: false }),
    image('maskImg', { source: 'hcollect_atlas_json.hcollect_mask', x: 0, y: 0, visible: false }),
    image('lockImg', { source: 'mark_lock', x: 68, y: 92, visible: false }),
    image('professionImg', { x: 8, y: 8, width: 42, height: 42 }),
    image('elementImg', { x: 14, y: 217, width: 28, height: 28 }),
    label('nameTxt', { ...text.plate, size: 19, x: 33, y: 221, width: 112, fit: true }),
    image('dianImg', { source: 'dot', x: 154, y: -8, visible: false }),
  ]),
]);

/** All heroes of a profession, by the stars that they are born with. */
export const HeroCollectProfessionSkin = skin('HeroCollectProfessionSkin', { width: 640, height: 1136 }, [
  image('bgImg', { source: 'hcollect_bg2_jpg', left: 0, right: 0, bottom: 0, height: 1400 }),
  group('contentC', { left: 0, right: 0, top: 0, bottom: 0, passThrough: true }, [
    image('', { source: 'ribbon_gold_m', centerX: 0, top: 96, takesTouch: false }),
    label('titleTxt', { ...text.title, outlineColor: '#8a4310', centerX: 0, top: 118, width: 290, fit: true }),
    group('tabC', { left: 28, top: 198, passThrough: true, layout: { kind: 'horizontal', gap: 10 } }, [
      button('', { skinName: 'CollectTabSkin', label: '4' }),
      button('', { skinName: 'CollectTabSkin', label: '5' }),
    ]),
    group('', { right: 28, top: 202, width: 236, height: 44, takesTouch: false }, [
      image('', { source: 'capsule_clear', left: 0, right: 0, top: 0, bottom: 0 }),
      label('numTxt', { ...text.gold, ...centred, size: 21, left: 14, right: 14, top: 9 }),
    ]),
    image('', { source: 'tab_rail', left: -10, right: -10, top: 250, takesTouch: false }),
    scroller('itemScr', { left: 20, right: 16, top: 264, bottom: 92 }, [
      list('heroList', { layout: { kind: 'tile', columns: 3, gapX: 33, gapY: 18, paddingTop: 16, paddingBottom: 16 } }),
    ]),
  ]),
  button('closeBtn', { skinName: 'ButtonBlueMSkin', msg: words.back21378, centerX: 0, bottom: 18, width: 200 }),
]);

/** A number of stars. */
export const CollectTabSkin = skin(
  'CollectTabSkin',
  {
    width: 132,
    height: 54,
    states: { down: { bgImg: { source: 'tab_on', top: 0 }, labelDisplay: { color: '#6b3512', outline: 0 } } },
  },
  [
    image('bgImg', { source: 'tab_off', left: 0, right: 0, top: 6, bottom: 0 }),
    label('labelDisplay', { ...text.icon, size: 25, x: 32, top: 14, width: 24 }),
    image('', { source: 'star_gold', x: 60, top: 11, width: 36, height: 36 }),
    image('iconDisplay', { right: -4, top: -8 }),
  ],
);
