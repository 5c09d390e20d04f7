import * as words from '#data/words';
import { button, group, image, label, list, scroller, skin, variant } from '#engine/parts';
import { dimmer, windowFrame } from '#ui/kit/pieces';
import { text } from '#ui/kit/text';

/** A place in a ranking across servers. */
export const WorldBossRecordItemSkin = skin('WorldBossRecordItemSkin', { width: 556, height: 92 }, [
  image('bgImg', { source: 'base_skillbg3', left: 0, right: 0, top: 0, bottom: -6 }),
  image('rankImg', { x: 12, y: 14, width: 64, height: 64 }),
  label('rankTxt', { ...text.number, color: '#5c3a2e', x: 8, y: 30, width: 72, align: 'center', fit: true }),
  group('headC', { x: 86, y: 4, width: 85, height: 85 }),
  label('levelTxt', { ...text.count, size: 18, x: 88, y: 64, width: 76 }),
  image('genderImg', { x: 186, y: 12, width: 28, height: 28 }),
  label('nameTxt', { ...text.row, x: 218, y: 14, width: 180, fit: true }),
  label('serverTxt', { ...text.quiet, size: 17, color: '#7a5638', x: 186, y: 50, width: 200, fit: true }),
  label('ts_jftxt', {
    ...text.quiet,
    size: 16,
    color: '#7a5638',
    right: 22,
    y: 14,
    width: 130,
    align: 'right',
    msg: words.points21068,
    fit: true,
  }),
  label('scoreTxt', { ...text.number, size: 23, right: 22, y: 40, width: 150, align: 'right', fit: true }),
]);
/** A place in a past cup: what was reached instead of points. */
export const CrossServerRecordItemSkin = variant(WorldBossRecordItemSkin, 'CrossServerRecordItemSkin', {});

// Champion, second, third and fourth: where their portraits stand on the picture.
const spots = [
  { x: 222, y: 140, size: 1 },
  { x: 86, y: 170, size: 0.88 },
  { x: 358, y: 188, size: 0.88 },
  { x: 482, y: 206, size: 0.8 },
] as const;

/** The best four of a season on their steps. */
export const SemiFinalsItemSkin = skin('SemiFinalsItemSkin', { width: 556, height: 288 }, [
  image('', { source: 'wbfourbg_png', x: 0, y: 0 }),
  ...spots.flatMap(({ x, y, size }, at) => [
    group(`headC${at}`, {
      x: x - 40 * size,
      y: y - 74 * size,
      width: 97,
      height: 97,
      scaleX: 0.82 * size,
      scaleY: 0.82 * size,
    }),
    image(`genderImg${at}`, { x: x + 24, y: y - 10, width: 24, height: 24 }),
    label(`nameTxt${at}`, { ...text.icon, size: 17, x: x - 56, y: y + 24, width: 112, fit: true }),
  ]),
  image('', { source: 'crossPVP_crown', x: 194, y: 34 }),
  image('', { source: 'band_red', x: 14, y: 8, width: 210, height: 44 }),
  label('titleTxt', { ...text.icon, size: 18, x: 46, y: 17, width: 146, fit: true }),
]);

const tab = { skinName: 'TabButtonSkin', y: 0, width: 258 } as const;
const event = { skinName: 'PillButtonSkin', y: 0, width: 178, height: 46 } as const;
const time = { ...text.good, size: 16, y: 46, width: 178, align: 'center', fit: true } as const;

/** What has been: the last results of each event, and the best of all seasons. */
export const WorldBossRecordSkin = skin('WorldBossRecordSkin', { width: 640, height: 1136 }, [
  dimmer('bgImg'),
  group('mainC', { width: 612, height: 960, centerX: 0, centerY: 16 }, [
    ...windowFrame({ title: 'titleTxt', close: 'closeBtn', msg: words.history368001 }),
    image('', { source: 'tab_rail', left: 22, right: 22, top: 100 }),
    group('pageGroup', { x: 42, y: 52, width: 528, height: 54 }, [
      button('pageBtn0', { ...tab, msg: words.pastResults368055, x: 0 }),
      button('pageBtn1', { ...tab, msg: words.hallOfFame368056, x: 270 }),
    ]),
    group('recordC', { left: 28, right: 28, top: 118, bottom: 30, passThrough: true }, [
      group('eventGroup', { x: 0, y: 6, width: 556, height: 70 }, [
        button('eventBtn0', { ...event, msg: words.worldBoss368006, x: 0 }),
        button('eventBtn1', { ...event, msg: words.crossServerCup368008, x: 189 }),
        button('eventBtn2', { ...event, msg: words.grandCrossServerCup368010, x: 378 }),
        label('timeTxt0', { ...time, x: 0 }),
        label('timeTxt1', { ...time, x: 189 }),
        label('timeTxt2', { ...time, x: 378 }),
      ]),
      scroller('', { left: 0, right: 0, top: 80, bottom: 0 }, [
        list('recordList', { layout: { kind: 'vertical', gap: 8, paddingBottom: 12 } }),
      ]),
    ]),
    group('fameC', { left: 28, right: 28, top: 118, bottom: 30, passThrough: true, visible: false }, [
      scroller('', { left: 0, right: 0, top: 4, bottom: 0 }, [
        list('fameList', { rowSkin: 'SemiFinalsItemSkin', layout: { kind: 'vertical', gap: 12, paddingBottom: 12 } }),
      ]),
    ]),
  ]),
]);
