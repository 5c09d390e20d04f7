import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import type { Parts } from '#engine/parts';
import type { DFArenaItemSkin } from './ArenaHGSkins';
import { ArenaItem } from './ArenaItem';

export interface DFArenaItem extends Parts<typeof DFArenaItemSkin> {}

/** A player in the standings of the Trio Arena, who may be of another world. */
export class DFArenaItem extends ArenaItem {
  constructor() {
    super('DFArenaItemSkin');
  }

  protected override dataChanged(): void {
    super.dataChanged();
    this.serverTxt.text = GlobalData.getServerName(this.data.severID, GlobalData.quDao);
  }
}
defineClass('DFArenaItem', DFArenaItem);
