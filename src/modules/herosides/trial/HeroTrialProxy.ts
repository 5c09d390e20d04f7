import { App } from '#core/App';
import { BaseProxy } from '#core/BaseProxy';
import type { Gate } from '#modules/battle/api';
import { ProtocolType } from '#net/ProtocolType';
import type { HeroTrialController } from './HeroTrialController';
import type { HeroTrialView } from './HeroTrialView';

/** How far the player is in the trial, which lasts some days. */
export interface TrialState {
  /** When it ends, and when it begins, in server seconds. */
  a: number;
  d: number;
  /** How many gates there are. */
  b: number;
  /** The first gate that isn't passed yet. */
  e: number;
  /** 1 when all are. */
  f: number;
}

/** For each gate whether a chest belongs to it, and whether that can be opened (1) or is open (2). */
export interface TrialChests {
  c: { a: number; b: number }[];
}

export class HeroTrialProxy extends BaseProxy {
  /** The gate that was asked for last. */
  checkpoint = 0;

  constructor(
    controller: HeroTrialController,
    private readonly view: HeroTrialView,
  ) {
    super(controller);
    this.granted(ProtocolType.BRAVECOPY_SHOW_DOWN, this.showHandler);
    this.granted(ProtocolType.BRAVECOPY_SHOWCHECKPOINT_DOWN, this.showCheckPointDown);
    this.granted(ProtocolType.BRAVECOPY_SHOWBRAVECHEST_DOWN, this.showBoxDown);
    this.receiveServerMsg(`${ProtocolType.SCENE_FIGHT_DOWN}MSG_ERR`, () =>
      App.ControllerManager.close('EnemyLineupController'),
    );
  }

  reqShow(): void {
    this.sendSocketMsg({ c: ProtocolType.BRAVECOPY_SHOW_UP });
  }
  reqShowCheckPoint(checkpoint_id: number): void {
    this.checkpoint = checkpoint_id;
    this.sendOnce({ c: ProtocolType.BRAVECOPY_SHOWCHECKPOINT_UP, checkpoint_id });
  }
  showBoxUp(): void {
    this.sendSocketMsg({ c: ProtocolType.BRAVECOPY_SHOWBRAVECHEST_UP });
  }
  /** Opens all chests that can be opened. */
  getBoxUp(): void {
    this.sendOnce({ c: ProtocolType.BRAVECOPY_GETBRAVECHEST_UP, ty: 1, checkpoint_id: 0 }, this.getBoxDown);
  }

  /** How far the player is, and what waits for them. */
  look(): void {
    this.reqShow();
    this.showBoxUp();
  }

  private showHandler(state: TrialState): void {
    this.view.show(state);
  }
  private showBoxDown(chests: TrialChests): void {
    this.view.showBoxPrize(chests);
  }
  /** Also when the answer got lost, or refuses what an earlier one has given. */
  private readonly getBoxDown = (): void => this.showBoxUp();

  private showCheckPointDown(gate: Gate): void {
    // Opened again it would close.
    App.ControllerManager.close('EnemyLineupController');
    App.ControllerManager.open('EnemyLineupController', gate);
  }
}
