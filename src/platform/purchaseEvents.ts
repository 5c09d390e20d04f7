import { ActType } from '#data/ActType';
import type { attributionNames } from './attributionNames';
import { QudaoCons } from './QudaoCons';

type Name = (typeof attributionNames)[number];

interface PackEvents {
  bought?: Name;
  /** Its panel was opened by itself, was opened by the player, led to a purchase. */
  gift?: readonly [trigger: Name, click: Name, buy: Name];
}

/** What is reported of each gift pack, by the type of its activity. */
export const packEvents: Readonly<Record<number, PackEvents>> = {
  [ActType.GiftPack24Level]: {
    bought: 'buy_gift_package_level_24',
    gift: ['g24growup_trigger', 'g24growup_click', 'g24growup_buy'],
  },
  [ActType.GiftPack32Level]: {
    bought: 'buy_gift_package_level_32',
    gift: ['g32growup_trigger', 'g32growup_click', 'g32growup_buy'],
  },
  [ActType.GiftPack48Level]: {
    bought: 'buy_gift_package_level_48',
    gift: ['g48growup_trigger', 'g48growup_click', 'g48growup_buy'],
  },
  [ActType.GiftPack58Level]: { bought: 'buy_gift_package_level_58', gift: ['g58_trigger', 'g58_click', 'g58_buy'] },
  [ActType.GiftPack63Level]: { bought: 'buy_gift_package_level_63', gift: ['g63_trigger', 'g63_click', 'g63_buy'] },
  [ActType.GiftPack68Level]: { bought: 'buy_gift_package_level_68', gift: ['g68_trigger', 'g68_click', 'g68_buy'] },
  [ActType.GiftPackGuanKa]: { bought: 'buy_gift_package_3_10', gift: ['g3_15_trigger', 'g3_15_click', 'g3_15_buy'] },
  [ActType.GiftPack78Level]: { bought: 'buy_gift_package_level_78_vip', gift: ['g78_trigger', 'g78_click', 'g78_buy'] },
  [ActType.GiftPack78SLevel]: { bought: 'buy_gift_package_level_78', gift: ['g78_trigger2', 'g78_click2', 'g78_buy2'] },
  [ActType.GiftPack88BLevel]: {
    bought: 'buy_gift_package_level_88_vip',
    gift: ['g88_trigger', 'g88_click', 'g88_buy'],
  },
  [ActType.GiftPack88Level]: { bought: 'buy_gift_package_level_88', gift: ['g88_trigger2', 'g88_click2', 'g88_buy2'] },
  [ActType.GiftPack98BLevel]: { gift: ['g98_trigger', 'g98_click', 'g98_buy'] },
  [ActType.GiftPack98Level]: { gift: ['g98_trigger2', 'g98_click2', 'g98_buy2'] },
  [ActType.GiftPack108BLevel]: {
    bought: 'buy_gift_package_level_108_vip',
    gift: ['g108_trigger', 'g108_click', 'g108_buy'],
  },
  [ActType.GiftPack108Level]: {
    bought: 'buy_gift_package_level_108',
    gift: ['g108_trigger2', 'g108_click2', 'g108_buy2'],
  },
  [ActType.GiftPack128SLevel]: { bought: 'buy_gift_package_level_128_vip' },
  [ActType.GiftPack128BLevel]: { bought: 'buy_gift_package_level_128' },
  [ActType.GiftPack143SLevel]: { bought: 'buy_gift_package_level_143_vip' },
  [ActType.GiftPack143BLevel]: { bought: 'buy_gift_package_level_143' },
  [ActType.SecondCharge]: { bought: 'show_sales_nopay_do', gift: ['gfbbz_trigger', 'gfbbz_click', 'gfbbz_buy'] },
  [ActType.SixFourEightBonus1]: { bought: 'hero_gift_package_4003' },
  [ActType.SixFourEightBonus]: { bought: 'hero_gift_package_4006' },
  [ActType.GiftPack4Hero]: { gift: ['g4star_trigger', 'g4star_click', 'g4star_buy'] },
  [ActType.GiftPack5Hero]: { gift: ['g5star_trigger', 'g5star_click', 'g5star_buy'] },
};

const packs20038: Readonly<Record<number, Name>> = {
  4000010: 'gift648_1',
  4002003: 'gift648_1',
  4001206: 'gift648_2',
  4001201: 'gift648_2',
  4001015: 'gift648_3',
};

export interface Purchase {
  channel: number;
  mallId: number;
  /** Its row of the mall. */
  mall: { mall_type: number; pf_order: number };
  /** The type of the activity that sold it. */
  activity: number;
  /** Whether the player had bought nothing before. */
  isFirst: boolean;
}

/** What is reported when a purchase has been granted: the sender of `JSUtil` and the event's name, in this order. */
export function purchaseEvents({ channel, mallId, mall, activity, isFirst }: Purchase) {
  const events: ['adjustEvent' | 'adjustEvent20038' | 'adjustEvent_gift', Name][] = [];
  if (channel === QudaoCons.TARNEL_OVERSEAS_CARN_3 || QudaoCons.isHaiwaiIOS(channel))
    events.push(['adjustEvent', 'chongzhi']);
  if (mall.mall_type === 0 && mall.pf_order === 1) events.push(['adjustEvent', 'pay_mon_card']);
  if (mall.mall_type === 0 && mall.pf_order === 2) events.push(['adjustEvent', 'pay_mon_min_card']);
  const pack = packs20038[mallId];
  if (channel === 20038 && pack) events.push(['adjustEvent20038', pack]);
  const { bought, gift } = packEvents[activity] ?? {};
  if (bought) events.push(['adjustEvent', bought]);
  if (gift) events.push(['adjustEvent_gift', gift[2]]);
  if (channel === 20038 && isFirst) events.push(['adjustEvent20038', 'first_pay'], ['adjustEvent20038', 'pobing_pay']);
  return events;
}
