import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { ViewConst } from '#data/ViewConst';
import type { Group } from '#engine/Group';
import type { Parts } from '#engine/parts';
import { superPool } from './pools';
import type { WillPoolControl } from './WillPoolControl';
import type { WillSuperSkin } from './WishPoolSkins';
import { WishPoolView } from './WishPoolView';

export interface WillSuperView extends Parts<typeof WillSuperSkin> {}

/** The greater wish pool. */
export class WillSuperView extends WishPoolView {
  constructor(controller: WillPoolControl, layer: Group) {
    super(controller, layer, superPool);
  }

  protected get coinGroup(): Group {
    return this.htipGroup;
  }

  protected openOther(): void {
    App.ViewManager.close(ViewConst.WillSuperPool);
    App.ViewManager.open(ViewConst.WillPool);
  }
}
defineClass('WillSuperView', WillSuperView);
