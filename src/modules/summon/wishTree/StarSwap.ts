import { effects } from '#core/effects';
import type { BaseRoleInfo } from '#data/tables';
import { STAR_CORE, starPrices } from './treePrices';
import * as words from '#data/words';
import type { HeroListVO } from '#modules/battle/api';
import { JSUtil } from '#platform/JSUtil';
import { ThinkingEvent } from '#platform/ThinkingEvent';
import { say } from '#ui/alerts/say';
import type { HeroComposeCell } from '#ui/cells/HeroComposeCell';
import { held } from '#modules/summon/api';
import { GuideSlot } from './GuideSlot';
import type { HeroArt, HeroPage } from './HeroPage';
import { KNOWN, UNKNOWN } from './XuyuanDisplace';
import type { StarSwapped } from './XuyuanProxy';
import type { XuyuanView } from './XuyuanView';

const DELAY = 1000;

/** Turns a hero of 10 stars or more into one of another line, who has as many. */
export class StarSwap implements HeroArt {
  readonly slot: GuideSlot;
  readonly isOpen = true;
  readonly none = words.yourHeroesOfStars419800;
  readonly about = words.turnsAHeroOf428351;

  constructor(
    private readonly view: XuyuanView,
    private readonly page: HeroPage,
  ) {
    this.slot = new GuideSlot(view.selectG.getChildAt(0) as HeroComposeCell, () => this.showTarget());
    view.tap(view.selectG, () => !view.proxy.isChanging && this.slot.onComposeItem());
    view.tap(view.exchangeBtn, () => this.handerExchangeTen());
  }

  lists({ role_quality: stars }: BaseRoleInfo): boolean {
    return stars >= 10;
  }
  begin(): void {
    this.end();
    this.page.show(this.view.zhihuanDesTxt);
  }
  end(): void {
    this.slot.findHero(null);
  }
  choose(hero: HeroListVO): void {
    const { page, view } = this;
    if (page.shown) page.card('selectRole').setData(page.shown, KNOWN);
    this.slot.findHero(hero);
    this.showTarget();
    page.show(view.exchangeBtn, view.selectG);
    view.setBtnIconCost(view.exchangeBtn, `prop${STAR_CORE}`, this.spendNum);
  }
  private get spendNum(): number {
    return starPrices[this.page.hero?.quality ?? 0]?.change ?? 0;
  }
  private showTarget(): void {
    const { page, slot } = this;
    if (!page.shown) return;
    const card = page.card('displaceRole');
    if (slot.target) card.setData2({ ...page.shown, heroId: slot.target });
    else card.setData(page.shown, UNKNOWN, -1);
  }
  refresh(): void {
    // While an answer is awaited they stay as they were.
    if (this.page.hero && !this.view.proxy.isChanging) this.slot.dropLost();
  }

  private handerExchangeTen(): void {
    const { page, slot, view } = this;
    const { hero } = page;
    if (!hero || view.proxy.isChanging) return;
    if (held(STAR_CORE) < this.spendNum) {
      say(words.notEnoughStarCores23286);
      return;
    }
    slot.dropLost();
    if (!slot.isFull) say(words.chooseEnoughHeroesFor23042);
    else if (page.isHeroFree() && view.proxy.req15615(hero.uid, slot.heroStr, page.settle))
      view.setBtnDelayclick(view.exchangeBtn, DELAY);
  }

  finishedHander({ ur }: StarSwapped): void {
    const { page } = this;
    const before = page.rows.find(String(ur.a));
    const report = { hero_id_before: before?.heroId, hero_level_before: before?.level, hero_id_after: ur.b };
    page.rows.become(String(ur.a), ur.b);
    if (page.art === this) {
      page.flash(effects.violetBlossom, 'displaceRole');
      page.leave();
    }
    if (before) JSUtil.thinking_track(ThinkingEvent.tenstar_exchange, JSON.stringify(report));
  }
}
