import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { ObjectPool } from '#core/ObjectPool';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { ResType } from '#data/enums';
import { PrizeParser } from '#data/PrizeParser';
import { BaseRoleList } from '#data/tables';
import { ViewConst } from '#data/ViewConst';
import type { Parts } from '#engine/parts';
import type { BaseActSingleVo } from '#modules/activity/records';
import type { RoleShow } from '#modules/main/city/RoleShow';
import { EventRow } from './EventRow';
import type { ActBaseItem5Skin } from './MorePanelSkins';

const GUARD = 301;
const [OPEN, DONE] = [0, 2];
const HALF = 0.5;

export interface ActBaseItem5 extends Parts<typeof ActBaseItem5Skin> {}

/** A notice for a hero who is wanted: others are handed in for him. */
export class ActBaseItem5 extends EventRow {
  private figure: RoleShow | null = null;

  constructor() {
    super('ActBaseItem5Skin');
    this.getBtn.visible = this.doneBtn.visible = this.markImg.visible = false;
    this.listen(this.getBtn, GUARD, () => {
      if (this.vo?.mState === OPEN) App.ViewManager.open(ViewConst.ActShelterOperView, this.vo);
    });
  }

  protected draw({ mState: state, mSqlInfo: info }: BaseActSingleVo): void {
    this.bg.source = String(info.act_item_name);
    this.getBtn.visible = state === OPEN;
    this.doneBtn.visible = state === DONE;
    this.markImg.visible = true;
    this.markImg.source = state === DONE ? 'act_task_comp' : 'act_task';
    const wanted = PrizeParser.parse(info.act_item_prizes).findLast(({ type }) => type === ResType.Fragment);
    this.drawFigure(Number(wanted?.id ?? 0));
  }
  private drawFigure(role: number): void {
    const hero = BaseRoleList.getInfo(role);
    this.titleTxt.text = hero ? BaseMessagesList.getMessage(hero.role_name) : '';
    if (!hero) return;
    if (!this.figure) {
      this.figure = ObjectPool.pop<RoleShow>('RoleShow');
      Object.assign(this.figure, { scaleX: HALF, scaleY: HALF, takesTouch: false });
      this.rolePos.addChild(this.figure);
    }
    this.figure.init(role);
  }

  override dispose(): void {
    if (this.figure) this.rolePos.removeChild(this.figure);
    this.figure = ObjectPool.giveBack(this.figure);
    super.dispose();
  }
}
defineClass('ActBaseItem5', ActBaseItem5);
