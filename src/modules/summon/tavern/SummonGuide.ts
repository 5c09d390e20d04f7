import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { GuideCons } from '#data/enums';
import { EventConst } from '#data/EventConst';
import type { Node } from '#engine/Node';
import type { HeroSummonNewView } from './HeroSummonNewView';
import { fetchFigures } from './show/fetchFigures';
import { Steps } from './show/Steps';

/** The hand alone, with a word beside it, and the guide's words until the next tap. */
const [HAND, BUBBLE, BOX] = [0, 1, 2];
const { GUIDE2, GUIDE3, GUIDE4, GUIDE12, GUIDE13 } = GuideCons;
/** In between, the player has been told which button to tap. */
const [NORMAL_PULL, ADVANCED_PULL] = [GUIDE2 + 2, GUIDE3 + 1];
/** Who answers the first two summons. */
const firstHeroes: Record<number, number> = { 1: 319, 3: 487 };
const ASK_AGAIN = 3000;

/** A new player's first two summons, for which nobody asks the server, and a later real one under guidance. */
export class SummonGuide {
  private readonly steps = new Steps();
  /** The whole visit does without the server. */
  private isAlone = false;
  private isBegun = false;

  constructor(private readonly view: HeroSummonNewView) {}

  private get step(): number {
    return App.GuideUtils.currGuideId;
  }
  private set step(step: number) {
    App.GuideUtils.currGuideId = step;
  }
  private point(target: Node, mode: number): void {
    App.GuideUtils.show(null, null, target, mode);
  }
  private tell(then: () => void): void {
    App.GuideUtils.show(then, this, null, BOX);
  }

  /** True when it takes the opening over. */
  open(): boolean {
    const { view } = this;
    this.isAlone = this.step === GUIDE2 || this.step === GUIDE3;
    if (!view.allGuideIsEnd()) view.heroBtnGroup.bottom = 200;
    if (!this.isAlone) return false;
    // Known beforehand, so that they are there when their cards turn, on a slow line too.
    fetchFigures(Object.values(firstHeroes));
    for (const part of [view.daoLLb, view.daoHLb, view.zhaoLBtn, view.zhaoHBtn]) part.visible = false;
    const { numLLb, numHLb, numFLb, numLLb0, numHLb0, numFLb0 } = view;
    for (const count of [numLLb, numHLb, numFLb, numLLb0, numHLb0, numFLb0]) count.text = 'x0';
    this.begin();
    return true;
  }

  /** The panels have arrived: asks until the server answers. */
  arrived(): void {
    if (this.view.allGuideIsEnd()) return;
    GlobalData.guideSetTimeout();
    this.ask();
  }
  private ask(): void {
    if (this.view.isGetServerData) return;
    this.view.proxy?.reqShowSummon();
    this.steps.after(ASK_AGAIN, () => this.ask());
  }

  /** The screen is ready for its step. */
  begin(): void {
    if (this.isBegun) return;
    this.isBegun = true;
    const { view } = this;
    if (![GUIDE2, GUIDE3, GUIDE12].some((step) => step === this.step)) return;
    App.GuideUtils.forbidTouch();
    if (this.step === GUIDE12) {
      this.point(view.zhaoHBtn.visible ? view.zhaoHBtn : view.zhaoHBtnFree, BUBBLE);
      return;
    }
    view.zhaoLBtnFree.visible = this.step === GUIDE2;
    view.zhaoLBtn.visible = this.step === GUIDE3;
    view.zhaoHBtnFree.visible = true;
    this.steps.after(500, () => (this.step === GUIDE2 ? this.tellOfNormal() : this.pointAtAdvanced()));
  }
  private tellOfNormal(): void {
    this.step = GUIDE2 + 1;
    this.tell(() => {
      this.step = NORMAL_PULL;
      this.point(this.view.zhaoLBtnFree, BUBBLE);
    });
  }
  private pointAtAdvanced(): void {
    this.step = ADVANCED_PULL;
    this.point(this.view.zhaoHBtnFree, BUBBLE);
  }

  /** Without the server only a few buttons mean anything. */
  allows(button: Node): boolean {
    const { zhaoLBtnFree, zhaoHBtnFree, showOkBtn } = this.view;
    return !this.isAlone || [zhaoLBtnFree, zhaoHBtnFree, showOkBtn].some((one) => one === button);
  }

  /** True when a single summon is the tutorial's matter. */
  takesPull(isAdvanced: boolean): boolean {
    if (this.view.allGuideIsEnd()) return false;
    const { step } = this;
    if (isAdvanced && step >= GUIDE2 && step <= NORMAL_PULL) return true;
    App.GuideUtils.hideGuideView();
    if (step !== (isAdvanced ? ADVANCED_PULL : NORMAL_PULL)) return false;
    // No answer can go wrong: whoever is in a hurry may skip the show.
    App.GuideUtils.hide();
    const ty = isAdvanced ? 3 : 1;
    if (isAdvanced) {
      this.view.zhaoHBtnFree.visible = false;
      this.view.zhaoHBtn.visible = true;
    }
    this.view.show.startClientChou({ ty, evaluate_state: 0, roles: [{ rid: firstHeroes[ty] as number, urid: '0' }] });
    return true;
  }

  /** The heroes have had their moment. */
  seen(): void {
    const next = { [NORMAL_PULL]: GUIDE3, [ADVANCED_PULL]: GUIDE4, [GUIDE12]: GUIDE13 }[this.step];
    if (!next) return;
    this.step = next;
    App.GuideUtils.saveGuide(next);
    this.point(this.view.showOkBtn, HAND);
    if (App.ControllerManager.getController('SimpleHeroInfoController'))
      App.ControllerManager.close('SimpleHeroInfoController');
  }

  /** The player has seen who came. */
  confirmed(): void {
    const { view } = this;
    if (this.step === GUIDE3) {
      view.zhaoLBtn.visible = view.zhaoHBtnFree.visible = true;
      view.zhaoLBtnFree.visible = false;
      this.tell(() => this.pointAtAdvanced());
    } else if (this.step === GUIDE4) this.point(view.closeBtn, BUBBLE);
    else if (this.step === GUIDE13) this.point(view.closeBtn, HAND);
  }

  /** The main screen goes on from here. */
  left(): void {
    const next = { [GUIDE4]: EventConst.GUIDE4_START, [GUIDE13]: EventConst.GUIDE13_START }[this.step];
    if (!next) return;
    App.GuideUtils.hideHand();
    App.MessageCenter.dispatch(next);
  }

  /** A refused summon must not hold the tutorial up. */
  refused(): void {
    if (this.step === NORMAL_PULL) {
      App.GuideUtils.forbidTouch();
      this.pointAtAdvanced();
    } else if (this.step === GUIDE3 || this.step === ADVANCED_PULL) {
      this.step = GUIDE4;
      App.GuideUtils.forbidTouch();
      this.point(this.view.closeBtn, BUBBLE);
    } else if (this.step === GUIDE12) {
      // Whoever left before the cards were turned has had this summon.
      this.step = GUIDE13;
      App.GuideUtils.saveGuide(GUIDE13);
      this.point(this.view.closeBtn, HAND);
    }
  }

  stop(): void {
    this.steps.stop();
  }
}
