import * as words from '#data/words';
import { type Part, button, group, image, label } from '#engine/parts';
import { text } from './text';

/** What wishes have brought, in two rows of five over the darkened screen; the way to wish again is each screen's own. */
export const wonHeroes = <const Own extends readonly Part[]>(own: Own) =>
  group('showGp', { left: 0, right: 0, top: 0, bottom: 0, visible: false }, [
    image('', { source: 'dim', left: -200, right: -200, top: -200, bottom: -200 }),
    group('', { centerX: 0, centerY: -20, width: 640, height: 520, passThrough: true }, [
      image('', { source: 'glow', x: 20, y: 30, width: 600, height: 360, takesTouch: false }),
      image('', { source: 'panel_night', x: 4, y: 74, width: 632, height: 290 }),
      image('', { source: 'ribbon_gold_m', centerX: 0, y: 24 }),
      label('', {
        ...text.title,
        outlineColor: '#8a4310',
        msg: words.yourRewards21063,
        centerX: 0,
        y: 46,
        width: 290,
        fit: true,
      }),
      group('heroGp', { x: 20, y: 94, width: 600, height: 250, passThrough: true }),
      button('showOkBtn', { skinName: 'ButtonBlueLSkin', msg: words.ok20020, x: 70, y: 392, width: 230 }),
      ...own,
    ]),
  ]);
