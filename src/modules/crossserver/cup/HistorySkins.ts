import * as words from '#data/words';
import { button, group, image, label, list, scroller, skin } from '#engine/parts';
import { dimmer, windowFrame } from '#ui/kit/pieces';
import { placeParts } from './DamageSkins';
import { centred, text } from '#ui/kit/text';
import { nothing } from '#ui/parts';

/** A place in a past cup: how far somebody came, and their power. */
export const CrossServerRecordItemSkin = skin('CrossServerRecordItemSkin', { width: 556, height: 92 }, [
  ...placeParts,
  label('resultTxt', { ...text.row, size: 20, right: 22, y: 16, width: 150, align: 'right', fit: true }),
  image('', { source: 'attr_power', right: 132, y: 44, width: 32, height: 32 }),
  label('combatTxt', { ...text.score, size: 21, right: 22, y: 47, width: 106, align: 'right', fit: true }),
]);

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
const time = { ...text.good, ...centred, size: 16, y: 54, width: 178 } as const;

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
      group('eventGroup', { x: 0, y: 6, width: 556, height: 46 }, [
        button('eventBtn0', { ...event, msg: words.worldBoss368006, x: 0 }),
        button('eventBtn1', { ...event, msg: words.crossServerCup368008, x: 189 }),
        button('eventBtn2', { ...event, msg: words.grandCrossServerCup368010, x: 378 }),
      ]),
      label('timeTxt0', { ...time, x: 0 }),
      label('timeTxt1', { ...time, x: 189 }),
      label('timeTxt2', { ...time, x: 378 }),
      scroller('scroller', { left: 0, right: 0, top: 82, bottom: 0 }, [
        list('recordList', { layout: { kind: 'vertical', gap: 8, paddingBottom: 12 } }),
      ]),
      nothing('nothing', { centerX: 0, top: 260, visible: false }),
    ]),
    group('fameC', { left: 28, right: 28, top: 118, bottom: 30, passThrough: true, visible: false }, [
      scroller('', { left: 0, right: 0, top: 4, bottom: 0 }, [
        list('fameList', { rowSkin: 'SemiFinalsItemSkin', layout: { kind: 'vertical', gap: 12, paddingBottom: 12 } }),
      ]),
      nothing('noFame', { centerX: 0, top: 260, visible: false }),
    ]),
  ]),
]);
