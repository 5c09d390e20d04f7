/*
 * Starts the following fight straight from the report of the last one and passes its result on as
 * a message. One wait runs at a time: asking sets the flag and the listeners together, and a
 * report, a refusal, a closed socket or a disposal clears them together.
 */
import { App } from '#core/App';
import { peerOf } from '#core/classes';
import { ActiveCopyUtil } from '#core/featureConstants';
import { GlobalData } from '#core/GlobalData';
import { inFlight } from '#core/inFlight';
import { BattleTypeCons } from '#data/enums';
import { EventConst } from '#data/EventConst';
import type { Payload } from '#data/PlayerState';
import { BaseSceneItemsList } from '#data/tables';
import { ProtocolType } from '#net/ProtocolType';
import { combatOf } from './enemies';
import { rollEscape } from './escape';
import { noteFloor } from './fightRequests';

const REPORT = ProtocolType.SCENE_FIGHT_DOWN;
/** Nothing comes after a refusal, or over a broken line. */
const FAILURES = [`${REPORT}MSG_ERR`, 'SOCKET_CLOSE'];
let isWaiting = false;

/** The next report is none of ours: it was refused, or another fight has been asked for. */
export function dropNextFight(): void {
  // Makes the call harmless when nothing is awaited, as on disposal.
  if (!isWaiting) return;
  isWaiting = false;
  App.MessageCenter.removeListener(REPORT, onReport);
  for (const key of FAILURES) App.MessageCenter.removeListener(key, dropNextFight);
}

function onReport(report: Payload, code = 0): void {
  // Stops listening before the dispatches below, so a handler that asks for another fight keeps
  // its fresh listeners.
  dropNextFight();
  if (code || report?.won === undefined) return;
  if (Number(report.won) === 1) App.MessageCenter.dispatch(EventConst.TOWER_PRIZE_RED_POINT_STATE);
  App.MessageCenter.dispatch(EventConst.RECEIVE_BATTLE_RESULT, report);
}

function ask(ty: number, fields: object): void {
  // When begin declines, nothing is sent and a wait already running keeps its listeners.
  if (!inFlight.begin(ProtocolType.SCENE_FIGHT_UP)) return;
  dropNextFight();
  isWaiting = true;
  App.MessageCenter.addListener(REPORT, onReport);
  for (const key of FAILURES) App.MessageCenter.addListener(key, dropNextFight);
  App.Socket.send({ c: ProtocolType.SCENE_FIGHT_UP, ty, ...fields });
}

/** Fights again with the line-up that is kept: the same dungeon stage, or the tower's next floor. */
export function fightNext(battle: number, report: Payload): void {
  if (battle === BattleTypeCons.ACTIVE_COPY) {
    const stage = ActiveCopyUtil.battleData?.data as Payload;
    if (stage) ask(battle, { act_copy_ty: stage.scene_type - 1, fsid: stage.scene_id });
  } else if (battle === BattleTypeCons.MO_SHI_TOWER) {
    // A report for scene 41 asks for 42. A floor without rows gives an enemy power of 0.
    const fsid = Number(report.scene_id) + 1;
    const enemy = (BaseSceneItemsList.getMapInfos(fsid) ?? []).reduce((sum, row) => sum + combatOf(row), 0);
    rollEscape(GlobalData.selfCombat, enemy, Boolean(peerOf('BattleUtils').isSaodang));
    ask(battle, { fsid });
    noteFloor(fsid);
  }
}

GlobalData.onDispose(dropNextFight);
