import * as words from '#data/words';
import { button, group, image, label, rect, scroller, skin } from '#engine/parts';
import { closeHint } from '#ui/kit/closeHint';
import { windowFrame } from '#ui/kit/pieces';
import { centred, text } from '#ui/kit/text';
import { prizeRow } from '#ui/parts';

const still = { takesTouch: false } as const;
/** A row of cells of a smaller size; a layout counts them as large as they were drawn. */
const cells = (size: number, gap: number) =>
  ({ kind: 'horizontal', gap: gap - 108 * (1 - size), pack: 'center' }) as const;
const heading = { ...text.heading, size: 21, centerX: 0, width: 300, align: 'center', fit: true } as const;

/**
 * The tower, seen from the clouds, under the player's own bar: its storeys scroll between the walls. Below hang the keys
 * and the ways to prizes and ranks.
 */
export const TowerMainSkin = skin('TowerMainSkin', { width: 640, height: 1136 }, [
  image('bgImg', { source: 'tower_bg_jpg', left: -120, right: -120, bottom: 0, height: 1400 }),
  scroller('floorSco', { x: 0, y: 0, width: 640, height: 1136, bounces: false }, [
    group('listC', { width: 640, passThrough: true }, [
      group('floorC', { width: 640, passThrough: true }),
      group('wallC', { width: 640, takesTouch: false, childrenTakeTouch: false }),
    ]),
  ]),
  button('helpBtn', { skinName: 'HelpButtonSkin', right: 12, top: 104 }),

  group('bottomC', { left: 0, right: 0, bottom: 0, height: 136, passThrough: true }, [
    image('', { source: 'bar_bottom', left: -120, right: -120, bottom: 0, height: 100 }),
    button('backBtn', { skinName: 'ButtonBlueMSkin', msg: words.back21378, x: 16, bottom: 20, width: 138 }),
    group('keyC', { x: 170, bottom: 12, width: 264, height: 116 }, [
      image('', { source: 'panel_gold', left: 26, right: 0, top: 36, bottom: 0, ...still }),
      image('', { source: 'glow', x: -20, y: -16, width: 132, height: 132, alpha: 0.7, ...still }),
      image('', { source: 'base_yaoshi', x: -4, y: 6, width: 96, height: 96, rotation: -8, ...still }),
      group(
        '',
        { x: 92, y: 36, width: 104, height: 80, layout: { kind: 'vertical', align: 'center', pack: 'center' } },
        [
          label('keyTxt', { ...text.gold, ...centred, size: 34, outline: 2.6, width: 96 }),
          label('timeTxt', { ...text.timer, ...centred, width: 104 }),
        ],
      ),
      button('addBtn', { skinName: 'PlusButtonSkin', right: 8, top: 50 }),
    ]),
    button('prizeBtn', { skinName: 'PrizesPlaceSkin', right: 104, bottom: 8 }),
    button('rankBtn', { skinName: 'RanksPlaceSkin', msg: words.ranking190032, right: 8, bottom: 8 }),
    group('prizeEffC', { right: 150, bottom: 56, ...still }),
    group('rankEffC', { right: 54, bottom: 56, ...still }),
  ]),

  rect('closeBg', { left: -400, right: -400, top: -700, bottom: -700, fillColor: 0x160c26, fillAlpha: 0.68 }),
  group('detailC', { x: 320, y: 568, originX: 290, originY: 290, width: 580, height: 580 }, [
    ...windowFrame({ title: 'titleTxt', close: 'closeBtn' }),
    // The gate stands open behind those who guard it.
    image('', { source: 'panel_sunk', x: 34, y: 60, width: 512, height: 252, ...still }),
    group('', { x: 39, y: 64, width: 502, height: 130, clips: true, ...still }, [
      image('', { source: 'tower_json.tower_b1', x: -69, y: -48, width: 640, height: 224 }),
      image('', { source: 'tower_json.tower_a1', x: 91, y: -48, width: 166, height: 190 }),
      image('', { source: 'fade_bottom', left: 0, right: 0, bottom: 0, height: 44, alpha: 0.5 }),
    ]),
    image('', { source: 'plate_power', centerX: 0, y: 162, width: 248, height: 56, ...still }),
    image('', { source: 'attr_power', x: 174, y: 167, width: 46, height: 46, ...still }),
    label('combatTxt', { ...text.gold, ...centred, size: 29, x: 220, y: 171, width: 176 }),
    group('enemyC', { x: 40, y: 222, width: 512, height: 84, passThrough: true, layout: cells(0.75, 3) }),
    label('ts_jltxt', { ...heading, y: 328 }),
    image('', { source: 'line', x: 60, y: 340, width: 140, ...still }),
    image('', { source: 'line', x: 380, y: 340, width: 140, ...still }),
    prizeRow('prizeC', { centerX: 0, y: 364, height: 80, size: 0.72, gap: 14 }),
    button('videoBtn', {
      skinName: 'ButtonBlueMSkin',
      msg: words.replays21216,
      x: 38,
      bottom: 42,
      width: 172,
      height: 72,
    }),
    button('goBtn', { skinName: 'ButtonGoldLSkin', x: 226, bottom: 38, width: 316, height: 80 }),
  ]),
  closeHint('closeImg', { bottom: 168 }),
]);

const storey = <const Source extends string>(source: Source) =>
  image('bgImg', { source, x: 0, y: 0, width: 640, height: 224, takesTouch: false });
const number = { ...text.gold, size: 25, outline: 2, y: 11, width: 98, align: 'center', fit: true } as const;
/** Portraits of friends stand close together, around this place. */
const friends = { x: 114, y: 134, width: 50, height: 50, passThrough: false } as const;

/** One storey. Its gate, number and people are moved to where the picture has room for them. */
export const TowerItemSkin = skin('TowerItemSkin', { width: 640, height: 224 }, [
  storey('tower_json.tower_b1'),
  group('doorC', { x: 160, y: 0, width: 166, height: 190 }, [
    image('doorImg', { source: 'tower_json.tower_a2', x: 0, y: 0, width: 166, height: 190 }),
  ]),
  label('floorTxt', { ...number, x: 194 }),
  group('effC', { takesTouch: false }),
  group('roleC', { takesTouch: false, childrenTakeTouch: false }),
  group('avatarC', friends),
  prizeRow('prizeC', { x: 424, y: 75, size: 0.5, gap: 2 }),
  button('boxBtn', { skinName: 'IconButtonSkin', icon: 'chest_gold', x: 470, y: 124, width: 88, height: 68 }),
]);

/** The lowest storey that is shown, with what it stands on. */
export const TowerItemfristSkin = skin('TowerItemfristSkin', { width: 640, height: 334 }, [
  image('', { source: 'tower_json.tower_foot', x: 0, y: 220, width: 640, height: 130, takesTouch: false }),
  storey('tower_json.tower_b1'),
  group('doorC', { x: 160, y: 0, width: 166, height: 190 }, [
    image('doorImg', { source: 'tower_json.tower_a2', x: 0, y: 0, width: 166, height: 190 }),
  ]),
  label('floorTxt', { ...number, x: 194 }),
  group('effC', { takesTouch: false }),
  group('roleC', { takesTouch: false, childrenTakeTouch: false }),
  group('avatarC', friends),
]);

const pillars = [0, 342, 684].flatMap((y) => [
  image('', { source: 'tower_json.tower_pillar', x: 10, y, width: 36, height: 342 }),
  image('', { source: 'tower_json.tower_pillar', x: 594, y, width: 36, height: 342 }),
]);
const ivy = { source: 'tower_json.tower_ivy', width: 60, height: 256 } as const;
const cloud = { source: 'tower_json.tower_cloud', width: 194, height: 90 } as const;

/** Both outer walls, 1026 high, over the storeys; pieces stand on one another. */
export const TowerLeftWall = skin('TowerLeftWall', { width: 640, height: 1026 }, [
  ...pillars,
  image('', { ...ivy, x: -2, y: 96 }),
  image('', { ...ivy, x: 642, y: 486, scaleX: -1 }),
  image('', { ...cloud, x: -108, y: 392 }),
  image('', { ...cloud, x: 562, y: 250, scaleX: 0.8, scaleY: 0.8 }),
  image('', { ...cloud, x: -96, y: 760, scaleX: 0.7, scaleY: 0.7 }),
  image('', { ...cloud, x: 550, y: 850 }),
]);

/** What waits on a floor with a champion. */
export const TowerPrizePreViewSkin = skin('TowerPrizePreViewSkin', { width: 640, height: 1136 }, [
  rect('bgImg', { left: -400, right: -400, top: -700, bottom: -700, fillColor: 0x160c26, fillAlpha: 0.68 }),
  group('prizeWinC', { x: 90, y: 400, width: 460, height: 300, ...still }, [
    image('', { source: 'glow', centerX: 0, y: -210, width: 420, height: 420, alpha: 0.9 }),
    image('', { source: 'frame_window', left: 0, right: 0, top: 40, bottom: -8 }),
    image('', { source: 'chest_gold_open', centerX: 0, y: -128, width: 176, height: 176 }),
    image('', { source: 'ribbon_red_m', centerX: 0, y: 20 }),
    label('nameTxt0', { ...text.title, msg: words.rewardPreview21427, centerX: 0, y: 42, width: 290, fit: true }),
  ]),
  prizeRow('prizeC', { centerX: 0, y: 536, height: 108, size: 1, gap: 18 }),
]);
