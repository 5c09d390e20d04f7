import { App } from '#core/App';
import { HelpTipVo } from '#core/records';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { BattleTypeCons, GoodsCons, LineupTypeCons } from '#data/enums';
import { ArenaUtil } from './ArenaUtil';

// Where the screens of the arenas lead.

export const showHelp = (message: number): void =>
  App.ControllerManager.open('BaseTipController', new HelpTipVo(BaseMessagesList.getMessageReplace(message)));

export const buyTickets = (): void => App.ControllerManager.open('BuyController', GoodsCons.PROP_9);

/** To the line-up against a rival. His world is told to the statistics, where it is known. */
export function challenge(uid: number, isRobot: number, world: number | ''): void {
  ArenaUtil.opponentSid = world;
  const { ARENA: type } = BattleTypeCons;
  App.ControllerManager.open('BattleLineupController2', {
    type,
    lineupType: LineupTypeCons.ARENA_ATTACK,
    data: { isRobot, uid },
  });
}
