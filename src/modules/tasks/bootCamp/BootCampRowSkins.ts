import * as words from '#data/words';
import { button, group, image, label, skin } from '#engine/parts';
import { text } from '#ui/kit/text';
import { prizeRow } from '#ui/parts';

const whole = { left: 0, right: 0, top: 0, bottom: 0 } as const;
const paper = (place = {}) => image('', { source: 'row_paper', ...whole, bottom: -4, ...place });

/** A target on the line of days. The line's pieces are chosen by the day. */
export const TendayChallengeItemSkin = skin('TendayChallengeItemSkin', { width: 604, height: 87 }, [
  image('line1', { source: 'bootCamp_line1', x: 27, y: 40, height: 47 }),
  image('line2', { source: 'bootCamp_line1', x: 27, y: 0, height: 87 }),
  image('line3', { source: 'bootCamp_line1', x: 27, y: 0, height: 44 }),
  image('dotImg', { source: 'bootCamp_dot2', x: 12, y: 19 }),
  image('', { source: 'row_paper', left: 66, right: 0, top: 3, height: 84 }),
  label('dayTxt', { ...text.quiet, size: 17, x: 82, y: 14, width: 90, fit: true }),
  label('targetTxt', { ...text.number, size: 22, x: 82, y: 37, width: 242, height: 40, valign: 'middle', fit: true }),
  prizeRow('cellC', { x: 336, y: 13, size: 0.58, gap: 5 }),
]);

/** A chest of a bounty: it opens at a number of points. */
const chest = <const Name extends string>(name: Name, source: string) =>
  skin(name, { width: 186, height: 186 }, [
    image('', { source: 'panel_white', left: 0, right: 0, top: 34, bottom: 0, alpha: 0.94 }),
    image('chestImg', { source, centerX: 0, y: -22, width: 96, height: 96 }),
    image('', { source: 'capsule_plum', centerX: 0, y: 60, width: 146, height: 30 }),
    label('targetTxt', { ...text.icon, size: 18, left: 24, right: 24, y: 64, fit: true }),
    prizeRow('prizeC', { x: 14, y: 98, size: 0.7 }),
    group('getGroup', { centerX: 0, bottom: 26, width: 170, height: 40, takesTouch: false }, [
      image('', { source: 'capsule_plum', ...whole }),
      label('getTxt', { ...text.icon, size: 19, left: 0, right: 0, centerY: 0, align: 'center', fit: true }),
    ]),
  ]);
export const BountyMissionsPrizeItemSkin = chest('BountyMissionsPrizeItemSkin', 'bootCamp_chest');
export const BountyMissionsPrizeItemSkin1 = chest('BountyMissionsPrizeItemSkin1', 'bootCamp_chest_grand');
export const BountyMissionsPrizeItemSkin2 = chest('BountyMissionsPrizeItemSkin2', 'bootCamp_chest');

/** A stage's chest. Rows stand 146 apart. */
export const LevelChallengeItemSkin = skin('LevelChallengeItemSkin', { width: 604, height: 136 }, [
  paper(),
  image('', { source: 'row_head', left: 5, right: 5, top: 5, height: 38 }),
  label('lblGet', { ...text.row, x: 20, y: 12, width: 400, fit: true }),
  prizeRow('prizeC', { x: 18, y: 50 }),
  group('parcelC', { x: 18, y: 50, passThrough: true }),
  button('getBtn', { skinName: 'ButtonBSkin', right: 16, y: 58, width: 160 }),
]);

/** What a pack costs, under the word for buying it. */
export const BootCampPriceSkin = skin(
  'BootCampPriceSkin',
  {
    width: 156,
    height: 72,
    states: { down: { bgImg: { source: 'btn_gold_l_down' } }, disabled: { bgImg: { source: 'btn_grey_l' } } },
  },
  [
    image('bgImg', { source: 'btn_gold_l', ...whole }),
    label('labelDisplay', { ...text.icon, size: 19, outlineColor: '#8a4310', left: 10, right: 10, y: 7, fit: true }),
    image('', { source: 'diamond', x: 24, y: 31, width: 30, height: 30 }),
    label('costTxt', { ...text.count, size: 21, x: 60, y: 33, width: 80, align: 'left', outlineColor: '#8a4310' }),
    image('iconDisplay', { right: -6, top: -8 }),
  ],
);

const offer = [
  paper({ bottom: 4 }),
  label('dayTxt', { ...text.heading, size: 20, x: 18, y: 10, width: 100, fit: true }),
  label('leftTxt', { ...text.good, size: 18, x: 124, y: 12, width: 160 }),
  prizeRow('cellC', { x: 16, y: 46, size: 0.56, gap: 8 }),
  label('oldTxt', { ...text.hint, right: 16, y: 10, width: 156, align: 'center', fit: true }),
] as const;
export const TendayChallengeItemBuySkin = skin('TendayChallengeItemBuySkin', { width: 604, height: 128 }, [
  ...offer,
  button('buyBtn', { skinName: 'BootCampPriceSkin', right: 16, y: 36 }),
]);
export const TendayChallengeItemBuySkin1 = skin('TendayChallengeItemBuySkin1', { width: 604, height: 128 }, [
  ...offer,
  image('', { source: 'band_purple', x: 262, y: 2, width: 190, height: 40 }),
  label('titleTxt', { ...text.icon, size: 18, x: 286, y: 8, width: 142, fit: true }),
  button('look', { skinName: 'ButtonPurpleMSkin', right: 16, y: 46, width: 156 }),
]);
/** One of three, and what it leads to. */
export const TendayChallengeItemBuySkin2 = skin('TendayChallengeItemBuySkin2', { width: 520, height: 232 }, [
  paper(),
  label('titleTxt', { ...text.heading, msg: words.whatYouGet23290, size: 20, x: 18, y: 10, width: 220, fit: true }),
  prizeRow('cellC', { x: 18, y: 42, size: 0.728, gap: 9 }),
  image('', { source: 'panel_sunk', left: 12, right: 12, top: 132, height: 90 }),
  label('title2Txt', { ...text.quiet, size: 17, x: 26, y: 138, width: 400, fit: true }),
  prizeRow('cell2C', { x: 24, y: 161, size: 0.53, gap: 8 }),
  label('oldTxt', { ...text.hint, right: 16, y: 12, width: 156, align: 'center', fit: true }),
  button('buyBtn', { skinName: 'BootCampPriceSkin', right: 16, y: 40 }),
  button('getBtn', { skinName: 'ButtonBlueMSkin', msg: words.get20211, right: 16, y: 48, width: 156 }),
]);

export const NovicePreferentialItemSkin = skin('NovicePreferentialItemSkin', { width: 604, height: 128 }, [
  paper(),
  label('titleTxt', { ...text.heading, size: 21, x: 18, y: 10, width: 320, fit: true }),
  prizeRow('cellC', { x: 16, y: 48, size: 0.6, gap: 7 }),
  label('vipTxt', {
    ...text.short,
    size: 17,
    color: '#d2691b',
    right: 16,
    y: 12,
    width: 170,
    align: 'center',
    fit: true,
  }),
  button('buyBtn', { skinName: 'ButtonFSkin', right: 16, y: 38, width: 170 }),
  label('limitTxt', { ...text.hint, size: 15, right: 16, y: 98, width: 170, align: 'center', fit: true }),
]);
