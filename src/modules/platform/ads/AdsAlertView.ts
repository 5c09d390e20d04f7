import { messageWith } from '#data/messageWith';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { LangUtil } from '#core/LangUtil';
import { BaseVipList } from '#data/tables';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { JSUtil } from '#platform/JSUtil';
import { QudaoCons } from '#platform/QudaoCons';
import { PopUp } from '#ui/PopUp';
import type { AdsAlertSkin } from './AdsSkin';

const MOST_VIP = 3;

export interface AdsAlertView extends Parts<typeof AdsAlertSkin> {}
export class AdsAlertView extends PopUp {
  protected readonly skinFile = 'AdsAlertSkin';
  protected override readonly isBig = true;

  override initUI(): void {
    super.initUI();
    this.win.titleMsg = words.videoGift190519;
    this.win.hideClickHint();
    this.yesBtn.msg = LangUtil.M20020;
    this.noBtn.msg = LangUtil.M20021;
    this.txt.msg = words.watchAShortVideo190509;
    this.whenReady(this.yesBtn, this.watch);
    this.whenReady(this.noBtn, () => this.leave());
  }

  override open(): void {
    super.open();
    const { vip } = GlobalData.selfRoleVo;
    this.txt0.text = messageWith(words.vipGetsMoreDiamonds190510, Math.min(vip + 1, MOST_VIP));
    this.prizeG.rewards = { d: Number(BaseVipList.getInfo(vip)?.ads_diamond ?? 0) };
  }

  private watch(): void {
    if (QudaoCons.isTest(GlobalData.quDao)) App.ActData.req15001();
    else JSUtil.adPlay();
    this.leaveAtOnce();
  }
}
