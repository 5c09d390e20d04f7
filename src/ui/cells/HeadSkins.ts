import { group, image, label, skin } from '#engine/parts';
import { text } from '#ui/kit/text';
import { herosCell } from '#ui/parts';

const whole = { x: 0, y: 0, width: 108, height: 108 } as const;

/** Floors first, then pictures, then texts, so that a list of heads needs few draw calls. */
const head = [
  image('gridImg', { source: 'base_kuang', ...whole }),
  image('icon', { x: 12, y: 12, width: 84, height: 84 }),
  image('star', whole),
  image('element', { x: 4, y: 4, width: 34, height: 34 }),
  label('levelTxt', { ...text.count, size: 20, x: 40, y: 7, width: 58 }),
  image('noget', { source: 'cell_shade', visible: false }),
  image('iconLockBg', { source: 'cell_shade', visible: false }),
  image('locked', { source: 'mark_lock', x: 34, y: 30, visible: false }),
  image('dianImg', { source: 'dot', x: 88, y: -8, visible: false }),
] as const;
const chosen = { source: 'mark_check', x: 26, y: 26, visible: false } as const;

export const HerosCellSkin = skin('HerosCellSkin', { width: 108, height: 108 }, [
  ...head,
  image('canSelected', chosen),
]);
export const HerosCellItemSkin = skin('HerosCellItemSkin', { width: 108, height: 108 }, [
  ...head,
  image('canSelected', chosen),
  image('newImg', { x: -6, y: -8, visible: false }),
]);
export const HerosComposeCellSkin = skin('HerosComposeCellSkin', { width: 108, height: 136 }, [
  ...head,
  image('selected', chosen),
  image('', { source: 'bar_l', x: 0, y: 110, width: 108 }),
  image('bar', { source: 'base-barGreen', x: 6, y: 115, width: 0 }),
  label('numTxt', { ...text.bar, x: 4, y: 113, width: 100, fit: true }),
]);

/** A place for heroes to be spent: what it wants, and how many are in it. */
export const HeroComposeCellSkin = skin('HeroComposeCellSkin', { width: 136, height: 172 }, [
  herosCell('herosCell', { x: 14, y: 34 }),
  image('addicon', { source: 'mark_plus', x: 68, y: 88, originX: 15, originY: 15, visible: false }),
  image('pro', { x: 22, y: 102, width: 34, height: 34 }),
  label('nameTxt', { ...text.bar, size: 22, x: 0, y: -2, width: 136, height: 26, valign: 'middle', fit: true }),
  image('', { source: 'capsule_plum', x: 34, y: 145, width: 68, height: 26 }),
  label('conditionTxt', { ...text.bar, size: 19, x: 36, y: 148, width: 64, fit: true }),
  image('dianImg', { source: 'dot', x: 104, y: 26, visible: false }),
]);

const skill = [
  image('icon', { x: 0, y: 0, width: 84, height: 84 }),
  image('iconLockBg', { source: 'mark_lock', centerX: 0, centerY: 0, visible: false }),
  image('levelBg', { source: 'capsule_plum', right: -2, y: 62, width: 28, height: 24 }),
  label('levelTxt', { ...text.icon, size: 16, right: 0, y: 64, width: 24 }),
] as const;
export const HeroSkillCellSkin = skin('HeroSkillCellSkin', { width: 84, height: 84 }, skill);
export const HeroNewSkillCellSkin = skin('HeroNewSkillCellSkin', { width: 84, height: 84 }, [
  image('iconBg', { source: 'avatar_ring', centerX: 0, centerY: 0 }),
  ...skill,
]);

export const GoodsCellSkin = skin('GoodsCellSkin', { width: 108, height: 108 }, [
  image('', { source: 'base_kuang', ...whole }),
  image('quality', whole),
  image('icon', { x: 12, y: 12, width: 84, height: 84 }),
  image('star', whole),
  image('profession', { x: 4, y: 4, width: 34, height: 34 }),
  label('numTxt', { ...text.count, x: 6, y: 78, width: 92, fit: true }),
  image('dianImg', { source: 'dot', x: 88, y: -8, visible: false }),
]);

/** The glow is placed for a cell of 108. */
export const AvatarCellSkin = skin('AvatarCellSkin', { width: 108, height: 108 }, [
  image('', { source: 'base-cellNormal3', ...whole }),
  image('txImg', { x: 12, y: 12, width: 84, height: 84 }),
  group('effG', { x: 0, y: 0, takesTouch: false }),
  label('levelTxt', { ...text.count, x: 6, y: 78, width: 92 }),
]);

export const SummonCellSkin = skin('SummonCellSkin', { width: 216, height: 300 }, [
  image('bg', { source: 'ajiuguan_taizi', centerX: 0, bottom: 60 }),
  image('icon', { source: 'ajiuguan_wenhao', x: 108, y: 130 }),
  image('quality', {}),
  image('element', {}),
  image('hope1', { visible: false }),
  label('hopetxt', { ...text.icon, visible: false }),
  group('starGroup', { centerX: 0, y: 214, layout: { kind: 'horizontal', gap: -6 } }),
  label('nameTxt', { ...text.plate, size: 21, left: 4, right: 4, y: 256, fit: true }),
  image('gradeBg', { source: 'glow', x: 132, y: -8, width: 84, height: 84 }),
  image('grade', { x: 150, y: 6 }),
  image('newImg', { source: 'base_new2', x: 4, y: 8 }),
  group('is_xuyuan', { x: 4, y: 40, takesTouch: false }, [
    image('', { source: 'ajiuguan_flag' }),
    label('xinyuan_txt', { ...text.icon, size: 15, align: 'left', x: 34, y: 8, width: 70, fit: true }),
  ]),
]);
