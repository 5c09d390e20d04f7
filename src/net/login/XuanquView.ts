import { App } from '#core/App';
import { ButtonGroup } from '#core/ButtonGroup';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { LoadingLangUtil } from '#core/LoadingLangUtil';
import { objDiff } from '#core/objDiff';
import { CommonConfig } from '#core/CommonConfig';
import { toast } from '#core/toast';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { EventConst } from '#data/EventConst';
import { HttpConst } from '#data/HttpConst';
import { PlatformCons } from '#data/enums';
import { isOverseas } from '#data/LangType';
import * as words from '#data/words';
import { Collection } from '#engine/Collection';
import { clock } from '#engine/clock';
import type { ItemTap } from '#engine/List';
import type { Button } from '#engine/Button';
import type { Node } from '#engine/Node';
import { TouchEvent } from '#engine/touch';
import { formOf } from '#net/http';
import { ProtocolType } from '#net/ProtocolType';
import { QudaoCons } from '#platform/QudaoCons';
import { LoginDialog } from './dialogs';
import { loginWords } from './loginWords';
import { type Dist, type NetNode, PointItem, XuanquBtnItem, XuanquItem, hasRole, isInTown, says } from './serverRows';
import type { Parts } from '#engine/parts';
import type { XuanquSkin } from '#ui/login/ServerSkins';

const SERVERS = 0;
const NODES = 1;
const FEEDBACK = 2;

export interface XuanquView extends Parts<typeof XuanquSkin> {}
/** Where the player picks a server and the node that the line runs through, or writes to us. */
export class XuanquView extends LoginDialog {
  protected readonly layoutName = 'XuanquSkin';
  currIndex = SERVERS;
  login_token = '';
  typeGroupExt: ButtonGroup | null = null;
  tabGroupExt: ButtonGroup | null = null;
  objGroupIdArr: Dist[][] = [];
  pointData: NetNode[] = [];
  isInitQu = false;
  lastTime = 0;

  override initUI(): void {
    super.initUI();
    this.feedbackTxt.prompt = BaseMessagesList.getMessage(words.tellUsWhatsOn21226);
    this.sendBtn.label = BaseMessagesList.getMessage(words.send20121);
    this.quList.rowClass = XuanquItem;
    this.quList.addEventListener('itemTap', ({ data }: { data: ItemTap<Dist> }) => this.onListHandler(data));
    this.cellList1.addEventListener(TouchEvent.TAP, this.onChangeItem, this);
    this.onTap(this.sendBtn, this.sendFeedback, 1000);
  }

  override open([tab, token]: [tab: number, token: string] = [SERVERS, '']): void {
    super.open();
    this.closeTabs();
    this.currIndex = tab;
    this.login_token = token;
    const { whileOpen } = this;
    whileOpen.message(HttpConst.GET_DISTS, this.getDists);
    whileOpen.message(HttpConst.SERVER_POINT, this.getServerNode);
    whileOpen.message(ProtocolType.SETTINGS_FEEDBACK_DOWN, this.onFeedback);
    const tabs = (this.typeGroupExt = new ButtonGroup(this.typeGroup, tab));
    tabs.onChoice(() => this.showTab());
    this.placeTabs();
    this.showTab();
  }

  private placeTabs(): void {
    const { quDao } = GlobalData;
    const fixed = QudaoCons.isGuoNei(quDao) || isOverseas(quDao);
    const mini = [PlatformCons.WEI_XIN, PlatformCons.QQ, PlatformCons.MIX].includes(CommonConfig.platform as 1);
    const [servers, nodes, feedback] = this.typeGroup.children as [Button, Button, Button];
    servers.label = this.titleOf(SERVERS);
    nodes.label = this.titleOf(NODES);
    feedback.label = this.titleOf(FEEDBACK);
    // Whoever only wants to write to us gets no list whose choice nobody hears.
    servers.visible = App.MessageCenter.isHeard(EventConst.DIST_SELECT);
    nodes.visible = !fixed && !mini;
    feedback.visible = isInTown() && !mini;
    [servers, nodes, feedback].filter(({ visible }) => visible).forEach((tab, at) => (tab.x = [0, 149, 292][at] ?? 0));
  }

  private titleOf(tab: number): string {
    if (tab === SERVERS) return says(words.chooseAServer190164, LoadingLangUtil.select_server);
    return tab === NODES ? says(words.connection190435, LoadingLangUtil.transferNode) : says(words.feedback190436, '');
  }

  private showTab(): void {
    const tab = this.typeGroupExt?.selectIndex ?? SERVERS;
    [this.group0, this.group1, this.group2].forEach((group, at) => (group.visible = at === tab));
    this.titleTxt.text = this.titleOf(tab);
    if (tab === NODES) App.HttpGet.send(HttpConst.SERVER_POINT, GlobalData.GATE_WAY + GlobalData.SERVER_POINT);
    if (tab !== SERVERS || this.isInitQu) return;
    if (GlobalData.distsCache) this.updateView(GlobalData.distsCache as Dist[], true);
    const form = formOf({ login_token: this.login_token, lang: GlobalData.LANGUAGE });
    App.HttpPost.send(HttpConst.GET_DISTS, form, GlobalData.GATE_WAY + GlobalData.GET_DISTS);
  }

  private getDists(reply: { d?: Dist[] } | null): void {
    if (reply?.d) this.updateView(reply.d, !this.isInitQu);
    else toast(LoadingLangUtil.get_serverlist_err);
  }

  private updateView(dists: Dist[], forced: boolean): void {
    // How many are online changes all the time.
    const plain = (all: unknown): unknown => (all as Dist[] | undefined)?.map((one) => ({ ...one, online: 0 }));
    if (!forced && objDiff(plain(GlobalData.distsCache), plain(dists))) return;
    GlobalData.distsCache = dists;
    const groups = new Map<number, Dist[]>();
    for (const one of dists) groups.set(one.gid, [...(groups.get(one.gid) ?? []), one]);
    this.objGroupIdArr = [...groups].sort(([a], [b]) => b - a).map(([, all]) => all);
    this.tabGroupExt?.dispose();
    this.tabGroup.removeChildren();
    ['', ...this.objGroupIdArr.map(([first]) => first?.gname ?? '')].forEach((name, at) => {
      this.tabGroup.addChild(Object.assign(new XuanquBtnItem(at, name), { x: 86, y: 58 * at + 30 }));
    });
    const tabs = (this.tabGroupExt = new ButtonGroup(this.tabGroup, 0, false, true));
    tabs.onChoice((index) => this.updateQu(index));
    this.updateQu(0);
    this.isInitQu = true;
  }

  /** The player's own servers, or a group with its newest first. */
  private updateQu(tab: number): void {
    const all = (GlobalData.distsCache ?? []) as Dist[];
    const shown = tab ? this.objGroupIdArr[tab - 1]?.toReversed() : all.filter(hasRole);
    if (!shown) return;
    this.quList.collection = new Collection(shown);
    this.quList.scrollY = 0;
  }

  private onListHandler({ item, row }: ItemTap<Dist>): void {
    if (!(row as XuanquItem).isSelected) App.MessageCenter.dispatch(EventConst.DIST_SELECT, item);
    if (!isInTown()) App.ViewManager.closeView(this);
  }

  private getServerNode(reply: { d?: NetNode[] } | null): void {
    if (this.typeGroupExt?.selectIndex !== NODES) return;
    if (!reply?.d) {
      toast(loginWords(GlobalData.LANGUAGE).noLine);
      return;
    }
    this.pointData = reply.d.map((one) => ({ ...one }));
    this.cellList1.removeChildren();
    for (const one of this.pointData) this.cellList1.addChild(new PointItem(one));
  }

  private onChangeItem({ target }: TouchEvent): void {
    let at = target as Node | null;
    while (at && !(at instanceof PointItem)) at = at.parent;
    const now = clock.now();
    if (!at || now - this.lastTime < 100) return;
    this.lastTime = now;
    const row = at;
    const choose = (): void => {
      GlobalData.point_auto_id = row.data.auto_id;
      GlobalData.select_vpc = row.data.target_ip;
    };
    if (isInTown()) {
      if (row.isSelected) return;
      const change = (): void => {
        choose();
        App.chgNodeServer();
      };
      App.AlertManger.showWin('', BaseMessagesList.getMessage(words.switchToThisConnection23291), false, change);
      return;
    }
    if (!row.isSelected) choose();
    App.ViewManager.closeView(this);
  }

  private sendFeedback(): void {
    const content = this.feedbackTxt.text;
    if (content) App.Socket.send({ c: ProtocolType.SETTINGS_FEEDBACK_UP, content });
  }
  private onFeedback({ ok }: { ok?: number }, code = 0): void {
    if (code > 0 || ok !== 1) return;
    this.feedbackTxt.text = '';
    toast(BaseMessagesList.getMessage(words.sent21055));
  }

  private closeTabs(): void {
    this.typeGroupExt?.dispose();
    this.tabGroupExt?.dispose();
    this.typeGroupExt = this.tabGroupExt = null;
    this.cellList1.removeChildren();
    this.tabGroup.removeChildren();
    this.isInitQu = false;
  }

  override close(): void {
    this.closeTabs();
    super.close();
  }
}
defineClass('XuanquView', XuanquView);
