import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { EventConst } from '#data/EventConst';
import { LangType } from '#data/LangType';
import type { Picture } from '#engine/Picture';
import { PopUp } from '#ui/PopUp';
import type { TreasureController } from './TreasureController';

/** A window over the dig. */
export abstract class DigWindow extends PopUp<TreasureController> {
  declare closehint: Picture;
  /** The hand that leads to the grand prize comes back when it closes. */
  protected readonly bringsHand: boolean = false;

  override initUI(): void {
    super.initUI();
    this.closehint.source = LangType.getLangSuffix('base_closehint', GlobalData.LANGUAGE);
  }

  protected override leaveAtOnce(): void {
    super.leaveAtOnce();
    if (this.bringsHand) App.MessageCenter.dispatch(EventConst.TREASURE_YIN_DAO);
  }
}
