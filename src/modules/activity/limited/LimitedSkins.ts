import * as words from '#data/words';
import { button, group, image, label, scroller, skin } from '#engine/parts';
import { text } from '#ui/kit/text';
import { banner, panelSize, timeLeft, whole } from '#ui/offers/pieces';

/** Heroes who are there for some days, and the way to them. */
export const FridayActHeroComePanelSkin = skin('FridayActHeroComePanelSkin', panelSize, [
  ...banner(),
  image('', { source: 'line_dark', left: 0, right: 0, top: 188 }),
  scroller('cellScroller1', { left: 8, right: 8, top: 192, bottom: 104 }, [
    group('', { left: 0, right: 0, layout: { kind: 'vertical', paddingTop: 24 } }, [
      group('', { width: 560 }, [
        image('', { source: 'panel_gold', left: 14, right: 14, top: 0, bottom: 0 }),
        group('cellList1', { centerX: 0, top: 30, bottom: 30 }),
      ]),
    ]),
  ]),
  button('exchangeBtn', { skinName: 'ButtonGreenLSkin', msg: words.exchange21481, centerX: 0, bottom: 20, width: 280 }),
]);

/** Wares for an event's own coin, and how many of these the player has. */
export const FridayActFestivalPanelSkin = skin('FridayActFestivalPanelSkin', panelSize, [
  ...banner(),
  image('ownerResIcon', { x: 330, y: 134, width: 46, height: 46 }),
  label('ownerResNumtxt', { ...text.amount, x: 382, y: 146, width: 140, align: 'left' }),
  image('', { source: 'line_dark', left: 0, right: 0, top: 188 }),
  scroller('cellScroller1', { left: 8, right: 8, top: 192, bottom: 6 }, [
    group('cellList1', {
      layout: { kind: 'tile', columns: 4, gapX: 6, gapY: 22, paddingLeft: 2, paddingTop: 22, paddingBottom: 14 },
    }),
  ]),
]);

/** A hero before his own view, who can be summoned for some days. */
export const HeroSummonPanelSkin = skin('HeroSummonPanelSkin', panelSize, [
  group('', { ...whole, clips: true }, [
    image('bg', { left: -46, bottom: 168, width: 668, height: 928 }),
    image('act_2021bg', { visible: false }),
    image('', { source: 'panel_night', left: -12, right: -12, bottom: -12, height: 216 }),
  ]),
  image('', { source: 'band_purple', left: 76, right: 76, top: 20 }),
  image('act_2021b', { centerX: 0, top: 16 }),
  label('titleTxt', { ...text.title, size: 28, outline: 3, centerX: 0, top: 26, width: 330, fit: true }),
  image('act_2021a', { x: 18, bottom: 214, width: 280, height: 76, takesTouch: false }),
  label('desc', { ...text.plate, msg: words.starForm302487, size: 21, x: 102, bottom: 240, width: 156, fit: true }),
  button('upBtn', { skinName: 'ButtonPurpleSSkin', msg: words.details190535, right: 20, bottom: 224, width: 150 }),
  timeLeft('timeTxt', { centerX: 0, bottom: 184 }, 'timeC'),
  label('descTxt', {
    ...text.lightRow,
    left: 30,
    right: 30,
    bottom: 102,
    height: 74,
    align: 'center',
    valign: 'middle',
    fit: true,
  }),
  button('goBtn', { skinName: 'ButtonGoldLSkin', msg: words.go20183, centerX: 0, bottom: 20, width: 280 }),
]);
