import { messageWith } from '#data/messageWith';
import { App } from '#core/App';
import { ButtonGroup } from '#core/ButtonGroup';
import { defineClass } from '#core/classes';
import { disposeRows } from '#core/ComponentBase';
import { GlobalData } from '#core/GlobalData';
import { toast } from '#core/toast';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { FunctionType } from '#data/FunctionType';
import { GameEvent } from '#data/GameEvent';
import { LangType } from '#data/LangType';
import { ViewConst } from '#data/ViewConst';
import * as words from '#data/words';
import type { Button } from '#engine/Button';
import { after, cancel } from '#engine/clock';
import { Collection } from '#engine/Collection';
import { Ease } from '#engine/ease';
import type { Node } from '#engine/Node';
import type { Parts } from '#engine/parts';
import { Tween } from '#engine/Tween';
import { whenAllowed } from '#modules/social/api';
import { JSUtil } from '#platform/JSUtil';
import { QudaoCons } from '#platform/QudaoCons';
import { say } from '#ui/alerts/say';
import { PopUp } from '#ui/PopUp';
import type { ChatController } from './ChatController';
import { type ChatItem, OtherChatItem, SelfChatItem } from './ChatItem';
import { tabs } from './ChatProxy';
import type { ChatMainSkin } from './ChatSkins';
import { ChatUtil } from './ChatUtil';
import { obey } from './commands';
import type { ChannelReply, ChatRecord } from './replies';
import { refusalToWrite, worldPause } from './sendGate';

const ROW = 117;
/** How many lines can be seen without scrolling. */
const SEEN_AT_ONCE = 4;
const KEPT = 50;
const [RESTING, GONE] = [2, -960];

const { CHAT } = FunctionType;
type Lists = Record<number, ChannelReply | undefined>;

export interface ChatMainView extends Parts<typeof ChatMainSkin> {}

/** The chat's window. It is made once for each account, and hears what is said while it is closed too. */
export class ChatMainView extends PopUp<ChatController> {
  static override readonly art = ['ChatMainSkin', 'chat'];
  protected readonly skinFile = GlobalData.isPad ? 'ChatMainPadSkin' : 'ChatMainSkin';
  override hidesTown = 'butIcons' as const;
  private channels: ButtonGroup | null = null;
  private chatList = new Collection<ChatRecord>();
  /** What others have said below the part that is read. */
  private readNum = 0;
  private is_hide_vip = 0;

  override initUI(): void {
    super.initUI();
    this.is_hide_vip = Number(GlobalData.selfRoleVo.is_hide_vip) ? 1 : 0;
    this.drawSwitches();
    App.SendEvent.dispatchEventWith(GameEvent.CHAT_ICON_SHOWHIDE, false, 0);
    this.cellList1.rowClassFor = (record) => this.getItem(record as ChatRecord);
    this.makeChannels();
    this.wire();
  }

  private makeChannels(): void {
    const channels = (this.channels = new ButtonGroup(this.channelGroup, 0));
    const isAtHome = QudaoCons.isGuoNei(GlobalData.quDao);
    channels.showButton(tabs.everybody - 1, isAtHome);
    channels.showButton(tabs.language - 1, !isAtHome);
    channels.onChoice(
      () => this.showChannel(),
      (index) => this.mayRead(index + 1),
    );
    this.cleanup.add(() => channels.dispose());
    this.cleanup.event(GameEvent.BLACKLIST_CHANGE, this.blackListChange);
  }

  private wire(): void {
    const { sendBtn, settingBtn, hideBtn0, hideBtn1, hideBtn2, hideBtn3, newMsgImg } = this;
    for (const part of [sendBtn, settingBtn, hideBtn0, hideBtn1, hideBtn2, hideBtn3])
      this.onTap(part, () => this.mbtnHandler(part));
    this.whenReady(newMsgImg, () => this.mbtnHandler(newMsgImg));
    this.onTap(this.cellList1, ({ target }) => this.onChangeItem(target as Node));
    this.cellScroller1.addEventListener('change', () => this.scrollerChangeHandler());
  }

  mbtnHandler(part: Node): void {
    if (part === this.sendBtn) this.send();
    else if (part === this.newMsgImg) this.toBottom();
    else if (part === this.settingBtn) this.hideVipGroup.visible = !this.hideVipGroup.visible;
    else if (part === this.hideBtn0 || part === this.hideBtn1) this.switchVip();
    else this.switchHeroes();
  }

  private getItem({ c }: ChatRecord): typeof SelfChatItem | typeof OtherChatItem {
    return this.isOwn(c) ? SelfChatItem : OtherChatItem;
  }
  private scrollerChangeHandler(): void {
    if (this.readNum && this.cellList1.scrollY >= this.listEnd) this.countUnread(0);
  }

  /** The chosen tab, as the cache counts them. */
  private get key(): number {
    return (this.channels?.selectIndex ?? 0) + 1;
  }
  private get lists(): Lists {
    return GlobalData.chatCacheData as Lists;
  }
  private get totalNum(): number {
    return this.chatList.length;
  }
  private get totalH(): number {
    return ROW * this.totalNum;
  }
  /** Where the list ends. */
  private get listEnd(): number {
    return Math.max(0, this.totalH - this.cellScroller1.height);
  }

  override open(): void {
    super.open();
    Tween.removeAll(this.contentGroup);
    this.contentGroup.y = RESTING;
    this.channels?.setSelectIndex(0);
    this.channels?.setBtnText(tabs.language - 1, LangType.getLangName(GlobalData.LANGUAGE));
    this.lockChannels();
    this.contentTxt.prompt = refusalToWrite() || BaseMessagesList.getMessage(words.writeAMessage190337);
    this.sendHintTxt.msg = words.thisChannelIsFor23254;
    for (const button of [this.hideBtn0, this.hideBtn1]) button.msg = words.hideVip20285;
    for (const button of [this.hideBtn2, this.hideBtn3]) button.msg = words.showHeroInfo319515;
    this.whileOpen.add(() => ChatUtil.letGo());
    // What was said while the line was down stands in the lists only.
    this.whileOpen.event(GameEvent.RECONNECT_SUCCESS, () => this.proxy.req11403(this.key));
    this.showChannel();
  }
  /** It is simply there; a tap beside it counts a moment later. */
  protected override grow(done: () => void): void {
    this.later(300, done);
  }
  protected override shrink(done: () => void): void {
    if (!GlobalData.PLAY_UI_Effect) return done();
    Tween.of(this.contentGroup).to({ y: GONE }, 150, Ease.quadIn).call(done);
  }

  /** They can still be tapped, and say why they are closed. */
  private lockChannels(): void {
    const isRefused = refusalToWrite() !== '';
    const isAlone = !(GlobalData.selfRoleVo.guild_id > 0);
    for (const [key, isLocked] of [
      [tabs.guild, isAlone],
      [tabs.everybody, isRefused],
      [tabs.language, isRefused],
    ] as const) {
      const button = this.channels?.showTarget(key - 1) as Button;
      // The group leaves buttons of this name as they are.
      button.name = isLocked ? 'gray' : '';
      button.skinState = isLocked ? 'disabled' : '';
    }
  }

  private mayRead(key: number): boolean {
    const refusal = key === tabs.everybody || key === tabs.language ? refusalToWrite() : '';
    const isAlone = key === tabs.guild && !GlobalData.selfRoleVo.guild_id;
    if (isAlone) say(words.joinAGuildFirst190283);
    else if (refusal) toast(refusal);
    return !isAlone && !refusal;
  }

  private showChannel(): void {
    const { key } = this;
    const isSystem = key === tabs.system;
    this.cellScroller1.stop();
    this.draw([]);
    this.nothing0.visible = false;
    this.channels?.showDian(key - 1, false);
    this.sendGroup.visible = !isSystem;
    this.sendHintTxt.visible = isSystem;
    this.hideVipGroup.visible = false;
    this.countUnread(0);
    const known = this.lists[key];
    if (known) this.updateChatData(known, true);
    this.proxy.req11403(key);
  }

  private isOwn(id: unknown): boolean {
    return String(id) === String(GlobalData.selfRoleVo.uid);
  }
  private isBlocked(id: unknown): boolean {
    return GlobalData.blockChatCacheData.some((one) => String(one) === String(id));
  }
  private isInLanguage({ i }: ChatRecord): boolean {
    return i === GlobalData.LANGUAGE;
  }

  /** A channel's list has come, or is drawn again. */
  updateChatData(list: ChannelReply, isForced = false): void {
    const { channel } = list;
    const key = channel === tabs.everybody && this.key === tabs.language ? tabs.language : channel;
    const chats = Object.values(list.chats ?? {});
    if (key === tabs.world) list.chats = chats.map((one) => (one && this.isBlocked(one.c) ? null : one));
    if (!isForced && this.objDiff(list, this.lists[key])) return;
    this.lists[key] = list;
    if (!this.channels || key !== this.key || !this.isOpen) return;
    const shown = Object.values(list.chats ?? {}).filter((one) => one !== null);
    this.draw(key === tabs.language ? shown.filter((one) => this.isInLanguage(one)) : shown);
  }

  private get isOpen(): boolean {
    return this.isInit() && App.ViewManager.isShow(ViewConst.ChatMainView);
  }

  private draw(records: ChatRecord[]): void {
    this.chatList = new Collection(records);
    this.cellList1.collection = this.chatList;
    this.nothing0.visible = !records.length;
    this.toBottom();
  }

  private toBottom(): void {
    this.cellScroller1.stop();
    this.stage?.layoutAll();
    this.cellList1.scrollY = this.totalNum > SEEN_AT_ONCE ? this.listEnd : 0;
    this.countUnread(0);
  }

  private countUnread(count: number): void {
    this.readNum = count;
    this.newMsgGroup.visible = count > 0;
    this.newMsgTxt.text = count ? messageWith(words.newMessages319516, count) : '';
  }

  /** Somebody has just said something. */
  addChatData(record: ChatRecord): void {
    const { key } = this;
    const channel = Number(record.a);
    const isHidden = (channel === tabs.world || channel === tabs.everybody) && this.isBlocked(record.c);
    if (!this.isOpen) return isHidden ? undefined : this.hearOutside(record);
    const isHere = channel === key || (channel === tabs.everybody && key === tabs.language);
    if (!isHere) return isHidden ? undefined : this.markTabs(record);
    const list = this.lists[key];
    if (!list || (key === tabs.language && !this.isInLanguage(record))) return;
    list.chats = [...Object.values(list.chats ?? {}), record].slice(-KEPT);
    if (!isHidden) this.append(record);
  }

  private append(record: ChatRecord): void {
    const stood = this.cellList1.scrollY >= this.listEnd - 1;
    this.chatList.add(record);
    this.nothing0.visible = false;
    if (stood || this.isOwn(record.c) || this.totalNum <= SEEN_AT_ONCE) this.toBottom();
    else this.countUnread(this.readNum + 1);
  }

  /** While the window is closed only its red points tell of it. */
  private hearOutside(record: ChatRecord): void {
    const timer = after(500, () => {
      App.FunctionData.setFuncIdStatus(CHAT, 1);
      App.SendEvent.dispatchEventWith(GameEvent.FUNC_STATE_UPDATE);
    });
    this.cleanup.add(() => cancel(timer));
    // Also the tab that was looked at last: the window opens with the first one again.
    this.markTabs(record);
  }
  private markTabs(record: ChatRecord): void {
    const channel = Number(record.a);
    this.channels?.showDian(channel - 1);
    if (channel === tabs.everybody && this.isInLanguage(record)) this.channels?.showDian(tabs.language - 1);
  }

  private blackListChange(): void {
    const world = this.lists[tabs.world];
    if (world) this.updateChatData(world, true);
  }

  private send(): void {
    const { key } = this;
    const left = ChatUtil.touchUpDownTime + worldPause() - App.getServerTime();
    if (key === tabs.world && left > 0) return say(words.catchYourBreathYou190284, left);
    const text = obey(this.contentTxt.text, { clear: () => this.clear(), close: () => this.leaveAtOnce() });
    if (text === null) return;
    const refusal = refusalToWrite();
    if (refusal) return toast(refusal);
    if (text)
      whenAllowed(text, words.someOfTheseWords414202, () => {
        this.clear();
        this.proxy.req11401(text, key);
      });
  }

  private clear(): void {
    this.contentTxt.text = '';
    JSUtil.hideBottomUIMenu();
  }

  private drawSwitches(): void {
    this.hideVipGroup.visible = false;
    this.updateVIPSet(this.is_hide_vip);
    this.hideBtn2.visible = GlobalData.isShow_hero_Info === 1;
    this.hideBtn3.visible = !this.hideBtn2.visible;
  }
  private updateVIPSet(isHidden: number): void {
    this.hideBtn0.visible = !isHidden;
    this.hideBtn1.visible = !!isHidden;
  }
  private switchVip(): void {
    this.is_hide_vip = 1 - this.is_hide_vip;
    this.drawSwitches();
    this.hideVipGroup.visible = true;
    this.proxy.req11405(this.is_hide_vip);
  }
  private switchHeroes(): void {
    const state = GlobalData.isShow_hero_Info === 1 ? 2 : 1;
    GlobalData.isShow_hero_Info = state;
    this.drawSwitches();
    this.hideVipGroup.visible = true;
    this.proxy.req10253(state);
  }

  /** A tap on somebody's portrait. */
  private onChangeItem(target: Node): void {
    const row = (this.cellList1.shownRows as ChatItem[]).find(({ txG }) => txG.contains(target));
    if (!row || this.isOwn(row.data.c) || !Number(row.data.c)) return;
    if (this.key >= tabs.everybody) return say(words.profilesStayClosedIn190465);
    App.ControllerManager.open('BaseUserInfoController', { uid: row.data.c, view: true });
  }

  override close(): void {
    super.close();
    App.SendEvent.dispatchEventWith(GameEvent.CHAT_ICON_SHOWHIDE, false, 1);
    JSUtil.hideBottomUIMenu();
    this.cellScroller1.stop();
    disposeRows(this.cellList1);
    this.cellList1.scrollY = 0;
    this.countUnread(0);
  }
}
defineClass('ChatMainView', ChatMainView);
