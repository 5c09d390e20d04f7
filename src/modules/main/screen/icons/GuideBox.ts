import { effects } from '#core/effects';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { UIEffect } from '#core/UIEffect';
import { wiggle } from '#core/wiggle';
import { ActType } from '#data/ActType';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { FunctionType as F } from '#data/FunctionType';
import { guideStep } from '#data/guideStep';
import { BaseGuideC1List, type Info } from '#data/tables';
import { after, cancel } from '#engine/clock';
import { Tween } from '#engine/Tween';
import type { BoxRow } from '#modules/battle/boxes/boxes';
import { MainUIUtil } from '#modules/main/api';
import type { MainIconView } from './MainIconView';

type Step = Info<'BaseGuideC1List'>;

/** A goal of the first days: 1 when it was reached, 2 when its reward was taken. */
interface Goal {
  a: number;
  b: number;
}
/** What an event answers of its goals: those of one, after a claim. */
export interface GoalsReply {
  aid: number;
  act_data?: Record<string, Goal>;
}

const FIRST = 1011;
const NEXT = 10;
/** Kinds of steps: reach a goal, claim its reward, open a feature. */
const [DO, CLAIM, OPEN] = [1, 2, 3];
const STAGES = 3;
const CHALLENGES = 200;
const [DONE, CLAIMED] = [1, 2];
/** How long a tip stays open, and how often its button blinks afterwards. */
const SHOWN = 10_000;
const BLINK = 5000;
/** The box follows its text in steps. */
const heights = [
  [100, 155],
  [60, 128],
  [30, 98],
  [0, 78],
] as const;
const FRAME = 13;
/** The tip stands in the sky between the icons of both sides, and gets narrower when there are many. */
const PLACE = { x: 184, width: 352, least: 176, left: 8, right: 104, margin: 22 };
/** The achievements of getting stronger, and those for the one who only wants to look. */
const ACHIEVEMENT_TAB = { goal: 4, visit: 5 };

/** Whether a goal of the first days has been reached; for a reward, whether it has been claimed. */
function isMet({ guide_type, guide_func_type, act_open_id: id }: Step): boolean {
  if (guide_type === OPEN || !id) return false;
  const state = Number(stateOf(guide_func_type, id));
  return state === CLAIMED || (guide_type === DO && state === DONE);
}

function stateOf(source: number, id: number): unknown {
  const { data3Days1, data3Days2, data3Days3 } = GlobalData;
  if (source === STAGES)
    return Object.values<BoxRow | null>(data3Days3 ?? {}).find((box) => Number(box?.[0]) === id)?.[1];
  if (source > CHALLENGES)
    return (data3Days2 as { list?: Record<number, { state: number }> } | undefined)?.list?.[id]?.state;
  const days = Object.values<{ dc?: Record<string, Goal> } | null>(data3Days1 ?? {});
  return days.flatMap((day) => Object.values(day?.dc ?? {})).find((goal) => Number(goal.a) === id)?.b;
}

/** Leads new players through their first days: one tip after the other, as long as there is something to learn. */
export class GuideBox {
  private closing = 0;
  private blinking = 0;
  private light: UIEffect | null = null;
  private hasAsked = false;

  constructor(private readonly view: MainIconView) {}

  private get step(): Step | undefined {
    return BaseGuideC1List.getInfo(GlobalData.guideId3days ?? 0);
  }
  private isAllowed({ limit_level, limit_day }: Step): boolean {
    return GlobalData.selfRoleVo.level >= limit_level && (GlobalData.loginDays ?? 0) >= limit_day;
  }

  begin(): void {
    this.hide();
    if ((GlobalData.loginDays ?? 0) > GlobalData.GUIDE_DAYS_NUM) return;
    this.view.tap(this.view.guideBtn, () => this.reopen());
    this.view.tap(this.view.txtC, () => this.next());
  }

  private hide(): void {
    cancel(this.closing);
    cancel(this.blinking);
    this.view.txtC.visible = this.view.guideBtn.visible = false;
  }
  private finish(): void {
    GlobalData.isOver3DaysGuide = true;
    this.hide();
  }
  /** Null when there is nothing to say: the guide is over, or this player isn't so far yet. */
  private present(): Step | null {
    const { step } = this;
    if (!step) this.finish();
    else if (!this.isAllowed(step)) this.hide();
    else return step;
    return null;
  }

  /** The seven days' activity says whether the first days last. */
  update(): void {
    GlobalData.isOver7Days = !App.ActData.findActId(ActType.OpenService);
    if ((GlobalData.loginDays ?? 0) > GlobalData.GUIDE_DAYS_NUM) return;
    if (GlobalData.isOver7Days) {
      this.hide();
      return;
    }
    this.reopen();
    if (this.hasAsked) return;
    // Goals may have been reached before this list came.
    this.hasAsked = true;
    this.view.later(1000, () => MainUIUtil.req108037Day());
  }

  private reopen(): void {
    GlobalData.guideId3days ||= FIRST;
    this.show(false);
  }

  show(save = true): void {
    if (!this.view.allGuideIsEnd()) return;
    GlobalData.guideId3days = guideStep(GlobalData.guideId3days ?? 0, GlobalData.selfRoleVo.last_scene_id);
    let step = this.present();
    while (step && step.guide_type === DO && isMet(step)) {
      GlobalData.guideId3days = step.guide_id + NEXT;
      step = this.present();
    }
    if (!step) return;
    if (save) MainUIUtil.setGuide3DaysUp(step.guide_id);
    this.write(BaseMessagesList.getMessage(step.desc));
    const { txtC, guideBtn, guideGiftImg } = this.view;
    guideGiftImg.visible = step.guide_type === CLAIM;
    Tween.removeAll(guideGiftImg);
    guideGiftImg.rotation = 0;
    if (step.guide_type === CLAIM) wiggle(this.view.guideGiftImg);
    else {
      cancel(this.closing);
      this.closing = after(SHOWN, () => this.fold());
    }
    cancel(this.blinking);
    txtC.visible = true;
    guideBtn.visible = false;
  }

  /** In the language that the player has just chosen. */
  translate(): void {
    const { step } = this;
    if (step && this.view.txtC.visible) this.write(BaseMessagesList.getMessage(step.desc));
  }

  /** The icons at the left take up this much room. */
  standBeside(icons: number): void {
    const { txtC, guideTxt, guideBtn, iconC } = this.view;
    const right = iconC.width - PLACE.right;
    // For a moment it may hide icons, but none of its words may be cut off.
    const x = Math.min(Math.max(PLACE.x, icons + PLACE.left), right - PLACE.least);
    const width = Math.min(PLACE.width, right - x);
    if (txtC.x === x && txtC.width === width) return;
    txtC.x = guideBtn.x = x;
    txtC.width = width;
    guideTxt.width = width - 2 * PLACE.margin;
    this.translate();
  }

  private write(text: string): void {
    const { guideTxt, txtC } = this.view;
    if (text.includes('color')) guideTxt.runs = BaseMessagesList.getParser(text);
    else guideTxt.text = text;
    const height = heights.find(([above]) => guideTxt.textHeight > above)?.[1] ?? 78;
    txtC.height = height;
    guideTxt.height = height - FRAME;
  }

  /** Only its button stays, and blinks. */
  fold(): void {
    if (!this.present()) return;
    this.hide();
    this.view.guideBtn.visible = true;
    this.blink();
  }
  private blink(): void {
    if (this.light) this.light.playFrom(1, 1);
    else {
      this.light = Object.assign(new UIEffect(effects.giftGlint, 1, null, null, true), { x: 30, y: 30 });
      this.view.guideBtn.addChild(this.light);
    }
    this.blinking = after(BLINK, () => this.blink());
  }

  /** The tip was tapped. */
  private next(): void {
    const step = this.present();
    if (!step) return;
    if (step.guide_type !== OPEN && isMet(step)) {
      this.advance();
      return;
    }
    const isVisit = step.guide_type === OPEN;
    if (step.func_id || !isVisit) this.fold();
    if (step.func_id) this.open(step, isVisit);
    if (isVisit) this.advance();
  }

  private open({ func_id, guide_func_type }: Step, isVisit: boolean): void {
    if (func_id === F.HEAD) GlobalData.isShowRenameEffect = true;
    if (func_id === F.ACHIEVEMENT) GlobalData.leaveAchievementIndex = ACHIEVEMENT_TAB[isVisit ? 'visit' : 'goal'];
    if (isVisit) App.FunctionData.OpenCtrlByFuncID(func_id);
    else App.FunctionData.OpenCtrlByFuncID(func_id, guide_func_type);
  }

  private advance(): void {
    GlobalData.guideId3days = (GlobalData.guideId3days ?? 0) + NEXT;
    this.show();
  }

  /** Something has been achieved somewhere. */
  progress(): void {
    const { step } = this;
    if (!GlobalData.isPast3Days && step && isMet(step)) this.advance();
  }

  /** The reward of a task of the seven days was claimed. */
  claimed(reply: GoalsReply | null): void {
    const { step } = this;
    if (GlobalData.isPast3Days || !step?.act_open_id || Number(reply?.aid) !== ActType.OpenService) return;
    const tasks = Object.values(reply?.act_data ?? {});
    if (tasks.some(({ a, b }) => Number(a) === step.act_open_id && Number(b) === CLAIMED)) this.advance();
  }

  dispose(): void {
    cancel(this.closing);
    cancel(this.blinking);
    Tween.removeAll(this.view.guideGiftImg);
    this.light?.dispose();
    this.light = null;
  }
}
