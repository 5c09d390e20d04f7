import * as words from '#data/words';
import { button, group, image, label, list, scroller, skin } from '#engine/parts';
import { iconButton } from '#ui/kit/ButtonSkins';
import { dimmer, windowFrame } from '#ui/kit/pieces';
import { centred, text } from '#ui/kit/text';
import { windowSkin } from '#ui/kit/windowSkin';
import { nothing } from '#ui/parts';
import { placeParts } from './DamageSkins';

const still = { takesTouch: false } as const;
/** In place of a number. */
const result = { ...centred, x: 5, width: 80 } as const;
const value = { right: 74, width: 96, align: 'right', fit: true } as const;
/** Somebody's power, and the way to their fights. */
const power = (y: number) =>
  [
    image('', { source: 'attr_power', right: 146, y, width: 26, height: 26, ...still }),
    label('combatTxt', { ...text.number, size: 18, color: '#5c3a2e', ...value, width: 70, y: y + 3 }),
    iconButton('recordBtn', 'crossPVP_records', { right: 10, y: 18, width: 56, height: 56 }),
  ] as const;

/** A place in the points round. */
export const CrossServerIntegralRankItem = skin('CrossServerIntegralRankItem', { width: 556, height: 92 }, [
  ...placeParts,
  label('ts_jftxt', { ...text.beneath, size: 15, ...value, y: 9, msg: words.points21068 }),
  label('scoreTxt', { ...text.score, size: 22, ...value, y: 29 }),
  ...power(57),
]);

/** A place in the knockout, told by how far somebody came. */
export const CrossServerKnockoutRankItem = skin('CrossServerKnockoutRankItem', { width: 556, height: 92 }, [
  ...placeParts,
  label('outTxt', { ...text.beneath, size: 15, ...result, y: 16, msg: words.outAt368105 }),
  label('resultTxt', { ...text.row, size: 21, ...result, y: 36 }),
  ...power(33),
]);

const [top, mine, end] = [118, 796, 926];
const places = (id: 'pointsList' | 'knockoutList') =>
  list(id, { layout: { kind: 'vertical', gap: 8, paddingBottom: 12 } });

/** The rankings of a division: the points round, then the knockout. */
export const CrossServerIntegralRankSkin = skin(
  'CrossServerIntegralRankSkin',
  {
    width: 640,
    height: 1136,
    // Without a place of one's own, the list takes its room.
    states: {
      all: {
        scroller: { height: end - top },
        scroller1: { height: end - top },
        mineImg: { visible: false },
        myC: { visible: false },
      },
    },
  },
  [
    dimmer('bgImg'),
    group('mainC', { width: 612, height: 960, centerX: 0, centerY: 16 }, [
      ...windowFrame({ title: 'titleTxt', close: 'closeBtn' }),
      image('', { source: 'tab_rail', left: 22, right: 22, top: 100 }),
      group('tabGroup', { x: 42, y: 52, width: 528, height: 54 }, [
        button('tab0', { skinName: 'TabButtonSkin', x: 0, width: 258 }),
        button('tab1', { skinName: 'TabButtonSkin', x: 270, width: 258 }),
      ]),
      scroller('scroller', { x: 28, y: top, width: 556, height: mine - top - 10 }, [places('pointsList')]),
      scroller('scroller1', { x: 28, y: top, width: 556, height: mine - top - 10 }, [places('knockoutList')]),
      nothing('nothing', { centerX: 0, top: 300, visible: false }),
      image('mineImg', { source: 'panel_plum', x: 18, y: mine, width: 576, height: 124, ...still }),
      group('myC', { x: 28, y: mine + 14, width: 556, height: 98, passThrough: true }),
    ]),
  ],
);

/** The heroes that somebody uses most. */
export const CrossServerHeroListSkin = windowSkin(
  'CrossServerHeroListSkin',
  { width: 560, height: 420, titleMsg: words.favoriteHeroes368102 },
  [
    image('', { source: 'panel_sunk', left: 30, right: 30, top: 66, bottom: 34, ...still }),
    scroller('scroller', { left: 44, right: 44, top: 80, bottom: 44 }, [
      list('heroList', { layout: { kind: 'tile', columns: 4, gapX: 10, gapY: 10, paddingBottom: 10 } }),
    ]),
  ],
);

const light = { ...text.icon, align: 'left', fit: true } as const;
/** One side of a fight that is over. */
export const CrossServerScoresRecordItemASkin = skin(
  'CrossServerScoresRecordItemASkin',
  { width: 272, height: 182, states: { state3: {} } },
  [
    group('headC', { x: 10, y: 12, width: 108, height: 108, scaleX: 0.7, scaleY: 0.7 }),
    image('resultImg', { x: -8, y: -8, width: 50, height: 50, ...still }),
    image('genderImg', { x: 94, y: 12, width: 22, height: 22 }),
    label('nameTxt', { ...light, size: 18, x: 94, y: 12, width: 108 }),
    image('attackImg', { right: 6, y: 4, width: 38, height: 38, ...still }),
    image('', { source: 'attr_power', x: 92, y: 36, width: 28, height: 28 }),
    label('combatTxt', { ...text.gold, size: 19, x: 124, y: 39, width: 136, fit: true }),
    label('serverTxt', { ...light, size: 15, color: '#e4f0ff', x: 94, y: 70, width: 80 }),
    label('guildTxt', { ...light, size: 15, color: '#e4f0ff', x: 180, y: 70, width: 84 }),
    label('scoreTxt', { ...light, size: 17, x: 94, y: 98, width: 168 }),
    group('heroC', { x: 10, y: 130, width: 252, height: 42, ...still }),
  ],
);

/** One of somebody's fights in the cup: they stand on the left. */
export const CrossServerScoresRecordItemSkin = skin('CrossServerScoresRecordItemSkin', { width: 568, height: 230 }, [
  image('', { source: 'row_paper', left: 0, right: 0, top: 0, bottom: -6 }),
  image('', { source: 'row_head', left: 5, right: 5, top: 5, height: 34 }),
  label('matchType2', { ...text.row, ...centred, size: 18, left: 20, right: 20, top: 11 }),
  image('', { source: 'crossPVP_side1', x: 8, y: 42, width: 274, height: 182 }),
  image('', { source: 'crossPVP_side2', x: 286, y: 42, width: 274, height: 182 }),
  group('side1', { x: 8, y: 42, width: 272, height: 182, passThrough: true }),
  group('side2', { x: 288, y: 42, width: 272, height: 182, passThrough: true }),
  iconButton('record', 'crossPVP_luxiang', { centerX: 0, y: 130, width: 56, height: 56 }),
]);

/** The fights of somebody's in the cup. */
export const CrossServerScoreRecordSkin = windowSkin(
  'CrossServerScoreRecordSkin',
  { width: 624, height: 960, titleMsg: words.battleLog21110 },
  [
    scroller('scroller', { left: 28, right: 28, top: 66, bottom: 34 }, [
      list('recordList', { layout: { kind: 'vertical', gap: 14, paddingBottom: 14 } }),
    ]),
    nothing('nothing', { centerX: 0, top: 300, visible: false }),
  ],
);

/** The matches that the player has predicted. */
export const CrossServerMyLikeSkin = windowSkin(
  'CrossServerMyLikeSkin',
  { width: 624, height: 990, titleMsg: words.myPredictions368040 },
  [
    scroller('scroller', { left: 12, right: 12, top: 66, bottom: 30 }, [
      list('matchList', { layout: { kind: 'vertical', gap: 18, paddingBottom: 14 } }),
    ]),
    nothing('nothing', { centerX: 0, top: 320, visible: false }),
  ],
);
