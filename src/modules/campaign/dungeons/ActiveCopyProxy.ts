import { App } from '#core/App';
import type { BaseController } from '#core/BaseController';
import { BaseProxy } from '#core/BaseProxy';
import { BaseMessagesList } from '#data/BaseMessagesList';
import { ViewConst } from '#data/ViewConst';
import * as words from '#data/words';
import { ProtocolType as P } from '#net/ProtocolType';
import type { ActiveCopyListView } from './ActiveCopyListView';
import type { ActiveCopyView } from './ActiveCopyView';
import type { Attempts, DoorState, DungeonReply } from './replies';

export class ActiveCopyProxy extends BaseProxy {
  /** Why a dungeon was last asked about: nothing when the player enters it, else the fight or sweep that is over. */
  private nextFalg: string | undefined;

  constructor(
    controller: BaseController,
    private readonly doors: ActiveCopyView,
    private readonly list: ActiveCopyListView,
  ) {
    super(controller);
    this.granted(P.ACTIVITYCOPY_DISPLAYCOPYDETAILS_DOWN, this.showHandler);
    this.granted(P.ACTIVITYCOPY_BUYTIMESCOPY_DOWN, this.buyTimesDown);
    this.granted(P.ACTIVITYCOPY_SHOWCOPYLIMIT_DOWN, this.showEventBack);
    this.granted(P.ACTIVITYCOPY_SWEEP_DOWN, this.back13208);
  }

  reqEvent(): void {
    this.sendSocketMsg({ c: P.ACTIVITYCOPY_SHOWCOPYLIMIT_UP });
  }
  reqShow(type: number, flag?: string): void {
    this.nextFalg = flag;
    this.sendSocketMsg({ c: P.ACTIVITYCOPY_DISPLAYCOPYDETAILS_UP, type });
  }
  buyTimesUp(type: number, num: number): void {
    this.sendOnce({ c: P.ACTIVITYCOPY_BUYTIMESCOPY_UP, num, type });
  }
  req13207(scene: number, type: number): void {
    this.sendOnce({ c: P.ACTIVITYCOPY_SWEEP_UP, a: scene, b: type });
  }

  private showHandler(reply: DungeonReply): void {
    const { nextFalg } = this;
    const { BattleEndView, ActiveCopyListView } = ViewConst;
    // The next fight has begun, or its result is being looked at.
    const isFighting = nextFalg === BaseMessagesList.getMessage(words.nextFight21281);
    if (isFighting || App.ViewManager.isShow(BattleEndView)) return;
    // Whoever comes back with nothing left to do there stands before the doors again.
    if (nextFalg && reply.b <= 0) App.ViewManager.close(ActiveCopyListView);
    else App.ViewManager.open(ActiveCopyListView, reply);
    if (nextFalg) this.reqEvent();
  }
  private buyTimesDown(reply: Attempts): void {
    if (this.list.isInit()) this.list.buyTimesDown(reply);
  }
  private showEventBack(states: DoorState[]): void {
    if (this.doors.isInit()) this.doors.showRedDot(states);
  }
  private back13208({ a }: { a: number }): void {
    this.reqShow(a, 'flag');
  }
}
