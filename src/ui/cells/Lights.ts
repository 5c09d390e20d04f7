import { UIEffect } from '#core/UIEffect';
import type { Group } from '#engine/Group';

/** The lights that play on a cell or a button, each at most once. */
export class Lights {
  private readonly playing = new Map<string, UIEffect>();

  constructor(private readonly owner: Group) {}

  /** In the middle, for as long as the cell wants it, unless told otherwise. */
  show(name: string, x = this.owner.width / 2, y = this.owner.height / 2, scale = 1, times = -1): UIEffect {
    let light = this.playing.get(name);
    if (!light?.res) {
      light = new UIEffect(name, times);
      this.playing.set(name, light);
    }
    Object.assign(light, { x, y });
    light.setScale(scale);
    if (light.parent !== this.owner) this.owner.addChild(light);
    return light;
  }

  /** Shows it, or doesn't. */
  toggle(isOn: boolean, name: string, x?: number, y?: number, scale?: number): void {
    if (isOn) this.show(name, x, y, scale);
    else this.hide(name);
  }

  find(name: string): UIEffect | null {
    return this.playing.get(name) ?? null;
  }

  hide(...names: readonly string[]): void {
    for (const name of names) {
      this.playing.get(name)?.dispose();
      this.playing.delete(name);
    }
  }

  clear(): void {
    this.hide(...this.playing.keys());
  }
}
