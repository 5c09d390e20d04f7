import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { LayerManager } from '#core/LayerManager';
import { ActType as A } from '#data/ActType';
import { ActVo } from '#data/ActVo';
import { BaseActivityItemsList, BaseVipMallList } from '#data/tables';
import type { Item } from '#modules/activity/api';
import { eventPreview, onLayers, present } from '#ui/previewData';
import { FridayActFestivalPanel } from './FridayActFestivalPanel';
import './index';

const DAY = 86_400;

const items = (aid: number, more: (at: number) => Partial<Item>): Item[] =>
  Object.values(BaseActivityItemsList.list)
    .filter(({ act_id }) => act_id === aid)
    .map(({ act_item_id: a }, at) => ({ a, ...more(at) }));
/** Goals, the first two of them reached. */
const goals = (aid: number, c: number) => ({ rd: 1, mrd: 2, lst: items(aid, (at) => ({ b: at < 2 ? 2 : 0, c })) });

/** What the server says of each event. */
const details: Record<number, () => object> = {
  [A.LevelGiftPack]: () => ({ lst: items(A.LevelGiftPack, (at) => ({ b: [2, 1, 1][at] ?? 0 })) }),
  [A.FridayActArena]: () => goals(A.FridayActArena, 11),
  [A.FridayActSummon]: () => goals(A.FridayActSummon, 18),
  [A.FridayActCrystal]: () => goals(A.FridayActCrystal, 5),
  [A.FridayActCompose]: () => goals(A.FridayActCompose, 3),
  [A.FridayActHeroTalent]: () => ({ lst: items(A.FridayActHeroTalent, (at) => ({ b: 0, c: [2, 1, 0, 1, 0][at] })) }),
  [A.FridayActSummonGift]: () => goals(A.FridayActSummonGift, 0),
  [A.FridayActHeroCome]: () => ({ lst: items(A.FridayActHeroCome, () => ({})) }),
  [A.FridayActBossMisson]: () => goals(A.FridayActBossMisson, 9),
  [A.GiftBox]: () => ({ lst: items(A.GiftBox, (at) => ({ c: [1, 3][at] ?? 0 })) }),
  [A.FridayActCasino]: () => ({
    its: goals(A.FridayActCasino, 5),
    lst: Object.values(BaseVipMallList.list)
      .filter(({ act_id }) => act_id === A.FridayActCasino)
      .map(({ mall_id: a }) => ({ a, b: 1 })),
  }),
  [A.HeroSummon]: () => ({}),
  [A.NextNotice]: () => {
    const soon = App.getServerTime() + 0.7 * DAY;
    const coming = [A.CanyonExplore, A.CanyonMisson, A.ChangeProp2223, A.GreatBonus, A.GiftBox, A.FridayActArena];
    return { lst: coming.map((a, at) => ({ a, b: soon + (at > 4 ? 3 * DAY : 0), c: at })) };
  },
};

const show = (chosen: number) => eventPreview(chosen, details, { player: { level: 34, vip: 7, czFlag: true } });

/** No window shows it, so it stands alone. */
const stall = onLayers(() => {
  GlobalData.selfRoleVo.pf = 309;
  const panel = Object.assign(new FridayActFestivalPanel(null), { x: 32, y: 190, width: 576, height: 752 });
  panel.vo = new ActVo({ a: A.FridayActFestival, d: App.getServerTime() + DAY });
  panel.updateView({ aid: A.FridayActFestival, lst: items(A.FridayActFestival, () => ({ c: 0 })) }, true);
  present(LayerManager.UI_Popup, panel);
}, 'city_hou_jpg');

export const previews = {
  LevelGifts: show(A.LevelGiftPack),
  ArenaGoals: show(A.FridayActArena),
  SummonGoals: show(A.FridayActSummon),
  TreeGoals: show(A.FridayActCrystal),
  FusionGoals: show(A.FridayActCompose),
  HeroGoals: show(A.FridayActHeroTalent),
  WelcomeGifts: show(A.FridayActSummonGift),
  RareGuests: show(A.FridayActHeroCome),
  BossGoals: show(A.FridayActBossMisson),
  GiftBoxes: show(A.GiftBox),
  WishGoals: show(A.FridayActCasino),
  FestivalStall: stall,
  HeroDebut: show(A.HeroSummon),
  ComingEvents: show(A.NextNotice),
};
