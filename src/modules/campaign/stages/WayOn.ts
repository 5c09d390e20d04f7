import { pause } from '#core/taps';
import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { type UIEffect, glitterOn } from '#core/UIEffect';
import { BattleTypeCons, LineupTypeCons } from '#data/enums';
import { BaseSceneList } from '#data/tables';
import { ViewConst } from '#data/ViewConst';
import * as words from '#data/words';
import type { Button } from '#engine/Button';
import { say } from '#ui/alerts/say';
import { hasLevel } from '#ui/alerts/hasLevel';
import type { ZhanYiView } from './ZhanYiView';
import { ZhanYiUtils } from './ZhanYiUtils';

const PULSE = 500;
const [BOSS_GUARD, NEXT_GUARD] = [1000, 1500];

/** The large button that leads on: to the stage's boss, and once it is beaten to the next stage. */
export class WayOn {
  private readonly light: UIEffect;
  private readonly mayGoOn = pause(NEXT_GUARD);
  private readonly mayChallenge = pause(BOSS_GUARD);

  constructor(private readonly view: ZhanYiView) {
    const { bossBtn, nextBtn } = view;
    view.tap(bossBtn, this.onBossClick.bind(this));
    view.tap(nextBtn, this.onNextClick.bind(this));
    this.light = glitterOn(bossBtn);
    bossBtn.visible = nextBtn.visible = false;
  }

  passBtnsSet(): void {
    if (ZhanYiUtils.isLastScene()) {
      this.show(null);
      return;
    }
    const isPassed = ZhanYiUtils.pass_scene_id >= GlobalData.selfRoleVo.hook_scene_id;
    this.show(isPassed ? this.view.nextBtn : this.view.bossBtn);
  }

  /** Shows one of both, or none. Behind the last stage a plate says that nothing is left. */
  show(way: Button | null): void {
    const { bossBtn, nextBtn, doneC } = this.view;
    doneC.visible = !way && ZhanYiUtils.isLastScene();
    for (const one of [bossBtn, nextBtn]) {
      if (one.visible === (one === way)) continue;
      one.visible = one === way;
      App.EffectUtils.stopFlicker(one);
      one.scaleX = one.scaleY = 1;
      if (one.visible && !GlobalData.isPad) App.EffectUtils.startFlicker5(one, PULSE);
    }
    this.view.guide.wayShown(way);
  }

  /** A tap on one of them: what was open for other stages closes. */
  private leaveHints(): void {
    App.ViewManager.close(ViewConst.ZhanYiConditionView);
    this.view.guide.found();
  }

  private onBossClick(): void {
    if (!this.mayChallenge() && this.view.allGuideIsEnd()) return;
    this.leaveHints();
    const { level, hook_scene_id } = GlobalData.selfRoleVo;
    const needed = BaseSceneList.getInfo(ZhanYiUtils.pass_scene_id || 1)?.level_r ?? 0;
    if (App.isBattle) say(words.oneFightAtA190028);
    else if (needed > level) say(words.reachLvToGo190383, needed);
    else {
      this.view.guide.onBoss();
      App.ControllerManager.open('BattleLineupController2', {
        type: BattleTypeCons.CUSTOMS_PASS,
        lineupType: LineupTypeCons.CUSTOM_PASS,
        data: hook_scene_id,
      });
    }
  }

  private onNextClick(): void {
    if (!this.mayGoOn()) return;
    this.leaveHints();
    if (this.view.map.sceneInfo?.is_last_scene === 1) {
      this.view.openMap();
      return;
    }
    const next = BaseSceneList.getInfoByPre(GlobalData.selfRoleVo.hook_scene_id || 1);
    if (next && hasLevel(next.level_r)) App.ViewManager.open(ViewConst.Guaji, next, 1);
  }

  dispose(): void {
    for (const one of [this.view.bossBtn, this.view.nextBtn]) App.EffectUtils.stopFlicker(one);
    this.light.dispose();
  }
}
