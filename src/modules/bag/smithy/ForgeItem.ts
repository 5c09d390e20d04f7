import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { ItemRendererBase } from '#core/ComponentBase';
import { ResType } from '#data/enums';
import { readReward } from '#data/PrizeParser';
import { PrizeVo } from '#data/PrizeVo';
import type { BaseItemInfo } from '#data/tables/items';
import type { Parts } from '#engine/parts';
import type { ForgeItemSkin } from './EquipmentSkins';

/** What one piece is made of. */
export interface Recipe {
  item: BaseItemInfo;
  needed: number;
  pieces: number;
  gold: number;
}

export function recipeOf(item: BaseItemInfo): Recipe {
  const { i = {}, g = 0 } = readReward(item.compose_attr) ?? {};
  const [needed = 0, pieces = 1] = Object.entries(i as Record<string, number>).at(-1) ?? [];
  return { item, needed: Number(needed), pieces: Number(pieces), gold: Number(g) };
}
export const held = (item: number): number => App.BagData.getNumsInBag(ResType.Equipment, item);
export const possible = ({ needed, pieces }: Recipe): number => Math.floor(held(needed) / pieces);

export const gearOf = (item: number, count = 1): PrizeVo => new PrizeVo(ResType.Equipment, item, count);

export interface Forged {
  recipe: Recipe;
  isChosen: boolean;
}

export interface ForgeItem extends Parts<typeof ForgeItemSkin> {}

/** Something that can be made; a red point says that there is enough for it. */
export class ForgeItem extends ItemRendererBase<Forged> {
  constructor() {
    super('ForgeItemSkin');
  }

  protected override dataChanged(): void {
    const { recipe, isChosen } = this.data;
    const own = held(recipe.item.item_id);
    this.cellC.each = (cell) => {
      cell.showHideNumTxt(own > 0);
      cell.canSelected.visible = isChosen;
      cell.dianImg.visible = possible(recipe) > 0;
    };
    this.cellC.rewards = [gearOf(recipe.item.item_id, own)];
  }
}
defineClass('ForgeItem', ForgeItem);
