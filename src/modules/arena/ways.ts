import { App } from '#core/App';
import { BattleTypeCons, GoodsCons, LineupTypeCons } from '#data/enums';
import { ViewConst } from '#data/ViewConst';
import type { ArenaRankVO } from './ArenaRankVO';
import { ArenaUtil } from './ArenaUtil';

// Where the screens of the arenas lead.

/** What a challenge lacks is proposed. */
export const buyTickets = (cost = 0): void =>
  App.ControllerManager.open('BuyController', [GoodsCons.PROP_9, Math.max(1, cost - ArenaUtil.tickets)]);

/** To the line-up against a rival. The statistics hear of the rival's world, where it is known. */
export function challenge(uid: number, isRobot: number, world: number | ''): void {
  ArenaUtil.opponentSid = world;
  const { ARENA: type } = BattleTypeCons;
  App.ControllerManager.open('BattleLineupController2', {
    type,
    lineupType: LineupTypeCons.ARENA_ATTACK,
    data: { isRobot, uid },
  });
}

/** Somebody's three teams: those of a robot stand in the client's tables. */
export function showTeams({ isRobot, uid, roleName, combat, txid }: ArenaRankVO): void {
  if (Number(isRobot) === 1)
    App.ViewManager.open(ViewConst.DFEnemyLineupView, { type: 2, isRobot: true, uid, roleName, combat, txid });
  else App.ControllerManager.getController('ArenaControl')?.proxy.reqEnemyZhenrong(Number(uid));
}

/** To the three teams that attack somebody: saving them begins the fight. */
export function attackTeams(rival: { uid: number; isRobot: number; level: number; world: number | '' }): void {
  const { uid, isRobot, level, world } = rival;
  ArenaUtil.opponentSid = world;
  ArenaUtil.attackUid = uid;
  ArenaUtil.attackIs_robot = isRobot;
  App.ViewManager.close(ViewConst.DFLineupView);
  App.ViewManager.open(ViewConst.DFLineupView, { isFirst: false, type: 3, uid, isRobot, level });
}
