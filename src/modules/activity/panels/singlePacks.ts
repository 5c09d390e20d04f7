import { ActType } from '#data/ActType';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { SkinCons } from '#data/SkinCons';
import * as words from '#data/words';
import { packPanel } from '#modules/activity/api';
import { bestFirst, bought, vipExp } from '#ui/offers/PackSale';
import { lucky, single } from '#ui/offers/sales';

/** The pack of the New Year's fair, whose window shows it. */
export const BlackFridayActPanel = packPanel(
  'BlackFridayActPanel',
  {
    skin: SkinCons.BlackFridayActPanelSkin,
    events: [ActType.BlackFridayAct],
    saleOf: single,
    lines: { desc1: words.aWholeYearsLuck302393 },
    exp: (exp) => `${BaseMessagesList.getMessage(words.whatYouGet23290)}:\n${vipExp(exp)}`,
    limit: () => '',
    isTimed: false,
  },
  false,
);

packPanel('OneYuanActPanel', {
  skin: SkinCons.OneYuanActPanelSkin,
  events: [ActType.OneYuanBuy],
  saleOf: lucky,
  lines: { desc1: words.smallPriceBigJoy190514 },
  order: bestFirst,
  limit: bought,
  isTimed: false,
});
