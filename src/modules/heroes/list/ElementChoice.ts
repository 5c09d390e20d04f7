import { ButtonGroup } from '#core/ButtonGroup';
import type { Group } from '#engine/Group';
import type { Label } from '#engine/Label';
import type { Node } from '#engine/Node';
import { ElementNames } from '#ui/kit/ElementNames';

interface Tip {
  eleTipGroup: Group;
  eleTipTxt: Label;
}

/** Six elements, one of which may be chosen. */
export class ElementChoice {
  private readonly buttons: ButtonGroup;
  private readonly names: ElementNames;

  constructor(
    container: Group,
    screen: Node & Tip,
    changed: () => void,
    /** There is always one chosen. */
    always = false,
  ) {
    this.buttons = new ButtonGroup(container, always ? 0 : -1);
    const may = (): boolean => !this.names.wasHeld();
    if (always) this.buttons.onChoice(changed, may);
    else this.buttons.onFilter(changed, may);
    const tip = { group: screen.eleTipGroup, label: screen.eleTipTxt, rise: 62 };
    this.names = new ElementNames(screen, tip, container.children);
  }

  /** 0 for all. Set from outside, it changes silently. */
  get element(): number {
    return this.buttons.selectIndex + 1;
  }
  set element(element: number) {
    this.buttons.setSelectIndex(element - 1);
  }

  dispose(): void {
    this.names.hide();
    this.buttons.dispose();
  }
}
