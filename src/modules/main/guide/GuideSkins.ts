import { button, group, image, label, skin } from '#engine/parts';
import { text } from '#ui/kit/text';

/** The tutorial over everything: its mask, its guide with a bubble or a box, and the way out. */
export const GuideViewSkin = skin('GuideViewSkin', { width: 640, height: 1136 }, [
  group('bgC', { passThrough: true }),
  group('txtC', { width: 640, height: 300, bottom: 130 }, [
    image('roleImg', { source: 'login_role2_png', y: 20, width: 204, height: 250 }),
    group('txtC1', { width: 284, height: 190 }, [
      image('paoImg', { source: 'frame_card', width: 284, height: 190 }),
      image('tailImg', { source: 'tip_tail', x: 12, y: 112, rotation: 90 }),
      label('txt1', { ...text.row, x: 28, y: 24, width: 228 }),
    ]),
    group('txtC2', { width: 640, height: 300 }, [
      image('', { source: 'login_role2_png', x: 16, y: -74, width: 204, height: 250 }),
      image('', { source: 'frame_card', left: 14, right: 14, top: 122, height: 178 }),
      label('txt2', {
        ...text.row,
        size: 23,
        x: 52,
        y: 150,
        width: 530,
        height: 110,
        valign: 'middle',
        wordWrap: true,
      }),
      // The hand looks for it 100 to the right and 250 below the place that it points at.
      image('iconImg', { source: 'arrow_right', x: 612, y: 508, width: 32, height: 32, originX: 116, originY: 266 }),
    ]),
  ]),
  button('skipBtn', { skinName: 'ButtonBlueSSkin', msg: 190112, right: 16, top: 112, visible: false }),
]);
