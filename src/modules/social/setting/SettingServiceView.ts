import { CommonConfig } from '#core/CommonConfig';
import { defineClass } from '#core/classes';
import { DisplayUtils } from '#core/DisplayUtils';
import { GlobalData } from '#core/GlobalData';
import { settings } from '#core/settings';
import { PlatformCons } from '#data/enums';
import * as words from '#data/words';
import type { Parts } from '#engine/parts';
import { QQUtil } from '#platform/adapters/QQUtil';
import { WXUtil } from '#platform/adapters/SdkAdapter';
import { QudaoCons } from '#platform/QudaoCons';
import { PopUp } from '#ui/PopUp';
import type { SettingServiceSkin } from './ServiceSkin';

const NOTHING = { where: 0, contact: '', invitation: 0 };

/** Where customers of a platform search, for whom, and what they get there. */
function serviceOf(platform: number, channel: number): typeof NOTHING {
  const { wechat = '', qq = '', qq2 = '' } = settings.service;
  if (platform === PlatformCons.WEI_XIN || platform === PlatformCons.WEIXIN_WEB)
    return { where: words.searchWechatFor414105, contact: wechat, invitation: words.followThisAccountFor414107 };
  if (platform !== PlatformCons.QQ) return NOTHING;
  if (channel === QudaoCons.QQ)
    return { where: words.searchQqFor414106, contact: qq, invitation: words.writeToUsFor414108 };
  if (channel === QudaoCons.QQ2)
    return { where: words.searchQqFor414106, contact: qq2, invitation: words.tellUsWhatYou414109 };
  return NOTHING;
}

export interface SettingServiceView extends Parts<typeof SettingServiceSkin> {}
/** How players of the mini games reach us: by an account of ours on their platform. */
export class SettingServiceView extends PopUp {
  protected readonly skinFile = 'SettingServiceSkin';

  override initUI(): void {
    super.initUI();
    const { platform } = CommonConfig;
    const { where, contact, invitation } = serviceOf(platform, GlobalData.quDao);
    this.whereTxt.msg = where;
    this.contactTxt.text = contact;
    this.invitationTxt.msg = invitation;
    this.whenReady(this.copyBtn, () => {
      if (platform === PlatformCons.WEI_XIN) WXUtil.setClipboardData(contact);
      else if (platform === PlatformCons.QQ) QQUtil.setClipboardData(contact);
      else DisplayUtils.copyToClipBoard(contact);
    });
  }
}
defineClass('SettingServiceView', SettingServiceView);
