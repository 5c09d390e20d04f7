import { messageWith } from '#data/messageWith';
import { App } from '#core/App';
import type { ButtonGroup } from '#core/ButtonGroup';
import { defineClass } from '#core/classes';
import { CommonConfig } from '#core/CommonConfig';
import { DisplayUtils } from '#core/DisplayUtils';
import { GlobalData } from '#core/GlobalData';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { PlatformCons } from '#data/enums';
import * as words from '#data/words';
import { Collection } from '#engine/Collection';
import type { RowClass } from '#engine/List';
import type { Parts } from '#engine/parts';
import { InvitationPeopleVO } from './InvitationPeopleVO';
import { QQUtil } from '#platform/adapters/QQUtil';
import { WXUtil } from '#platform/adapters/SdkAdapter';
import { WXWebUtil } from '#platform/adapters/webSdk';
import { say } from '#ui/alerts/say';
import { Portrait } from '#ui/cells/Portrait';
import { fillList } from '#ui/kit/fillList';
import { makeTabs } from '#ui/makeTabs';
import { PopUp } from '#ui/PopUp';
import { showHelp } from '#ui/tips/showHelp';
import type { InvitationController } from './InvitationController';
import { InvitationPeopleItem } from './InvitationPeopleItem';
import { InvitationPrizeItem } from './InvitationPrizeItem';
import type { InvitationMainSkin } from './InvitationSkins';
import { inOrder } from './prizeStates';
import { LAST_LEVEL, type Guest, type Inviter, type PrizeState } from './replies';
import { showPerson } from './showPerson';

const { WEI_XIN, QQ, WEIXIN_WEB, MIX } = PlatformCons;
const GIFTS = 2;
/** The red envelope for whoever shares. */
const SHARED = 1;

export interface InvitationMainView extends Parts<typeof InvitationMainSkin> {}

/** The player's own code and who came by it, the rewards for it, and the code of whoever has invited the player. */
export class InvitationMainView extends PopUp<InvitationController> {
  static override readonly art = ['wechat_share_json'];
  protected readonly skinFile = 'InvitationMainSkin';
  protected override readonly isBig = true;
  inviteCode = '';
  categoryGroupExt!: ButtonGroup;
  /** What the list shows: guests or rewards. */
  invitationListAC = new Collection<unknown>();
  private portrait!: Portrait;

  override initUI(): void {
    super.initUI();
    this.portrait = new Portrait(this.headC, 0.79);
    this.cleanup.add(() => {
      this.portrait.clear();
      this.categoryGroupExt.dispose();
    });
    this.overTxt.msg = words.codesCanBeEntered418213;
    const titles = [words.myFriends418210, words.myRewards418211, words.welcomeGifts418212];
    this.categoryGroupExt = makeTabs(this.tabGroup, titles, (tab) => this.ask(tab));
    this.whenReady(this.shareBtn, this.share);
    this.whenReady(this.copyBtn, () => DisplayUtils.copyToClipBoard(this.inviteCode));
    this.whenReady(this.okBtn, this.enterCode);
    this.whenReady(this.inputTxt, () => (this.inputTxt.text = ''));
    this.whenReady(this.helpBtn, () => showHelp(words.everyAdventurerHasAn367035));
  }

  override open(): void {
    super.open();
    this.emptyAtClose(this.invitationList, this.invitationList0);
    // The kits of these platforms share the code by themselves.
    this.copyBtn.visible = ![WEI_XIN, QQ, MIX].includes(CommonConfig.platform as never);
    this.inputTxt.text = '';
    const isNew = GlobalData.selfRoleVo.level <= LAST_LEVEL;
    this.okBtn.visible = this.inputTxt.takesTouch = isNew;
    this.overTxt.visible = !isNew;
    this.usedImg.visible = this.beInvitationGp.visible = false;
    this.keepAsking(() => this.ask(this.categoryGroupExt.selectIndex));
  }

  private ask(tab: number): void {
    this.listSco.scrollY = 0;
    const { proxy } = this;
    if (tab === 0) proxy.req19001();
    else if (tab === 1) proxy.req19003();
    else proxy.req19005();
  }

  showMyInviteCode(code: string): void {
    this.inviteCode = code;
    this.codeTxt.text = `${BaseMessagesList.getMessage(words.myCode418218)}${code}`;
  }

  showMyInvitePeople(guests: Guest[]): void {
    const people = Object.values(guests).map((guest) => new InvitationPeopleVO().copyData(guest as InvitationPeopleVO));
    this.countTxt.text = messageWith(words.invited418219, people.length);
    this.fill(InvitationPeopleItem, people);
    this.nothing.visible = !people.length;
  }
  private fill(rowClass: RowClass, records: unknown[]): void {
    this.showList(true);
    // Rows of one kind can't draw the records of the other.
    this.invitationList.collection = null;
    this.invitationList.rowClass = rowClass;
    this.invitationListAC = new Collection(records);
    this.invitationList.collection = this.invitationListAC;
  }
  private showList(isShown: boolean): void {
    this.listGp.visible = isShown;
    this.beInvitationGp.visible = !isShown;
    this.nothing.visible = false;
  }

  showInvitationPrize(states: PrizeState[]): void {
    this.fill(InvitationPrizeItem, inOrder(states));
  }

  /** The player was invited: by whom, and what they have of it. */
  hasMasterHandle(states: PrizeState[], inviter: Inviter): void {
    this.showList(false);
    this.showMasterInfo(inviter);
    fillList(this.invitationList0, InvitationPrizeItem, inOrder(states));
  }
  showMasterInfo(inviter: Inviter): void {
    showPerson(this, this.portrait, inviter);
    this.lock(inviter.invite_code);
  }
  private lock(code: string): void {
    this.usedImg.visible = true;
    this.okBtn.visible = this.overTxt.visible = this.inputTxt.takesTouch = false;
    this.inputTxt.text = code;
    this.inputTitleTxt.msg = words.codeEntered418220;
  }

  /** A code was accepted. */
  updateFunc2Gp(code: string): void {
    say(words.invitationAccepted418221);
    this.lock(code);
  }
  alreadyBeInvited(): void {
    this.categoryGroupExt.showButton(GIFTS);
    say(words.invitationAccepted418221);
  }

  /** Whoever has come by a friend's link accepts it at once. */
  showBeInvited(isInvited: boolean): void {
    this.categoryGroupExt.showButton(GIFTS, isInvited);
    const key = App.inviteCode?.key;
    if (!isInvited && key && GlobalData.selfRoleVo.level <= LAST_LEVEL) this.proxy.req19009(key);
  }

  private enterCode(): void {
    const code = this.inputTxt.text;
    if (!code) return;
    if (code === this.inviteCode) say(words.youCantInviteYourself418222);
    else this.proxy.req19009(code);
  }

  private share(): void {
    const shared = (): void => this.showRedEnvelop();
    const { platform } = CommonConfig;
    if (platform === WEI_XIN) {
      WXUtil.goShare(this.inviteCode, shared);
      this.showRedEnvelop();
    } else if (platform === QQ) QQUtil.shareAppMessage(this.inviteCode, shared);
    else if (platform === WEIXIN_WEB) WXWebUtil.share(this.inviteCode, shared);
    else say(words.sharingDoesntWorkOn418223);
  }
  showRedEnvelop(): void {
    App.ControllerManager.getController('MainController')?.mainProxy.req19011(SHARED);
  }
}
defineClass('InvitationMainView', InvitationMainView);
