import type { BaseController } from '#core/BaseController';
import { BaseProxy } from '#core/BaseProxy';
import * as words from '#data/words';
import { ProtocolType as P } from '#net/ProtocolType';
import { say } from '#ui/alerts/say';
import type { MissionView } from './MissionView';
import type { TaskClaimed, TaskList } from './replies';

const SHARED = 1;

export class MissionProxy extends BaseProxy {
  /** 0 while the day's reward for sharing is open. */
  mShareState = SHARED;

  constructor(
    controller: BaseController,
    private readonly view: MissionView,
  ) {
    super(controller);
    this.granted(P.DAILYMISSION_DAILYMISSIONSHOW_DOWN, this.showDown);
    this.granted(P.DAILYMISSION_DAILYMISSIONGET_DOWN, this.getDown);
    this.granted(P.MAIN_SENDSHARE_DOWN, this.getShare);
  }
  getView(): MissionView {
    return this.view;
  }

  reqShow(): void {
    this.sendSocketMsg({ c: P.DAILYMISSION_DAILYMISSIONSHOW_UP });
  }
  reqGet(mission_id: number): boolean {
    return this.sendOnce({ c: P.DAILYMISSION_DAILYMISSIONGET_UP, mission_id });
  }
  shareReq(): void {
    this.sendOnce({ c: P.MAIN_SENDSHARE_UP });
  }

  showDown(list: TaskList): void {
    this.mShareState = Number(list.e ?? SHARED);
    if (this.view.isShow()) this.view.showDown(list);
  }
  getDown(claimed: TaskClaimed): void {
    this.view.getDown(claimed);
  }
  getShare(): void {
    this.mShareState = SHARED;
    say(words.thanksForSharingYour190462);
    if (this.view.isShow()) this.view.showShareStates();
  }
}
