import * as words from '#data/words';
import { button, group, image, label, list, progress, scroller, skin } from '#engine/parts';
import { text } from '#ui/kit/text';
import { prizeRow } from '#ui/parts';

const art = (name: string): string => `space_atlas_json.space_${name}`;

/** A camp's stages, under the money and the coupons of the main screen and above its way back. */
export const SpaceCampSkin = skin('SpaceCampSkin', { width: 640, height: 1136 }, [
  group('contentC', { left: 0, right: 0, top: 216, bottom: 104, passThrough: true }, [
    image('', { source: 'panel_lower', left: -120, right: -120, top: 44, bottom: 0 }),
    image('', { source: 'panel_gold', left: 12, right: 12, top: 0, height: 124 }),
    image('zhengyingImg', { source: art('tab1'), x: 26, y: 20, width: 84, height: 84 }),
    prizeRow('bonusC', { x: 122, y: 22, size: 0.75, gap: 7 }),
    ...([1, 2, 3, 4] as const).map((n) =>
      label(`buffTxt${n}`, {
        ...text.timer,
        size: 18,
        x: 300,
        y: 22 + (n - 1) * 22,
        width: 196,
        fit: true,
      }),
    ),
    button('heroBtn', { skinName: 'ButtonBlueSSkin', msg: words.heroes190189, x: 502, y: 38, width: 112 }),
    scroller('listSco', { left: 20, right: 20, top: 136, bottom: 8 }, [
      group('listG', { width: 600, layout: { kind: 'vertical', gap: 12 } }),
    ]),
  ]),
]);

const at = { width: 46, height: 46 } as const;
/** A stage. The one that is being fought over unfolds its fights below it. */
export const SpaceCampItemSkin = skin('SpaceCampItemSkin', { width: 600 }, [
  group('listC', { x: 10, y: 106, width: 580, height: 296, visible: false }, [
    image('listBg', { source: 'panel_sunk', left: 0, right: 0, top: 0, bottom: 0 }),
    scroller('childSco', { left: 6, right: 6, top: 8, bottom: 2 }, [
      list('childList', { layout: { kind: 'vertical', gap: 10 } }),
    ]),
  ]),
  image('bgImg', { source: 'row_paper', x: 0, y: 0, width: 600, height: 118 }),
  image('iconImg', { source: art('flag'), x: 40, y: 10, width: 64, height: 64 }),
  button('prizeBtn', { skinName: 'IconButtonSkin', icon: 'chest_purple', x: 42, y: 8, width: 68, height: 68 }),
  label('titleTxt', { ...text.row, x: 8, y: 78, width: 138, align: 'center', fit: true }),
  prizeRow('prizeC', { x: 161, y: 19, size: 0.7, gap: 4 }),
  group('powerC', { x: 480, y: 68, width: 112, height: 30, takesTouch: false }, [
    image('', { source: 'attr_power', x: 0, y: 0, width: 30, height: 30 }),
    label('combatTxt', { ...text.quiet, size: 19, x: 33, y: 3, width: 78, fit: true }),
  ]),
  label('progressTxt', { ...text.good, size: 18, x: 448, y: 22, width: 140, align: 'center', fit: true }),
  group('sweepC', { x: 474, y: 14, width: 116, height: 52, passThrough: true, visible: false }, [
    button('sweepBtn', { skinName: 'ButtonGreenSSkin', msg: words.sweep21483, width: 116 }),
  ]),
  group('lockC', { x: 506, y: 10, width: 56, height: 56, visible: false }, [
    image('lockBtn', { source: 'mark_lock', width: 56, height: 56 }),
  ]),
  button('status0', { skinName: 'IconButtonSkin', icon: 'sign_down', x: 494, y: 58, ...at, visible: false }),
  button('status1', { skinName: 'IconButtonSkin', icon: 'sign_up', x: 494, y: 58, ...at, visible: false }),
]);

/** One fight of a stage. The gauge shows the foes' strength, which sinks with each defeat. */
export const SpaceCampChildItemSkin = skin('SpaceCampChildItemSkin', { width: 568, height: 88 }, [
  image('bgImg', { source: 'row_paper', left: 0, right: 0, top: 0, bottom: -4 }),
  label('nameTxt', { ...text.heading, x: 14, y: 12, width: 130, align: 'center', fit: true }),
  image('', { source: 'attr_power', x: 22, y: 48, width: 28, height: 28 }),
  label('combatTxt', { ...text.quiet, x: 54, y: 52, width: 92, fit: true }),
  prizeRow('prizeC', { x: 157, y: 8, size: 0.7, gap: 4 }),
  group('barC', { x: 420, y: 8, width: 138, height: 24, takesTouch: false }, [
    progress('bar', { skinName: 'BarRedSkin', minimum: 0.9, maximum: 1, width: 138, height: 24 }),
  ]),
  group('fightC', { x: 424, y: 36, width: 130, height: 46, passThrough: true }, [
    button('combatBtn', { skinName: 'ButtonRedSSkin', msg: words.challenge20042, width: 130 }),
  ]),
  label('passTxt', { ...text.good, size: 21, x: 420, y: 32, width: 138, align: 'center', fit: true }),
  group('lockC', { x: 462, y: 18, width: 54, height: 54 }, [
    image('lockBtn', { source: 'mark_lock', width: 54, height: 54 }),
  ]),
]);
