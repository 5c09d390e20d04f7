import { group, image, label, progress, skin } from '#engine/parts';
import { text } from '#ui/kit/text';

/** Thin, for the health of those who fight several times. */
export const LineupHpBarSkin = skin('LineupHpBarSkin', { width: 92, height: 12 }, [
  image('', { source: 'bar_s', left: 0, right: 0, top: 0 }),
  image('thumb', { source: 'bar_s_green', x: 2.5, y: 2.5, height: 7 }),
]);

/** Floors, faces, signs, texts: a list of them needs few draw calls. */
export const HeroHeadItemSkin = skin('HeroHeadItemSkin', { width: 108, height: 108 }, [
  image('gridImg', { source: 'base_kuang', width: 108, height: 108 }),
  image('headImg', { x: 12, y: 12, width: 84, height: 84 }),
  group('effC', { x: 54, y: 54, takesTouch: false }),
  image('starImg', { x: 0, y: 0, width: 108, height: 108 }),
  image('elementImg', { x: 4, y: 4, width: 34, height: 34 }),
  label('levelTxt', { ...text.count, size: 19, x: 40, y: 8, width: 58 }),
  progress('hpBar', { skinName: 'LineupHpBarSkin', x: 8, y: 97 }),
  image('maskImg', { source: 'cell_shade', x: 0, y: 0 }),
  image('selectedImg', { source: 'mark_check', x: 26, y: 26 }),
  image('suoImg', { source: 'mark_lock', x: 34, y: 30 }),
  image('colImg', { x: 72, y: 66 }),
]);

/** Its origin is where the figure's feet stand. */
export const HeroBodyItemSkin = skin('HeroBodyItemSkin', { width: 150, height: 180 }, [
  image('baseImg', { source: 'petlineup_atlas_json.lineup_base', x: 0, y: 119 }),
  image('markImg', { source: 'petlineup_atlas_json.lineup_mark', x: 0, y: 119, visible: false }),
  image('shadowImg', { source: 'shadow', x: 27, y: 134, width: 96, height: 32, visible: false }),
  image('nullImg', { source: 'mark_plus', x: 59, y: 132, width: 32, height: 32, alpha: 0.8 }),
  label('placeTxt', { ...text.icon, size: 15, x: 118, y: 152, width: 22, height: 22 }),
]);

/** Keeps the place of somebody who is being moved. */
export const LineupMarkSkin = skin('LineupMarkSkin', { width: 150, height: 62 }, [
  image('', { source: 'petlineup_atlas_json.lineup_base', x: 0, y: 0 }),
  label('placeTxt', { ...text.gold, left: 0, right: 0, centerY: 0, align: 'center' }),
]);
