import { BaseProxy } from '#core/BaseProxy';
import { ProtocolType } from '#net/ProtocolType';
import type { MokuLineupController } from './MokuLineupController';
import type { MokuLineupView } from './MokuLineupView';

/** Saves the team. */
export class MokuLineupProxy extends BaseProxy {
  constructor(controller: MokuLineupController, view: MokuLineupView) {
    super(controller);
    this.granted(ProtocolType.HERO_EMBATTLE_DOWN, () => {
      if (view.isShow()) view.saveZhenrongOk();
    });
  }

  saveZhenrong(ty: number, urids: string, chariot_ids = ''): boolean {
    return this.sendOnce({ c: ProtocolType.HERO_EMBATTLE_UP, ty, urids, chariot_ids });
  }
}
