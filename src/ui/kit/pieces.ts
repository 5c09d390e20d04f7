import { type LabelProps, type Place, button, component, group, image, label, rect } from '#engine/parts';
import type { PartOf, Part } from '#engine/skin';
import { text } from './text';

// The pieces that most layouts are made of. Each gives parts, to be spread into a skin.

/** The paper frame of a window with its ribbon and close button. Content begins 40 px inside and 60 px from the top. */
export function windowFrame<const T extends string, const C extends string>(
  {
    title,
    close,
    msg,
    ribbon = 'ribbon_red_m',
    frame = 'frame_window',
  }: {
    title: T;
    close: C;
    /** The title's text. */
    msg?: number;
    ribbon?: `ribbon_${string}`;
    frame?: `frame_${string}`;
  },
  place: Place = { left: 0, right: 0, top: 0, bottom: 0 },
): [PartOf<'', 'image'>, PartOf<'', 'image'>, PartOf<T, 'label'>, PartOf<C, 'button'>] {
  const { top = 0, right = 0, bottom = 0 } = place;
  const room = ribbon.endsWith('_s') ? 220 : ribbon.endsWith('_l') ? 380 : 290;
  return [
    image('', { ...place, bottom: bottom - 8, source: frame }),
    image('', { source: ribbon, centerX: 0, top: top - 36 }),
    label(title, { ...text.title, centerX: 0, top: top - 14, width: room, fit: true, ...(msg ? { msg } : {}) }),
    button(close, { skinName: 'CloseButtonSkin', right: right - 20, top: top - 22 }),
  ];
}

const edges = { red: '#7a161d', gold: '#8a4310', blue: '#184680' };
/** A ribbon across the middle, with its words. */
export const ribbon = <const Title extends string>(title: Title, color: keyof typeof edges, y: number, msg?: number) =>
  [
    image('', { source: `ribbon_${color}_m`, centerX: 0, y }),
    label(title, {
      ...{ ...text.title, outlineColor: edges[color], centerX: 0, y: y + 22, width: 290, fit: true },
      ...(msg ? { msg } : {}),
    }),
  ] as const;

/** Darkens what lies behind a window and takes the touches there. It is larger than any screen. */
export const dimmer = <const Id extends string>(id: Id): PartOf<Id, 'rect'> =>
  rect(id, { left: -400, right: -400, top: -700, bottom: -700, fillColor: 0x160c26, alpha: 0.68 });

/** A currency with its icon at the left end of a dark capsule. */
export const currency = <const Icon extends string, const Value extends string>(
  icon: Icon,
  value: Value,
  source: string,
  place: Place,
): PartOf<'', 'group', readonly [PartOf<'', 'image'>, PartOf<Icon, 'image'>, PartOf<Value, 'label'>]> =>
  group('', { width: 150, height: 38, takesTouch: false, ...place }, [
    image('', { source: 'capsule', left: 0, right: 0, top: 0, bottom: 0 }),
    image(icon, { source, left: -10, centerY: 0, width: 44, height: 44 }),
    label(value, { ...text.amount, left: 36, right: 12, centerY: 0, align: 'center', fit: true }),
  ]);

/** A row's paper with its title strip. Rows stand 14 px apart. */
export const rowFrame = <const T extends string>(
  title: T,
  props: LabelProps = {},
): [Part, Part, PartOf<T, 'label'>] => [
  image('', { source: 'row_paper', left: 0, right: 0, top: 0, bottom: -6 }),
  image('', { source: 'row_head', left: 5, right: 5, top: 5, height: 38 }),
  label(title, { ...text.row, left: 20, right: 120, top: 13, fit: true, ...props }),
];

/** A bar with a trough, a fill that is as wide as its value, and a text on it. */
export const bar = <const Id extends string>(
  id: Id,
  place: Place,
  color: BarColor = 'green',
): PartOf<Id, 'progress'> => ({
  kind: 'progress',
  id,
  props: { height: 28, skinName: `Bar${color[0]?.toUpperCase()}${color.slice(1)}Skin`, ...place },
});
export type BarColor = 'green' | 'gold' | 'blue' | 'red' | 'purple';

/** Waits for a component of its own, such as a reward cell. */
export const slot = component;

/** The six marks of a hero's tier. */
export const stepMarks = (place: Place) =>
  group('qualityC', { ...place, width: 228, height: 40, takesTouch: false }, [
    component('qualityTog1', { skinName: 'StepMarkSkin', x: 0 }),
    component('qualityTog2', { skinName: 'StepMarkSkin', x: 38 }),
    component('qualityTog3', { skinName: 'StepMarkSkin', x: 76 }),
    component('qualityTog4', { skinName: 'StepMarkSkin', x: 114 }),
    component('qualityTog5', { skinName: 'StepMarkSkin', x: 152 }),
    component('qualityTog6', { skinName: 'StepMarkSkin', x: 190 }),
  ]);
