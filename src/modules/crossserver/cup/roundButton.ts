import { image, label, skin } from '#engine/parts';
import { text } from '#ui/kit/text';

/** A round picture over its name; its icon is the red point. */
export const roundButton = (name: string, source: string) =>
  skin(name, { width: 92, height: 88, states: { disabled: { bgImg: { alpha: 0.5 } } } }, [
    image('bgImg', { source, x: 14, y: 0, width: 64, height: 64 }),
    label('labelDisplay', {
      ...text.icon,
      size: 16,
      left: 0,
      right: 0,
      top: 50,
      height: 32,
      valign: 'middle',
      fit: true,
    }),
    image('iconDisplay', { right: 8, top: -4 }),
  ]);
