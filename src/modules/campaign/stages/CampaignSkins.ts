import * as words from '#data/words';
import { button, group, image, label, scroller, skin } from '#engine/parts';
import { centred, text } from '#ui/kit/text';

/** A round button beside the map: its picture, its name, and where an offer ends the time that is left. */
const icon = (name: string, source: string) =>
  skin(name, { width: 88, height: 104, states: { disabled: { resIcon: { alpha: 0.55 } } } }, [
    image('resIcon', { source, x: 44, y: 36, originX: 36, originY: 36, width: 72, height: 72 }),
    label('labelDisplay', {
      ...text.icon,
      size: 16.5,
      x: -2,
      y: 50,
      width: 92,
      height: 28,
      valign: 'bottom',
      fit: true,
    }),
    image('timeBg', { source: 'capsule_clear', x: 2, y: 84, width: 84, height: 20, visible: false }),
    label('timeLabel', { ...text.timer, ...centred, size: 14, x: 3, y: 85, width: 82, visible: false }),
    image('iconDisplay', { right: 4, top: -4 }),
  ]);

export const MapIconSkin = icon('MapIconSkin', 'zhanyi_map');
export const QuickIdleIconSkin = icon('QuickIdleIconSkin', 'zhanyi_quick');
export const IdleRatesIconSkin = icon('IdleRatesIconSkin', 'zhanyi_loot');
export const StageRanksIconSkin = icon('StageRanksIconSkin', 'zhanyi_rank');
export const KeyChestIconSkin = icon('KeyChestIconSkin', 'sgame_baoxiang');
export const GiftPackIconSkin = icon('GiftPackIconSkin', 'main_xianshi');
export const TenDaysIconSkin = icon('TenDaysIconSkin', 'main_10dayBtn');

/** What the next box of the road holds, and which stage opens it. */
export const StageBoxSkin = skin('StageBoxSkin', { width: 106, height: 140 }, [
  image('', { source: 'panel_night', x: 0, y: 4, width: 106, height: 132 }),
  image('iconDisplay', { right: -2, top: -2 }),
  label('labelDisplay', { ...text.icon, size: 16, x: 5, y: 105, width: 96, fit: true }),
]);

const wayOn = (name: string, color: 'red' | 'blue', outlineColor: string, sign: string) => {
  const source = `btn_${color}_l`;
  return skin(name, { width: 244, height: 86, states: { down: { bgImg: { source: `${source}_down` } } } }, [
    image('bgImg', { source, left: 0, right: 0, top: 0, bottom: 0 }),
    image('', { source: sign, x: 8, y: 3 }),
    label('labelDisplay', {
      ...centred,
      size: 31,
      weight: 800,
      color: '#fffdf0',
      outline: 3.4,
      outlineColor,
      left: 80,
      right: 18,
      centerY: -3,
    }),
  ]);
};
export const BossButtonSkin = wayOn('BossButtonSkin', 'red', '#7a161d', 'zhanyi_boss');
export const NextButtonSkin = wayOn('NextButtonSkin', 'blue', '#184680', 'zhanyi_next');

const still = { takesTouch: false, childrenTakeTouch: false } as const;
const wide = { left: 0, right: 0, passThrough: true } as const;
const lead = { x: 308, y: 55, originX: 122, originY: 43 } as const;

/** Its heights belong to a low screen: `fitHeight` gives a higher one its room. */
export const ZhanyiSkin = skin('ZhanyiSkin', { width: 640, height: 1136 }, [
  group('houC', still, [image('houImg', { width: 870, height: 330 })]),
  // In the sky: whoever stands on the hills hides it.
  group('stageC', { centerX: 60, top: 76, width: 250, height: 44, ...still }, [
    image('', { source: 'plate_name', left: 0, right: 0, top: 0, bottom: 0 }),
    label('stageTxt', { ...text.plate, size: 21, x: 18, y: 8, width: 214, fit: true }),
  ]),
  group('landC', { ...wide, top: 0, height: 770 }, [
    scroller('mapScroll', { left: 0, right: 0, top: 0, bottom: 0, policyX: 'auto', policyY: 'off' }, [
      group('mapC', {}, [image('mapImg', { y: 190, width: 1000, height: 570 }), group('mpGp', { passThrough: true })]),
    ]),
    group('petC', still),
    // Whoever stands at a stage would hide its puzzle.
    group('wayC', { passThrough: true }),
  ]),
  // The walk of the idle battle, and what passes by right before the eye.
  group('downGp', { ...still, left: 0, right: 0, height: 600, bottom: 98 }),
  group('jinqianC', { ...still, left: 0, right: 0, height: 110, bottom: 92 }),

  button('giftBattle', { skinName: 'StageBoxSkin', x: 6, top: 112 }),
  group('leftGroup', { x: 8, top: 116, passThrough: true, layout: { kind: 'vertical', gap: 6 } }, [
    button('tenDaysLoginBtn', { skinName: 'TenDaysIconSkin', msg: words.dayGifts302465 }),
    button('quickBtn', { skinName: 'GiftPackIconSkin', msg: words.specialOffer302279 }),
  ]),
  group('btnGp', { x: 447, top: 112, width: 193, passThrough: true }, [
    button('rewardsBtn', { skinName: 'IdleRatesIconSkin', msg: words.idleRewards20207, x: 97, y: 0 }),
    button('rankBtn', { skinName: 'StageRanksIconSkin', msg: words.ranking190032, x: 97, y: 98 }),
    button('boxBtn', { skinName: 'KeyChestIconSkin', x: 97, y: 196 }),
  ]),

  group('group', { ...wide, height: 745, bottom: 165 }),
  group('guajiGp', { ...wide, height: 110, bottom: 106 }, [
    button('nextBtn', { skinName: 'NextButtonSkin', msg: words.nextStage190129, ...lead }),
    button('bossBtn', { skinName: 'BossButtonSkin', msg: words.challenge20042, ...lead }),
    group('doneC', { x: 186, y: 20, width: 244, height: 70, ...still, visible: false }, [
      image('', { source: 'capsule', left: 0, right: 0, top: 0, bottom: 0 }),
      label('', {
        ...{ ...text.plate, size: 21, msg: words.youveClearedEveryStage428350, align: 'center', wordWrap: true },
        ...{ centerX: 0, centerY: 0, width: 210 },
      }),
    ]),
  ]),
  image('timeImg', { source: 'capsule', x: 208, width: 200, height: 38, bottom: 142, visible: false }),
  label('timeTxt', { ...text.timer, size: 26, align: 'center', x: 218, width: 180, bottom: 145, visible: false }),
  button('mapBtn', { skinName: 'MapIconSkin', msg: words.map190052, x: 444, bottom: 108 }),
  button('hookBtn', { skinName: 'QuickIdleIconSkin', msg: words.quickIdle306514, x: 540, bottom: 108 }),
  group('dropC', { ...still, left: 0, right: 0, top: 0, bottom: 0 }),
]);
