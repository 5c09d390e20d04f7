import { group, image, label, list, scroller, skin } from '#engine/parts';
import { text } from '#ui/kit/text';

/** The skins of one hero, for the lower part of the hero's screen. */
export const HeroSkinPanelSkin = skin('HeroSkinPanelSkin', { width: 600, height: 380 }, [
  image('', { source: 'panel_sunk', left: 0, right: 0, top: 0, height: 214 }),
  scroller('scr', { left: 12, right: 12, top: 10, height: 194, policyX: 'auto', policyY: 'off' }, [
    list('cellList1', { layout: { kind: 'horizontal', gap: 10 } }),
  ]),
  image('', { source: 'row_paper', left: 0, right: 0, top: 228, height: 136 }),
  label('timeTxt', { ...text.quiet, left: 24, right: 24, top: 242, fit: true }),
  label('attributeTxt', { ...text.row, left: 24, right: 24, top: 272, height: 80 }),
]);

export const HeroSkinItemSkin = skin('HeroSkinItemSkin', { width: 150, height: 186 }, [
  image('bg', { left: 0, right: 0, top: 4, bottom: 0 }),
  image('icon', { x: 17, y: 24, width: 116, height: 142 }),
  group('effC', { x: 75, y: 95, takesTouch: false }),
  image('iconLockBg', { source: 'mark_lock', right: 10, bottom: 12 }),
  image('isUseImg', { source: 'mark_check', right: 8, bottom: 10 }),
  image('dianImg', { source: 'dot', right: 0, top: 0 }),
]);
