import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { EventConst } from '#data/EventConst';
import { ViewConst } from '#data/ViewConst';
import { after } from '#engine/clock';
import { fightKind } from '#modules/battle/kinds';
import { BattleUtils } from './BattleUtils';
import type { BattleReport } from './report';

/** Of the main screen. */
export const CAMPAIGN_TAB = 3;

/** Ends the fight that is shown. */
let leave: (() => void) | null = null;

/** Most fights end on the common result. The arenas have one of their own, where that is open. */
export function openResult(type: number, report: BattleReport): void {
  const { ArenaBattleOverView, BattleEndView } = ViewConst;
  const isArena = fightKind(type).result === 'arena' && App.ViewManager.getView(ArenaBattleOverView) !== undefined;
  App.ViewManager.open(isArena ? ArenaBattleOverView : BattleEndView, report);
}

/** The label of the button that has closed the result, if it was one. */
type Ended = (label?: string) => void;

/** Makes room for a fight, and comes back once: after its result, or when it is closed or another one takes its place. */
function enter(ended?: Ended): () => void {
  // The campaign's fight goes on unseen: its result comes later.
  BattleUtils.closeGuajiBattleView();
  leave?.();
  App.ControllerManager.close('BattleController');
  const end = (label?: string): void => {
    if (leave !== end) return;
    leave = null;
    App.MessageCenter.removeListener(EventConst.BATTLE_END, end);
    BattleUtils.isReport = App.isBattle = false;
    App.ControllerManager.close('BattleController');
    ended?.(label);
    if (GlobalData.iconSelectedNum === CAMPAIGN_TAB) after(0, BattleUtils.openBattleEndView, BattleUtils);
  };
  leave = end;
  App.MessageCenter.addListener(EventConst.BATTLE_END, end);
  return end;
}

function play(battleData: BattleReport, battleType: number, ended: () => void): void {
  App.isBattle = true;
  App.ControllerManager.open('BattleController', { battleData, battleType, ended });
}

/**
 * Shows a fight that the player has fought, or only its result if they skip it. `ended` runs when the feature has the
 * screen again, whatever has ended the fight.
 */
export function showFight(report: BattleReport, type: number, ended?: Ended): void {
  const end = enter(ended);
  if (!BattleUtils.isSaodang) return play(report, type, end);
  // Whoever fights on from the result skips the next fight, too.
  if (!fightKind(type).next) BattleUtils.isSaodang = false;
  openResult(type, report);
}

/** Shows only how a fight has ended. */
export function showResult(report: BattleReport, type: number, ended?: Ended): void {
  enter(ended);
  openResult(type, report);
}

/** Shows a fight that is nobody's own: it is always shown, and nothing follows from it. */
export function showStored(report: BattleReport, type: number, ended?: Ended): void {
  const end = enter(ended);
  BattleUtils.battleType = type;
  BattleUtils.isReport = true;
  play(report, type, end);
}

GlobalData.onDispose(() => leave?.());
