import * as words from '#data/words';
import { button, group, image, label, skin } from '#engine/parts';
import type { PartOf, Skin } from '#engine/skin';
import { centred, text } from '#ui/kit/text';

const digits = { ...text.plate, size: 26, outline: 3 } as const;
const element = { width: 34, height: 34 } as const;

/** As they stand: the front row towards the middle, the first place at the foot. */
const front = (side: 'left' | 'right'): number => (side === 'left' ? 53 : 13);
const back = (side: 'left' | 'right'): number => (side === 'left' ? 13 : 53);

/** Where nobody stands, a hollow shows. */
const hollows = (side: 'left' | 'right'): PartOf<'', 'image'>[] =>
  [front(side), back(side)].flatMap((x) =>
    [0, 36, 72].map((y) =>
      image('', { source: 'disc_purple', x: x + 4, y: y + 4, width: 26, height: 26, alpha: 0.35 }),
    ),
  );

export const BattleUISkin = skin('BattleUISkin', { width: 640, height: 1136 }, [
  group('battleC', { left: 0, right: 0, top: 0, bottom: 0, takesTouch: false, childrenTakeTouch: false }),
  image('qianBg', { bottom: 0, takesTouch: false }),
  image('bottomImg', { source: 'fade_bottom', left: 0, right: 0, bottom: 0, height: 150, takesTouch: false }),
  group('topC', { left: 0, right: 0, top: 0, height: 260, takesTouch: false }, [
    image('', { source: 'plate_power', centerX: 0, y: 26, width: 220, height: 56 }),
    group('', { centerX: 0, y: 38, height: 32, layout: { kind: 'horizontal', gap: 8, align: 'center' } }, [
      label('ts_huiheTxt', { ...digits, msg: words.round21490 }),
      label('roundTxt', { ...digits, color: '#ffd84f', text: '1' }),
    ]),
    label('numTxt', { ...text.icon, ...centred, size: 14, alpha: 0.75, centerX: 0, y: 86, width: 300 }),
    group('topBtnsC', { left: 0, right: 0, top: 0, height: 230, takesTouch: false }, [
      button('kezhiBtn', { skinName: 'BattleElementsButtonSkin', x: 20, y: 88 }),
      button('btnJia1', { skinName: 'BattleSpeedButtonSkin', label: 'x1', x: 558, y: 88 }),
      button('btnJia2', { skinName: 'BattleSpeedButtonSkin', label: 'x2', x: 558, y: 88 }),
      button('btnJia3', { skinName: 'BattleSpeedButtonSkin', label: 'x3', x: 558, y: 88 }),
      button('btnEnd', { skinName: 'BattleSkipButtonSkin', x: 558, y: 158 }),
    ]),
  ]),
  group('bottomC', { left: 0, right: 0, bottom: 0, height: 180, takesTouch: false }, [
    group('buffC1', { width: 100, height: 106, left: 6, bottom: 4 }, [
      image('buffImgL', { source: 'panel_plum', left: 5, right: 5, top: -6, bottom: -4 }),
      image('buffImgL2', { source: 'panel_clear', left: 5, right: 5, top: -6, bottom: -4 }),
      ...hollows('left'),
      image('buff0', { ...element, x: front('left'), y: 72 }),
      image('buff1', { ...element, x: front('left'), y: 36 }),
      image('buff2', { ...element, x: front('left'), y: 0 }),
      image('buff3', { ...element, x: back('left'), y: 72 }),
      image('buff4', { ...element, x: back('left'), y: 36 }),
      image('buff5', { ...element, x: back('left'), y: 0 }),
      image('buff_on1', { source: 'mark_check', right: 0, top: -10, visible: false }),
    ]),
    group('buffC2', { width: 100, height: 106, right: 6, bottom: 4 }, [
      image('buffImgR', { source: 'panel_plum', left: 5, right: 5, top: -6, bottom: -4 }),
      image('buffImgR2', { source: 'panel_clear', left: 5, right: 5, top: -6, bottom: -4 }),
      ...hollows('right'),
      image('buff6', { ...element, x: front('right'), y: 72 }),
      image('buff7', { ...element, x: front('right'), y: 36 }),
      image('buff8', { ...element, x: front('right'), y: 0 }),
      image('buff9', { ...element, x: back('right'), y: 72 }),
      image('buff10', { ...element, x: back('right'), y: 36 }),
      image('buff11', { ...element, x: back('right'), y: 0 }),
      image('buff_on2', { source: 'mark_check', left: 0, top: -10, visible: false }),
    ]),
    group('pet1Group', { width: 76, height: 76, left: 110, bottom: 32 }, [
      image('petIcon1bg', { source: 'panel_gold', left: 0, right: 0, top: 0, bottom: 0 }),
      image('petIcon1', { width: 60, height: 60, centerX: 0, centerY: 0 }),
    ]),
    group('pet2Group', { width: 76, height: 76, right: 110, bottom: 32 }, [
      image('petIcon2bg', { source: 'panel_gold', left: 0, right: 0, top: 0, bottom: 0 }),
      image('petIcon2', { width: 60, height: 60, centerX: 0, centerY: 0 }),
    ]),
  ]),
]);

export const BattleSpeedButtonSkin = skin('BattleSpeedButtonSkin', { width: 64, height: 64 }, [
  image('', { source: 'disc_blue', left: 0, right: 0, top: 0, bottom: 0 }),
  label('labelDisplay', { ...digits, size: 25, left: 4, right: 4, centerY: -1 }),
]);
export const BattleSkipButtonSkin = skin('BattleSkipButtonSkin', { width: 64, height: 64 }, [
  image('', { source: 'disc_gold', left: 0, right: 0, top: 0, bottom: 0 }),
  image('', { source: 'pic_fast', centerX: 1, centerY: -1, width: 32, height: 32 }),
  label('labelDisplay', { ...digits, size: 20, left: 4, right: 4, bottom: 0 }),
]);
export const BattleElementsButtonSkin = skin('BattleElementsButtonSkin', { width: 64, height: 64 }, [
  image('', { source: 'disc_purple', left: 0, right: 0, top: 0, bottom: 0 }),
  image('', { source: 'element_3', x: 12, y: 9, width: 25, height: 25 }),
  image('', { source: 'element_1', x: 29, y: 27, width: 25, height: 25 }),
]);

export const PetEnergyBar = skin('PetEnergyBar', { width: 316, height: 23 }, [
  image('', { source: 'bar_m', left: 0, right: 0, centerY: 0, height: 23 }),
  image('thumb', { source: 'bar_m_gold', x: 4, y: 4, width: 308, height: 15 }),
  label('labelDisplay', { ...text.bar, size: 15, left: 0, right: 0, centerY: 0, visible: false }),
]);

type BarParts = [
  PartOf<'', 'image'>,
  PartOf<'thumb', 'image'>,
  PartOf<'thumb2', 'image'>,
  PartOf<'elementImg', 'image'>,
  PartOf<'levelTxt', 'label'>,
  PartOf<'buffC', 'group'>,
];

/** Over a fighter's head: its middle stands over his feet. */
const headBar = (name: string, fill: string): Skin<BarParts> =>
  skin(name, { width: 178, height: 26 }, [
    image('', { source: 'bar_m', x: 46, y: 2, width: 92, height: 23 }),
    image('thumb', { source: fill, x: 50, y: 5, width: 84, height: 10 }),
    image('thumb2', { source: 'bar_s_gold', x: 50, y: 16, width: 84, height: 6 }),
    image('elementImg', { x: 30, y: -1, width: 30, height: 30 }),
    label('levelTxt', { ...text.bar, size: 15, outline: 2.4, x: 104, y: -8, width: 36, align: 'right' }),
    group('buffC', { x: 44, y: -24, width: 92, height: 22, takesTouch: false }),
  ]);
export const HpProgressBar = headBar('HpProgressBar', 'bar_s_green');
export const HpProgressBar2 = headBar('HpProgressBar2', 'bar_s_red');
