import * as words from '#data/words';
import { button, group, image, label, list, scroller, skin } from '#engine/parts';
import { windowFrame } from '#ui/kit/pieces';
import { text } from '#ui/kit/text';
import { nothing } from '#ui/parts';

/** Chooses heroes for a slot. */
export const HeroStarUpSelectSkin = skin('HeroStarUpSelectSkin', { width: 592, height: 760 }, [
  group('group', { width: 592, height: 760 }, [
    ...windowFrame({ title: 'titleTxt', close: 'closeBtn', msg: words.chooseHeroes190086 }),
    label('numTxt', { ...text.heading, x: 42, y: 70, width: 270, fit: true }),
    button('lineupBtn', { skinName: 'ButtonBlueSSkin', msg: words.lineup20208, right: 40, y: 60, width: 150 }),
    image('', { source: 'panel_sunk', left: 30, right: 30, top: 118, bottom: 124 }),
    scroller('scr', { left: 38, right: 38, top: 126, bottom: 132 }, [
      list('heroList', { layout: { kind: 'tile', columns: 4, gapX: 18, gapY: 18, paddingTop: 12, paddingLeft: 15 } }),
    ]),
    nothing('nothing', { centerX: 0, top: 174, icon: 'slot_hero' }),
    group(
      '',
      {
        left: 30,
        right: 30,
        bottom: 34,
        height: 72,
        passThrough: true,
        layout: { kind: 'horizontal', gap: 20, pack: 'center', align: 'center' },
      },
      [
        button('fragBtn', { skinName: 'ButtonPurpleMSkin', width: 240, height: 66 }),
        button('okBtn', { skinName: 'ButtonGreenLSkin', msg: words.ok20020, width: 240, height: 72 }),
      ],
    ),
  ]),
]);
