import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { ItemRendererBase } from '#core/ComponentBase';
import { GameEvent } from '#data/GameEvent';
import type { ItemTap } from '#engine/List';
import type { Parts } from '#engine/parts';
import { fillList } from '#ui/kit/fillList';
import { PopUp } from '#ui/PopUp';
import type { GuildController } from '#modules/guild/GuildController';
import { GuildConst } from '#modules/guild/api';
import type { GuildFlagItemSkin, GuildFlagSkin } from './GuildJoinSkins';

interface Choice {
  flag: number;
  isChosen: boolean;
}

interface GuildFlagItem extends Parts<typeof GuildFlagItemSkin> {}
class GuildFlagItem extends ItemRendererBase<Choice> {
  constructor() {
    super('GuildFlagItemSkin');
  }
  protected override dataChanged(): void {
    this.flagImg.source = GuildConst.getGuildFlagName(this.data.flag);
    this.selectImg.visible = this.data.isChosen;
  }
}

export interface GuildFlagView extends Parts<typeof GuildFlagSkin> {}

/** All flags that a guild may have. Whoever has opened it hears which was tapped. */
export class GuildFlagView extends PopUp<GuildController> {
  protected readonly skinFile = 'GuildFlagSkin';

  override initUI(): void {
    super.initUI();
    this.listC.addEventListener('itemTap', ({ data }: { data: ItemTap<Choice> }) => this.choose(data.item.flag));
  }

  override open([chosen]: number[] = []): void {
    super.open();
    const flags = Array.from({ length: GuildConst.MAX_FLAG_NUM }, (_, at) => at + 1);
    fillList(
      this.listC,
      GuildFlagItem,
      flags.map((flag): Choice => ({ flag, isChosen: flag === Number(chosen) })),
    );
    this.listC.scrollY = 0;
  }

  private choose(flag: number): void {
    if (!this.isReady) return;
    this.leave();
    App.SendEvent.dispatchEvent(new GameEvent(GuildConst.EVENT_FLAG_UPDATE, flag));
  }
}
defineClass('GuildFlagView', GuildFlagView);
