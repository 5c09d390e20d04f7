import { ButtonGroup } from '#core/ButtonGroup';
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
    isOpen: () => boolean,
    changed: () => void,
  ) {
    this.btnsBG = new ButtonGroup(buttons).onFilter(changed, () => !this.names.wasHeld() && isOpen(), 0);
    this.names = new ElementNames(screen, { ...tip, rise: 66 }, buttons.children.slice(1));
  }

  /** 0 for all. */
  get element(): number {
    return this.btnsBG.selectIndex;
  }

  dispose(): void {
    this.names.hide();
    this.btnsBG.dispose();
  }
}
