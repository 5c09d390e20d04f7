/*
 * Feeds the hall's screens with made-up replies, so that they can be looked at without a server.
 * Each preview opens the same feature with the same three replies; some then open a further view
 * on top of it. The replies have the types of the proxy, so a change of the protocol's shapes
 * shows up here when types are checked.
 */
import { App } from '#core/App';
import { BaseRoleList } from '#data/tables';
import { ViewConst } from '#data/ViewConst';
import { after } from '#engine/clock';
import { ProtocolType as P } from '#net/ProtocolType';
import { feature } from '#ui/previewData';
import './HeroCollectController';
import type { BonusLevel, CardsReply, HallReply, PointsOfTab } from './HeroCollectProxy';

const LATER = 400;
/** How many days into the game: two cards of each profession are lit, and one more may be. */
function cards({ base_profession: d }: { base_profession: number }): CardsReply | BonusLevel[] {
  // One request has two kinds of answer: a number above 5, such as the 99 in the hall's list, gets
  // the bonus levels instead of cards.
  if (d > 5) return levels();
  const roles = Object.values(BaseRoleList.getRoleList())
    .filter((row) => row.role_profession === d && row.role_quality === 5 && row.b_role_id === row.role_id)
    .map((row) => row.role_id)
    .toReversed();
  // The first two go to `a` and the third to `c`; with fewer than three roles `c` is empty.
  return { d, a: roles.slice(0, 2), c: roles.slice(2, 3) };
}
/**
 * The entry with 0 has `a` 0 and `e` 1; the sixth gets 99 for its `b`, not 6.
 */
const levels = (): BonusLevel[] =>
  [9, 12, 4, 11, 0, 14].map((d, at) => ({ a: d ? 1 : 0, b: at < 5 ? at + 1 : 99, d, e: d + 1, s: 0 }));
const hall = (a = 0): HallReply => ({
  open_x_log: 1,
  lst: [1, 2, 3, 4, 5, 99].map((one) => ({ a: one, d: one % 3 ? 1 : 0, e: [] })),
  po_sta: { a, b: '{"518":[5,6],"520":[5],"511":[6,7],"507":[5],"524":[5],"410":[4]}' },
});
/**
 * The star is the hundreds of the id: 702 gives 7, and 507 gives 5.
 */
const points = ({ ty: type }: { ty: number }): PointsOfTab => ({
  type,
  list: [702, 611, 507, 520].map((roleId) => ({ roleId, star: Math.floor(roleId / 100) })),
});

const screen = (then?: () => void, due = 0) =>
  feature('HeroCollectController', {
    replies: {
      [P.HEROBASE_HEROBASESHOW_UP]: hall(due),
      [P.HEROBASE_PROFESSIONBASESHOW_UP]: cards,
      [P.HEROBASE_HEROPOINTDETAILLOG_UP]: points,
    },
    // The bag is replaced before the screen opens, so that its counts are there when first read.
    before: () => (App.BagData.getNumsInBag = (_type, id) => (id === 37 ? 1240 : 86)),
    after: () => then && after(LATER, then),
  });
const open = (view: number, arg?: unknown) => screen(() => App.ViewManager.open(view, arg));

export const previews = {
  Collection: screen(),
  CollectionPoints: screen(undefined, 1),
  CollectionHeroes: open(ViewConst.HeroCollectTopUnlockView),
  CollectionBonus: open(ViewConst.HeroCollectSkillView),
  CollectionCards: open(ViewConst.HeroCollectProfessionView, [1]),
  CollectionMages: open(ViewConst.HeroCollectProfessionView, [4]),
  CollectionLit: open(ViewConst.HeroCollectEffectView, 520),
};
