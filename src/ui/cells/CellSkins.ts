import * as words from '#data/words';
import { button, image, label, skin } from '#engine/parts';
import { text } from '#ui/kit/text';

const whole = { x: 0, y: 0, width: 108, height: 108 } as const;

/** Floors first, then pictures, then texts, so that a list of cells needs few draw calls. */
const reward = [
  image('bg', { source: 'base_kuang' }),
  image('quality', {}),
  image('icon', { x: 12, y: 12, width: 84, height: 84 }),
  image('star', whole),
  // A hero's fragments have his element, too.
  image('chip', { x: 68, y: 4 }),
  image('element', { x: 4, y: 4, width: 34, height: 34 }),
  image('profession', { x: 70, y: 4, width: 34, height: 34 }),
  label('levelTxt', { ...text.count, size: 19, x: 40, y: 8, width: 58 }),
  label('numTxt', { ...text.count, x: 6, y: 78, width: 92, fit: true }),
  image('iconLockBg', { source: 'cell_shade' }),
  image('suoBg', { source: 'mark_lock', x: 34, y: 30 }),
  image('canSelected', { source: 'mark_check', x: 26, y: 26 }),
  image('dianImg', { source: 'dot', x: 90, y: -8 }),
] as const;

export const PrizeCellSkin = skin('PrizeCellSkin', { width: 108, height: 108 }, [
  ...reward,
  button('infoBtn', {
    skinName: 'IconButtonSkin',
    icon: 'btn_info',
    x: 72,
    y: -8,
    width: 44,
    height: 44,
    scaleX: 0.7,
    scaleY: 0.7,
  }),
  label('extral', { ...text.icon, size: 26, y: -24, msg: words.extra190563 }),
  image('hope1', { x: -4, y: 60 }),
  label('hopetxt', { ...text.icon, size: 15, x: 0, y: 66, width: 70, fit: true }),
]);
export const PrizeCellOnlineSkin = skin('PrizeCellOnlineSkin', { width: 108, height: 108 }, reward);
