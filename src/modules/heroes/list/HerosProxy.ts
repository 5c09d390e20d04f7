import type { BaseController } from '#core/BaseController';
import { BaseProxy } from '#core/BaseProxy';
import type { PrizeVo } from '#data/PrizeVo';
import { BaseRoleSkinList } from '#data/tables';
import type { Key } from '#data/tables/table';
import { ProtocolType } from '#net/ProtocolType';
import { type MetHeroes, metHeroes } from './heroBook';

/** What each order goes by, the highest first. */
const orders: Readonly<Record<number, readonly ('quality' | 'combat' | 'level' | 'id')[]>> = {
  0: ['quality', 'combat', 'id'],
  1: ['level', 'quality', 'id'],
  2: ['quality', 'level', 'id'],
  3: ['combat', 'level', 'quality', 'id'],
};

export class HerosProxy extends BaseProxy {
  /** All heroes whom the player has ever had, by their role; nothing before the answer. */
  iconData: MetHeroes | undefined;

  constructor(controller: BaseController) {
    super(controller);
    this.granted(ProtocolType.USER_GETAVATARS_DOWN, this.back10226);
    this.cleanup.add(() => (this.iconData = undefined));
  }

  /** Buys room for heroes. The larger limit comes with the player's record. */
  req10623(): void {
    this.sendOnce({ c: ProtocolType.HERO_BUYHCLIMIT_UP });
  }
  req10225(): void {
    this.sendSocketMsg({ c: ProtocolType.USER_GETAVATARS_UP });
  }

  back10226(avatars: { a: Key }[] | null): void {
    if (avatars) this.iconData = metHeroes(avatars);
  }

  heroSort(heroes: PrizeVo[], type: number): PrizeVo[] {
    const keys = orders[type];
    if (!keys) return [];
    return heroes.sort((a, b) => {
      for (const key of keys) if (a[key] !== b[key]) return b[key] - a[key];
      return 0;
    });
  }

  skinSort<T extends { skin_id: number }>(skins: T[]): T[] {
    const order = ({ skin_id }: T): number => Number(BaseRoleSkinList.GetInfo(skin_id)?.skin_order) || 0;
    return skins.sort((a, b) => order(b) - order(a));
  }
}
