/*
 * Describes the pet chooser, a framed window with two totals above a scrolling list, and the card
 * for one pet. The list has two columns: two cards of 252 and a gap of 12 make 516, and the
 * scroller is 520 wide, so a card can grow by 2 at most before the pair no longer fits.
 */
import * as words from '#data/words';
import { button, group, image, label, list, scroller, skin } from '#engine/parts';
import { windowFrame } from '#ui/kit/pieces';
import { text } from '#ui/kit/text';
import { popUpSkin } from '#ui/kit/windowSkin';

/** The player chooses the pet that goes with a team. */
export const PetLineupSkin = popUpSkin('PetLineupSkin', { width: 584, height: 830, centerY: 10 }, [
  ...windowFrame({ title: 'titleTxt', close: 'closeBtn', msg: words.chooseAPet190280 }),
  image('', { source: 'panel_sunk', left: 34, right: 34, top: 58, height: 56 }),
  image('', { source: 'attr_attack', x: 70, y: 64, width: 44, height: 44 }),
  label('combatTxt', { ...text.number, size: 24, x: 122, y: 72, width: 160, fit: true }),
  image('', { source: 'attr_health', x: 320, y: 64, width: 44, height: 44 }),
  label('hpTxt', { ...text.number, size: 24, x: 372, y: 72, width: 160, fit: true }),
  scroller('scr', { left: 34, right: 30, top: 126, bottom: 32 }, [
    list('petList', { layout: { kind: 'tile', columns: 2, gapX: 12, gapY: 14 } }),
  ]),
]);

/**
 * The order of parts matters: the shadow comes before the container, so the pet's figure stands on
 * top of it, and lockC comes last so that its dimming covers the whole card, buttons included.
 * addBtn and removeBtn share one spot, which works because PetLineupItem shows one of them at
 * most.
 */
export const PetLineupItemSkin = skin('PetLineupItemSkin', { width: 252, height: 300 }, [
  image('', { source: 'row_paper', left: 0, right: 0, top: 0, bottom: 0 }),
  image('', { source: 'glow', centerX: 0, top: 24, width: 210, height: 210, alpha: 0.8 }),
  image('', { source: 'shadow', centerX: 0, y: 204, width: 140, height: 36 }),
  group('container', { x: 6, y: 44, width: 240, height: 180, takesTouch: false }),
  image('selectedImg', { source: 'frame_thread', left: 4, right: 4, top: 4, bottom: 4 }),
  image('', { source: 'capsule_plum', x: 14, y: 14, width: 92, height: 30 }),
  label('levelTxt', { ...text.icon, size: 18, x: 18, y: 16, width: 84, fit: true }),
  group('chunzhanC', { x: 132, y: 14, width: 116, height: 30 }, [
    image('', { source: 'capsule_green', left: 0, right: 0, top: 0, height: 30 }),
    label('ts_chunzhanTxt', { ...text.icon, size: 17, msg: words.inLineup21714, x: 6, y: 3, width: 104, fit: true }),
  ]),
  button('addBtn', { skinName: 'ButtonGreenMSkin', msg: words.toBattle190031, centerX: 0, bottom: 12, width: 170 }),
  button('removeBtn', { skinName: 'ButtonBlueMSkin', msg: words.remove21544, centerX: 0, bottom: 12, width: 170 }),
  group('lockC', { left: 4, right: 4, top: 4, bottom: 4 }, [
    image('iconLockBg', { source: 'dim', left: 4, right: 4, top: 4, bottom: 4, alpha: 0.45 }),
    image('', { source: 'mark_lock', centerX: 0, bottom: 24 }),
  ]),
]);
