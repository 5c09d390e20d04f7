import { group, image, skin } from '#engine/parts';

const whole = { x: 0, y: 0, width: 108, height: 108 } as const;

/** One of the six places for what a hero wears. */
export const EquipmentCellSkin = skin('EquipmentCellSkin', { width: 108, height: 108 }, [
  image('', { source: 'cell_empty', ...whole }),
  image('typeImg', { x: 22, y: 22, width: 64, height: 64 }),
  image('quality', whole),
  image('icon', { x: 12, y: 12, width: 84, height: 84 }),
  image('star', whole),
  group('lightC', { x: 0, y: 0, takesTouch: false }),
  image('profession', { x: 4, y: 4, width: 34, height: 34 }),
  image('suo', { source: 'mark_lock', x: 34, y: 30 }),
  image('effect', { source: 'slot_gem', x: 22, y: 22 }),
  image('addImg', { source: 'mark_plus', x: 82, y: 82, originX: 18, originY: 18, width: 36, height: 36 }),
  image('dianImg', { source: 'dot', x: 88, y: -8 }),
]);
