import { effects } from '#core/effects';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import type { PrizeVo } from '#data/PrizeVo';
import type { BaseRoleInfo } from '#data/tables';
import { STAR_CORE, starPrices } from './treePrices';
import { ViewConst } from '#data/ViewConst';
import * as words from '#data/words';
import { say } from '#ui/alerts/say';
import { held } from '#modules/summon/api';
import type { HeroArt, HeroPage } from './HeroPage';
import { XuyuanCell } from './XuyuanCell';
import { KNOWN } from './XuyuanDisplace';
import { ASKS, SHOWS } from './XuyuanHeroBackPvDetails';
import { LOOK } from './XuyuanProxy';
import { XuyuanUtil } from './XuyuanUtil';
import type { XuyuanView } from './XuyuanView';

const DELAY = 1000;
/** More than this many heroes are drawn smaller. */
const FEW = 2;

/** Gives a hero of 10 stars or more back for what went into him. */
export class HeroRewind implements HeroArt {
  readonly isOpen = true;
  readonly none = words.yourHeroesOfStars419800;
  readonly about = words.givesBackAHero428352;

  constructor(
    private readonly view: XuyuanView,
    private readonly page: HeroPage,
  ) {
    view.tap(view.heroBackBtn, () => this.handerHeroBack());
    view.tap(view.backPvBtn, () => this.heroBackDetails());
  }

  lists({ role_quality: stars }: BaseRoleInfo): boolean {
    return stars >= 10;
  }
  begin(): void {
    this.end();
    this.page.show(this.view.heroBackG, this.view.zhihuanDesTxt);
  }
  choose(): void {
    const { page, view } = this;
    if (page.shown) page.card('selectRole').setData(page.shown, KNOWN);
    this.end();
    page.show(view.heroBackG, view.heroBackBtn);
    view.setBtnIconCost(view.heroBackBtn, `prop${STAR_CORE}`, this.heroBackProNum);
    this.look();
  }
  private get heroBackProNum(): number {
    return starPrices[this.page.hero?.quality ?? 0]?.back ?? 0;
  }
  /** What was shown belongs to nobody else. */
  end(): void {
    XuyuanUtil.heroBackPvData = '';
    this.view.backPvBtn.visible = false;
    GlobalData.removeGroupChildren(this.view.heroG);
  }

  /** Asks what the chosen hero would give back. While another answer is awaited it waits its turn. */
  private look(): void {
    const { hero } = this.page;
    if (!hero) return;
    this.view.proxy.req10645(LOOK, hero.uid, () => {
      if (this.page.hero?.uid !== hero.uid) this.lookOnce();
    });
  }
  /** Unless the answer is there. */
  lookOnce(): void {
    if (this.page.art === this && !XuyuanUtil.heroBackPvData) this.look();
  }
  awaits(uid: string): boolean {
    return this.page.art === this && this.page.hero?.uid === uid;
  }
  heroBackPv1(heroes: readonly PrizeVo[]): void {
    const { heroG, backPvBtn } = this.view;
    GlobalData.removeGroupChildren(heroG);
    const scale = heroes.length > FEW ? 0.7 : 0.9;
    for (const { id, num } of heroes) {
      const cell = heroG.addChild(new XuyuanCell());
      cell.setData(id, num);
      cell.setScale(scale, scale);
    }
    backPvBtn.visible = true;
  }

  private heroBackDetails(): void {
    const { heroBackPvData } = XuyuanUtil;
    if (heroBackPvData) App.ViewManager.open(ViewConst.XuyuanHeroBackPvDetails, [heroBackPvData, SHOWS]);
  }
  private handerHeroBack(): void {
    const { page, view } = this;
    const { hero } = page;
    if (!hero || view.proxy.isChanging) return;
    const { heroBackPvData } = XuyuanUtil;
    if (held(STAR_CORE) < this.heroBackProNum) say(words.notEnoughStarCores23286);
    else if (!heroBackPvData) this.look();
    else if (page.isHeroFree()) {
      view.setBtnDelayclick(view.heroBackBtn, DELAY);
      App.ViewManager.open(ViewConst.XuyuanHeroBackPvDetails, [heroBackPvData, ASKS, hero.uid]);
    }
  }

  heroBackPv2(prizes: PrizeVo[], uid: string): void {
    const { page } = this;
    App.ViewManager.open(ViewConst.CommonPrizeView, [prizes]);
    const isChosen = this.awaits(uid);
    page.rows.drop(uid);
    if (!isChosen) return;
    page.flash(effects.violetBlossom, 'selectRole');
    page.leave();
  }
}
