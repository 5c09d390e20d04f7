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

  constructor(controller: RenameController) {
    super(controller);
    this.granted(P.USER_SETNAME_DOWN, this.back10206);
  }

  req10205(name: string, old: string): void {
    if (!this.sendOnce({ c: P.USER_SETNAME_UP, name })) return;
    this.newName = name;
    this.oldNickName = old;
  }

  /** The player has the name that was asked for, though no answer has told so. */
  get isDone(): boolean {
    return this.newName === GlobalData.selfRoleVo.nickname && !inFlight.has(P.USER_SETNAME_UP);
  }

  private back10206(): void {
    const { newName, oldNickName } = this;
    const facts = { diamond_cost: PRICE, old_role_name: oldNickName };
    JSUtil.thinking_track(ThinkingEvent.rename, JSON.stringify(facts));
    reportRole('rename', oldNickName);
    JSUtil.submitRename(newName);
    this.panel?.updateData();
  }

  override destroy(): void {
    this.panel = null;
    super.destroy();
  }
}
