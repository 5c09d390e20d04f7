import { onHold } from '#core/taps';
import { BaseRoleList } from '#data/tables';
import { after, cancel } from '#engine/clock';
import type { Group } from '#engine/Group';
import type { Label } from '#engine/Label';
import type { Node } from '#engine/Node';

const HOLD = 500;

interface Tip {
  group: Group;
  label: Label;
  /** How far above the button's upper edge it begins. */
  rise: number;
}

/** A finger that rests on an element's button is told the element's name, and then chooses nothing. */
export class ElementNames {
  private timer = 0;
  private isHeld = false;

  constructor(
    private readonly screen: Node,
    private readonly tip: Tip,
    /** From the first element on. */
    private readonly buttons: readonly Node[],
  ) {
    for (const button of buttons) onHold(button, (isHeld) => (isHeld ? this.onBegin(button) : this.hide()));
  }

  /** Whether the touch that has just ended was for a name; asked once for each. */
  wasHeld(): boolean {
    const { isHeld } = this;
    this.isHeld = false;
    return isHeld;
  }

  private onBegin(button: Node): void {
    this.isHeld = false;
    cancel(this.timer);
    this.timer = after(HOLD, () => this.show(button));
  }

  private show(button: Node): void {
    if (!button.stage) return;
    this.isHeld = true;
    const { group, label, rise } = this.tip;
    const on = button.localToStage(button.width / 2, 0);
    const at = this.screen.stageToLocal(on.x, on.y);
    label.text = BaseRoleList.GetElementName(this.buttons.indexOf(button) + 1);
    group.x = Math.max(8, at.x - group.width / 2);
    group.y = at.y - rise;
    group.visible = true;
  }

  hide(): void {
    cancel(this.timer);
    this.tip.group.visible = false;
  }
}
