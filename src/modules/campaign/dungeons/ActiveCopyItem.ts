import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { ItemRendererBase } from '#core/ComponentBase';
import { ActiveCopyUtil } from './ActiveCopyUtil';
import { GlobalData } from '#core/GlobalData';
import { BattleTypeCons, LineupTypeCons } from '#data/enums';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import type { ActiveCopyProxy } from './ActiveCopyProxy';
import type { ActiveCopyItemSkin } from './DungeonSkins';
import { powerFor, type Stage, SWEPT, typeOf } from './dungeons';

/** How many crests are drawn. */
const CRESTS = 9;

export interface ActiveCopyItem extends Parts<typeof ActiveCopyItemSkin> {}

/** A stage of a dungeon. */
export class ActiveCopyItem extends ItemRendererBase<Stage> {
  constructor() {
    super('ActiveCopyItemSkin');
  }

  protected override dataChanged(): void {
    const { scene_order, level_r, state, prizes } = this.data;
    this.stageImg.source = `activecopy_atlas_json.h${Math.min(CRESTS, scene_order)}`;
    const power = powerFor(this.data);
    this.combatTxt.text = power;
    this.powerImg.visible = power !== '';
    this.prizeC.rewards = prizes;
    const isOpen = GlobalData.selfRoleVo.level >= level_r;
    this.battleBtn.enabled = isOpen;
    if (isOpen) this.battleBtn.msg = state === SWEPT ? words.sweep21483 : words.challenge20042;
    else this.battleBtn.label = `Lv.${level_r}`;
  }

  /** Its button was tapped, and there is an attempt left. */
  battleHandler(proxy: ActiveCopyProxy): void {
    const { data } = this;
    if (data.state === SWEPT) {
      proxy.req13207(data.scene_id, typeOf(data));
      return;
    }
    const fight = { type: BattleTypeCons.ACTIVE_COPY, lineupType: LineupTypeCons.ACTIVE_COPY, data };
    ActiveCopyUtil.battleData = fight;
    App.ControllerManager.open('BattleLineupController2', fight);
  }
}
defineClass('ActiveCopyItem', ActiveCopyItem);
