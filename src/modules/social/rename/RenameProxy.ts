import { BaseProxy } from '#core/BaseProxy';
import { GlobalData } from '#core/GlobalData';
import { inFlight } from '#core/inFlight';
import { reportRole } from '#data/roleReport';
import { ProtocolType as P } from '#net/ProtocolType';
import { JSUtil } from '#platform/JSUtil';
import { ThinkingEvent } from '#platform/ThinkingEvent';
import type { RenameController } from './RenameController';
import type { RenameMainView } from './RenameMainView';

/** What the first, free name would have cost is reported too. */
const PRICE = 100;

export class RenameProxy extends BaseProxy {
  panel: RenameMainView | null = null;
  private newName = '';
  private oldNickName = '';
  private isAsking = false;

  constructor(controller: RenameController) {
    super(controller);
    this.granted(P.USER_SETNAME_DOWN, this.back10206);
  }

  req10205(name: string, old: string): void {
    if (!this.sendOnce({ c: P.USER_SETNAME_UP, name }, () => this.ended())) return;
    this.isAsking = true;
    this.newName = name;
    this.oldNickName = old;
  }
  private ended(): void {
    this.isAsking = false;
    if (!this.panel) super.destroy();
  }

  /** The line may have broken before the answer: then the player's figures tell that the name was given. */
  hearWithoutAnswer(): void {
    if (this.newName === GlobalData.selfRoleVo.nickname && !inFlight.has(P.USER_SETNAME_UP)) this.given();
  }

  private back10206(): void {
    const { newName, oldNickName } = this;
    // A window that was opened anew hears what the former one has asked for.
    if (!newName) return;
    const facts = { diamond_cost: PRICE, old_role_name: oldNickName };
    JSUtil.thinking_track(ThinkingEvent.rename, JSON.stringify(facts));
    reportRole('rename', oldNickName);
    JSUtil.submitRename(newName);
    this.given();
  }
  private given(): void {
    this.newName = '';
    GlobalData.selfRoleVo.setNameCount += 1;
    this.panel?.updateData();
  }

  /** Whoever closes the window before the answer has a new name all the same, and the next one has its price. */
  override destroy(): void {
    this.panel = null;
    if (!this.isAsking) super.destroy();
  }
}
