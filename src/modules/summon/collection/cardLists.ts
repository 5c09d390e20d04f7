import { App } from '#core/App';
import { ResType } from '#data/enums';
import { PrizeVo } from '#data/PrizeVo';
import { type BaseRoleInfo, BaseRoleList, BaseRoleStepList } from '#data/tables/heroes';
import type { CardsReply } from './HeroCollectProxy';
import { HeroCollectCellVo } from './records';

export const CardState = { Unknown: 0, Due: 1, Lit: 2 } as const;
/** With how many stars heroes are found who have a card. */
export type Stars = 4 | 5;

function cardOf({ role_id, role_quality, initial_combat }: BaseRoleInfo): HeroCollectCellVo {
  const hero = new PrizeVo(ResType.Hero, role_id, 1);
  hero.level = BaseRoleStepList.GetLvMaxByQuality(role_quality);
  hero.combat = App.HeroData.getHeroBaseInfo(role_id, 10, hero.level).combat + Math.max(0, initial_combat);
  return new HeroCollectCellVo(hero);
}

const strongestFirst = ({ mPrizeVo: a }: HeroCollectCellVo, { mPrizeVo: b }: HeroCollectCellVo): number =>
  b.quality - a.quality || b.combat - a.combat || b.id - a.id;

/** The cards of all heroes who are born with this many stars, by profession. */
export function cardLists(stars: Stars): Record<number, HeroCollectCellVo[]> {
  const lists: Record<number, HeroCollectCellVo[]> = { 1: [], 2: [], 3: [], 4: [], 5: [] };
  for (const role of Object.values(BaseRoleList.getRoleList())) {
    const found = BaseRoleList.getInfo(role.b_role_id);
    if (role.role_quality === stars && found?.role_quality === stars) lists[role.role_profession]?.push(cardOf(role));
  }
  for (const list of Object.values(lists)) list.sort(strongestFirst);
  return lists;
}

/** Heroes who may be lit come before those who are. */
export function stateOf(role: number, { a = [], c = [] }: CardsReply): number {
  if (c.some((one) => Number(one) === role)) return CardState.Due;
  return a.some((one) => Number(one) === role) ? CardState.Lit : CardState.Unknown;
}
