import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { inFlight } from '#core/inFlight';
import { EventConst } from '#data/EventConst';
import { ProtocolType } from '#net/ProtocolType';
import { fightKind } from './kinds';
import { enemiesOfScene } from './lineup/enemies';
import { rollEscape } from './lineup/escape';
import { BattleUtils } from './replay/BattleUtils';
import { fetchReport } from './replay/playReport';
import type { BattleReport } from './replay/report';

let letGo: (() => void) | null = null;

/** The next report is none of ours: another fight has been asked for. */
export function dropNextFight(): void {
  letGo?.();
  letGo = null;
}

function announce(report: BattleReport | null, refused?: () => void): void {
  if (!report) {
    // Nobody has run away from a fight that never was.
    GlobalData.isEscape = false;
    BattleUtils.removeLoading();
    refused?.();
    return;
  }
  if (Number(report.won) === 1) App.MessageCenter.dispatch(EventConst.TOWER_PRIZE_RED_POINT_STATE);
  App.MessageCenter.dispatch(EventConst.RECEIVE_BATTLE_RESULT, report);
  // The replay takes the loading screen away, where there is one.
  if (!App.ControllerManager.getController('BattleController')) BattleUtils.removeLoading();
}

/** Fights again with the line-up that is kept: the same dungeon stage, or the tower's next floor. */
export function fightNext(battle: number, report: BattleReport): void {
  if (inFlight.has(ProtocolType.SCENE_FIGHT_UP)) return;
  const { next, scene, mayEscape, request, refused } = fightKind(battle);
  const data = next?.data(report);
  if (!data) return;
  if (mayEscape) {
    const enemy = enemiesOfScene(scene?.(data) ?? 0).reduce((sum, { combat }) => sum + combat, 0);
    rollEscape(GlobalData.selfCombat, enemy, BattleUtils.isSaodang);
  }
  dropNextFight();
  // The result is gone: on a slow line nothing else would tell that a fight is coming.
  if (!BattleUtils.isSaodang && !GlobalData.isEscape) BattleUtils.showLoading();
  letGo = fetchReport({ ty: battle, ...request?.(data) }, (fought) => announce(fought, refused));
}

GlobalData.onDispose(dropNextFight);
