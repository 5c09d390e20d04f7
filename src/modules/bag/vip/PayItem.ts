import { messageWith } from '#data/messageWith';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { defineClass } from '#core/classes';
import { BaseVipMallList } from '#data/tables';
import * as words from '#data/words';
import { Component } from '#engine/Component';
import type { Parts } from '#engine/parts';
import type { StoreProduct } from './products';
import type { PayItemSkin } from './VipSkins';

/** Where each pack's picture stands. */
const places: Readonly<Record<number, readonly [x: number, y: number]>> = {
  3: [94, 72],
  4: [74, 84],
  5: [79, 58],
  6: [70, 68],
  7: [78, 58],
  8: [60, 54],
};

/** "VIP EXP +60" */
export const expText = (exp: number): string => messageWith(words.vipExp23269, exp);

export interface PayItem extends Parts<typeof PayItemSkin> {}

/** A pack of diamonds in the store. */
export class PayItem extends Component {
  private product: StoreProduct | null = null;

  constructor() {
    super('PayItemSkin');
    this.giveGroup.visible = this.doubleImg.visible = false;
    this.ts_extraTxt.msg = words.bonus190332;
  }

  get vo(): StoreProduct | null {
    return this.product;
  }
  set vo(vo: StoreProduct) {
    this.product = vo;
    const place = places[vo.pf_order];
    this.icon.source = this.nameTxt.text = '';
    this.group.visible = Boolean(place);
    if (!place) return;
    const [x, y] = place;
    Object.assign(this.icon, { source: `vip_atlas_json.VIPshangdian_yuanbao${vo.pf_order}`, x, y });
    this.doubleImg.visible = vo.is_first_double === 1;
    this.giveGroup.visible = vo.extra_diamond > 0;
    if (vo.extra_diamond > 0) this.nameTxt.text = `+${vo.extra_diamond}`;
    this.aTxt.text = String(vo.total_diamond);
    this.labTxt.text = BaseMessagesList.getMessage(words.diamonds21406).trim();
    this.cTxt.text = BaseVipMallList.GetPrice(vo.mall_id);
    this.desc.text = expText(vo.vip_exp_r);
  }

  dispose(): void {
    this.parent?.removeChild(this);
  }
}
defineClass('PayItem', PayItem);
