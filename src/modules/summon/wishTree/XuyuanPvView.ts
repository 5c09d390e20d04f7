import type { BaseRoleInfo } from '#data/tables';
import { PrizeVo } from '#data/PrizeVo';
import { ResType } from '#data/enums';
import type { Parts } from '#engine/parts';
import { PopUp } from '#ui/PopUp';
import type { XuyuanController } from './XuyuanController';
import type { XuyuanPvSkin } from './XuyuanWindowSkins';

export interface XuyuanPvView extends Parts<typeof XuyuanPvSkin> {}

/** Whom a hero may become. */
export class XuyuanPvView extends PopUp<XuyuanController> {
  protected readonly skinFile = 'XuyuanPvSkin';
  protected override readonly isBig = true;

  override open(roles: readonly BaseRoleInfo[]): void {
    super.open();
    this.cellScroller.toStart();
    this.prizeC.rewards = roles.map(({ role_id }) => {
      return new PrizeVo(ResType.Hero, role_id, 1);
    });
  }
}
