import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import type { WorldBossRecordItemSkin } from './DamageSkins';
import { PlaceRow } from './PlaceRow';

/** How a profile is opened: without its buttons for friends and mail. */
const TO_LOOK_AT = 2;

export interface WorldBossRecordItem extends Parts<typeof WorldBossRecordItemSkin> {}

/** Somebody's damage to the boss. A tap shows who they are. */
export class WorldBossRecordItem extends PlaceRow {
  constructor() {
    super('WorldBossRecordItemSkin');
    this.addEventListener(TouchEvent.TAP, this.look, this);
  }

  protected override dataChanged(): void {
    super.dataChanged();
    const hasScore = 'f' in this.data;
    this.ts_jftxt.visible = hasScore;
    this.scoreTxt.text = hasScore ? String(this.data.f || 0) : '';
  }

  private look(): void {
    const uid = Number(this.data?.a);
    if (uid && uid !== Number(GlobalData.selfRoleVo.uid))
      App.ControllerManager.open('BaseUserInfoController', { type: TO_LOOK_AT, uid });
  }
}
defineClass('WorldBossRecordItem', WorldBossRecordItem);
