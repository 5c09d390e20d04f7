import { HeroHeadItem } from './HeroHeadItem';
import type { HeroListVO } from './HeroListVO';

/** A place of the team, shown as a head. */
export class LineupHead extends HeroHeadItem {
  show(vo: HeroListVO): void {
    this.suoOpen();
    this.yuding = false;
    this.data = vo;
    this.showPetEff();
  }

  /** Nobody stands here. */
  override hide(): void {
    super.hide();
    this.data = null;
  }
}
