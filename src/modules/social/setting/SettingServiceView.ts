import { CommonConfig } from '#core/CommonConfig';
import { defineClass } from '#core/classes';
import { DisplayUtils } from '#core/DisplayUtils';
import { GlobalData } from '#core/GlobalData';
import { settings } from '#core/settings';
import { PlatformCons } from '#data/enums';
import type { Parts } from '#engine/parts';
import { QQUtil } from '#platform/adapters/QQUtil';
import { WXUtil } from '#platform/adapters/SdkAdapter';
import { QudaoCons } from '#platform/QudaoCons';
import { PopUp } from '#ui/PopUp';
import type { SettingServiceSkin } from './ServiceSkin';

const TITLE = '联系客服';
const NOTHING = { where: '', contact: '', invitation: '' };

/** Where customers of a platform search, for whom, and what they get there. */
function serviceOf(platform: number, channel: number): typeof NOTHING {
  const { wechat = '', qq = '', qq2 = '' } = settings.service;
  if (platform === PlatformCons.WEI_XIN || platform === PlatformCons.WEIXIN_WEB)
    return { where: '微信搜索', contact: wechat, invitation: '关注公众号，领取兑换码和丰厚奖励' };
  if (platform !== PlatformCons.QQ) return NOTHING;
  if (channel === QudaoCons.QQ) return { where: 'QQ搜索', contact: qq, invitation: '联系客服，领取兑换码和丰厚奖励' };
  if (channel === QudaoCons.QQ2)
    return { where: 'QQ搜索', contact: qq2, invitation: '向游戏客服反馈意见，领取丰厚奖励' };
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
    this.titleTxt.text = TITLE;
    this.whereTxt.text = where;
    this.contactTxt.text = contact;
    this.invitationTxt.text = invitation;
    this.whenReady(this.copyBtn, () => {
      if (platform === PlatformCons.WEI_XIN) WXUtil.setClipboardData(contact);
      else if (platform === PlatformCons.QQ) QQUtil.setClipboardData(contact);
      else DisplayUtils.copyToClipBoard(contact);
    });
  }
}
defineClass('SettingServiceView', SettingServiceView);
