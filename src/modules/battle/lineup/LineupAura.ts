import { effects } from '#core/effects';
import type { Group } from '#engine/Group';
import type { Picture } from '#engine/Picture';
import { Lights } from '#ui/cells/Lights';
import type { HeroListVO } from './HeroListVO';

interface Place {
  data: HeroListVO | null;
  roleInfo: { role_element: number } | null;
}

/** The elements of a side's six places, and a light when all are filled. */
export class LineupAura {
  private readonly light: Lights;

  constructor(
    private readonly icons: readonly Picture[],
    effC: Group,
  ) {
    this.light = new Lights(effC);
  }

  /** Tells the elements that it has drawn. */
  draw(places: readonly Place[]): number[] {
    const elements = places.map((one) => (one.data && one.roleInfo?.role_element) || 0);
    this.icons.forEach((icon, at) => {
      icon.source = elements[at] ? `petlineup_atlas_json.lineup_buff${elements[at]}` : '';
    });
    this.light.toggle(elements.every(Boolean), effects.auraSun, 0, 0, 0.6);
    return elements;
  }

  dispose(): void {
    this.light.clear();
  }
}
