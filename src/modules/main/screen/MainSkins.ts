import { group, image, label, rect, skin, variant } from '#engine/parts';
import { iconButton } from './parts';

/** A tab of the main screen: the chosen one rises out of the bar. */
export const MainTabSkin = skin(
  'MainTabSkin',
  {
    width: 128,
    height: 118,
    states: {
      down: {
        bgImg: { source: 'bar_bottom_on', visible: true },
        resIcon: { y: 4, width: 88, height: 88, x: 20 },
        labelDisplay: { size: 23, y: 84, color: '#fff6dc' },
      },
    },
  },
  [
    image('bgImg', { left: -3, right: -3, top: -2, bottom: 0, visible: false }),
    image('resIcon', { x: 28, y: 24, width: 72, height: 72 }),
    image('lockImg', { source: 'mark_lock', x: 46, y: 40, width: 36, height: 36, visible: false }),
    label('labelDisplay', {
      size: 20,
      weight: 800,
      color: '#e3d3f7',
      outline: 2.4,
      outlineColor: '#321c50',
      align: 'center',
      x: 6,
      y: 88,
      width: 116,
      fit: true,
    }),
    image('iconDisplay', { right: 16, top: 32 }),
  ],
);

const tab = { skinName: 'MainTabSkin', pressTo: 1 } as const;

export const MainUISkin = skin('MainUISkin', { width: 640, height: 1136 }, [
  image('', { source: 'bar_bottom', left: 0, right: 0, bottom: 0, height: 94 }),
  ...[1, 2, 3, 4].map((at) =>
    image('', { source: 'bar_bottom_line', x: 126 + 128 * (at - 1), bottom: 14, takesTouch: false }),
  ),
  group(
    'tabGroupBottom',
    { left: 0, right: 0, bottom: 0, height: 118, passThrough: true, layout: { kind: 'horizontal', gap: 0 } },
    [
      iconButton('cityBtn', { ...tab, picture: 'nav_town' }),
      iconButton('heroBtn', { ...tab, picture: 'nav_heroes' }),
      iconButton('zhanyiBtn', { ...tab, picture: 'nav_campaign' }),
      iconButton('bagBtn', { ...tab, picture: 'nav_bag' }),
      iconButton('guildBtn', { ...tab, picture: 'nav_guild' }),
    ],
  ),
]);
export const MainUIPadSkin = variant(MainUISkin, 'MainUIPadSkin', {});

export const RedEnvelopeSkin = skin('RedEnvelopeSkin', { width: 640, height: 1136 }, [
  rect('bgImg', { left: 0, right: 0, top: 0, bottom: 0 }),
  image('redImg', { centerX: 0, centerY: -40, takesTouch: false }),
]);
