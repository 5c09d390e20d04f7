import * as words from '#data/words';
import { button, group, image, label, list, scroller, skin } from '#engine/parts';
import { windowFrame } from '#ui/kit/pieces';
import { text } from '#ui/kit/text';
import { heroComposeCell, nothing } from '#ui/parts';

const cards = {
  kind: 'tile',
  columns: 4,
  gapX: 16,
  gapY: 16,
  paddingTop: 14,
  paddingLeft: 12,
  paddingBottom: 10,
} as const;

/** Chooses heroes for a place of the fusion; the place itself stands above them. */
export const HeroComposeSelectSkin = skin('HeroComposeSelectSkin', { width: 592, height: 780 }, [
  group('group', { width: 592, height: 780 }, [
    ...windowFrame({ title: 'titleTxt', close: 'closeBtn', msg: words.chooseHeroes190086 }),
    group('', { x: 30, y: 60, width: 532, height: 186, takesTouch: false }, [
      image('', { source: 'panel_plum', left: 0, right: 0, top: 0, bottom: 0 }),
      image('', { source: 'glow', x: -10, y: -10, width: 200, height: 200, alpha: 0.7 }),
    ]),
    heroComposeCell('slotCell', { x: 50, y: 68, takesTouch: false }),
    label('numTxt', { ...text.gold, size: 30, x: 206, y: 96, width: 330, fit: true }),
    button('lineupBtn', { skinName: 'ButtonBlueMSkin', msg: words.lineup20208, x: 204, y: 160, width: 200 }),
    image('', { source: 'panel_sunk', left: 30, right: 30, top: 256, bottom: 124 }),
    scroller('scr', { left: 38, right: 38, top: 262, bottom: 130 }, [list('heroList', { layout: cards })]),
    nothing('nothing', { centerX: 0, top: 302, icon: 'slot_hero' }),
    button('fragBtn', { skinName: 'ButtonPurpleMSkin', x: 40, bottom: 38, width: 240, height: 66 }),
    button('okBtn', { skinName: 'ButtonGreenLSkin', msg: words.ok20020, x: 300, bottom: 34, width: 252 }),
  ]),
]);
