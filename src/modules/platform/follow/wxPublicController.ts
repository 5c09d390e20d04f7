import { BaseController } from '#core/BaseController';
import { CommonConfig } from '#core/CommonConfig';
import { defineClass } from '#core/classes';
import { DisplayUtils } from '#core/DisplayUtils';
import { GlobalData } from '#core/GlobalData';
import { LayerManager } from '#core/LayerManager';
import { ViewConst } from '#data/ViewConst';
import { PlatformCons } from '#data/enums';
import type { Parts } from '#engine/parts';
import { QGUtil, WXUtil } from '#platform/adapters/SdkAdapter';
import { QudaoCons } from '#platform/QudaoCons';
import { PopUp } from '#ui/PopUp';
import type { wxPublicSkin } from './wxPublicSkin';

export interface wxPublicView extends Parts<typeof wxPublicSkin> {}
/** The name of our account, to be copied into the platform's search. */
export class wxPublicView extends PopUp {
  protected readonly skinFile = 'wxPublicSkin';
  protected override readonly grows = false;
  protected override readonly shrinks = false;
  readonly str = 'Dorvan';

  override initUI(): void {
    super.initUI();
    this.titleTxt.text = '福利';
    this.nameTxt.text = this.str;
    this.whenReady(this.copyBtn0, this.copy);
  }
  private copy(): void {
    const { platform } = CommonConfig;
    if (platform === PlatformCons.WEIXIN_WEB) DisplayUtils.copyToClipBoard(this.str);
    else if (platform === PlatformCons.WEI_XIN) WXUtil.setClipboardData(this.str);
    else if (platform === PlatformCons.MIX && GlobalData.quDao === QudaoCons.H5_XIAOMI)
      QGUtil.setClipboardData(this.str);
  }
}

export class wxPublicController extends BaseController {
  static readonly NAME = 'wxPublicController';

  constructor() {
    super(wxPublicController.NAME);
    this.addView(ViewConst.wxPublicView, new wxPublicView(this, LayerManager.UI_Popup));
  }
}
defineClass('wxPublicController', wxPublicController);
