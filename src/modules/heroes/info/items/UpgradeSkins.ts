import { numberBox } from '#core/parts';
import * as words from '#data/words';
import { button, group, image, label, scroller, skin } from '#engine/parts';
import { currency, windowFrame } from '#ui/kit/pieces';
import { boxed, centred, text } from '#ui/kit/text';
import { nothing, prizeCell } from '#ui/parts';

const screen = { width: 640, height: 1136 } as const;
const wide = { left: 0, right: 0, top: 0, bottom: 0 } as const;

export const HeroArtExpBarSkin = skin('HeroArtExpBarSkin', { width: 470, height: 28 }, [
  image('', { source: 'bar_l', ...wide }),
  image('thumb', { source: 'bar_l_gold', x: 4, y: 4, width: 462, height: 20 }),
  label('labelDisplay', { ...text.bar, left: 8, right: 8, centerY: 0 }),
]);

const places = [1, 2, 3, 4, 5, 6, 7, 8] as const;

/** An artifact, what it becomes, and the other artifacts that it can be fed. */
export const HeroArtifactUpgradeSkin = skin('HeroArtifactUpgradeSkin', screen, [
  group('group', { width: 580, height: 830, centerX: 0, centerY: 10 }, [
    ...windowFrame({ title: 'titleTxt', close: 'closeBtn', msg: words.upgradeArtifact190148 }),
    image('', { source: 'panel_sunk', left: 38, right: 38, top: 64, height: 210 }),
    group('nowC', { x: 111, y: 78, width: 108, height: 108 }),
    image('', { source: 'arrow_to', centerX: 0, y: 110 }),
    group('nextC', { x: 361, y: 78, width: 108, height: 108 }),
    label('nowTxt', { ...text.quiet, ...boxed, x: 46, y: 194, width: 238, height: 74 }),
    label('nextTxt', { ...text.good, ...boxed, size: 18, x: 296, y: 194, width: 238, height: 74 }),
    group('barC', { x: 55, y: 288, width: 470, height: 28, takesTouch: false }),
    group('placeC', { x: 44, y: 330, width: 492, height: 58 }, [
      ...places.map((place) => prizeCell('', { x: (place - 1) * 62, y: 0, scaleX: 0.53, scaleY: 0.53 })),
    ]),
    image('', { source: 'panel_sunk', left: 38, right: 38, top: 404, bottom: 130 }),
    scroller('scr', { left: 46, right: 46, top: 412, bottom: 138 }, [
      group('cellList', {
        layout: { kind: 'tile', columns: 4, gapX: 14, gapY: 14, paddingTop: 10, paddingLeft: 8, paddingBottom: 10 },
      }),
    ]),
    nothing('nothing', { centerX: 0, top: 470 }),
    button('upgradeBtn', { skinName: 'ButtonGoldLSkin', msg: words.upgrade21244, centerX: 0, bottom: 40, width: 260 }),
  ]),
]);

/** How many of an artifact to feed. */
export const HeroArtifactTipsSkin = skin('HeroArtifactTipsSkin', screen, [
  group('group', { width: 500, height: 281, centerX: 0, centerY: 0 }, [
    image('bg', { source: 'frame_card', x: 0, y: 0, width: 500, height: 281 }),
    group('cellC', { x: 28, y: 24 }),
    label('nameTxt', { ...text.heading, x: 156, y: 30, width: 316, fit: true }),
    label('typeTxt', { ...text.quiet, x: 156, y: 64, width: 316, height: 66 }),
    label('descTxt', { ...text.body, x: 30, y: 148, width: 440, lineSpacing: 3 }),
    numberBox('numBox', { skinName: 'NumberBoxSkin', centerX: 0, y: 206 }),
  ]),
]);

/** A gem with its name and what it gives. */
const gemParts = { x: 10, width: 188, align: 'center' } as const;
const number = { ...text.heading, size: 21, y: 11, fit: true } as const;
const line = <const Id extends string>(id: Id, y: number) =>
  label(id, { ...text.plate, x: 320, y, originX: 210, originY: 16, width: 420, visible: false, takesTouch: false });

/** Changes the suit of a hero's gem, or makes the gem better. */
export const HeroGemUpgradeSkin = skin('HeroGemUpgradeSkin', screen, [
  image('', { source: 'bar_top', left: 0, right: 0, top: 0, height: 100 }),
  group('', { left: 0, right: 0, top: 16, height: 46, passThrough: true }, [
    currency('', 'goldTxt', 'coin', { x: 24, width: 170 }),
    button('goldBtn', { skinName: 'IconButtonSkin', icon: 'mark_plus', x: 170, y: -6, width: 50, height: 50 }),
    currency('', 'diamondTxt', 'diamond', { x: 238, width: 170 }),
    button('diamondBtn', { skinName: 'IconButtonSkin', icon: 'mark_plus', x: 384, y: -6, width: 50, height: 50 }),
    currency('', 'propTxt', 'prop10', { x: 456, width: 164 }),
  ]),
  group('group', { width: 580, height: 576, centerX: 0, centerY: 20 }, [
    ...windowFrame({ title: 'titleTxt', close: 'closeBtn' }),
    image('', { source: 'panel_sunk', left: 38, right: 38, top: 66, height: 260 }),
    group('nowC', { x: 32, y: 82, width: 208, height: 240, takesTouch: false }, [
      image('', { source: 'glow', x: 4, y: -36, width: 200, height: 180, alpha: 0.9 }),
      group('pos2', { x: 104, y: 54 }),
      label('nowNameTxt', { ...text.heading, size: 22, ...gemParts, y: 122, fit: true }),
      label('nowDescTxt', { ...text.row, ...gemParts, y: 160, height: 78, lineSpacing: 5 }),
    ]),
    image('arrowImg', { source: 'arrow_to', centerX: 0, y: 116 }),
    group('nextC', { x: 340, y: 82, width: 208, height: 240, takesTouch: false }, [
      image('', { source: 'glow', x: 4, y: -36, width: 200, height: 180, alpha: 0.9 }),
      image('hiddenImg', { source: 'pic_help', x: 50, y: 0, width: 108, height: 108 }),
      group('pos1', { x: 104, y: 54 }),
      group('pos3', { x: 104, y: 54 }),
      label('hiddenTxt', { ...text.quiet, ...gemParts, msg: words.itsASurprise190398, y: 124, height: 60 }),
      label('nextNameTxt', { ...text.heading, size: 22, ...gemParts, y: 122, fit: true }),
      label('nextDescTxt', { ...text.good, size: 21, ...gemParts, y: 160, height: 78, lineSpacing: 5 }),
    ]),
    label('topTxt', { ...text.quiet, msg: words.thisGemCantGet190215, x: 60, y: 372, width: 460, align: 'center' }),
    group('costC', { x: 60, y: 348, width: 460, height: 46, takesTouch: false }, [
      image('', { source: 'capsule', x: 40, y: 2, width: 180 }),
      image('', { source: 'coin', x: 30, y: -2, width: 46, height: 46 }),
      label('costGoldTxt', { ...number, ...text.amount, x: 82, width: 126, align: 'center' }),
      image('', { source: 'capsule', x: 250, y: 2, width: 180 }),
      image('costImg', { source: 'prop10', x: 240, y: -2, width: 46, height: 46 }),
      label('costPropTxt', { ...number, ...text.amount, x: 292, width: 126, align: 'center' }),
    ]),
    button('hideBtn0', { skinName: 'GemLockSkin', msg: words.lock21245, x: 395, y: 446, width: 150 }),
    button('hideBtn1', { skinName: 'GemLockOnSkin', msg: words.lock21245, x: 395, y: 446, width: 150 }),
    group('lockCostC', { x: 395, y: 498, width: 150, height: 38, takesTouch: false }, [
      image('', { source: 'capsule', x: 10, y: 0, width: 116, height: 36 }),
      image('lockCostImg', { source: 'diamond', x: 0, y: -4, width: 42, height: 42 }),
      label('lockCostTxt', { ...text.amount, ...centred, text: '0', x: 44, y: 8, width: 74 }),
    ]),
    button('upgradeBtn', { skinName: 'ButtonGoldLSkin', msg: words.upgrade21244, x: 205, y: 442, width: 170 }),
    button('convertBtn', { skinName: 'ButtonBlueLSkin', msg: words.convert21243, x: 217, y: 442, width: 146 }),
    button('saveBtn', { skinName: 'ButtonGreenLSkin', msg: words.save21298, x: 329, y: 442, width: 146 }),
  ]),
  group('changeC', { x: 0, y: 0, takesTouch: false }, [
    line('changeTxt1', 435),
    line('changeTxt2', 385),
    line('changeTxt3', 335),
    line('changeTxt4', 285),
  ]),
]);

const lock = <const Name extends string>(name: Name, source: string) =>
  skin(name, { width: 150, height: 50 }, [
    image('', { source, x: 4, y: 5, width: 40, height: 40 }),
    label('labelDisplay', { ...text.row, left: 52, right: 0, centerY: 0, fit: true }),
  ]);
export const GemLockSkin = lock('GemLockSkin', 'check_off');
export const GemLockOnSkin = lock('GemLockOnSkin', 'check_on');
