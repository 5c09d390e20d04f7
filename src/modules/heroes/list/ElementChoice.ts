import { ButtonGroup } from '#core/ButtonGroup';
import { BaseRoleList } from '#data/tables';
import { after, cancel } from '#engine/clock';
import type { Event } from '#engine/events';
import type { Group } from '#engine/Group';
import type { Label } from '#engine/Label';
import type { Node } from '#engine/Node';
import { TouchEvent } from '#engine/touch';

const NAME_HOLD = 500;

interface Tip {
  eleTipGroup: Group;
  eleTipTxt: Label;
}

/** Six elements, of which one may be chosen. A finger that rests on one is told its name. */
export class ElementChoice {
  private readonly buttons: ButtonGroup;
  private timer = 0;
  private wasHeld = false;

  constructor(
    container: Group,
    private readonly screen: Node & Tip,
    changed: () => void,
    /** There is always one chosen. */
    private readonly always = false,
  ) {
    this.buttons = new ButtonGroup(container, always ? 0 : -1);
    this.buttons.addEventListener(ButtonGroup.buttonGroup_Click, this.onClick, this);
    this.buttons.addEventListener(ButtonGroup.buttonGroup_Change, changed);
    for (const button of container.children) {
      button.addEventListener(TouchEvent.BEGIN, this.onBegin, this);
      for (const type of [TouchEvent.END, TouchEvent.RELEASE_OUTSIDE, TouchEvent.CANCEL])
        button.addEventListener(type, this.hideName, this);
    }
  }

  /** 0 for all. Set from outside, it changes silently. */
  get element(): number {
    return this.buttons.selectIndex + 1;
  }
  set element(element: number) {
    this.buttons.setSelectIndex(element - 1);
  }

  private onClick({ data: index = -1 }: Event<number>): void {
    const { wasHeld } = this;
    this.wasHeld = false;
    if (wasHeld) return;
    this.buttons.selectIndex = !this.always && index === this.buttons.selectIndex ? -1 : index;
  }

  private onBegin(event: TouchEvent): void {
    const button = event.currentTarget as Node;
    this.wasHeld = false;
    cancel(this.timer);
    this.timer = after(NAME_HOLD, () => this.showName(button));
  }
  private showName(button: Node): void {
    const { screen } = this;
    if (!button.stage) return;
    this.wasHeld = true;
    const { eleTipGroup: tip } = screen;
    const on = button.localToStage(button.width / 2, 0);
    const at = screen.stageToLocal(on.x, on.y);
    screen.eleTipTxt.text = BaseRoleList.GetElementName(Number(button.name.split('_')[1]) + 1);
    tip.x = Math.max(8, at.x - tip.width / 2);
    tip.y = at.y - 62;
    tip.visible = true;
  }
  private hideName(): void {
    cancel(this.timer);
    this.screen.eleTipGroup.visible = false;
  }

  dispose(): void {
    cancel(this.timer);
    this.buttons.dispose();
  }
}
