import * as words from '#data/words';
import { figure } from '#core/parts';
import { button, group, image, label, rect, scroller, skin } from '#engine/parts';
import { dimmer, ribbon } from '#ui/kit/pieces';
import { centred, text } from '#ui/kit/text';
import { prizeRow } from '#ui/parts';

const still = { takesTouch: false } as const;
const disc = { x: 0, y: 0, width: 54, height: 62, ...still } as const;

/** Isles in the sky with fifteen gates; the sky behind them moves more slowly. */
export const HeroTrialSkin = skin('HeroTrialSkin', { width: 640, height: 1136 }, [
  image('houImg', { source: 'yongzhefuben_hou_jpg', x: 0, y: 0, width: 840, height: 1400 }),
  scroller('mapSco', { left: 0, right: 0, top: 0, bottom: 0, policyX: 'auto', policyY: 'off', bounces: false }, [
    group('mapC', { width: 1760, height: 1400, passThrough: true }, [
      image('zhongImg', { source: 'yongzhefuben_zhong_png', x: 0, y: 0, width: 1760, height: 1400 }),
      group('shipC', { x: 415, y: 410, ...still }, [figure('', { source: 'airship_ske_json' })]),
      figure('', { source: 'tree_ske_json', x: 1586, y: 955, ...still }),
      image('balloon1', { source: 'herotrial_atlas_json.yongzhefuben_qiqiu1', x: 1320, y: 300, ...still }),
      image('balloon2', {
        source: 'herotrial_atlas_json.yongzhefuben_qiqiu2',
        x: 830,
        y: 440,
        scaleX: 0.7,
        scaleY: 0.7,
        ...still,
      }),
      group('boxC', { passThrough: true }),
      group('itemC', { passThrough: true }),
    ]),
  ]),
  group('closedC', { left: 0, right: 0, top: 0, bottom: 0 }, [
    rect('', { left: 0, right: 0, top: 0, bottom: 0, fillColor: 0x241a50, fillAlpha: 0.5 }),
    image('', { source: 'panel_gold', centerX: 0, centerY: 0, width: 420, height: 150 }),
    label('openDescTxt', { ...text.light, ...centred, size: 24, centerX: 0, centerY: -30, width: 380 }),
    label('openTimeTxt', { ...text.gold, size: 40, outline: 3, centerX: 0, centerY: 22, width: 380, align: 'center' }),
  ]),

  group('endC', { width: 330, height: 46, centerX: 0, y: 104, ...still }, [
    image('', { source: 'plate_name', left: 0, right: 0, top: 0, bottom: 0 }),
    image('', { source: 'hourglass2', x: 18, y: -4, width: 50, height: 50 }),
    label('ts_endTxt', { ...text.light, size: 19, x: 70, y: 12, width: 110, fit: true }),
    label('endTxt', { ...text.timer, size: 22, x: 186, y: 10, width: 126, fit: true }),
  ]),
  button('helpBtn', { skinName: 'HelpButtonSkin', right: 12, top: 104 }),
  image('', { source: 'fade_bottom', left: 0, right: 0, bottom: 0, height: 90, alpha: 0.35, ...still }),
  button('closeBtn', { skinName: 'ButtonBlueMSkin', msg: words.back21378, x: 16, bottom: 22, width: 160 }),
  button('shopBtn', { skinName: 'TrialShopSkin', right: 10, bottom: 10 }),
]);

/** The shop's sign on a disc; light plays over it. */
export const TrialShopSkin = skin('TrialShopSkin', { width: 100, height: 112 }, [
  image('', { source: 'glow', x: -20, y: -26, width: 140, height: 140, alpha: 0.7 }),
  image('', { source: 'round_gold', x: 8, y: 0, width: 84, height: 84 }),
  image('iconDisplay', { x: 20, y: 11, width: 60, height: 60 }),
  group('effC', { ...still }),
  label('labelDisplay', { ...text.icon, size: 19, left: 0, right: 0, y: 80, fit: true }),
]);

/** A gate: passed ones are blue, the next one is gold and floats, and those behind it are grey. */
export const TrialItemSkin = skin('TrialItemSkin', { width: 54, height: 62 }, [
  image('glowImg', { source: 'glow', x: -46, y: -48, width: 146, height: 146, visible: false, ...still }),
  group('effC', { ...still }),
  group('floatC', { x: 0, y: 0, width: 54, height: 62 }, [
    image('baseImg', { source: 'herotrial_atlas_json.yongzhefuben_dizuo', ...disc }),
    image('passedImg', { source: 'herotrial_atlas_json.yongzhefuben_lan', ...disc }),
    image('nowImg', { source: 'herotrial_atlas_json.yongzhefuben_huang', ...disc }),
    group('numC', { x: 0, y: 0, width: 54, height: 62, ...still }),
  ]),
]);

export const BoxItemSkin = skin('BoxItemSkin', { width: 72, height: 72 }, [
  image('', { source: 'shadow', x: 2, y: 48, width: 68, height: 22, ...still }),
  image('closeImg', { source: 'chest_purple', x: 0, y: 0, width: 72, height: 72 }),
  image('openImg', { source: 'chest_purple_open', x: 0, y: 0, width: 72, height: 72, visible: false }),
]);

/** What a chest on the way holds. */
export const HTRewardPreViewSkin = skin('HTRewardPreViewSkin', { width: 640, height: 1136 }, [
  dimmer('bgImg'),
  group('winC', { width: 460, height: 260, centerX: 0, centerY: 0, ...still }, [
    image('', { source: 'glow', centerX: 0, y: -250, width: 420, height: 420, alpha: 0.9 }),
    image('', { source: 'frame_window', left: 0, right: 0, top: 0, bottom: -8 }),
    image('', { source: 'chest_purple_open', centerX: 0, y: -168, width: 176, height: 176 }),
    ...ribbon('titleTxt', 'red', -22),
  ]),
  prizeRow('prizeC', { centerX: 0, centerY: 56 }),
]);
