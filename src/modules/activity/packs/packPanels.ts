import { ActType } from '#data/ActType';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { SkinCons } from '#data/SkinCons';
import * as words from '#data/words';
import { packPanel } from '#modules/activity/api';
import { bestAfterTwo, bestFirst, bought, hideNone, leftOver, vipExp } from '#ui/offers/PackSale';
import { counted, single } from '#ui/offers/sales';

// Events that sell one pack each: all that is special about them.

packPanel('BigGiftActPanel', {
  skin: SkinCons.BigGiftActPanelSkin,
  events: [ActType.BigGift],
  view: 'act_b_3015',
  order: bestAfterTwo,
  isOffered: true,
});

packPanel('MysteriousTreasurePackPanel', {
  skin: 'MysteriousTreasurePackPanelSkin',
  events: [ActType.MysteriousTreasurePack],
  saleOf: counted,
  order: bestAfterTwo,
  limit: leftOver,
});
packPanel('HeroCallPackPanel', {
  skin: 'HeroCallPackPanelSkin',
  events: [ActType.HeroCallPack],
  saleOf: counted,
  order: bestAfterTwo,
  limit: leftOver,
});
packPanel('CrystalloidTidePanel', {
  skin: 'CrystalloidTidePanelSkin',
  events: [ActType.CrystalloidTide],
  rewards: 'show_prizes',
  order: bestAfterTwo,
  mark: hideNone,
  limit: () => BaseMessagesList.getMessage(words.aLittleBoostFor302798),
});

packPanel('SuperMonthCardPanel', {
  skin: SkinCons.SuperMonthCardPanelSkin,
  events: [ActType.SuperMonthCard],
  saleOf: single,
  order: bestFirst,
  lines: { desc0: words.everythingInThisCard23303, desc1: words.onePurchaseBringsAll23292 },
  exp: (exp) => `${BaseMessagesList.getMessage(words.whatYouGet23290)}:\n${vipExp(exp)}`,
  limit: () => '',
});

/** Its event has a window of its own, so that no tab shows it. */
packPanel(
  'SixFourEightBonusPanel1',
  {
    skin: SkinCons.SixFourEightBonusPanelSkin1,
    events: [ActType.SixFourEightBonus1],
    order: bestFirst,
    others: 0.9,
    limit: bought,
    isTimed: false,
  },
  false,
);
