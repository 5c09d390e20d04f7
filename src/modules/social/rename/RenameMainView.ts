import { App } from '#core/App';
import { defineClass, peerOf } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { toast } from '#core/toast';
import { EventConst } from '#data/EventConst';
import { ViewConst } from '#data/ViewConst';
import * as words from '#data/words';
import type { Button } from '#engine/Button';
import type { Label } from '#engine/Label';
import type { Parts } from '#engine/parts';
import { whenAllowed } from '#modules/social/api';
import { JSUtil } from '#platform/JSUtil';
import { QudaoCons } from '#platform/QudaoCons';
import { say } from '#ui/alerts/say';
import { PopUp } from '#ui/PopUp';
import type { RenameController } from './RenameController';
import type { RenameMainSkin } from './RenameSkins';

const PRICE = 100;
const DIAMONDS = 2;
const [SHORTEST, LONGEST] = [4, 14];

const isPaid = (): boolean => GlobalData.selfRoleVo.setNameCount > 0;

/** Names in Chinese have no spaces. */
function cleaned(name: string): string {
  const { quDao } = GlobalData;
  const isChinese = QudaoCons.isGuoNei(quDao) || QudaoCons.isGuoNeiIOS(quDao) || QudaoCons.isTest(quDao);
  return isChinese ? name.replaceAll(/[ \u3000]/g, '') : name;
}

export interface RenameMainView extends Parts<typeof RenameMainSkin> {}
/** A new name for the player: the first one is free. */
export class RenameMainView extends PopUp<RenameController> {
  static override readonly art = ['RenameMainSkin'];
  protected readonly skinFile = 'RenameMainSkin';
  protected override readonly isBig = true;
  declare renameBtn: Button & { propNeedTxt?: Label };

  override initUI(): void {
    super.initUI();
    this.renameBtn.skinName = isPaid() ? 'ButtonRenameSkin' : 'ButtonCSkin';
    this.renameBtn.msg = words.rename190203;
    const { propNeedTxt } = this.renameBtn;
    if (propNeedTxt) propNeedTxt.text = String(PRICE);
    this.nameTxt.text = GlobalData.selfRoleVo.nickname;
    this.whenReady(this.renameBtn, () => this.rename());
    // The player sees what is left of it.
    this.nameTxt.addEventListener('focusOut', () => (this.nameTxt.text = cleaned(this.nameTxt.text)));
  }
  override open(): void {
    super.open();
    this.whileOpen.message(EventConst.MAIN_RES_UPDATE, () => this.proxy.hearWithoutAnswer());
  }

  private rename(): void {
    const { diamond, nickname } = GlobalData.selfRoleVo;
    if (isPaid() && diamond < PRICE) {
      toast(App.BagData.getResOutMsg(DIAMONDS));
      return;
    }
    const name = cleaned(this.nameTxt.text);
    if (!name.replaceAll(' ', '') || name === nickname) {
      say(words.enterANewName190310);
      return;
    }
    whenAllowed(name, words.thatNameHoldsWords414103, () => {
      const length = App.StringUtils.getByteLen(name);
      if (length < SHORTEST || length > LONGEST) say(words.namesTakeToLetters190026);
      else if (this.isShow()) this.proxy.req10205(name, nickname);
    });
  }

  /** The name itself comes with the player's figures. */
  updateData(): void {
    this.leaveAtOnce();
  }

  protected override leaveAtOnce(): void {
    super.leaveAtOnce();
    // Over the settings it leads back to them.
    if (!App.ViewManager.isShow(ViewConst.SettingMainView)) peerOf('MissionUtil').reOpenAchievementView?.();
  }

  override destroy(): void {
    if (this.isInit()) JSUtil.hideBottomUIMenu();
    super.destroy();
  }
}
defineClass('RenameMainView', RenameMainView);
