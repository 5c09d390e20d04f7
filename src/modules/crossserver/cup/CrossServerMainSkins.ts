import { people } from '#core/parts';
import * as words from '#data/words';
import { type Place, button, group, image, label, skin } from '#engine/parts';
import { iconButton } from '#ui/kit/ButtonSkins';
import { text } from '#ui/kit/text';
import { roundButton } from './roundButton';

export const CupRankButtonSkin = roundButton('CupRankButtonSkin', 'crossPVP_rank');
export const CupLogButtonSkin = roundButton('CupLogButtonSkin', 'crossPVP_log');
export const CupKnockoutButtonSkin = roundButton('CupKnockoutButtonSkin', 'crossPVP_knockout');
export const CupBracketButtonSkin = roundButton('CupBracketButtonSkin', 'crossPVP_bracket');
export const CupPrizeButtonSkin = roundButton('CupPrizeButtonSkin', 'crossPVP_prize');
export const CupLikeButtonSkin = roundButton('CupLikeButtonSkin', 'crossPVP_like');
export const CupHistoryButtonSkin = roundButton('CupHistoryButtonSkin', 'crossPVP_history');
export const CupLineupButtonSkin = roundButton('CupLineupButtonSkin', 'crossPVP_lineup');

// Both divisions have the same places; only the names of their parts differ.
const side = { x: 0, width: 640, height: 460, originY: 230, passThrough: true } as const;
const scene = { x: -112, y: -40, takesTouch: false } as const;
const middle = { x: 320, y: 230 } as const;
const titleBand = { x: 8, y: 42, width: 270, height: 48, takesTouch: false } as const;
const title = { ...text.plate, size: 24, x: 44, y: 49, width: 198, fit: true, takesTouch: false } as const;
const standing = {
  ...text.icon,
  size: 20,
  x: 466,
  y: 36,
  width: 158,
  align: 'right',
  fit: true,
  takesTouch: false,
} as const;
const row = { kind: 'horizontal', gap: 8, align: 'center', pack: 'center' } as const;
const stage: Place = { centerX: 0, y: 308, width: 400, height: 34, takesTouch: false };
const capsule = { source: 'capsule_clear', left: 0, right: 0, top: 0, bottom: 0 } as const;
const round = { ...text.amount, size: 19 } as const;
const time = { ...text.timer, outline: 1.6, outlineColor: '#3b2147' } as const;
const enter = { x: 210, y: 350, width: 220 } as const;
const round1 = { x: 8, y: 338 } as const;
const round2 = { x: 104, y: 338 } as const;
const round3 = { x: 444, y: 338 } as const;
const round4 = { x: 540, y: 338 } as const;

/** The two divisions of a cup, one above the other, and everything that belongs to both. */
export const CrossServerPVPMainSkin = skin('CrossServerPVPMainSkin', { width: 640, height: 1136 }, [
  group('bgGroup', { left: 0, right: 0, top: 0, bottom: 0, takesTouch: false, childrenTakeTouch: false }, [
    image('bgImg', { source: 'crossPVP_bg_jpg', centerX: 0, bottom: 0 }),
  ]),
  group('contentC', { left: 0, right: 0, bottom: 0, height: 1136, passThrough: true }, [
    group('', { ...side, y: 390 }, [
      image('', { ...scene, source: 'crossPVP_cup1_png' }),
      people('', middle, [
        ['m319', -176, 72, 1.12],
        ['m487', 172, 72, -1.1],
      ]),
      image('', { ...titleBand, source: 'band_blue' }),
      label('titleLab1', title),
      label('lab0', standing),
      group('', stage, [
        image('', capsule),
        group('', { left: 0, right: 0, top: 0, bottom: 0, layout: row }, [
          label('lab1', round),
          label('timeLab1', time),
        ]),
      ]),
      button('enterBtn1', { skinName: 'ButtonGoldLSkin', msg: words.enter21374, ...enter }),
      button('matchBtn1a', { skinName: 'ButtonBlueLSkin', msg: words.watch368153, ...enter }),
      button('pvpRankBtn1', { skinName: 'CupRankButtonSkin', msg: words.ranking20081, ...round1 }),
      button('recordBtn1', { skinName: 'CupLogButtonSkin', msg: words.battleLog21101, ...round2 }),
      button('matchBtn1', { skinName: 'CupKnockoutButtonSkin', msg: words.knockout368026, ...round3 }),
      button('pvpBtn1', { skinName: 'CupBracketButtonSkin', msg: words.bracket368090, ...round4 }),
    ]),
    group('', { ...side, y: 812 }, [
      image('', { ...scene, source: 'crossPVP_cup2_png' }),
      people('', middle, [
        ['m512', -176, 72, 1.12],
        ['m10509', 172, 72, -1.12],
      ]),
      image('', { ...titleBand, source: 'band_gold' }),
      label('titleLab2', { ...title, outlineColor: '#8a4310' }),
      label('lab3', standing),
      group('', stage, [
        image('', capsule),
        group('', { left: 0, right: 0, top: 0, bottom: 0, layout: row }, [
          label('lab2', round),
          label('timeLab2', time),
        ]),
      ]),
      button('enterBtn2', { skinName: 'ButtonGoldLSkin', msg: words.enter21374, ...enter }),
      button('matchBtn2a', { skinName: 'ButtonBlueLSkin', msg: words.watch368153, ...enter }),
      button('pvpRankBtn2', { skinName: 'CupRankButtonSkin', msg: words.ranking20081, ...round1 }),
      button('recordBtn2', { skinName: 'CupLogButtonSkin', msg: words.battleLog21101, ...round2 }),
      button('matchBtn2', { skinName: 'CupKnockoutButtonSkin', msg: words.knockout368026, ...round3 }),
      button('pvpBtn2', { skinName: 'CupBracketButtonSkin', msg: words.bracket368090, ...round4 }),
    ]),
  ]),
  group('topGroup', { x: 0, y: 0, width: 640, height: 190, passThrough: true }, [
    image('', { source: 'ribbon_red_m', centerX: 0, y: 90, takesTouch: false }),
    label('titleLab', { ...text.title, centerX: 0, y: 112, width: 290, fit: true }),
    iconButton('helpBtn', 'btn_help', { x: 566, y: 100, width: 60, height: 60 }),
  ]),
  group('closeGroup', { left: 0, right: 0, bottom: 0, height: 104, passThrough: true }, [
    image('', { source: 'panel_lower_dark', left: -120, right: -120, top: 0, bottom: -20 }),
    button('closeBtn', { skinName: 'ButtonBlueMSkin', msg: words.back21378, x: 16, y: 28, width: 136 }),
    button('prizeBtn', { skinName: 'CupPrizeButtonSkin', msg: words.rewards368095, x: 176, y: 12 }),
    button('likeBtn', { skinName: 'CupLikeButtonSkin', msg: words.myPredictions368040, x: 292, y: 12 }),
    button('LRankbtn', { skinName: 'CupHistoryButtonSkin', msg: words.history368001, x: 408, y: 12 }),
    button('zhenrongBtn', { skinName: 'CupLineupButtonSkin', msg: words.setLineup23033, x: 524, y: 12 }),
  ]),
]);
