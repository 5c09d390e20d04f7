import { App } from '#core/App';
import { inFlight } from '#core/inFlight';
import { objDiff } from '#core/objDiff';
import { GuideCons, ResType } from '#data/enums';
import { PrizeVo } from '#data/PrizeVo';
import { BaseRoleList } from '#data/tables';
import * as words from '#data/words';
import type { Summoned } from '#modules/summon/tavern/HeroSummonProxy';
import type { HeroSummonNewView } from '#modules/summon/tavern/HeroSummonNewView';
import { ProtocolType } from '#net/ProtocolType';
import { say } from '#ui/alerts/say';
import { Cards } from './Cards';
import { Entrance } from './Entrance';
import { fetchFigures } from './fetchFigures';
import { Intro } from './Intro';
import { isShowSkipped, lesserHeroes } from './lesserHeroes';
import { Again, pulls } from './pulls';
import { Steps } from './Steps';

/** How long an answer may take before the player gets the tavern back. */
const PATIENCE = 9000;
const GREAT = 5;
const isGreat = (role: number): boolean => BaseRoleList.getInfo(role)?.role_quality === GREAT;
const TAVERN_COIN = 32;
/** How many coins come along, and when they are shown. */
const coins: Record<number, [count: number, delay: number]> = {
  3: [1, 1000],
  4: [1, 1000],
  5: [1, 1000],
  6: [10, 2000],
  7: [10, 2000],
};

/** How far below other rewards they float, where no hero stands: under one card, or under ten. */
const coinsBelow = (count: number): number => (count > 1 ? 725 : 580);

/** From the tap on a summon to the last look at who came. */
export class SummonShow {
  /** A summon is under way: there can't be another one. */
  busying = false;
  /** Something plays that taps must not disturb. */
  isPlayEffect = false;
  /** What is on show. */
  heroPrizeData: Summoned | null = null;
  /** The intro is over, and the answer has come: the later of both begins the display. */
  private action1Comp = false;
  private action2Comp = false;
  /** The summon whose answer is awaited. */
  private awaited = 0;
  /** The last answer. */
  private heard: Summoned | null = null;
  /** Answers that came too late for their own show. */
  private late: Summoned[] = [];
  private saveHeros: number[] = [];
  private isAllOpen = false;
  private isFloatCoin = false;
  /** What follows the entrance of the hero who has the screen. */
  private afterEntrance: (() => void) | null = null;
  private readonly guard = new Steps();
  private readonly coinSteps = new Steps();
  private readonly steps = new Steps();
  private readonly intro: Intro;
  private readonly cards: Cards;
  private readonly entrance: Entrance;

  constructor(private readonly view: HeroSummonNewView) {
    this.intro = new Intro(view);
    this.cards = new Cards(view.heroGp);
    this.entrance = new Entrance(view);
  }

  /** Asks for a summon. False when there can't be one now. */
  startChou(ty: number): boolean {
    if (this.busying || inFlight.has(ProtocolType.HERO_SUMMONROLE_UP)) return false;
    if (Math.max(0, App.HeroData.getRoomsNum()) < (pulls[ty]?.count ?? 1)) {
      say(words.noRoomForNew21623);
      return false;
    }
    this.prepare(ty);
    if (isShowSkipped(ty)) {
      this.action1Comp = true;
      this.showStage(false);
    } else this.playIntro();
    this.rememberHeroes();
    this.view.proxy?.reqSummonRole(ty);
    this.guard.after(PATIENCE, () => this.showTimeOut());
    return true;
  }

  /** A summon of the tutorial, whose result is known. */
  startClientChou(data: Summoned): void {
    this.prepare(Number(data.ty));
    this.heroPrizeData = data;
    this.action2Comp = true;
    fetchFigures(data.roles.map(({ rid }) => Number(rid)));
    this.entrance.load();
    this.playIntro(true);
    this.guard.after(PATIENCE, () => this.showTimeOut());
  }

  private prepare(ty: number): void {
    this.clear();
    this.heroPrizeData = null;
    this.busying = true;
    this.awaited = ty;
    this.action1Comp = this.action2Comp = false;
  }

  private playIntro(isShort = false): void {
    this.isPlayEffect = true;
    this.showStage(false);
    this.intro.play(isShort, () => {
      this.action1Comp = true;
      this.tryToShow();
    });
  }

  /** Whoever was seen isn't new any more. */
  private rememberHeroes(): void {
    const { proxy } = this.view;
    if (proxy) for (const role of this.saveHeros) (proxy.iconData ??= {})[role] = 1;
    this.saveHeros = [];
  }

  /** Great heroes have the screen to themselves, and so have the first ones of a new player. */
  private hasScreen(role: number): boolean {
    return isGreat(role) || !this.view.allGuideIsEnd();
  }

  private showStage(withCards: boolean): void {
    const { showGp, heroBtnGroup, allopenBtn, heroGp, heroGpEff } = this.view;
    showGp.visible = true;
    heroBtnGroup.visible = allopenBtn.visible = false;
    heroGp.visible = heroGpEff.visible = withCards;
  }
  private hideStage(): void {
    this.showStage(false);
    this.view.showGp.visible = false;
    this.entrance.release();
  }

  /** An answer. One that nobody waits for any more is shown as soon as there is room for it: its heroes have come. */
  showChou2(data: Summoned): void {
    // It may come twice, its heroes don't. Those without an id of their own may be alike.
    if (data.roles.some(({ urid }) => urid) && objDiff(data, this.heard)) return;
    this.heard = data;
    if (this.busying && Number(data.ty) === this.awaited && !this.action2Comp) {
      this.heroPrizeData = data;
      this.action2Comp = true;
      fetchFigures(data.roles.map(({ rid }) => Number(rid)));
      if (data.roles.some(({ rid }) => this.hasScreen(rid))) this.entrance.load();
      this.tryToShow();
    } else {
      this.late.push(data);
      this.showLate();
    }
  }
  private showLate(): boolean {
    if (this.busying || this.view.showGp.visible) return false;
    const data = this.late.shift();
    if (!data) return false;
    this.heroPrizeData = data;
    // Another summon has come between.
    this.rememberHeroes();
    this.showData();
    return true;
  }
  private tryToShow(): void {
    if (this.action1Comp && this.action2Comp) this.showData();
  }

  /** No answer, or a refusal: back to the tavern. */
  showTimeOut(): void {
    if (!this.busying) return;
    this.stopWaiting();
    this.isPlayEffect = false;
    this.intro.stop();
    this.hideStage();
    this.view.isGetServerData = true;
    this.showLate();
  }
  private stopWaiting(): void {
    this.guard.stop();
    this.busying = this.action1Comp = this.action2Comp = false;
    this.awaited = 0;
  }

  private showData(): void {
    const data = this.heroPrizeData;
    if (!data) return;
    const { view } = this;
    const ty = Number(data.ty);
    this.stopWaiting();
    this.clear();
    view.proxy?.markWishes(ty);
    this.saveHeros = data.roles.map(({ rid }) => Number(rid));
    const released = lesserHeroes(data);
    if (released.length) view.proxy?.req10605(2, released.join('_'));
    this.isPlayEffect = true;
    this.showStage(true);
    view.setBtnType(pulls[ty]?.again ?? Again.Energy);
    if (App.GuideUtils.currGuideId >= GuideCons.GUIDE4) view.proxy?.reqShowSummon();
    this.showHerosList2(data, ty);
    this.showSummonCoin(ty);
  }

  private showHerosList2({ roles }: Summoned, ty: number): void {
    const { view } = this;
    this.isAllOpen = false;
    const heroes = roles.flatMap(({ rid, urid }) => {
      if (!BaseRoleList.getInfo(rid)) return [];
      const isHope = view.hasWishes && Boolean(view.proxy?.isHopeHero(rid));
      return Object.assign(new PrizeVo(ResType.Hero, rid, 1), { urid, level: 1, isHope });
    });
    this.cards.deal(heroes);
    if (heroes.length === 1) this.steps.after(250, () => this.openNext(heroes, 0));
    else if (isShowSkipped(ty)) this.steps.after(400, () => this.openRest(heroes, 0));
    else
      this.steps.after(400, () => {
        view.allopenBtn.visible = heroes.length > 1;
        this.openNext(heroes, 0);
      });
  }

  /** Card by card. A great hero has the screen before the next one turns. */
  private openNext(heroes: readonly PrizeVo[], at: number): void {
    if (at >= heroes.length) return this.end();
    if (this.isAllOpen) return this.openRest(heroes, at);
    const next = (): void => this.openNext(heroes, at + 1);
    this.cards.open(at, (_, heroId) => {
      if (this.hasScreen(heroId)) this.enter(heroId, 300, true, next);
      else next();
    });
  }

  /** All that are left at once, and then the great heroes among them, one after the other. */
  private openRest(heroes: readonly PrizeVo[], from: number): void {
    this.cards.openFrom(from);
    const great = heroes.slice(from).filter(({ quality }) => quality === GREAT);
    this.steps.after(great.length ? 800 : 400, () => this.enterAll(great.map(({ id }) => id)));
  }
  private enterAll([first, ...others]: number[]): void {
    if (first === undefined) this.end();
    else this.enter(first, 200, false, () => this.enterAll(others));
  }

  private enter(heroId: number, delay: number, marksWish: boolean, then: () => void): void {
    this.afterEntrance = then;
    this.view.allopenBtn.alpha = 0;
    this.entrance.play(heroId, delay, marksWish, () => this.skipBtnClick());
  }

  /** The hero has been seen, or the player has seen enough. */
  skipBtnClick(): void {
    const then = this.afterEntrance;
    this.afterEntrance = null;
    this.entrance.clear();
    this.view.heroGp.visible = true;
    this.view.allopenBtn.alpha = 1;
    then?.();
  }

  allopenHandler(): void {
    this.view.allopenBtn.visible = false;
    this.isAllOpen = true;
  }

  private end(): void {
    this.isPlayEffect = false;
    this.entrance.clear();
    this.view.allopenBtn.visible = false;
    this.view.heroBtnGroup.visible = true;
    this.view.moneyUpdate();
    this.view.heroesSeen();
  }

  private showSummonCoin(ty: number): void {
    const [count, delay] = coins[ty] ?? [];
    if (!count || !delay) return;
    this.isFloatCoin = true;
    this.coinSteps.after(delay, () => this.floatCoin(count));
  }
  /** Nothing floats over a great hero's entrance. */
  private floatCoin(count: number): void {
    if (this.isPlayEffect && this.saveHeros.some((role) => this.hasScreen(role))) {
      this.coinSteps.after(200, () => this.floatCoin(count));
      return;
    }
    const coin = new PrizeVo(ResType.Prop, TAVERN_COIN, count);
    const { coinC, heroBtnGroup } = this.view;
    // Short screens have less room there: it must not hide behind the buttons, which stand higher in the tutorial.
    coinC.y = Math.min(coinsBelow(count), App.StageUtils.getStage().height / 2 + 73 - Number(heroBtnGroup.bottom));
    App.AlertManger.showPrize(coin, coinC);
  }

  /** The player goes back to the tavern. */
  leave(): void {
    const ty = Number(this.heroPrizeData?.ty);
    const isAdvanced = [Again.AdvancedOnce, Again.AdvancedTen].some((group) => group === pulls[ty]?.again);
    this.clear();
    this.hideStage();
    if (isAdvanced && this.view.hasWishes) this.view.proxy?.req10649();
    if (this.isFloatCoin) App.PropImgFly.startFly(this.view.shopBtn, `prop${TAVERN_COIN}`);
    this.isFloatCoin = false;
    this.showLate();
  }

  /** Takes the cards and whoever has the screen away, with all that was still to come of them. */
  private clear(): void {
    this.steps.stop();
    this.afterEntrance = null;
    this.view.allopenBtn.alpha = 1;
    this.entrance.clear();
    this.cards.clear();
  }

  /** The tavern closes, whatever plays. */
  stop(): void {
    this.stopWaiting();
    this.isPlayEffect = false;
    this.late = [];
    this.coinSteps.stop();
    this.intro.stop();
    this.clear();
    this.hideStage();
  }
}
