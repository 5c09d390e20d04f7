import { App } from '#core/App';
import type { Cleanup } from '#core/Cleanup';
import { GlobalData } from '#core/GlobalData';
import { GuideCons } from '#data/enums';
import { EventConst } from '#data/EventConst';
import { ViewConst } from '#data/ViewConst';
import { after, cancel } from '#engine/clock';
import type { Node } from '#engine/Node';
import { tellOfIdling } from './popups/tellOfIdling';
import type { ZhanYiView } from './ZhanYiView';

const PAUSE = 500;
/** How long beginners are shown the way on, and up to which stage. */
const HINT = { time: 3000, until: 5, look: 100 };
/** What goes with the hand: nothing, a bubble, or the guide himself in a box. */
const [SILENT, BUBBLE, BOX] = [0, 1, 2];
/** Steps at which the heroes are sent on, the loot is collected after a fight, and the next stage is chosen. */
const [SEND, FIRST_LOOT, COLLECT, GO_ON] = [30, 31, 36, 37];

/** The campaign's steps of the tutorial, and hints for those who have just finished it. */
export class CampaignGuide {
  private guideHideTime = 0;
  /** Where the tutorial's hand points: the fight, or the way to the next stage. */
  private aimed: Node | null = null;

  constructor(private readonly view: ZhanYiView) {}

  private get next(): Node {
    return this.view.nextBtn.visible ? this.view.nextBtn : this.view.bossBtn;
  }
  private point(target: Node, mode = BUBBLE): void {
    const { nextBtn, bossBtn } = this.view;
    this.aimed = target;
    App.GuideUtils.show(null, null, target, mode);
    if (target === nextBtn && !nextBtn.visible && bossBtn.visible) this.wayShown(bossBtn);
  }

  /** How the stage stands is known a moment later than the hand points, and a lost fight keeps the next one shut. */
  wayShown(way: Node | null): void {
    const { aimed } = this;
    if (!way || !aimed || aimed === way) return;
    this.aimed = null;
    if (this.view.allGuideIsEnd()) return;
    const step = App.GuideUtils.currGuideId;
    if (step === SEND) {
      App.GuideUtils.currGuideId = FIRST_LOOT;
      App.GuideUtils.saveGuide(FIRST_LOOT);
      this.view.chest.guide();
    } else if (step === GO_ON) tellOfIdling();
    else if (step === FIRST_LOOT || step === GuideCons.GUIDE14) this.point(way, SILENT);
  }
  private get isEarly(): boolean {
    return Number(GlobalData.selfRoleVo.hook_scene_id) <= HINT.until;
  }

  listen(cleanup: Cleanup): void {
    const { GuideUtils } = App;
    // The town is in front again, and its buttons lie where the hand would point.
    cleanup.message(EventConst.GUIDE_RESUME, () => (this.aimed = null));
    cleanup.message(EventConst.GUIDE8_TOUCH_ZHANYI, () => {
      GuideUtils.currGuideId = GuideCons.GUIDE8 + 1;
      this.point(this.view.nextBtn);
    });
    cleanup.message(EventConst.GUIDE8_ZHANYI_GET_REWARDS, () => this.view.chest.guide());
    cleanup.message(EventConst.GUIDE14_TOUCH_ZHANYI, () => this.point(this.next, SILENT));
    cleanup.message(EventConst.GUIDE8_2_TOUCH_ZHANYI, () => {
      if (GuideUtils.currGuideId === GuideCons.GUIDE8 + 2) this.point(this.view.bossBtn);
      if (GuideUtils.currGuideId !== COLLECT) return;
      GuideUtils.currGuideId = GO_ON;
      this.point(this.view.nextBtn);
    });
  }

  /** The player comes to the campaign at one of its steps. */
  begin(cleanup: Cleanup): void {
    const { GuideUtils } = App;
    const { GUIDE4, GUIDE8, GUIDE14 } = GuideCons;
    const step = GuideUtils.currGuideId;
    // A quick player may be further by then.
    const isHere = (): boolean => GuideUtils.currGuideId === step && !App.ViewManager.isShow(ViewConst.Guaji);
    const later = (fn: () => void): void => {
      const delay = after(PAUSE, () => isHere() && fn());
      cleanup.add(() => cancel(delay));
    };
    if (GuideUtils.currGuideId === GUIDE4 + 1) {
      GuideUtils.currGuideId += 1;
      const tell = (): void => {
        GuideUtils.currGuideId += 1;
        this.point(this.view.bossBtn);
      };
      GuideUtils.show(tell, this, null, BOX);
    } else if (GuideUtils.currGuideId === GUIDE8) {
      later(() => {
        GuideUtils.currGuideId = GUIDE8 + 1;
        this.point(this.view.nextBtn);
      });
    } else if (GuideUtils.currGuideId === GUIDE8 + 2) later(() => this.point(this.view.bossBtn));
    else if (GuideUtils.currGuideId === GUIDE14) later(() => this.point(this.next, SILENT));
  }

  /** A fight of the campaign has ended. */
  onBattleEnd(): void {
    const { GuideUtils } = App;
    if (GuideUtils.currGuideId === GuideCons.GUIDE5 - 2) {
      GuideUtils.currGuideId = GuideCons.GUIDE5;
      GuideUtils.saveGuide(GuideCons.GUIDE5);
    }
    if (GuideUtils.currGuideId === GuideCons.GUIDE5) App.MessageCenter.dispatch(EventConst.GUIDE5_START);
    if (GuideUtils.currGuideId !== COLLECT) return;
    GuideUtils.forbidTouch();
    this.view.chest.guide();
  }

  /** The player goes to fight. */
  onBoss(): void {
    const { GuideUtils } = App;
    if (GuideUtils.currGuideId === GuideCons.GUIDE14) GuideUtils.currGuideId += 1;
    if (this.view.allGuideIsEnd()) return;
    GuideUtils.forbidTouch();
    GuideUtils.hideHand();
  }

  /** The way on, or the chest when it has waited. */
  showBattleGuide(): void {
    // Its state is told wherever the player is, and other screens have hints of their own.
    if (!this.view.parent || App.isBattle) return;
    if (!this.view.allGuideIsEnd() || this.view.chest.showBoxGuide()) return;
    if (App.ViewManager.isShow(ViewConst.HeroGameNodeView1)) return;
    if (!this.isEarly) {
      App.GuideUtils.closeGuide();
      return;
    }
    cancel(this.guideHideTime);
    // Later, if the player still reads the news.
    if (App.GuideUtils.isCovered(this.next)) {
      this.guideHideTime = after(HINT.look, () => this.showBattleGuide());
      return;
    }
    App.GuideUtils.show(null, null, this.next, SILENT, true);
    this.guideHideTime = after(HINT.time, () => App.GuideUtils.hide());
  }
  hideBattleGuide(): void {
    if (!this.view.allGuideIsEnd() || !this.isEarly) return;
    cancel(this.guideHideTime);
    App.GuideUtils.hide();
  }
  /** The player has found it. */
  found(): void {
    this.aimed = null;
    if (this.view.allGuideIsEnd() && this.isEarly) App.GuideUtils.hide();
  }

  dispose(): void {
    cancel(this.guideHideTime);
  }
}
