import { App } from '#core/App';
import { BaseProxy } from '#core/BaseProxy';
import { ProtocolType } from '#net/ProtocolType';
import type { PetController } from './PetController';
import type { PetMainNewView } from './PetMainNewView';

/** A pet has moved in. */
export interface Activated {
  /** Which one. */
  a: number;
}

/** What a step has changed. The reply doesn't say whose it was. */
export interface Raised {
  /** 1: the pet has the level and tier told here; 2 and 3: skills, whose levels come with the next list. */
  b: number;
  /** 1 for a level, 2 for a tier. */
  c: number;
  /** Its tier and level. */
  d: number;
  f: number;
}

/** A pet begins anew: up to three items come back, each with its count. */
export interface Reset {
  /** 1 when it was done. */
  b: number;
  c: number;
  d: number;
  e: number;
  f: number;
  g: number;
  h: number;
}

/** What is raised: the pet itself, its active or one of its passive skills; by a level or a tier. */
export const [PET, ACTIVE, PASSIVE] = [1, 2, 3] as const;
export const [LEVEL, TIER] = [1, 2] as const;
export const NO_PLACE = -1;

export class PetProxy extends BaseProxy {
  view: PetMainNewView | null = null;
  /** The pet whose step is under way; 0 for none. */
  private raised = 0;
  /** An answer never came. It may still come, in place of a later one: from now on only lists are believed. */
  private isAstray = false;

  constructor(controller: PetController) {
    super(controller);
    this.granted(ProtocolType.CHARIOT_ACTIVATECHARIOT_DOWN, this.back16404);
    this.granted(ProtocolType.CHARIOT_UPGRADECHARIOT_DOWN, this.back16406);
    this.granted(ProtocolType.CHARIOT_RESETCHARIOT_DOWN, this.back16408);
    this.receiveServerMsg(`${ProtocolType.CHARIOT_UPGRADECHARIOT_DOWN}MSG_ERR`, () => {
      this.raised = 0;
      this.view?.refused();
    });
  }

  req16401(): void {
    App.PetData.req16401();
  }

  req16403(chariot_id: number): boolean {
    return this.sendOnce({ c: ProtocolType.CHARIOT_ACTIVATECHARIOT_UP, chariot_id }, () =>
      this.view?.activationEnded(),
    );
  }

  req16405(place: number, chariot_id: number, operate_type: number, upgrade_type: number): boolean {
    const fields = { ...(place >= 0 && { place_id: place }), chariot_id, operate_type, upgrade_type };
    const isSent = this.sendOnce({ c: ProtocolType.CHARIOT_UPGRADECHARIOT_UP, ...fields }, () => {
      if (!this.raised) return;
      this.raised = 0;
      this.isAstray = true;
      this.req16401();
    });
    if (isSent) this.raised = chariot_id;
    return isSent;
  }

  req16407(chariot_id: number): boolean {
    return this.sendOnce({ c: ProtocolType.CHARIOT_RESETCHARIOT_UP, chariot_id }, () => this.req16401());
  }

  private back16404(reply: Activated): void {
    this.view?.activeDataUpdate(reply);
  }

  /** The step counts for the pet that it was asked for, whichever is shown by now. */
  private back16406(reply: Raised): void {
    const { raised } = this;
    const pet = App.PetData.currData?.[raised];
    this.raised = 0;
    if (reply.b === 1 && pet && !this.isAstray) Object.assign(pet, { b: reply.f, c: reply.d });
    else if (reply.b >= 1 && reply.b <= 3) this.req16401();
    this.view?.infoDataUpdate(reply, raised);
  }

  private back16408(reply: Reset): void {
    this.view?.resetDataUpdate(reply);
  }

  override destroy(): void {
    super.destroy();
    this.view = null;
  }
}
