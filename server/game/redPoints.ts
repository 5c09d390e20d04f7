import { FunctionType } from '#data/FunctionType';
import { BaseItemList } from '#data/tables';
import { readPrice } from './costs';
import { chestDue, quickIdleFree } from './features/campaign';
import { dungeonOpen } from './features/dungeons';
import { hallDue } from './features/hall';
import { goalReached } from './features/login';
import { goldFree } from './features/presents';
import { marketNew } from './features/shops';
import { summonFree } from './features/summons';
import { towerDue } from './features/tower';
import type { Player } from './Player';

function canForge({ data }: Player): boolean {
  return Object.values(BaseItemList.list).some((row) => {
    if (!row.is_compose) return false;
    const { g = 0, i = {} } = readPrice(row.compose_attr);
    return data.gold >= g && Object.entries(i).every(([item, count]) => (data.bag.i[Number(item)] ?? 0) >= count);
  });
}

/** Features that want attention, and when. */
const points: Record<number, (player: Player) => boolean> = {
  [FunctionType.GOLDPOINTING]: goldFree,
  [FunctionType.TAVERN]: summonFree,
  [FunctionType.MARKET]: marketNew,
  [FunctionType.WEAPON]: canForge,
  [FunctionType.EVENTRAID]: dungeonOpen,
  [FunctionType.TOWER]: towerDue,
  [FunctionType.QUICKHOOK]: quickIdleFree,
  [FunctionType.BATTLE_GIFT]: chestDue,
  [FunctionType.VALHALLA]: hallDue,
  [FunctionType.OPENSERVICE]: goalReached,
};

/** The points that differ from what the client was told last. */
export class RedPoints {
  private readonly told = new Map<number, boolean>();

  news(player: Player): { a: number; b: number }[] {
    return Object.entries(points).flatMap(([feature, isDue]) => {
      const id = Number(feature);
      const due = isDue(player);
      if (this.told.get(id) === due) return [];
      this.told.set(id, due);
      return [{ a: id, b: Number(due) }];
    });
  }
}
