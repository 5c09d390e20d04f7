import * as words from '#data/words';
import { type Place, button, group, image, label, skin } from '#engine/parts';
import { text } from '#ui/kit/text';

/** The room of a tab on the hero's screen; longer phones have more. */
export const TAB_ROOM = { width: 640, height: 508 } as const;

/** What a star costs, after what is owned. */
export const starCost = (place: Place) =>
  group('', { width: 262, height: 40, takesTouch: false, ...place }, [
    image('', { source: 'capsule', left: 8, right: 0, top: 1, bottom: 1 }),
    image('', { source: 'prop2', x: -2, y: -3, width: 46, height: 46 }),
    label('ownedTxt', { ...text.amount, color: '#d9c9ee', x: 48, y: 9, width: 92, align: 'right', fit: true }),
    label('', { ...text.amount, color: '#d9c9ee', text: '/', x: 142, y: 9, width: 16, align: 'center' }),
    label('costTxt', { ...text.amount, color: '#ffffff', x: 160, y: 9, width: 90, fit: true }),
  ]);

/** The stars before and after. */
export const starRows = (place: Place) =>
  group(
    '',
    {
      height: 48,
      takesTouch: false,
      layout: { kind: 'horizontal', gap: 18, pack: 'center', align: 'center' },
      ...place,
    },
    [
      group('starC1', { height: 44, layout: { kind: 'horizontal', gap: -2, align: 'center' } }),
      image('', { source: 'arrow_to' }),
      group('starC2', { height: 44, layout: { kind: 'horizontal', gap: -2, align: 'center' } }),
    ],
  );

/** Slots stand in the middle of their row. */
export const slotRow = { kind: 'horizontal', gap: 24, pack: 'center', align: 'center' } as const;

const skillPlace = <const Id extends string>(id: Id, x: number) =>
  group(id, { x, y: 9, width: 84, height: 84, passThrough: true });

export const HeroStarUpgradeSkin = skin('HeroStarUpgradeSkin', TAB_ROOM, [
  starRows({ left: 24, right: 24, top: 8 }),
  group('gainC', { left: 24, right: 24, top: 62, height: 102, passThrough: true }, [
    image('', { source: 'panel_sunk', x: 0, y: 0, width: 316, height: 102, takesTouch: false }),
    image('', { source: 'attr_health', x: 16, y: 5, width: 30, height: 30, takesTouch: false }),
    image('', { source: 'attr_attack', x: 16, y: 36, width: 30, height: 30, takesTouch: false }),
    image('', { source: 'grow_level', x: 16, y: 67, width: 30, height: 30, takesTouch: false }),
    label('healthTxt', { ...text.row, x: 56, y: 9, width: 250, fit: true }),
    label('attackTxt', { ...text.row, x: 56, y: 40, width: 250, fit: true }),
    label('levelTxt', { ...text.row, x: 56, y: 71, width: 250, fit: true }),
    image('', { source: 'panel_sunk', x: 328, y: 0, width: 264, height: 102, takesTouch: false }),
    skillPlace('skillC1', 342),
    image('', { source: 'arrow_to', x: 438, y: 34, takesTouch: false }),
    skillPlace('skillC2', 494),
  ]),
  group('slotC', { left: 0, right: 0, top: 166, bottom: 166, passThrough: true, layout: slotRow }),
  group('', { left: 24, right: 24, bottom: 20, height: 146, passThrough: true }, [
    image('', { source: 'panel_sunk', left: 0, right: 0, top: 0, bottom: 0 }),
    starCost({ centerX: 0, y: 12 }),
    button('starBtn', {
      skinName: 'ButtonGoldLSkin',
      msg: words.starUp23047,
      centerX: 0,
      y: 58,
      width: 400,
      height: 76,
    }),
  ]),
]);
