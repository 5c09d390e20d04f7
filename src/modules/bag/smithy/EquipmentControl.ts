import { BaseController } from '#core/BaseController';
import { BaseProxy } from '#core/BaseProxy';
import { defineClass } from '#core/classes';
import { LayerManager } from '#core/LayerManager';
import { ViewConst } from '#data/ViewConst';
import { ProtocolType } from '#net/ProtocolType';
import { EquipmentView } from './EquipmentView';

export class EquipmentProxy extends BaseProxy {
  constructor(
    controller: BaseController,
    private readonly panel: EquipmentView,
  ) {
    super(controller);
    this.granted(ProtocolType.ITEM_COMPOSE_DOWN, this.onCompose);
  }
  reqCompose(item: number, count: number): boolean {
    return this.sendOnce({ c: ProtocolType.ITEM_COMPOSE_UP, tiid: item, tnum: count });
  }
  onCompose(made: { tiid: number; tnum: number } | null): void {
    if (made) this.panel.update(made);
  }
}

/** The smith. */
export class EquipmentControl extends BaseController<EquipmentProxy> {
  static readonly NAME = 'EquipmentControl';

  constructor() {
    super(EquipmentControl.NAME);
    const view = new EquipmentView(this, LayerManager.UI_Popup);
    this.addView(ViewConst.Equipment, view);
    this.proxy = new EquipmentProxy(this, view);
  }
}
defineClass('EquipmentControl', EquipmentControl);
