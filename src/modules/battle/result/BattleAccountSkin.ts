import { group, image, label, list, scroller, skin } from '#engine/parts';
import { dimmer } from '#ui/kit/pieces';
import { text } from '#ui/kit/text';

/** Who has dealt how much damage, and healed how much: ours at the left, theirs at the right. */
export const BattleAccountSkin = skin('BattleAccountSkin', { width: 640, height: 810 }, [
  dimmer('bgImg'),
  group('', { width: 640, height: 810 }, [
    image('', { source: 'frame_window_dark', left: 4, right: 4, top: 0, bottom: -8 }),
    image('', { source: 'bar_m_red', x: 60, y: 43, width: 34, height: 14 }),
    label('attackLabel', { ...text.lightRow, x: 104, y: 36, width: 190, fit: true }),
    image('', { source: 'bar_m_green', x: 350, y: 43, width: 34, height: 14 }),
    label('ts_defenseTxt', { ...text.lightRow, x: 394, y: 36, width: 190, fit: true }),
    scroller('', { x: 30, y: 76, width: 286, height: 700 }, [list('listL', { layout: { kind: 'vertical', gap: 8 } })]),
    scroller('', { x: 326, y: 76, width: 286, height: 700 }, [list('listR', { layout: { kind: 'vertical', gap: 8 } })]),
    image('closeImg', { centerX: 0, bottom: -80 }),
  ]),
]);

export const BattleDefaultItemSkin = skin('BattleDefaultItemSkin', { width: 284, height: 92 }, [
  image('playerBg', { x: 0, y: 0, width: 284, height: 92 }),
  group('headC', { x: 5, y: 5, width: 72, height: 72, takesTouch: false }),
  group('pBarGroup', { x: 84, y: 26, width: 135, height: 14 }),
  group('pBarGroup0', { x: 84, y: 65, width: 135, height: 14 }),
  label('numTxt', { ...text.bar, size: 17, x: 84, y: 1, width: 135, align: 'left', fit: true }),
  label('numTxt0', { ...text.bar, size: 17, x: 84, y: 40, width: 135, align: 'left', fit: true }),
  image('mvpImg', { source: 'rank_1', x: 221, y: 16, width: 60, height: 60 }),
]);

export const BattleDefaultProgressSkin = skin('BattleDefaultProgressSkin', { width: 135, height: 14 }, [
  image('', { source: 'bar_m', x: -4, y: -3, width: 143, height: 20 }),
  image('thumb', { source: 'bar_m_red', x: 0, y: 0, width: 135, height: 14 }),
]);
export const BattleDefaultProgressSkin1 = skin('BattleDefaultProgressSkin1', { width: 135, height: 14 }, [
  image('', { source: 'bar_m', x: -4, y: -3, width: 143, height: 20 }),
  image('thumb', { source: 'bar_m_green', x: 0, y: 0, width: 135, height: 14 }),
]);
