import { type Place, group, image, label } from '#engine/parts';
import type { PartOf } from '#engine/skin';
import { text } from '#ui/kit/text';

// Pieces of the small windows that features share.

/** A price: the picture of what it is paid in, and how much. */
export const price = <const Icon extends string, const Value extends string>(
  icon: Icon,
  value: Value,
  place: Place,
): PartOf<'', 'group', readonly [PartOf<'', 'image'>, PartOf<Icon, 'image'>, PartOf<Value, 'label'>]> =>
  group('', { width: 170, height: 46, takesTouch: false, ...place }, [
    image('', { source: 'capsule_paper', left: 0, right: 0, top: 0, bottom: 0 }),
    image(icon, { x: 8, centerY: -1, width: 42, height: 42 }),
    label(value, { ...text.heading, left: 54, right: 16, centerY: 0, align: 'center', fit: true }),
  ]);
