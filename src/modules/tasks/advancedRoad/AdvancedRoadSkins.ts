import * as words from '#data/words';
import { button, group, image, label, progress, rect, skin } from '#engine/parts';
import { iconButton } from '#ui/kit/ButtonSkins';
import { bar, dimmer } from '#ui/kit/pieces';
import { sceneFrame } from '#ui/kit/sceneFrame';
import { text } from '#ui/kit/text';
import { herosCell, prizeRow } from '#ui/parts';

const whole = { left: 0, right: 0, top: 0, bottom: 0 } as const;
const pane = { left: 22, right: 22, top: 236, bottom: 22, passThrough: true } as const;
const prose = { ...text.body, align: 'center', left: 30, right: 30, lineSpacing: -2, wordWrap: true } as const;

/** A hero who can be had, with the ways to learn more. */
export const AdvancedHeroSkin = skin('AdvancedHeroSkin', { width: 176, height: 462 }, [
  image('', { source: 'frame_card', left: 0, right: 0, top: 0, bottom: -6 }),
  image('heroImg', { source: 'hero_7day_518', x: 10, y: 10, width: 156, height: 306 }),
  image('titleImg', { source: 'hero_7day_518a_en', x: -8, y: 294, width: 192, height: 52 }),
  label('nameTxt', { ...text.plate, size: 18, x: 50, y: 307, width: 108, fit: true }),
  iconButton('infoBtn', 'btn_info', { x: 6, y: 6, width: 56, height: 56, scaleX: 0.86, scaleY: 0.86 }),
  iconButton('commentBtn', 'btn_chat', { x: 118, y: 6, width: 56, height: 56, scaleX: 0.86, scaleY: 0.86 }),
  label('limitTxt', { ...text.quiet, size: 17, x: 10, y: 354, width: 156, align: 'center', fit: true }),
  button('buyBtn', { skinName: 'ButtonGoldMSkin', msg: words.get20211, x: 12, y: 386, width: 152 }),
]);

/** One of the four tasks. It is locked until its day. */
export const AdvancedMissionSkin = skin('AdvancedMissionSkin', { width: 532, height: 106 }, [
  image('', { source: 'row_paper', ...whole, bottom: -4 }),
  image('missionBg', { source: 'missionBg0', x: 10, y: 11, width: 84, height: 84 }),
  image('lockImg', { source: 'mark_lock', x: 58, y: 56, width: 44, height: 44, takesTouch: false }),
  label('titleTxt', {
    ...text.row,
    size: 18,
    x: 106,
    y: 8,
    width: 204,
    height: 48,
    valign: 'middle',
    lineSpacing: -2,
    wordWrap: true,
  }),
  bar('barPro', { x: 106, y: 62, width: 200 }, 'green'),
  prizeRow('cellC', { x: 316, y: 16, size: 0.66 }),
  button('getBtn', { skinName: 'ButtonBlueMSkin', right: 10, y: 9, width: 126 }),
  label('timeTitleTxt', { ...text.hint, size: 14, right: 10, y: 67, width: 126, align: 'center', fit: true }),
  label('timeTxt', { ...text.good, size: 15, right: 10, y: 83, width: 126, align: 'center', fit: true }),
]);

const prize = <const Id extends string>(id: Id, x: number) => prizeRow(id, { x, y: 0, size: 0.92 });

/** Four panes, one of which shows: the choice, what the road brings, its tasks, and the last goal. */
export const AdvancedRoadMainSkin = skin('AdvancedRoadMainSkin', { width: 640, height: 1136 }, [
  dimmer('bgImg'),
  group('contentGroup', { width: 600, height: 880, centerX: 0, centerY: 10 }, [
    ...sceneFrame('advanced_top_png', 214, { title: 'titleTxt', close: 'closeBtn', msg: words.growthRoad23241 }),
    iconButton('helpBtn', 'btn_help', { x: 30, y: 56, width: 60, height: 60 }),
    group('chooseG', pane, [
      label('chooseTxt', { ...text.heading, left: 20, right: 20, top: 14, align: 'center', fit: true }),
      group('heroC', { x: 8, y: 56, passThrough: true, layout: { kind: 'horizontal', gap: 6 } }),
      group('', { centerX: 0, top: 548, takesTouch: false, layout: { kind: 'horizontal', gap: 26, align: 'center' } }, [
        group('', { width: 140, height: 36 }, [
          label('oldPriceTxt', { ...text.quiet, size: 21, width: 140, y: 5, align: 'center' }),
          rect('', { x: 14, y: 17, width: 112, height: 3, fillColor: 0xbd231f }),
        ]),
        image('', { source: 'diamond', width: 44, height: 44 }),
        label('priceTxt', text.number),
      ]),
    ]),
    group('previewG', { ...pane, visible: false }, [
      image('', { source: 'frame_card', x: 22, y: 16, width: 172, height: 292 }),
      image('previewHeroImg', { source: 'hero_7day_518', x: 32, y: 26, width: 152, height: 266 }),
      label('previewTxt', {
        ...text.heading,
        x: 216,
        y: 40,
        width: 316,
        height: 230,
        valign: 'middle',
        wordWrap: true,
      }),
      group('', { x: 22, y: 318, width: 512, height: 138, passThrough: true }, [
        image('', { source: 'panel_sunk', ...whole }),
        group('prizeC', { x: 20, y: 19, width: 476, height: 104, passThrough: true }, [
          prize('prizeC1', 0),
          image('', { source: 'arrow_to', x: 95, y: 30, width: 34, height: 40 }),
          prize('prizeC2', 124),
          image('', { source: 'arrow_to', x: 219, y: 30, width: 34, height: 40 }),
          prize('prizeC3', 248),
          prize('prizeC4', 372),
        ]),
      ]),
      label('previewTxt2', { ...prose, msg: words.finishEveryTaskOn230297, ...text.quiet, top: 470 }),
      button('btnMission', { skinName: 'ButtonGreenLSkin', centerX: 0, bottom: 20, width: 300 }),
      button('btnBuy', { skinName: 'ButtonGoldLSkin', msg: words.get20211, centerX: 0, bottom: 20, width: 300 }),
    ]),
    group('missionG', { ...pane, visible: false }, [
      group('', { x: 12, y: 10, width: 532, height: 122, passThrough: true }, [
        image('', { source: 'panel_plum', ...whole }),
        prizeRow('stageCellC', { x: 14, y: 14, size: 0.85 }),
        progress('stagePro', { skinName: 'BarGoldSkin', x: 122, y: 46, width: 246 }),
        button('getCell2Btn', { skinName: 'ButtonGreenMSkin', right: 12, y: 32, width: 138 }),
      ]),
      group('missionC', { x: 12, y: 146, passThrough: true, layout: { kind: 'vertical', gap: 10 } }),
    ]),
    group('endG', { ...pane, visible: false }, [
      label('endTxt', { ...text.heading, left: 24, right: 24, top: 20, align: 'center', wordWrap: true }),
      image('', { source: 'glow', centerX: 0, y: 66, width: 260, height: 240 }),
      herosCell('endHeroCell', { x: 211, y: 106, scaleX: 1.24, scaleY: 1.24 }),
      progress('endPro', { skinName: 'BarGoldSkin', centerX: 0, y: 262, width: 320 }),
      button('endGetBtn', { skinName: 'ButtonBlueMSkin', msg: words.go20183, centerX: 0, y: 304, width: 220 }),
      group('', { x: 22, bottom: 26, width: 512, height: 166, passThrough: true }, [
        image('', { source: 'panel_sunk', ...whole }),
        label('endTxt2', { ...text.quiet, msg: words.thenTheseLastGifts230254, x: 18, y: 10, width: 470, fit: true }),
        prizeRow('endCellC', { x: 18, y: 46, size: 0.92, gap: 11 }),
        button('finalGetBtn', { skinName: 'ButtonGreenMSkin', right: 16, y: 66, width: 200 }),
      ]),
    ]),
  ]),
]);
