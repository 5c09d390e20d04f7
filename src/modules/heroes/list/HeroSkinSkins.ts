import { group, image, label, list, scroller, skin } from '#engine/parts';
import { text } from '#ui/kit/text';

/** The skins of one hero, for the lower part of the hero's screen. */
export const HeroSkinPanelSkin = skin('HeroSkinPanelSkin', { width: 640, height: 508 }, [
  image('', { source: 'panel_sunk', left: 24, right: 24, top: 20, height: 266 }),
  scroller('scr', { left: 36, right: 36, top: 30, height: 246, policyX: 'auto', policyY: 'off' }, [
    list('cellList1', { layout: { kind: 'horizontal', gap: 8 } }),
  ]),
  image('', { source: 'row_paper', left: 24, right: 24, top: 304, height: 122 }),
  label('timeTxt', { ...text.quiet, left: 48, right: 48, top: 322, fit: true }),
  label('attributeTxt', { ...text.row, left: 48, right: 48, top: 352, height: 60 }),
]);

export const HeroSkinItemSkin = skin('HeroSkinItemSkin', { width: 184, height: 238 }, [
  image('bg', { left: 0, right: 0, top: 14, bottom: 0 }),
  image('icon', { x: 20, y: 38, width: 144, height: 176 }),
  group('effC', { x: 92, y: 126, takesTouch: false }),
  image('iconLockBg', { source: 'mark_lock', right: 14, bottom: 18 }),
  image('isUseImg', { source: 'mark_check', right: 12, bottom: 16 }),
  image('dianImg', { source: 'dot', right: 0, top: 0 }),
]);
