import { messageWith } from '#data/messageWith';
import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { ItemRendererBase } from '#core/ComponentBase';
import { GlobalData } from '#core/GlobalData';
import { ActType } from '#data/ActType';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { PrizeParser } from '#data/PrizeParser';
import { BaseVipMallList } from '#data/tables';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import type { NovicePreferentialItemSkin } from './BootCampRowSkins';
import type { PackState } from './replies';

export interface NovicePreferentialItem extends Parts<typeof NovicePreferentialItemSkin> {}

/** A day's pack, free or for money. */
export class NovicePreferentialItem extends ItemRendererBase<PackState> {
  constructor() {
    super('NovicePreferentialItemSkin');
    this.buyBtn.addEventListener(TouchEvent.TAP, this.buyHander, this);
  }

  get vo(): PackState {
    return this.data;
  }

  protected override dataChanged(): void {
    const { buyBtn, limitTxt, vipTxt } = this;
    buyBtn.icon = limitTxt.text = '';
    const { a: id, b } = this.data;
    const left = Number(b);
    const pack = BaseVipMallList.getInfo(id);
    if (!pack) return;
    const exp = Number(pack.vip_exp_r);
    vipTxt.visible = exp > 0;
    vipTxt.text = `${BaseMessagesList.getMessage(words.vipExp302338)} +${exp}`;
    this.titleTxt.msg = Number(pack.title);
    if (BaseVipMallList.GetPriceD(id)) {
      buyBtn.skinName = 'ButtonFSkin';
      buyBtn.label = BaseVipMallList.GetPrice(id);
      limitTxt.text = messageWith(words.limit21220, left);
    } else {
      buyBtn.skinName = 'ButtonFASkin';
      buyBtn.msg = left > 0 ? words.free21023 : words.claimed21521;
      if (left > 0) buyBtn.icon = GlobalData.dian;
    }
    buyBtn.enabled = left > 0;
    this.cellC.rewards = PrizeParser.parse(pack.prizes);
  }

  private buyHander(): void {
    const { a: id, b } = this.data;
    const pack = BaseVipMallList.getInfo(id);
    if (!pack || Number(b) <= 0) return;
    if (BaseVipMallList.GetPriceD(id)) App.PurchaseManager.PayForItem(pack);
    else
      App.ControllerManager.getController('BootCampController')?.proxy.req10805(ActType.NovicePreferential, Number(id));
  }
}
defineClass('NovicePreferentialItem', NovicePreferentialItem);
