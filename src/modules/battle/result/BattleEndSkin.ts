import * as words from '#data/words';
import { button, group, image, label, scroller, skin } from '#engine/parts';
import { iconButton } from '#ui/kit/ButtonSkins';
import { lostBanner, lostTitle, wonBanner, wonTitle } from '#ui/kit/result';
import { centred, text } from '#ui/kit/text';

/** A way to become stronger: its picture, and what to do. */
export const StrongerButtonSkin = skin('StrongerButtonSkin', { width: 164, height: 214 }, [
  image('', { source: 'row_paper', left: 0, right: 0, top: 0, bottom: 0 }),
  image('', { source: 'glow', centerX: 0, top: 2, width: 150, height: 130 }),
  image('iconDisplay', { centerX: 0, top: 22, width: 84, height: 84 }),
  image('', { source: 'btn_next', centerX: 0, bottom: 10, width: 40, height: 40 }),
]);

const way = {
  size: 19,
  weight: 700,
  color: '#5c3a2e',
  align: 'center',
  valign: 'middle',
  y: 122,
  width: 148,
  height: 46,
} as const;

/** How a fight has ended: a banner unrolls, and on it stand the rewards or what to do next. */
export const BattleEndSkin = skin('BattleEndSkin', { width: 640, height: 800 }, [
  group('winGp', { x: 0, y: 40, width: 640, height: 620, takesTouch: false }, [
    ...wonBanner(560),
    group('winBgC', { x: 0, y: 0, width: 640, height: 590, takesTouch: false }, [
      wonTitle,
      image('', { source: 'panel_sunk', x: 66, y: 330, width: 508, height: 150 }),
    ]),
  ]),
  group('loseGp', { x: 0, y: 40, width: 640, height: 620, takesTouch: false }, [
    ...lostBanner(560),
    group('failBgC', { x: 0, y: 0, width: 640, height: 590, takesTouch: false }, [lostTitle('failTxt')]),
    group('failBtnsC', { x: 0, y: 0, width: 640, height: 590, takesTouch: false }, [
      label('desc', { ...text.heading, ...centred, x: 70, y: 264, width: 500 }),
      button('shengjiBtn', { skinName: 'StrongerButtonSkin', icon: 'grow_level', x: 62, y: 318 }),
      button('qianghuaBtn', { skinName: 'StrongerButtonSkin', icon: 'grow_gear', x: 238, y: 318 }),
      button('zhaohuanBtn', { skinName: 'StrongerButtonSkin', icon: 'nav_heroes', x: 414, y: 318 }),
      label('desc0', { ...way, x: 70, y: 440 }),
      label('desc1', { ...way, x: 246, y: 440 }),
      label('desc2', { ...way, x: 422, y: 440 }),
    ]),
  ]),

  group('getDesC', { x: 0, y: 318, width: 640, height: 40, takesTouch: false }, [
    image('', { source: 'band_gold', centerX: 0, y: 0, width: 220 }),
    label('desc3', {
      ...text.plate,
      size: 22,
      color: '#fff9e0',
      outlineColor: '#8a4310',
      centerX: 0,
      y: 8,
      width: 150,
      fit: true,
    }),
  ]),
  label('towerFloor', { ...text.number, ...centred, size: 26, x: 100, y: 276, width: 440 }),
  scroller('cellScroller1', { x: 80, y: 388, width: 480, height: 116, policyX: 'auto', policyY: 'off' }, [
    group('prizeGp', { layout: { kind: 'horizontal', gap: 12, pack: 'center', paddingTop: 4 } }),
  ]),
  group('prizeC', {
    takesTouch: false,
    x: 80,
    y: 392,
    width: 480,
    height: 108,
    layout: { kind: 'horizontal', gap: 12, pack: 'center' },
  }),
  group('guildBattleGp', { x: 70, y: 526, width: 500, height: 60, takesTouch: false }, [
    label('ts_nameTxt', { ...text.heading, ...centred, x: 0, y: -28, width: 500 }),
    label('ts_scoreTxt', { ...text.heading, x: 0, y: 10, width: 220, align: 'right', fit: true }),
    label('scoreTxt', { ...text.number, size: 26, x: 232, y: 8, width: 260, fit: true }),
  ]),
  group('bossC', { x: 0, y: 388, width: 640, height: 200, takesTouch: false }, [
    group('bossPrizeC', {
      takesTouch: false,
      x: 80,
      y: 4,
      width: 480,
      height: 108,
      layout: { kind: 'horizontal', gap: 12, pack: 'center' },
    }),
    group('hurtGroup', { x: 70, y: 138, width: 500, height: 50, takesTouch: false }, [
      label('ts_hurtTxt', { ...text.heading, x: 0, y: 10, width: 220, align: 'right', fit: true }),
      label('hurtTxt', { ...text.number, size: 26, x: 232, y: 8, width: 260, fit: true }),
    ]),
  ]),
  iconButton('infoBtn', 'btn_info', { x: 524, y: 286, width: 56, height: 56 }),

  label('tipLab', { ...text.light, size: 18, x: 50, y: 666, width: 540, align: 'center' }),
  button('okBtn', { skinName: 'ButtonGreenLSkin', msg: words.ok20020, x: 190, y: 716, width: 260 }),
  group('nextC', { x: 60, y: 716, width: 520, height: 72, takesTouch: false }, [
    button('exitBtn', { skinName: 'ButtonBlueLSkin', msg: words.ok20020, x: 0, y: 0, width: 220 }),
    button('nextBtn', { skinName: 'ButtonGoldLSkin', x: 240, y: 0, width: 280 }),
  ]),
]);
