import { ButtonGroup } from '#core/ButtonGroup';
import { BaseRoleList } from '#data/tables';
import { after, cancel } from '#engine/clock';
import type { Event } from '#engine/events';
import type { Group } from '#engine/Group';
import type { Label } from '#engine/Label';
import type { Node } from '#engine/Node';
import { TouchEvent } from '#engine/touch';

const NAME_HOLD = 500;

interface Parts extends Node {
  btnsC: Group;
  tipC: Group;
  tipTxt: Label;
}

/** All heroes, or those of one element. A finger that rests on an element is told its name. */
export class ElementFilter {
  readonly btnsBG: ButtonGroup;
  private timer = 0;
  private wasHeld = false;

  constructor(
    private readonly parts: Parts,
    /** Whether the choice may change now. */
    private readonly isOpen: () => boolean,
    changed: () => void,
  ) {
    this.btnsBG = new ButtonGroup(parts.btnsC);
    this.btnsBG.addEventListener(ButtonGroup.buttonGroup_Click, this.onClick, this);
    this.btnsBG.addEventListener(ButtonGroup.buttonGroup_Change, changed);
    for (const button of parts.btnsC.children.slice(1)) {
      button.addEventListener(TouchEvent.BEGIN, this.onBegin, this);
      for (const type of [TouchEvent.END, TouchEvent.RELEASE_OUTSIDE, TouchEvent.CANCEL])
        button.addEventListener(type, this.hideName, this);
    }
  }

  /** 0 for all. */
  get element(): number {
    return this.btnsBG.selectIndex;
  }

  private onClick({ data: index = 0 }: Event<number>): void {
    const wasHeld = this.wasHeld;
    this.wasHeld = false;
    if (wasHeld || !this.isOpen()) return;
    this.btnsBG.selectIndex = index === this.element ? 0 : index;
  }

  private onBegin(event: TouchEvent): void {
    const button = event.currentTarget as Node;
    this.wasHeld = false;
    cancel(this.timer);
    this.timer = after(NAME_HOLD, () => this.showName(button));
  }

  private showName(button: Node): void {
    const { parts } = this;
    if (!button.stage) return;
    this.wasHeld = true;
    const on = button.localToStage(button.width / 2, 0);
    const at = parts.stageToLocal(on.x, on.y);
    parts.tipTxt.text = BaseRoleList.GetElementName(Number(button.name.split('_')[1]));
    parts.tipC.x = at.x - parts.tipC.width / 2;
    parts.tipC.y = at.y - 66;
    parts.tipC.visible = true;
  }
  private hideName(): void {
    cancel(this.timer);
    this.parts.tipC.visible = false;
  }

  dispose(): void {
    this.hideName();
    this.btnsBG.dispose();
  }
}
