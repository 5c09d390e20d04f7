import { App } from '#core/App';
import { BaseEuiView } from '#core/BaseEuiView';
import { GlobalData } from '#core/GlobalData';
import { LangUtil } from '#core/LangUtil';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { PrizeVo } from '#data/PrizeVo';
import { ResType } from '#data/enums';
import { BaseVipList } from '#data/tables';
import type { Parts } from '#engine/parts';
import { JSUtil } from '#platform/JSUtil';
import { QudaoCons } from '#platform/QudaoCons';
import { takePrizeCell } from '#ui/rewards/prizeCells';
import type { AdsAlertSkin } from './AdsSkin';

const MOST_VIP = 3;

export interface AdsAlertView extends Parts<typeof AdsAlertSkin> {}
export class AdsAlertView extends BaseEuiView {
  override initUI(): void {
    super.initUI();
    this.skinName = 'AdsAlertSkin';
    this.win.titleMsg = 190519;
    this.win.hideClickHint();
    this.yesBtn.msg = LangUtil.M20020;
    this.noBtn.msg = LangUtil.M20021;
    this.txt.msg = 190509;
    this.onTap(this.yesBtn, this.watch);
    for (const part of [this.noBtn, this.bgImg, this.win.closeBtn]) this.onTap(part, this.leave);
  }

  override open(): void {
    super.open();
    this.skin.height = App.StageUtils.getMaxHeight();
    this.setCenter();
    this.setMaskRect(this.bgImg);
    const { vip } = GlobalData.selfRoleVo;
    this.txt0.text = LangUtil.substitute(BaseMessagesList.getMessage(190510), Math.min(vip + 1, MOST_VIP));
    const vo = new PrizeVo();
    vo.setData(ResType.Diamond, 0, Number(BaseVipList.getInfo(vip)?.ads_diamond ?? 0));
    this.prizeG.addChild(takePrizeCell(vo, 85 / 107));
    this.whileOpen.add(() => GlobalData.cacheGroupChildren(this.prizeG));
    this.playOpenViewTweenBig(this.group);
  }

  private leave(): void {
    this.playCloseViewTweenBig(this.group, () => App.ControllerManager.close('AdsController'));
  }

  private watch(): void {
    if (QudaoCons.isTest(GlobalData.quDao)) App.ActData.req15001();
    else JSUtil.adPlay();
    App.ControllerManager.close('AdsController');
  }
}
