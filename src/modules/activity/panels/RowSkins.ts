import * as words from '#data/words';
import { button, image, label } from '#engine/parts';
import { text } from '#ui/kit/text';
import { claimRow, count, dealRow, goalRow, main } from '#ui/offers/rows';

export const ActBaseItem1Skin = goalRow('ActBaseItem1Skin');
export const ActBaseItem3Skin = goalRow('ActBaseItem3Skin');
export const ActBaseItem13Skin = goalRow('ActBaseItem13Skin');
export const ActBaseItem15Skin = goalRow('ActBaseItem15Skin');
export const MysteriousTreasureItemSkin = goalRow('MysteriousTreasureItemSkin');
export const HeroCallLimitItemSkin = goalRow('HeroCallLimitItemSkin');

export const ActBaseItem6Skin = claimRow('ActBaseItem6Skin');
export const ActBaseItem10Skin = claimRow('ActBaseItem10Skin');
export const ActBaseItem14Skin = claimRow('ActBaseItem14Skin');
export const BlackFridayMissonItemSkin = claimRow('BlackFridayMissonItemSkin');

/** Counts instead of a bar. */
export const ActBaseItem2Skin = dealRow('ActBaseItem2Skin', [
  label('ts_progressTxt', { ...text.quiet, msg: words.progress21324, right: 14, top: 58, width: 162, align: 'center' }),
  label('progressTxt', { ...text.number, right: 14, top: 82, width: 162, align: 'center' }),
]);

export const TimeActRechargeItemSkin = dealRow('TimeActRechargeItemSkin', [
  count('progressTxt'),
  button('goBtn', { skinName: 'ButtonBlueMSkin', msg: words.go20183, ...main }),
  button('getBtn', { skinName: 'ButtonGreenMSkin', msg: words.claim20088, ...main }),
]);

export const ActBaseItem7Skin = dealRow('ActBaseItem7Skin', [
  button('operBtn', { skinName: 'CostButtonSkin', ...main }),
]);
export const BlackNewMarketItemSkin = dealRow('BlackNewMarketItemSkin', [
  button('buyBtn', { skinName: 'CostButtonSkin', ...main }),
]);

const pack = () =>
  [
    image('vipImg', { source: 'capsule_gold', right: 12, top: 9, width: 150, height: 28 }),
    label('ts_vipExpTxt', { ...text.icon, size: 16, right: 18, top: 13, width: 138, align: 'center', fit: true }),
    button('buyBtn', { skinName: 'ButtonFSkin', ...main, bottom: 14, height: 66 }),
  ] as const;
export const WeeklyItemSkin = dealRow('WeeklyItemSkin', pack());
export const GreatItemSkin = dealRow('GreatItemSkin', pack());
