import { group, image, label, list, scroller, skin } from '#engine/parts';
import { windowFrame } from '#ui/kit/pieces';
import { centred, text } from '#ui/kit/text';
import { popUpSkin } from '#ui/kit/windowSkin';
import { nothing, prizeRow } from '#ui/parts';

const still = { takesTouch: false } as const;
const rows = { layout: { kind: 'vertical', gap: 14 } } as const;

/** A place in a stage's ranking, with what it brings. */
export const ExpeditionRoadRankItemSkin = skin('ExpeditionRoadRankItemSkin', { width: 540, height: 128 }, [
  image('', { source: 'row_paper', left: 0, right: 0, top: 0, bottom: -6 }),
  image('mineImg', { source: 'row_mine', left: 0, right: 0, top: 0, bottom: -6, visible: false }),
  image('rankImg', { x: 10, y: 30, width: 66, height: 66, ...still }),
  label('rankTxt', { ...text.number, ...centred, size: 30, x: 8, y: 44, width: 70 }),
  image('', { source: 'base-cellNormal3', x: 84, y: 20, width: 88, height: 88, ...still }),
  image('headImg', { x: 94, y: 30, width: 68, height: 68, ...still }),
  image('', { source: 'capsule_plum', x: 130, y: 86, width: 46, height: 28, ...still }),
  label('levelTxt', { ...text.icon, size: 16, x: 133, y: 89, width: 40, fit: true }),
  image('genderImg', { x: 184, y: 18, width: 24, height: 24 }),
  label('nameTxt', { ...text.row, x: 210, y: 17, width: 150, fit: true }),
  label('serverTxt', { ...text.hint, x: 184, y: 48, width: 176, fit: true }),
  label('scoreNameTxt', { ...text.quiet, x: 184, y: 82, width: 70, fit: true }),
  label('scoreTxt', { ...text.number, size: 23, x: 258, y: 78, width: 104, fit: true }),
  prizeRow('prizeC', { x: 372, y: 28, size: 0.7, gap: 4 }),
]);

/** What a hero has done for a stage. */
export const ExpeditionRoadHeroItem = skin('ExpeditionRoadHeroItem', { width: 263, height: 112 }, [
  image('', { source: 'row_paper', left: 0, right: 0, top: 0, bottom: -6 }),
  prizeRow('heroC', { x: 10, y: 10, size: 0.85 }),
  image('', { source: 'grow_level', x: 110, y: 16, width: 32, height: 32, ...still }),
  label('levelTxt', { ...text.number, x: 146, y: 15, width: 104, fit: true }),
  label('nameTxt', { ...text.good, size: 18, x: 112, y: 62, width: 142, fit: true }),
]);

const [frame, ...title] = windowFrame({ title: 'titleTxt', close: 'closeBtn' });

/** The ranking of a stage, or the heroes' share in it. */
export const ExpeditionRoadRankSkin = popUpSkin(
  'ExpeditionRoadRankSkin',
  { width: 608, height: 960, centerY: 14, passThrough: true },
  [
    frame,
    group('', { x: 24, y: 24, width: 560, height: 214, clips: true, ...still }, [
      image('mapImg', { source: 'road_bg_1_jpg', x: 0, y: -44, width: 560, height: 513 }),
      image('', { source: 'fade_bottom', left: 0, right: 0, bottom: 0, height: 50, alpha: 0.4 }),
    ]),
    image('', { source: 'line', x: 24, y: 235, width: 560, height: 5, ...still }),
    ...title,
    group('rankC', { x: 34, y: 254, width: 540, height: 672, passThrough: true }, [
      scroller('rankSco', { left: 0, right: 0, top: 0, bottom: 0 }, [list('rankList', rows)]),
    ]),
    group('heroC', { x: 34, y: 254, width: 540, height: 672, passThrough: true }, [
      scroller('heroSco', { left: 0, right: 0, top: 0, bottom: 0 }, [
        list('heroList', { layout: { kind: 'tile', columns: 2, gapX: 14, gapY: 14 } }),
      ]),
    ]),
    nothing('nothing', { centerX: 0, y: 440, visible: false }),
  ],
);
