import { onHold } from '#core/taps';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { FunctionType } from '#data/FunctionType';
import { LangType } from '#data/LangType';
import { BaseRoleList } from '#data/tables';
import * as words from '#data/words';
import { CommentType, CommentVo } from '#modules/battle/api';
import { AdvancedHelpVo } from '#ui/tips/records';
import { say } from '#ui/alerts/say';
import { leaveFor } from './costs';
import type { HeroInfoMainView } from './HeroInfoMainView';
import { type HeroState, Tab } from './tabsOf';

/** Where a hero goes on who can't rise on this screen, and the other ways out of it. */
export class HeroActions {
  constructor(private readonly view: HeroInfoMainView) {
    view.onPart(view.composeBtn, () => this.compose());
    view.onPart(view.awakenBtn, () => view.select(Tab.Star));
    view.onPart(view.breakBtn, () => view.select(Tab.Talent));
    view.onPart(view.unsealBtn, () => this.unseal());
    view.onPart(view.advancedBtn, () => this.advice(false));
    view.onPart(view.topImg, () => this.advice(true));
    view.onPart(view.commentBtn, () => this.comment());
    view.onPart(view.shareBtn, () => (view.shareC.visible = true));
    view.onPart(view.shareBg, () => (view.shareC.visible = false));
    [view.worldBtn, view.guildBtn].forEach((button, at) =>
      view.onPart(button, () => {
        view.proxy.shareReq(view.vo?.urid ?? 0, at + 1);
        view.shareC.visible = false;
      }),
    );
    onHold(view.professionBtn, (isHeld) => this.showProfession(isHeld));
  }

  draw({ next, isTop, rises }: HeroState, isOwned: boolean): void {
    const { view } = this;
    view.composeBtn.visible = next === 'compose';
    view.awakenBtn.visible = next === 'awaken';
    view.breakBtn.visible = next === 'break';
    view.unsealBtn.visible = next === 'unseal';
    view.topImg.visible = isTop;
    view.topImg.source = isTop ? topPicture() : '';
    view.advancedBtn.visible = !isOwned && (view.role?.next_role_id ?? 0) > 0;
    const isAnything = next || isTop || rises || view.advancedBtn.visible || view.upC.visible;
    view.levelCostC.visible = isOwned && !rises;
    view.costC.height = !isOwned ? 144 : isAnything ? 196 : 74;
  }

  private compose(): void {
    const { role } = this.view;
    if (role) leaveFor('HeroComposeController', [role.role_element - 1, role.next_role_id]);
  }

  private unseal(): void {
    const level = App.FunctionData.GetFuncOpenLevel(FunctionType.YZROAD);
    if (GlobalData.selfRoleVo.level < level) say(words.opensAtLv21234, level);
    else leaveFor('ExpeditionRoadController', 0);
  }

  /** All forms of the hero; whoever has come to the top sees the breakthroughs, too. */
  private advice(is14Star: boolean): void {
    const { role, vo } = this.view;
    if (!role || !vo || role.is_puppet === 1) return;
    const what = Object.assign(new AdvancedHelpVo(), { role_id: role.role_id, is14Star, urid: vo.urid });
    App.ControllerManager.open('BaseTipController', what);
  }

  private comment(): void {
    const { role } = this.view;
    if (!role) return;
    const what = Object.assign(new CommentVo(CommentType.Hero), { role_id: role.role_id });
    App.ControllerManager.open('CommentController', what);
  }

  /** While a finger rests on its sign. */
  private showProfession(shown: boolean): void {
    const { professionTip, professionTxt, professionBtn, role } = this.view;
    professionTip.visible = shown && role !== undefined;
    if (!role) return;
    professionTxt.text = BaseRoleList.GetProfessionName(role.role_profession);
    const { x, y } = professionBtn.localToStage(0, 0);
    const at = this.view.stageToLocal(x, y);
    Object.assign(professionTip, { x: at.x - 50, y: at.y + 56 });
  }
}

function topPicture(): string {
  const { LANGUAGE } = GlobalData;
  if (LANGUAGE === LangType.ChineseSimplified) return 'heroinfo_mj';
  return LANGUAGE === LangType.ChineseTraditional ? 'heroinfo_mj_zh_TW' : 'heroinfo_mj_en';
}
