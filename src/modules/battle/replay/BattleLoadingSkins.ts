import { group, image, label, rect, skin } from '#engine/parts';
import { text } from '#ui/kit/text';

export const BattleLoadingSkin = skin('BattleLoadingSkin', { width: 640, height: 1136 }, [
  rect('', { left: 0, right: 0, top: 0, bottom: 0, fillColor: 0x2a1745 }),
  image('bgImg', { centerX: 0, centerY: 0 }),
  image('', { source: 'fade_bottom', left: 0, right: 0, bottom: 0, height: 260 }),
  image('nameImg', { top: 120 }),
  group('bottomC', { left: 0, right: 0, bottom: 70, height: 100, takesTouch: false }, [
    label('progressTxt', {
      ...text.light,
      weight: 700,
      outline: 2.4,
      outlineColor: '#321c50',
      align: 'center',
      left: 40,
      right: 40,
      bottom: 50,
    }),
  ]),
]);

export const BattleBigLoading = skin('BattleBigLoading', { width: 560, height: 30 }, [
  image('', { source: 'bar_l', left: 0, right: 0, top: 0, bottom: 0 }),
  image('thumb', { source: 'bar_l_gold', x: 4, y: 4, width: 552, height: 22 }),
  label('labelDisplay', { ...text.bar, left: 0, right: 0, centerY: 0 }),
]);
