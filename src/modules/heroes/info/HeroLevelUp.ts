import { effects } from '#core/effects';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { Hold } from '#core/Hold';
import { toast } from '#core/toast';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { EventConst } from '#data/EventConst';
import { GoodsTypeCons, GuideCons } from '#data/enums';
import { GameEvent } from '#data/GameEvent';
import type { HeroVo } from '#data/HeroVo';
import type { Key } from '#data/tables/table';
import { BaseRoleLevelList, BaseRoleStepList } from '#data/tables';
import * as words from '#data/words';
import { Button } from '#engine/Button';
import { TouchEvent } from '#engine/touch';
import { JSUtil } from '#platform/JSUtil';
import { ThinkingEvent } from '#platform/ThinkingEvent';
import { say } from '#ui/alerts/say';
import { whenAgreed } from '#ui/alerts/whenAgreed';
import { paintCost, toStronger } from './costs';
import type { HeroInfoMainView } from './HeroInfoMainView';
import { raisedTo } from '#data/raisedTo';
import { Tab } from './tabsOf';

const ESSENCE = 1;
const MAX = 'Max';
const HOLD = 150;
const milestones = new Set([100, 140, 160, 200, 300]);
/** Where the attributes stand that shine after a level-up. */
const SHINES = [
  [146, 25],
  [446, 25],
  [146, 81],
  [446, 81],
] as const;

/**
 * Levels rise on the screen at once, by a tap or while the button is held, and are paid from counts kept here. The
 * server hears of them when the player turns to something else, in one request that names the level reached.
 */
export class HeroLevelUp {
  resource_prop = 0;
  resource_gold = 0;
  currRes1 = MAX;
  currRes2 = MAX;
  /** The hero with levels that the server may not know of. */
  private risen: Pick<HeroVo, 'urid' | 'role_id' | 'level'> | null = null;
  private spirit = 0;
  private gold = 0;
  private readonly hold: Hold;
  /** The hero who was to rise before his record had come. */
  private early: Key = 0;

  constructor(private readonly view: HeroInfoMainView) {
    const { upBtn, levelC } = view;
    this.hold = new Hold(upBtn, HOLD, () => {
      if (!view.isOwned) return;
      view.isUpdateListForItem = true;
      this.tryLevelUp();
    });
    levelC.addEventListener(TouchEvent.MOVE, ({ target }: TouchEvent) => target instanceof Button || this.hold.stop());
  }

  get isTryLevelUp(): boolean {
    return this.risen !== null;
  }
  private get isGuided(): boolean {
    return App.GuideUtils.currGuideId < GuideCons.GUIDE8;
  }

  close(): void {
    this.hold.stop();
    this.early = 0;
  }
  /** While the screen is open, thirty times a second. */
  tick(): void {
    if (!this.isGuided) this.hold.tick();
  }
  tap(): void {
    const { view } = this;
    if (this.hold.hasRepeated) return;
    if (view.isOwned) {
      view.guide.levelTapped();
      view.isSwitchHero = false;
      view.guide.endHint();
      if (this.isGuided) this.guideSendLevelUp();
      else {
        this.early = view.hero ? 0 : view.vo!.urid;
        this.tryLevelUp();
        App.AlertManger.quickhideSkillTip();
      }
    }
    view.guide.endCompose();
  }

  /** What the next level costs. */
  draw(hero: HeroVo | undefined, cap: number): void {
    const row = hero && cap > hero.level ? BaseRoleLevelList.getInfo(hero.level) : undefined;
    this.spirit = row?.spirit_r ?? 0;
    this.gold = row?.gold_r ?? 0;
    this.currRes1 = row ? App.MathUtils.numberStr(row.spirit_r) : MAX;
    this.currRes2 = row ? App.MathUtils.numberStr(row.gold_r) : MAX;
    const { view } = this;
    view.spiritTxt.text = this.currRes1;
    view.levelGoldTxt.text = this.currRes2;
    view.upC.visible = row !== undefined;
    if (!row) this.hold.stop();
    this.color();
  }

  private color(): void {
    const { view } = this;
    paintCost(view.spiritTxt, this.spirit, this.resource_prop);
    paintCost(view.levelGoldTxt, this.gold, this.resource_gold);
  }
  private drawOwned(): void {
    const { view } = this;
    view.prop1Txt.text = App.MathUtils.numberStr(this.resource_prop);
    view.goldTxt.text = view.goldTxt2.text = App.MathUtils.numberStr(this.resource_gold);
  }

  moneyUpdate(): void {
    // The server's counts don't know what these levels have taken. It hears of them now, and tells anew.
    if (this.risen) return this.beginLevelUp();
    this.resource_gold = GlobalData.selfRoleVo.gold;
    this.resource_prop = App.BagData.getNumsInBag(GoodsTypeCons.PROP, ESSENCE);
    this.drawOwned();
    this.color();
  }

  tryLevelUp(): void {
    const { view } = this;
    const { hero } = view;
    if (!hero) return;
    this.risen = hero;
    const cap = BaseRoleStepList.GetLvMaxByQuality(hero.quality_lv);
    const cost = BaseRoleLevelList.getInfo(hero.level);
    if (hero.level >= cap || !cost) {
      say(words.levelCapOfThis200186);
      return;
    }
    if (cost.spirit_r > this.resource_prop) {
      this.short(App.BagData.getPropMsg(ESSENCE), words.youreShortOfHero100116, 3);
      return;
    }
    if (cost.gold_r > this.resource_gold) {
      this.short(BaseMessagesList.getMessage(words.notEnoughGold21074), words.youreShortOfGold100115, 1);
      return;
    }
    this.resource_prop -= cost.spirit_r;
    this.resource_gold -= cost.gold_r;
    // The list keeps what the server has said.
    const raised = (this.risen = raisedTo(hero, { level: hero.level + 1 }));
    view.proxy.setRoleInfo(hero.urid, raised);
    GlobalData.selfRoleVo.gold = this.resource_gold;
    App.MessageCenter.dispatch(EventConst.MAIN_GOLD_UPDATE);
    this.drawOwned();
    view.draw();
    if (raised.level >= cap) this.beginLevelUp();
    else this.levelUpBack();
  }

  /** The first shortages are only told; later ones offer a way out. */
  private short(notice: string, question: number, advice: number): void {
    this.hold.stop();
    if (GlobalData.notEnoughCount > 0) {
      GlobalData.notEnoughCount -= 1;
      toast(notice);
    } else whenAgreed(question, () => toStronger(advice));
  }

  /** Tells the server of the levels that have risen here. */
  beginLevelUp(): void {
    const { view, risen } = this;
    if (!risen) return;
    const { urid, role_id, level } = risen;
    this.risen = null;
    view.proxy.levelUpReq(urid, level);
    track(role_id, level);
    if (milestones.has(level)) {
      JSUtil.adjustEvent5603(`HeroLevel${level}`);
      JSUtil.adjustEvent20038(`HeroLevel${level}`);
    }
    view.isUpdateListForItem = true;
    App.SendEvent.dispatchEvent(new GameEvent(GameEvent.HERO_INFO_MAIN_CA));
  }

  /** A record has come that knows only of levels that were asked for before. */
  recordCame({ urid, level }: HeroVo): void {
    if (this.risen?.urid === urid && level < this.risen.level) this.beginLevelUp();
  }

  /** The record of the hero on the screen is drawn: a tap that came before it counts now, once. */
  catchUp(): void {
    const isWanted = this.early === this.view.vo?.urid;
    this.early = 0;
    if (isWanted) this.tryLevelUp();
  }

  /** In the tutorial the server raises each level. */
  guideSendLevelUp(): void {
    const { view } = this;
    if (this.spirit > App.BagData.getNumsInBag(GoodsTypeCons.PROP, ESSENCE)) {
      toast(App.BagData.getPropMsg(ESSENCE));
      return;
    }
    if (this.gold > GlobalData.selfRoleVo.gold) {
      say(words.notEnoughGold21074);
      return;
    }
    if (!view.proxy.levelUpReq(view.vo?.urid ?? 0)) return;
    view.isUpdateListForItem = true;
    const { hero } = view;
    if (hero) track(hero.role_id, hero.level + 1);
    this.levelUpBack();
  }

  levelUpBack(): void {
    const { view } = this;
    App.SoundManager.playEffect('common_3_mp3');
    view.flash(effects.levelPillar, view.roleEffC);
    if (view.tab === Tab.Level) for (const [x, y] of SHINES) view.flash(effects.rowFlash, view.attributeEffC, x, y);
  }
}

const track = (hero_id: number, hero_level: number): void =>
  JSUtil.thinking_track(ThinkingEvent.hero_levelup, JSON.stringify({ hero_id, hero_level }));
