import { ObjectPool } from '#core/ObjectPool';
import { ResType } from '#data/enums';
import { PrizeVo } from '#data/PrizeVo';
import type { Group } from '#engine/Group';
import type { HerosCellItem } from '#ui/cells/HerosCellItem';
import type { Slot } from './replies';

/** Small heads of a team side by side, from the pool and back. */
export class HeroRow {
  private heads: HerosCellItem[] = [];

  constructor(
    private readonly box: Group,
    private readonly step = 62,
    private readonly scale = 0.54,
  ) {}

  /** Empty places leave no gap. */
  show(slots: readonly Slot[], pet = 0): void {
    this.clear();
    for (const slot of slots) {
      if (!slot || !slot[0]) continue;
      const hero = new PrizeVo(ResType.Hero, slot[0]);
      hero.level = Number(slot[1]) || 1;
      const head = ObjectPool.pop<HerosCellItem>('HerosCellItem');
      head.initView();
      head.data = hero;
      if (pet) head.showPetEff(pet);
      const { scale } = this;
      this.box.addChild(Object.assign(head, { x: this.heads.length * this.step, scaleX: scale, scaleY: scale }));
      this.heads.push(head);
    }
  }

  clear(): void {
    for (const head of this.heads) {
      head.dispose2();
      ObjectPool.push(head);
    }
    this.heads = [];
  }
}
