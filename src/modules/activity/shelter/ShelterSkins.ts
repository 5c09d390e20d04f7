import * as words from '#data/words';
import { button, group, image, label, scroller, skin } from '#engine/parts';
import { text } from '#ui/kit/text';
import { windowSkin } from '#ui/kit/windowSkin';
import { panelSize, timeLeft } from '#ui/offers/pieces';
import { prizeRow } from '#ui/parts';

/** Who is wanted: three notices on a page. */
export const FridayActShelterPanelSkin = skin('FridayActShelterPanelSkin', panelSize, [
  group('', { left: 0, right: 0, top: 0, height: 104, clips: true }, [
    image('act_2013a', { left: 0, right: 0, top: -22, height: 190 }),
  ]),
  label('titleTxt', { ...text.plate, size: 30, outline: 3, align: 'left', x: 22, y: 14, width: 290, fit: true }),
  timeLeft('timeTxt', { x: 18, y: 58, width: 250 }, 'timeC'),
  image('', { source: 'line_dark', left: 0, right: 0, top: 102 }),
  scroller('cellScroller1', { left: 8, right: 8, top: 106, bottom: 66 }, [
    group('cellList1', {
      width: 560,
      layout: { kind: 'vertical', gap: 8, paddingTop: 8, paddingBottom: 8, align: 'center' },
    }),
  ]),
  group('categoryGroup', { centerX: 0, bottom: 12, width: 200, height: 46, layout: { kind: 'horizontal', gap: 20 } }, [
    button('firstBtn', { skinName: 'PillButtonSkin', label: '1', width: 90 }),
    button('secondBtn', { skinName: 'PillButtonSkin', label: '2', width: 90 }),
  ]),
  image('iconImg', { source: 'dot', centerX: 98, bottom: 40, takesTouch: false }),
  button('leftBtn', { skinName: 'IconButtonSkin', icon: 'arrow_left', left: 90, bottom: 6, width: 62, height: 56 }),
  button('rigthBtn', { skinName: 'IconButtonSkin', icon: 'arrow_right', right: 90, bottom: 6, width: 62, height: 56 }),
]);

/** Heroes who go, and what they are wanted for. */
export const ActShelterOperSkin = windowSkin(
  'ActShelterOperSkin',
  { width: 560, height: 620, titleMsg: words.rewards21100 },
  [
    label('ts_awardTxt', {
      ...text.heading,
      msg: words.rewards21100,
      centerX: 0,
      y: 62,
      width: 440,
      align: 'center',
      fit: true,
    }),
    prizeRow('cellList1', { centerX: 0, y: 98, size: 1, gap: 12 }),
    image('', { source: 'panel_sunk', left: 34, right: 34, top: 222, height: 270 }),
    label('ts_wantTxt', {
      ...text.heading,
      msg: words.heroesWanted302292,
      centerX: 0,
      y: 236,
      width: 440,
      align: 'center',
      fit: true,
    }),
    group('cellList2', { left: 40, right: 40, top: 274, height: 200 }, [
      group('slotC', { centerX: 0, y: 6, height: 172, layout: { kind: 'horizontal', gap: 8, align: 'center' } }, []),
    ]),
    button('callBtn', { skinName: 'ButtonGreenLSkin', msg: words.ok20020, centerX: 0, bottom: 38, width: 240 }),
  ],
);
