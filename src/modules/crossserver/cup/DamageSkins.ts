import * as words from '#data/words';
import { group, image, label, list, scroller, skin } from '#engine/parts';
import { centred, text } from '#ui/kit/text';
import { windowSkin } from '#ui/kit/windowSkin';
import { nothing, prizeRow } from '#ui/parts';

/** Somebody in a ranking across servers: their place, and who they are. */
export const placeParts = [
  image('bgImg', { source: 'base_skillbg3', left: 0, right: 0, top: 0, bottom: -6 }),
  image('rankImg', { x: 12, y: 14, width: 64, height: 64 }),
  label('rankTxt', { ...text.number, ...centred, color: '#5c3a2e', x: 8, y: 30, width: 72 }),
  group('headC', { x: 86, y: 4, width: 85, height: 85 }),
  label('levelTxt', { ...text.count, size: 18, x: 88, y: 64, width: 76 }),
  image('genderImg', { x: 186, y: 12, width: 28, height: 28 }),
  label('nameTxt', { ...text.row, x: 218, y: 8, width: 168, height: 34, valign: 'middle', fit: true }),
  label('serverTxt', { ...text.beneath, size: 17, x: 186, y: 50, width: 200, fit: true }),
] as const;
/** Its parts alone. */
export const PlaceSkin = skin('PlaceSkin', { width: 556, height: 92 }, placeParts);

/** What they have done stands behind it. */
export const WorldBossRecordItemSkin = skin('WorldBossRecordItemSkin', { width: 556, height: 92 }, [
  ...placeParts,
  label('ts_jftxt', {
    ...text.beneath,
    size: 16,
    right: 22,
    y: 14,
    width: 130,
    align: 'right',
    msg: words.damage190010,
    fit: true,
  }),
  label('scoreTxt', { ...text.score, size: 23, right: 22, y: 40, width: 150, align: 'right', fit: true }),
]);

const rows = { kind: 'vertical', gap: 8, paddingBottom: 12 } as const;

/** Who has done most to the boss, and the player's own place below. */
export const WorldBossDmgRankSkin = windowSkin(
  'WorldBossDmgRankSkin',
  { width: 612, height: 960, titleMsg: words.worldBoss368006 },
  [
    scroller('scroller', { left: 28, right: 28, top: 66, bottom: 146 }, [list('rankList', { layout: rows })]),
    nothing('nothing', { centerX: 0, top: 240, visible: false }),
    image('', { source: 'panel_plum', left: 18, right: 18, bottom: 24, height: 118, takesTouch: false }),
    group('myC', { left: 28, right: 28, bottom: 34, height: 98, passThrough: true }),
  ],
);

/** What a place, or several in a row, bring. */
export const WorldBossPrizeItemSkin = skin('WorldBossPrizeItemSkin', { width: 540, height: 92 }, [
  image('bgImg', { source: 'base_skillbg3', left: 0, right: 0, top: 0, bottom: -6 }),
  image('rankImg', { x: 24, y: 14, width: 64, height: 64 }),
  label('rankTxt', { ...text.number, ...centred, color: '#5c3a2e', x: 8, y: 32, width: 96 }),
  prizeRow('prizeC', { x: 126, y: 12, size: 0.6, gap: 10 }),
]);

/** What each place brings when the boss has had enough. */
export const WorldBossPrizeSkin = windowSkin(
  'WorldBossPrizeSkin',
  { width: 600, height: 910, titleMsg: words.rewards368095 },
  [
    scroller('', { left: 30, right: 30, top: 66, bottom: 34 }, [
      list('prizeList', { rowSkin: 'WorldBossPrizeItemSkin', layout: rows }),
    ]),
  ],
);
