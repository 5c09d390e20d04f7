import { effects } from '#core/effects';
import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { ObjectPool } from '#core/ObjectPool';
import { UIEffect } from '#core/UIEffect';
import { ActType } from '#data/ActType';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { EventConst } from '#data/EventConst';
import { GameEvent } from '#data/GameEvent';
import { LangType } from '#data/LangType';
import { BaseRoleList } from '#data/tables';
import * as words from '#data/words';
import type { Node } from '#engine/Node';
import type { Parts } from '#engine/parts';
import type { TouchEvent } from '#engine/touch';
import { Tween } from '#engine/Tween';
import { MainUIUtil } from '#modules/main/api';
import { TendaysLoginUtil } from './TendaysLoginUtil';
import type { RoleShow } from '#modules/main/city/RoleShow';
import { JSUtil } from '#platform/JSUtil';
import { ThinkingEvent } from '#platform/ThinkingEvent';
import { say } from '#ui/alerts/say';
import { fillList } from '#ui/kit/fillList';
import { PopUp } from '#ui/PopUp';
import { type DayRow, type DayTaken, READY, TAKEN, type TenDaysDetail } from './replies';
import type { TenDaysLoginController } from './TenDaysLoginController';
import { TenDaysLoginItem } from './TenDaysLoginItem';
import type { TenDaysLoginSkin } from './TenDaysSkins';

const DAYS = 10;
const [HERO_DAY, GIFT_DAY] = [2, 3];
/** Who waits on the second day, and who on the tenth. */
const [TOVRIC, BRISEL] = [557, 520];
const FALL = { from: -300, time: 600 };

const rowsOf = (detail: TenDaysDetail | null | undefined): DayRow[] => Object.values(detail?.lst ?? {});
const picture = (name: string): string => LangType.getLangSuffix(name, GlobalData.LANGUAGE);

export interface TenDaysLoginView extends Parts<typeof TenDaysLoginSkin> {}

/** The gifts of the first ten days, and above them the next great one. */
export class TenDaysLoginView extends PopUp<TenDaysLoginController> {
  static override readonly art = ['TenDaysLoginSkin', 'tenDaysLogin'];
  protected readonly skinFile = 'TenDaysLoginSkin';
  protected override readonly isBig = true;
  private figure: RoleShow | null = null;
  private glow: UIEffect | null = null;

  /** What is drawn; it outlives the window. */
  private get detail(): TenDaysDetail | null {
    return GlobalData.tenDaysLoginCacheData as TenDaysDetail | null;
  }

  override initUI(): void {
    super.initUI();
    this.titleImg.source = picture('tenDays_title');
    this.giftImg.source = '';
    this.whenReady(this.itemList, this.handerClick);
  }

  override open(): void {
    super.open();
    this.emptyAtClose(this.itemList);
    this.whileOpen.add(() => this.clearShow());
    // However it closes: other screens go by what is left to claim.
    this.whileOpen.add(() => this.tell());
    if (this.detail) this.showPrize(this.detail, true);
    this.keepAsking(() => this.proxy?.req10803(ActType.TenDaysLogin));
  }

  showPrize(detail: TenDaysDetail, isKept = false): void {
    if (!isKept && this.itemList.collection && this.objDiff(detail, this.detail)) return;
    GlobalData.tenDaysLoginCacheData = detail;
    TendaysLoginUtil.nextdayTime = Number(detail.t_time);
    TendaysLoginUtil.curDay = Math.min(DAYS, Number(detail.cur_day));
    fillList(this.itemList, TenDaysLoginItem, rowsOf(detail));
    this.show(this.nextDay);
  }

  /** The first day that isn't taken yet; 0 when all are. */
  private get nextDay(): number {
    return rowsOf(this.detail).findIndex(({ f }) => Number(f) < TAKEN) + 1;
  }

  private clearShow(): void {
    Tween.removeAll(this.showGroup);
    this.showGroup.y = 0;
    this.figure?.dispose();
    this.glow?.dispose();
    this.figure = this.glow = null;
  }

  /** The great gift that a day leads to. */
  private show(day: number): void {
    this.clearShow();
    const isGift = day === GIFT_DAY;
    const isFirst = day === 1 || day === HERO_DAY;
    this.giftImg.source = isGift ? 'tenDays_gift' : '';
    this.labImg.source = picture(isFirst ? 'tenDays_lab1' : isGift ? 'tenDays_lab2' : 'tenDays_lab3');
    if (isGift) {
      this.labTxt.text = BaseMessagesList.getMessage(words.day190099).replace('{rep1}', String(day));
      this.glow = this.effGroup.addChild(new UIEffect(effects.giftSun, -1));
      return;
    }
    const id = isFirst ? TOVRIC : BRISEL;
    const role = BaseRoleList.getInfo(id);
    this.labTxt.msg = role?.role_name ?? 0;
    if (!role) return;
    this.figure = ObjectPool.pop<RoleShow>('RoleShow');
    this.figure.init(id);
    Object.assign(this.figure, { x: 320, y: 350, scaleX: 0.9, scaleY: 0.9, alpha: 1, takesTouch: false });
    this.heroGroup.addChild(this.figure);
  }

  private handerClick(event: TouchEvent): void {
    const target = event.target as Node | null;
    let row = target;
    while (row && !(row instanceof TenDaysLoginItem)) row = row.parent;
    if (!row || row.isOwnTap(target)) return;
    if (row.isCanGet) this.claim(row);
    else this.show(row.numid);
  }

  private claim({ itemid, numid }: TenDaysLoginItem): void {
    const before = rowsOf(this.detail).slice(0, numid - 1);
    if (before.some(({ f }) => Number(f) === READY)) say(words.claimTheEarlierDays302476);
    else if (this.proxy?.req10805(ActType.TenDaysLogin, itemid))
      JSUtil.thinking_track(ThinkingEvent.ten_days_gift, JSON.stringify({ days: numid }));
  }

  updataView({ aiid }: DayTaken): void {
    const rows = rowsOf(this.detail);
    const at = rows.findIndex(({ a }) => Number(a) === Number(aiid));
    const row = rows[at];
    if (!row) return;
    row.f = TAKEN;
    this.itemList.collection?.replaceAt(row, at);
    if (Number(row.c) === HERO_DAY) this.welcomeTovric();
    const day = this.nextDay;
    this.show(day);
    // With nothing left, it is no longer listed, and its button in the campaign goes.
    if (!day) App.ActData.showActListReq();
    if (day !== GIFT_DAY) return;
    this.showGroup.y = FALL.from;
    Tween.of(this.showGroup).to({ y: 0 }, FALL.time);
  }

  /** Hints at his fragments have waited for him. */
  private welcomeTovric(): void {
    GlobalData.setLocalItem(`${GlobalData.selfRoleVo.uid}getTovRic`, 'true');
    App.MessageCenter.dispatch(EventConst.GOT_TOVRIC);
    MainUIUtil.req108037Day();
  }

  private tell(): void {
    const rows = rowsOf(this.detail);
    if (!rows.length) return;
    GlobalData.isHasTenDayReward = rows.some(({ f }) => Number(f) === READY);
    if (rows.filter(({ f }) => Number(f) === TAKEN).length === DAYS)
      App.SendEvent.dispatchEvent(new GameEvent(GameEvent.TEN_DAYS_ICON));
  }
}
defineClass('TenDaysLoginView', TenDaysLoginView);
