import { group, image, label, rect, skin } from '#engine/parts';
import { text } from '#ui/kit/text';

/** A stage on the map's road. It stands with 60, 78 on its point. */
export const ZhanyiDianSkin = skin('ZhanyiDianSkin', { width: 120, height: 130 }, [
  image('commonImg', { source: 'zhanyi_commonP', x: 12, y: -6 }),
  image('bossImg', { source: 'zhanyi_bossP', x: 12, y: -6 }),
  image('lastBossImg', { source: 'map_node_last', x: 12, y: -6, visible: false }),
  group('effC', { takesTouch: false }),
  image('labBg', { source: 'map_node_plate', x: 30, y: 97 }),
  label('guankaNum', { ...text.icon, size: 16, x: 32, y: 98, width: 56, fit: true }),
  rect('clickbg', { x: 22, y: 34, width: 76, height: 76, fillAlpha: 0 }),
  group('txG', {
    name: 'headC',
    x: 60,
    y: -6,
    height: 50,
    visible: false,
    childrenTakeTouch: false,
  }),
]);

/** The way into a puzzle. */
export const SGameItemSkin = skin('SGameItemSkin', { width: 110, height: 110 }, [
  image('guang', {
    source: 'xuanzhuanguang02',
    x: 55,
    y: 50,
    width: 190,
    height: 190,
    originX: 95,
    originY: 95,
    visible: false,
  }),
  group('group', { x: 55, y: 50, width: 88, height: 88, originX: 44, originY: 44 }, [
    image('', { source: 'round_purple', x: 0, y: 0, width: 88, height: 88 }),
    image('', { source: 'mark_fragment', x: 14, y: 13, width: 60, height: 60 }),
  ]),
  // Above, where a hand that points at it leaves it free.
  label('labelDisplay', { ...text.icon, size: 27, x: -45, width: 200, y: -20, fit: true }),
]);

export const SGameKeyItemSkin = skin('SGameKeyItemSkin', { width: 84, height: 84 }, [
  image('', { source: 'glow', x: -8, y: -8, width: 100, height: 100 }),
  image('', { source: 'sgame_yaoshi', x: 12, y: 12, width: 60, height: 60 }),
]);
