import * as words from '#data/words';
import { button, group, image, label, scroller, skin } from '#engine/parts';
import { text } from '#ui/kit/text';
import { panelSize, tallBanner } from '#ui/offers/pieces';

/** Thirty gifts, one for each day; the cells stand at 0.8. */
export const SignUpPanelSkin = skin('SignUpPanelSkin', panelSize, [
  ...tallBanner(560),
  image('', { source: 'panel_sunk', left: 6, right: 6, bottom: 82, height: 472 }),
  scroller('cellScroller1', { left: 6, right: 6, bottom: 84, height: 468 }, [
    group('cellList1', {
      layout: { kind: 'tile', columns: 6, gapX: 7, gapY: 4, paddingLeft: 6, paddingTop: 6, paddingBottom: 6 },
    }),
  ]),
  label('ts_sign', { ...text.quiet, msg: words.daysCheckedIn20196, x: 20, bottom: 44, width: 170, fit: true }),
  label('countTxt', { ...text.number, x: 20, bottom: 8, width: 160 }),
  button('signBtn', { skinName: 'ButtonGreenLSkin', msg: words.checkIn20197, right: 14, bottom: 6, width: 340 }),
]);

const whole = { x: 0, y: 0, width: 108, height: 108 } as const;

/** A day's gift. The next one to be taken is lit; taken ones lie in the shade under a check mark. */
export const SignCellSkin = skin(
  'SignCellSkin',
  { width: 108, height: 108, states: { today: { ringImg: { visible: true } } } },
  [
    image('bg', { source: 'base_kuang' }),
    image('quality', {}),
    image('icon', { x: 12, y: 12, width: 84, height: 84 }),
    image('star', whole),
    image('chip', { x: 68, y: 4 }),
    image('ringImg', { source: 'cell_ring', x: 2, y: 2, width: 104, height: 104, visible: false }),
    image('element', { x: 4, y: 4, width: 34, height: 34 }),
    label('levelTxt', { ...text.count, size: 19, x: 40, y: 8, width: 58 }),
    label('numTxt', { ...text.count, x: 6, y: 78, width: 92, fit: true }),
    group('selected', { ...whole, visible: false, takesTouch: false }, [
      image('', { source: 'cell_shade' }),
      image('', { source: 'mark_check', x: 26, y: 26 }),
    ]),
    image('dianImg', { source: 'dot', x: 84, y: -6, visible: false }),
    label('signTimeTxt', { ...text.icon, size: 23, weight: 800, outline: 4, centerX: 0, y: 40, width: 104, fit: true }),
  ],
);
