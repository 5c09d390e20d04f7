import { effects } from '#core/effects';
import { UIEffect } from '#core/UIEffect';
import type { Group } from '#engine/Group';
import type { Picture } from '#engine/Picture';
import type { HeroListVO } from './HeroListVO';

interface Place {
  data: HeroListVO | null;
  roleInfo: { role_element: number } | null;
}

/** The elements of a side's six places, and a light when all are filled. */
export class LineupAura {
  private light: UIEffect | null = null;

  constructor(
    private readonly icons: readonly Picture[],
    private readonly effC: Group,
  ) {}

  /** Tells the elements that it has drawn. */
  draw(places: readonly Place[]): number[] {
    const elements = places.map((one) => (one.data && one.roleInfo?.role_element) || 0);
    this.icons.forEach((icon, at) => {
      icon.source = elements[at] ? `petlineup_atlas_json.lineup_buff${elements[at]}` : '';
    });
    if (!elements.every((element) => element)) this.dispose();
    else if (!this.light) {
      this.light = this.effC.addChild(new UIEffect(effects.auraSun, -1));
      this.light.setScale(0.6);
    }
    return elements;
  }

  dispose(): void {
    this.light?.dispose();
    this.light = null;
  }
}
