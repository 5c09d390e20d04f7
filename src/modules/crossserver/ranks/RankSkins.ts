import { win } from '#core/parts';
import { button, component, group, image, label, list, scroller, skin } from '#engine/parts';
import { dimmer } from '#ui/kit/pieces';
import { centred, text } from '#ui/kit/text';

const still = { takesTouch: false } as const;
const medal = { x: 22, y: 14, width: 78, height: 78, ...still } as const;

/** Somebody's place: medal or number, portrait, level, name and score. */
export const CommonRankItem = skin('CommonRankItem', { width: 540, height: 108 }, [
  image('bgImg1', { source: 'row_paper', left: 0, right: 0, top: 0, bottom: -6 }),
  image('bgImg2', { source: 'row_mine', left: 0, right: 0, top: 0, bottom: -6, visible: false }),
  image('rank1Img', { source: 'rank_1', ...medal }),
  image('rank2Img', { source: 'rank_2', ...medal }),
  image('rank3Img', { source: 'rank_3', ...medal }),
  label('rankLb', { ...text.number, ...centred, size: 32, x: 14, y: 35, width: 94 }),
  image('headBgImg', { source: 'cell_empty', x: 124, y: 11, width: 86, height: 86, ...still }),
  image('headImg', { x: 125, y: 12, width: 84, height: 84 }),
  group('txG', { x: 124, y: 11, passThrough: true }),
  image('', { source: 'capsule_plum', x: 170, y: 72, width: 48, height: 28, ...still }),
  label('levelLb', { ...text.icon, size: 17, x: 173, y: 75, width: 42, fit: true }),
  image('genderImg', { x: 229, y: 23, width: 24, height: 24 }),
  label('nameLb', { ...text.row, size: 23, x: 253, y: 21, width: 272, fit: true }),
  label('scorenameLb', { ...text.quiet, x: 232, y: 62, width: 90, fit: true }),
  label('scoreLb', { ...text.number, size: 26, x: 326, y: 56, width: 198, fit: true }),
]);

/** Nobody has a place yet. */
export const RankEmptySkin = skin('RankEmptySkin', { width: 400, height: 220 }, [
  image('', { source: 'glow', centerX: 0, y: -20, width: 240, height: 220, alpha: 0.8 }),
  image('', { source: 'star_big_off', centerX: 0, y: 30, width: 96, height: 96, alpha: 0.6 }),
  label('labelDisplay', { ...text.quiet, ...centred, size: 21, left: 10, right: 10, y: 146 }),
]);

const [top, mine, end] = [260, 842, 976];
const board = [
  image('boardImg', { source: 'panel_sunk', x: 22, y: top - 8, width: 560, height: mine - top, ...still }),
  scroller('cellScroller1', { x: 32, y: top, width: 540, height: mine - top - 18 }, [
    list('cellList1', { layout: { kind: 'vertical', gap: 12 } }),
  ]),
  image('mineImg', { source: 'panel_plum', x: 18, y: mine, width: 568, height: end - mine, ...still }),
  group('myC', { x: 32, y: mine + 12, width: 540, height: 108, ...still }),
] as const;

/** Without a place of one's own, the list takes its room. */
const states = {
  all: {
    boardImg: { height: end - top + 8 },
    cellScroller1: { height: end - top - 10 },
    mineImg: { visible: false },
    myC: { visible: false },
  },
  default: {},
} as const;

/** The best of one kind, and one's own place below them. */
export const CommonRankSkin = skin('CommonRankSkin', { width: 640, height: 1136, states }, [
  dimmer('bgImg'),
  group('group', { width: 604, height: 1010, centerX: 0, centerY: 14, passThrough: true }, [
    win('win', { left: 0, right: 0, top: 0, bottom: 0 }),
    image('podiumImg', { source: 'rank_bg_jpg', x: 32, y: 54, width: 540, height: 186, ...still }),
    image('', { source: 'frame_thread', x: 28, y: 50, width: 548, height: 194, ...still }),
    group('timeC', { x: 172, y: 204, width: 260, height: 36, ...still }, [
      label('timeTxt', { ...text.icon, size: 18, x: 0, y: 8, width: 130, align: 'right', fit: true }),
      label('countDownTxt', { ...text.timer, outline: 2, outlineColor: '#3b2147', x: 138, y: 8, width: 120 }),
    ]),
    ...board,
    component('nothing0', { skinName: 'RankEmptySkin', x: 102, y: 420 }),
    button('towerPrizeBtn', { skinName: 'RankPrizeSkin', x: 488, y: 140 }),
  ]),
]);
export const RankPrizeSkin = skin('RankPrizeSkin', { width: 92, height: 92 }, [
  image('', { source: 'glow', x: -14, y: -14, width: 120, height: 120 }),
  image('', { source: 'chest_gold', x: 4, y: 4, width: 84, height: 84 }),
  image('resIcon', { x: 66, y: -2 }),
]);

/** The same with two tabs over the list: players and guilds. */
export const ActBossRankMainSkin = skin('ActBossRankMainSkin', { width: 640, height: 1136, states }, [
  dimmer('bgImg'),
  group('group', { width: 604, height: 1010, centerX: 0, centerY: 14, passThrough: true }, [
    win('win', { left: 0, right: 0, top: 0, bottom: 0 }),
    image('', { source: 'rank_bg_jpg', x: 32, y: 54, width: 540, height: 186, ...still }),
    group('typeGroup', { x: 40, y: 198, width: 524, height: 54, passThrough: true }, [
      button('', { skinName: 'TabButtonSkin', x: 0, width: 256 }),
      button('', { skinName: 'TabButtonSkin', x: 268, width: 256 }),
    ]),
    ...board,
  ]),
]);
