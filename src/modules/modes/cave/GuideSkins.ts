import * as words from '#data/words';
import { button, group, image, label, skin } from '#engine/parts';
import { dimmer, windowFrame } from '#ui/kit/pieces';
import { popup } from '#ui/kit/popup';
import { text } from '#ui/kit/text';

const art = (name: string): string => `moku_atlas_json.moku_${name}`;
const screen = { width: 640, height: 1136 } as const;

const sign = <const N extends 1 | 2 | 3 | 4 | 5 | 6 | 7 | 8 | 9>(n: N) => {
  const y = 56 + (n - 1) * 84;
  return [
    image('', { source: n % 2 ? 'panel_white' : 'panel_sunk', x: 34, y, width: 512, height: 78 }),
    image('', { source: art(`icon_${n}`), x: 40, y: y - 8, width: 96, height: 96 }),
    label(`lab${n}`, {
      ...text.body,
      size: 19,
      x: 140,
      y: y + 10,
      width: 390,
      height: 58,
      valign: 'middle',
      wordWrap: true,
    }),
  ] as const;
};
/** What waits at the points of a map, each beside its sign. */
export const MokuShuoMingSkin = popup('MokuShuoMingSkin', words.mapGuide190493, { width: 580, height: 850 }, [
  ...sign(1),
  ...sign(2),
  ...sign(3),
  ...sign(4),
  ...sign(5),
  ...sign(6),
  ...sign(7),
  ...sign(8),
  ...sign(9),
]);

const [frame, ...title] = windowFrame({ title: 'titleTxt', close: 'closeBtn', frame: 'frame_window_dark' });

/** Who bars the way; the heads stand on the threshold of the cave. */
export const MokuEnemySkin = skin('MokuEnemySkin', screen, [
  dimmer('bgImg'),
  group('group', { width: 600, height: 600, centerX: 0, centerY: 0 }, [
    frame,
    image('', { source: 'moku_threshold_jpg', x: 22, y: 22, width: 556, height: 300 }),
    ...title,
    image('', { source: 'panel_clear', x: 32, y: 336, width: 536, height: 146 }),
    // Six of them fill the panel.
    group('headG', {
      x: 36,
      y: 360,
      width: 614,
      height: 114,
      scaleX: 0.86,
      scaleY: 0.86,
      layout: { kind: 'horizontal', gap: 7, pack: 'center' },
    }),
    button('fightBtn', { skinName: 'ButtonRedLSkin', msg: words.challenge20041, x: 170, y: 498, width: 260 }),
  ]),
]);
