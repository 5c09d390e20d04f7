import { effects } from '#core/effects';
import { App } from '#core/App';
import { BaseRoleList } from '#data/tables';
import type { BaseRoleInfo } from '#data/tables';
import { SWAP_STONE, swapPrices } from './treePrices';
import { ViewConst } from '#data/ViewConst';
import * as words from '#data/words';
import { say } from '#ui/alerts/say';
import { held } from '#modules/summon/api';
import type { HeroArt, HeroPage } from './HeroPage';
import { KNOWN, UNKNOWN } from './XuyuanDisplace';
import type { PendingSwap, SavedSwap, Swapped } from './XuyuanProxy';
import type { XuyuanView } from './XuyuanView';

const DELAY = 1000;
const REVEAL = 500;

/** Turns a hero of 4 or 5 stars into another one. The player sees the new one before deciding. */
export class HeroSwap implements HeroArt {
  /** A new hero waits for the player's decision. */
  isCanSave = false;
  readonly none = words.yourHeroesOfAnd419801;
  readonly about = words.turnsAOrStar190117;

  constructor(
    private readonly view: XuyuanView,
    private readonly page: HeroPage,
  ) {
    view.tap(view.zhihuanBtn, () => this.zhihuanHandler());
    view.tap(view.saveZhihuanBtn, () => this.saveZhihuanHandler());
    view.tap(view.cancelZhihuanBtn, () => this.cancelZhihuanHandler());
    view.tap(view.allHeroBtn, () => this.showZhihuanHero());
  }

  lists({ role_quality: stars, role_element: element }: BaseRoleInfo): boolean {
    return stars in swapPrices && element < 5;
  }
  get isOpen(): boolean {
    return !this.isCanSave;
  }
  private get isHere(): boolean {
    return this.page.art === this;
  }

  /** The server knows whether a swap waits, also from another day. */
  enter(): void {
    this.page.enter(this);
    this.view.proxy.showZhihuanUp();
  }
  begin(): void {
    this.isCanSave = false;
    this.page.show(this.view.zhihuanDesTxt);
  }
  choose(): void {
    const { page } = this;
    const { shown } = page;
    if (!shown) return;
    page.card('selectRole').setData(shown, KNOWN);
    this.offer();
  }
  /** The player may turn him into somebody. */
  private offer(): void {
    const { page, view } = this;
    if (!page.shown) return;
    page.card('displaceRole').setData(page.shown, UNKNOWN, -1);
    page.show(view.zhihuanBtn, view.allHeroBtn);
    view.setBtnIconCost(view.zhihuanBtn, `prop${SWAP_STONE}`, this.getZhihuanNeedNum());
  }
  private getZhihuanNeedNum(): number {
    return swapPrices[this.page.hero?.quality ?? 0] ?? 0;
  }

  private zhihuanHandler(): void {
    const { page, view } = this;
    if (!page.hero || this.isCanSave) return;
    if (held(SWAP_STONE) < this.getZhihuanNeedNum()) say(words.notEnoughSwapStones21343);
    else if (page.isHeroFree() && view.proxy.reqZhihuan(page.hero.uid, this.asked()))
      view.setBtnDelayclick(view.zhihuanBtn, DELAY);
  }
  private saveZhihuanHandler(): void {
    this.decide('reqSaveZhihuan');
  }
  private cancelZhihuanHandler(): void {
    this.decide('reqCancelZhihuan');
  }
  private decide(how: 'reqSaveZhihuan' | 'reqCancelZhihuan'): void {
    const { page, view } = this;
    if (!page.hero || !this.isCanSave || view.proxy.isChanging) return;
    if (how === 'reqCancelZhihuan' || page.isHeroFree()) view.proxy[how](page.hero.uid, this.asked());
  }
  /** When an answer got lost, the server says how things stand. */
  private asked(): () => void {
    const before = this.isCanSave;
    return () => {
      this.page.settle();
      if (this.isHere && this.isCanSave === before) this.view.proxy.showZhihuanUp();
    };
  }

  showZhihuanDown({ a, b }: PendingSwap): void {
    if (!this.isHere) return;
    const { page } = this;
    const hero = a && b ? page.rows.find(String(a)) : undefined;
    const wasPending = this.isCanSave;
    this.isCanSave = hero !== undefined;
    if (hero && b) {
      page.take(hero);
      page.card('selectRole').setData({ heroId: hero.heroId, level: hero.level, uid: hero.uid }, KNOWN);
      this.present(b);
    } else if (wasPending) page.leave(0);
  }
  private present(role: number): void {
    const { page, view } = this;
    if (page.shown) page.card('displaceRole').setData2({ ...page.shown, heroId: role });
    page.show(view.saveZhihuanBtn, view.cancelZhihuanBtn, view.allHeroBtn);
  }
  zhihuanDown({ b }: Swapped): void {
    const { page, view } = this;
    const { hero } = page;
    if (!this.isHere || !hero) return;
    this.isCanSave = true;
    page.flash(effects.violetBlossom, 'displaceRole');
    page.show(view.saveZhihuanBtn, view.cancelZhihuanBtn, view.allHeroBtn);
    view.later(REVEAL, () => this.isHere && this.isCanSave && page.hero?.uid === hero.uid && this.present(b));
  }
  saveZhihuanDown({ urid, rid }: SavedSwap): void {
    this.page.rows.become(String(urid), rid);
    if (this.isHere) this.page.leave(0);
  }
  /** He stays, and may be turned into somebody else at once. */
  cancelZhihuanDown(): void {
    this.isCanSave = false;
    if (this.isHere) this.offer();
  }

  /** Whom he may become. */
  private showZhihuanHero(): void {
    const role = this.page.heroInfo;
    if (!role) return;
    const others = Object.values(BaseRoleList.getRoleList())
      .filter((one) => one.role_quality === role.role_quality && one.role_element === role.role_element)
      .filter((one) => one.role_id !== role.role_id)
      .sort((a, b) => a.role_id - b.role_id);
    App.ViewManager.open(ViewConst.XuyuanPvView, others);
  }
}
