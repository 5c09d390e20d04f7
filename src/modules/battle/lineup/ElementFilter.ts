import { ButtonGroup } from '#core/ButtonGroup';
import type { Event } from '#engine/events';
import type { Group } from '#engine/Group';
import type { Label } from '#engine/Label';
import type { Node } from '#engine/Node';
import { ElementNames } from '#ui/kit/ElementNames';

/** All heroes, or those of one element. */
export class ElementFilter {
  readonly btnsBG: ButtonGroup;
  private readonly names: ElementNames;

  constructor(
    screen: Node,
    buttons: Group,
    tip: { group: Group; label: Label },
    /** Whether the choice may change now. */
    private readonly isOpen: () => boolean,
    changed: () => void,
  ) {
    this.btnsBG = new ButtonGroup(buttons);
    this.btnsBG.addEventListener(ButtonGroup.buttonGroup_Click, this.onClick, this);
    this.btnsBG.addEventListener(ButtonGroup.buttonGroup_Change, changed);
    this.names = new ElementNames(screen, { ...tip, rise: 66 }, buttons.children.slice(1));
  }

  /** 0 for all. */
  get element(): number {
    return this.btnsBG.selectIndex;
  }

  private onClick({ data: index = 0 }: Event<number>): void {
    if (!this.names.wasHeld() && this.isOpen()) this.btnsBG.selectIndex = index === this.element ? 0 : index;
  }

  dispose(): void {
    this.names.hide();
    this.btnsBG.dispose();
  }
}
