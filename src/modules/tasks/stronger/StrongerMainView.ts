import { hasLevel } from '#ui/alerts/hasLevel';
import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { ShopType } from '#data/enums';
import { FunctionType } from '#data/FunctionType';
import { BaseStrongTypesList, type Info } from '#data/tables';
import { ViewConst } from '#data/ViewConst';
import { after } from '#engine/clock';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import { MainUIUtil } from '#modules/main/api';
import { PopUp } from '#ui/PopUp';
import { StrongerItem } from './StrongerItem';
import type { StrongerMainSkin } from './StrongerSkins';

const PITCH = 113;
const MOST = 720;
const F = FunctionType;

/** Opens the feature, and what the advice means in it. */
function visit(feature: number): void {
  const { ControllerManager: features } = App;
  if (feature === F.HERODEPOSE) {
    features.open('HeroDecomposeController');
    after(300, () => features.open('CommonShopController', ShopType.Decommpose));
  } else if (feature === F.BRAVEEVENT) {
    features.open('HeroTrialController');
    after(300, () => features.open('CommonShopController', ShopType.Campaign));
  } else if (feature === F.GUILD) {
    MainUIUtil.openMainSys('GuildController');
    if (Number(GlobalData.selfRoleVo.guild_id) > 0) after(300, () => App.ViewManager.open(ViewConst.GuildBossNewView));
  } else App.FunctionData.OpenCtrlByFuncID(feature);
}

export interface StrongerMainView extends Parts<typeof StrongerMainSkin> {}

/** Where to get what makes heroes stronger. */
export class StrongerMainView extends PopUp {
  protected readonly skinFile = 'StrongerMainSkin';
  override hidesTown = 'butIcons' as const;
  private items: StrongerItem[] = [];

  override open(): void {
    super.open();
    this.updateView();
  }

  updateView(): void {
    this.clear();
    this.items = BaseStrongTypesList.sortList.map((category, at) => {
      const item = this.list.addChild(new StrongerItem(at, (advice) => this.go(advice)));
      item.setData(category);
      item.headC.addEventListener(TouchEvent.TAP, () => this.onChangeItem(item));
      return item;
    });
    this.items[GlobalData.strongerPos]?.setOpenStatus(1);
    this.showChosen();
  }
  private showChosen(): void {
    this.stage?.layoutAll();
    this.list.scrollY = Math.min(MOST, PITCH * Math.max(0, GlobalData.strongerPos));
  }

  private onChangeItem(item: StrongerItem): void {
    const isOpen = item.status === 1;
    this.closeAllCell();
    if (isOpen) return;
    item.setOpenStatus(1);
    GlobalData.strongerPos = item._index;
    this.showChosen();
  }
  closeAllCell(): void {
    for (const item of this.items) if (item.status) item.setOpenStatus(0);
  }

  private go({ func_id }: Info<'BaseStrongList'>): void {
    const needed = App.FunctionData.GetFuncOpenLevel(func_id);
    if (!hasLevel(needed)) return;
    this.leave(() => visit(func_id));
  }

  private clear(): void {
    for (const item of this.items) item.dispose();
    this.items = [];
  }
  override destroy(): void {
    GlobalData.strongerPos = -1;
    this.clear();
    super.destroy();
  }
}
defineClass('StrongerMainView', StrongerMainView);
