import type { ButtonGroup } from '#core/ButtonGroup';
import { defineClass } from '#core/classes';
import { disposeRows } from '#core/ComponentBase';
import * as words from '#data/words';
import type { RowClass } from '#engine/List';
import type { Parts } from '#engine/parts';
import { fillList } from '#ui/kit/fillList';
import { makeTabs } from '#ui/makeTabs';
import { HomesteadWindow } from '#modules/homestead/api';
import type { HomesteadController } from '#modules/homestead/HomesteadController';
import type { FriendRow, FriendsReply, RobberiesReply, Robbery } from '#modules/homestead/replies';
import { showHelp } from '#ui/tips/showHelp';
import { HomesteadFriendListItem } from './HomesteadFriendListItem';
import { HomesteadStealRecordItem } from './HomesteadStealRecordItem';
import type { HomesteadVisitListSkin } from './VisitSkins';

const [FRIENDS, RECORDS] = [0, 1];

export interface HomesteadVisitListView extends Parts<typeof HomesteadVisitListSkin> {}

/** Friends to visit, and who has been here. */
export class HomesteadVisitListView extends HomesteadWindow<HomesteadController> {
  protected readonly skinFile = 'HomesteadVisitListSkin';
  private tabs!: ButtonGroup;

  override initUI(): void {
    super.initUI();
    this.tabs = makeTabs(this.tabGp, [words.friends364178, words.battleLog21101], () => this.ask());
    this.whenReady(this.helpBtn, () => showHelp(words.friendsMarkedOnThe364182));
  }

  override open(): void {
    super.open();
    this.emptyAtClose(this.list);
    this.tabs.setSelectIndex(FRIENDS);
    this.emptyGp.visible = false;
    this.keepAsking(() => this.ask());
  }

  private ask(): void {
    if (this.tabs.selectIndex === FRIENDS) this.proxy.req16825();
    else this.proxy.req16827();
  }

  /** False for an answer that comes when the other tab is open, or none. */
  private shows(tab: number): boolean {
    return this.isShow() && this.tabs.selectIndex === tab;
  }
  private fill(rowClass: RowClass, rows: readonly (FriendRow | Robbery[])[]): void {
    disposeRows(this.list);
    fillList(this.list, rowClass, rows);
    this.emptyGp.visible = false;
    this.listSco.toStart();
  }

  /** Those first who can be robbed, then whoever was here last. */
  showFriendList({ lst, robbed }: FriendsReply): void {
    this.tabs.showDian(RECORDS, robbed === 1);
    if (!this.shows(FRIENDS)) return;
    this.fill(
      HomesteadFriendListItem,
      [...lst].sort((one, other) => other.s - one.s || other.k - one.k),
    );
  }
  showStolenInfo({ lst }: RobberiesReply): void {
    this.tabs.showDian(RECORDS, false);
    if (this.shows(RECORDS)) this.fill(HomesteadStealRecordItem, lst);
  }

  /** 1: no friends, 2: no robberies. */
  showNoFriend(kind: 1 | 2): void {
    if (!this.shows(kind === 1 ? FRIENDS : RECORDS)) return;
    disposeRows(this.list);
    this.emptyGp.visible = true;
    this.emptyTxt.msg = kind === 1 ? words.noFriendsYetSay190323 : words.noRecordsYet23038;
  }
}
defineClass('HomesteadVisitListView', HomesteadVisitListView);
