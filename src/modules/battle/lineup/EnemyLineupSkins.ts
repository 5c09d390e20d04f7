import * as words from '#data/words';
import { button, group, image, label, list, progress, skin } from '#engine/parts';
import { dimmer, windowFrame } from '#ui/kit/pieces';
import { text } from '#ui/kit/text';
import { prizeRow } from '#ui/parts';

/** Who guards a gate of the hero trial. */
export const EnemyLineupSkin = skin('EnemyLineupSkin', { width: 580, height: 640 }, [
  dimmer('bgImg'),
  group('group', { width: 580, height: 640 }, [
    ...windowFrame({ title: 'titleTxt', close: 'closeBtn' }),
    image('', { source: 'panel_sunk', left: 34, right: 34, top: 60, height: 112 }),
    image('', { source: 'avatar_ring', x: 48, y: 70 }),
    image('txImg', { x: 52, y: 74, width: 84, height: 84 }),
    label('nameTxt', { ...text.heading, x: 156, y: 76, width: 380, fit: true }),
    image('', { source: 'capsule_plum', x: 154, y: 118, width: 92, height: 34 }),
    label('levelTxt', { ...text.icon, size: 19, x: 158, y: 123, width: 84, fit: true }),
    image('', { source: 'attr_power', x: 266, y: 112, width: 44, height: 44 }),
    label('combatTxt', { ...text.number, x: 316, y: 117, width: 210, fit: true }),
    label('ts_enemyTxt', { ...text.row, msg: words.enemyLineup190033, x: 40, y: 188, width: 500, fit: true }),
    group('headC', { x: 40, y: 220, width: 500, height: 110 }, [
      list('headList', { x: 0, y: 0, width: 500, height: 110, layout: { kind: 'horizontal', gap: 6 } }),
    ]),
    label('ts_prizeTxt', { ...text.row, msg: words.rewards21100, x: 40, y: 346, width: 500, fit: true }),
    image('', { source: 'panel_sunk', left: 34, right: 34, top: 376, height: 118 }),
    prizeRow('prizeC', { centerX: 0, top: 392, height: 88, size: 0.8, gap: 34 }),
    button('fightBtn', { skinName: 'ButtonGoldLSkin', msg: words.challenge20041, centerX: 0, bottom: 40, width: 260 }),
  ]),
]);

export const EnemyHeadItemSkin = skin('EnemyHeadItemSkin', { width: 78, height: 104 }, [
  group('', { width: 108, height: 108, scaleX: 0.72, scaleY: 0.72 }, [
    image('gridImg', { source: 'base_kuang' }),
    image('headImg', { x: 12, y: 12, width: 84, height: 84 }),
    image('qualityImg', { x: 0, y: 0, width: 108, height: 108 }),
    image('elementImg', { x: 4, y: 4, width: 34, height: 34 }),
    label('levelTxt', { ...text.count, x: 40, y: 8, width: 58 }),
    image('iconLockBg', { source: 'cell_shade' }),
  ]),
  progress('hpBar', { skinName: 'LineupHpBarSkin', x: 2, y: 84, scaleX: 0.8, scaleY: 0.8 }),
]);
