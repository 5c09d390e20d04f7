/*
 * Takes a hero from one tier to the next: it shows the price, asks in a window, sends the request
 * and celebrates the answer. The values before and after are worked out when the price is shown,
 * and the confirm window reads them from there. A request that goes out leaves a Rise behind, and
 * the answer is celebrated only if it matches that Rise and the hero on the screen. Two timers run
 * meanwhile, one for the sign on the way and one for the flourish, and closing the screen cancels
 * both.
 */
import { effects } from '#core/effects';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { GoodsTypeCons } from '#data/enums';
import type { HeroVo } from '#data/HeroVo';
import { BaseRoleList, BaseRoleStepList, BaseSkillList } from '#data/tables';
import type { BaseSkillInfo } from '#data/tables/skills';
import { type BaseRoleInfo, readIds } from '#data/tables/heroes';
import * as words from '#data/words';
import { after, cancel } from '#engine/clock';
import { skillCell } from '#modules/heroes/api';
import { say } from '#ui/alerts/say';
import { whenAgreed } from '#ui/alerts/whenAgreed';
import { leaveFor, paintCost } from './costs';
import type { HeroInfoMainView } from './HeroInfoMainView';
import { raisedTo } from '#data/raisedTo';
import { type StepValues, valuesOf } from './StepColumns';
import { StepConfirm, StepDone } from './StepWindows';

const STONE = 2;
/** The server may be slow: the sign on the way goes by itself. */
const RISING = 6000;
const FLOURISH = 1500;
const FANFARE = 'common_5_mp3';

/** A tier-up on its way: by the time of the answer the screen shows the new tier. */
interface Rise {
  urid: number;
  before: StepValues;
  skill: BaseSkillInfo | undefined;
  nextSkillPos: number;
}

/** A hero at the cap of its tier rises to the next one. */
export class HeroStepUp {
  /** The place of the skill that the next tier opens: 2 to 4, or 0. */
  nextSkillPos = 0;
  private nextSkill: BaseSkillInfo | undefined;
  private rise: Rise | null = null;
  /** The result is still appearing: taps don't close it. */
  playJiejieEffect = false;
  /**
   * Both stay empty until showJiejieInfo has run for a hero.
   */
  private values: [before: StepValues, after: StepValues] = [[], []];
  private confirm: StepConfirm | null = null;
  private done: StepDone | null = null;
  private result = 0;
  private rising = 0;

  constructor(private readonly view: HeroInfoMainView) {}

  /**
   * Counted anew at each use, so a check never rests on numbers from when the window opened.
   */
  private get owned(): [stones: number, gold: number] {
    return [App.BagData.getNumsInBag(GoodsTypeCons.PROP, STONE), GlobalData.selfRoleVo.gold];
  }

  moneyUpdate(): void {
    this.view.prop2Txt.text = App.MathUtils.numberStr(this.owned[0]);
    this.color();
  }
  private color(): void {
    const { shown: hero, drugTxt, stepGoldTxt } = this.view;
    // Without a hero or a row the price counts as 0.
    const row = hero && BaseRoleStepList.getInfo(hero.quality_lv);
    const [stones, gold] = this.owned;
    paintCost(drugTxt, row?.drug_r ?? 0, stones);
    paintCost(stepGoldTxt, row?.gold_r ?? 0, gold);
  }

  /** The way to the next tier, with what it brings. */
  showJiejieInfo(show: boolean): void {
    const { view } = this;
    const { shown: hero } = view;
    view.jiejieC.visible = show && hero !== undefined;
    if (!show || !hero) {
      // Asks the field and not confirmWindow, which would build a window just to hide it.
      if (this.confirm) this.confirm.visible = false;
      this.dropSkill();
      return;
    }
    this.values = [valuesOf(hero), valuesOf(raisedTo(hero, { quality_lv: hero.quality_lv + 1 }))];
    const row = BaseRoleStepList.getInfo(hero.quality_lv);
    view.drugTxt.text = App.MathUtils.numberStr(row?.drug_r);
    view.stepGoldTxt.text = App.MathUtils.numberStr(row?.gold_r);
    this.color();
  }

  showNextOpenSkill(step: number, role: BaseRoleInfo): void {
    this.dropSkill();
    const skills = readIds(role.skill_passive)
      .slice(0, 3)
      .map((id) => (id > 0 ? BaseSkillList.getInfo(id) : undefined));
    // At step 2 this looks for a skill with the limit 3, and the last one wins if several match.
    // With no match the index is -1, skills[-1] is undefined, and the skill's place stays hidden.
    const at = skills.findLastIndex((one) => Number(one?.ability_step_limit) === step + 1);
    const { view } = this;
    const skill = (this.nextSkill = skills[at]);
    view.nextSkillC.visible = skill !== undefined;
    view.jiejieBtn.centerX = skill ? 76 : 0;
    if (!skill) return;
    // Place 1 belongs to the active skill, so the passive one at index 0 has place 2.
    this.nextSkillPos = at + 2;
    view.nextSkillCellC.addChild(skillCell(skill, step + 1, view.nextSkillCellC));
  }
  private dropSkill(): void {
    this.nextSkillPos = 0;
    this.nextSkill = undefined;
    this.view.nextSkillC.visible = false;
    GlobalData.cacheGroupChildren(this.view.nextSkillCellC);
  }

  /**
   * Built on first use and kept from then on.
   */
  private get confirmWindow(): StepConfirm {
    if (this.confirm) return this.confirm;
    const { view } = this;
    const window = (this.confirm = new StepConfirm());
    view.addChild(window);
    window.x = (view.skin.width - window.width) / 2;
    window.y = (view.skin.height - window.height) / 2;
    const hide = (): void => void (window.visible = false);
    view.onPart(window.bgImg, hide);
    view.onPart(window.closeBtn, hide);
    view.onPart(window.stepBtn, () => this.request(), 500);
    return window;
  }
  private get doneWindow(): StepDone {
    if (this.done) return this.done;
    const { view } = this;
    const window = (this.done = Object.assign(new StepDone(), { visible: false }));
    view.addChild(window);
    window.height = view.skin.height;
    view.onPart(window, () => {
      if (!this.playJiejieEffect) window.hide();
    });
    return window;
  }

  ask(): void {
    const { hero } = this.view;
    const row = hero && this.view.jiejieC.visible ? BaseRoleStepList.getInfo(hero.quality_lv) : undefined;
    if (row) this.confirmWindow.show(...this.values, [row.drug_r, row.gold_r], this.owned);
  }

  private request(): void {
    const { view } = this;
    const { hero } = view;
    // Looked up again, as the hero or the page may have changed while the window was open.
    const row = hero && view.jiejieC.visible ? BaseRoleStepList.getInfo(hero.quality_lv) : undefined;
    if (!hero || !row) return;
    const [stones, gold] = this.owned;
    if (row.drug_r > stones) {
      whenAgreed(words.youreShortOfTier100008, () => {
        GlobalData.strongerPos = 4;
        leaveFor('StrongerController');
      });
      return;
    }
    if (row.gold_r > gold) {
      say(words.notEnoughGold21074);
      return;
    }
    this.confirmWindow.visible = false;
    // Once it is celebrated, the sign goes with the flourish.
    const ended = (): void => void (this.playJiejieEffect || this.arrived());
    // If the request is refused here, no Rise is kept and the sign stays hidden.
    if (!view.proxy.qualityUpReq(hero.urid, ended)) return;
    const { nextSkill: skill, nextSkillPos } = this;
    // The skill and the old values are kept now, since drawing the new tier replaces both fields.
    this.rise = { urid: hero.urid, before: this.values[0], skill, nextSkillPos };
    view.risingImg.visible = true;
    App.SoundManager.prepareEffects(FANFARE);
    this.rising = after(RISING, () => this.arrived());
  }

  /** An answer has come, or none will. */
  arrived(): void {
    cancel(this.rising);
    this.rising = 0;
    this.view.risingImg.visible = false;
  }

  updateQualityUpView0(hero: HeroVo): void {
    const { view, rise } = this;
    // Cleared first, so a second record of the same hero isn't celebrated again.
    this.rise = null;
    if (rise?.urid !== hero.urid || view.vo?.urid !== hero.urid) {
      this.arrived();
      return;
    }
    // Only tiers up to the role's own quality light a mark. Marks are 38 wide and 40 high, so the
    // third has its middle at 19 + 38 * 2 = 95, 20.
    if (hero.quality_lv <= (BaseRoleList.getInfo(hero.role_id)?.role_quality ?? 0))
      view.flash(effects.newStar, view.qualityC, 19 + 38 * (hero.quality_lv - 1), 20);
    if (rise.nextSkillPos) view.skills.flash(rise.nextSkillPos);
    // Stays true until the result window reports that it has finished, and until then its taps are
    // ignored.
    this.playJiejieEffect = true;
    view.flash(effects.tierPillar, view.roleEffC);
    App.SoundManager.playEffect(FANFARE);
    this.result = after(FLOURISH, () => {
      this.arrived();
      this.updateQualityUpView(rise, hero);
    });
  }

  private updateQualityUpView({ before, skill }: Rise, hero: HeroVo): void {
    const window = this.doneWindow;
    this.view.addChild(window);
    window.setSkill(skill, hero.quality_lv);
    window.show(before, valuesOf(hero), () => (this.playJiejieEffect = false));
  }

  close(): void {
    // Otherwise the flourish would still open the result window after the screen has closed.
    cancel(this.result);
    this.arrived();
    this.rise = null;
    this.playJiejieEffect = false;
    if (this.confirm) this.confirm.visible = false;
    this.done?.hide();
    this.dropSkill();
  }
}
