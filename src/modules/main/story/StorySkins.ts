import * as words from '#data/words';
import { button, group, image, label, skin } from '#engine/parts';
import { text } from '#ui/kit/text';

/** Stands on the picture without drawing the eye to it. */
export const StorySkipSkin = skin(
  'StorySkipSkin',
  { width: 132, height: 48, states: { down: { bgImg: { alpha: 0.7 } } } },
  [
    image('bgImg', { source: 'panel_clear', left: 0, right: 0, top: 0, bottom: 0 }),
    label('labelDisplay', { ...text.amount, left: 14, right: 46, centerY: 0, align: 'center', fit: true }),
    image('iconDisplay', { source: 'pic_fast', right: 12, centerY: 0 }),
  ],
);

/** The opening tale: pictures that fill the screen, and their lines on the foot of the page. */
export const StorySkin = skin('StorySkin', { width: 640, height: 1136 }, [
  image('bg', { source: 'story_bg_png', left: -112, right: -112, top: 0 }),
  group('storyC', { left: 0, right: 0, top: 0, takesTouch: false, childrenTakeTouch: false }),
  group('', { left: 0, right: 0, bottom: 0, height: 208, takesTouch: false }, [
    image('', { source: 'panel_lower', left: -120, right: -120, top: 0, bottom: -30 }),
    image('', { source: 'star_big', centerX: 0, top: -40, width: 76, height: 76 }),
    label('txt', {
      ...text.heading,
      size: 27,
      weight: 700,
      left: 44,
      right: 44,
      top: 36,
      height: 140,
      align: 'center',
      valign: 'middle',
      lineSpacing: 6,
      wordWrap: true,
    }),
  ]),
  button('skipBtn', { skinName: 'StorySkipSkin', msg: words.skip190112, right: 18, top: 22 }),
]);
