import type { Group } from '#engine/Group';
import type { Label } from '#engine/Label';
import { Portrait } from '#ui/cells/Portrait';

/** A team's members as their pictures and levels. Where nobody is, nothing is drawn. */
export class Faces {
  private readonly portraits: readonly Portrait[];

  constructor(
    boxes: readonly Group[],
    private readonly levels: readonly Label[],
    scale?: number,
  ) {
    this.portraits = boxes.map((box) => new Portrait(box, scale));
  }

  show(members: readonly (readonly [avatar: number, level: number])[]): void {
    this.clear();
    members.slice(0, this.portraits.length).forEach(([avatar, level], at) => {
      this.portraits[at]?.show(avatar);
      const label = this.levels[at];
      if (label) label.text = String(level);
    });
  }

  clear(): void {
    for (const portrait of this.portraits) portrait.clear();
    for (const label of this.levels) label.text = '';
  }
}
