import { ObjectPool } from '#core/ObjectPool';
import type { Group } from '#engine/Group';
import type { PetShow } from '#modules/main/city/PetShow';

/** The pet itself. It says hello when it comes and when it has changed. */
export class PetFigure {
  private figure: PetShow | null = null;
  private shown = '';

  constructor(
    private readonly home: Group,
    private readonly place: { x: number; y: number; scale?: number; isSilent?: boolean },
  ) {}

  /** `art` is the name of its picture; lit ones bring the lights of a skill that has gone up a tier. */
  draw(art: string, isLit = false): void {
    const look = `${art} ${isLit}`;
    if (look === this.shown) return;
    this.shown = look;
    const { x, y, scale = 1, isSilent = false } = this.place;
    const figure = (this.figure ??= ObjectPool.pop<PetShow>('PetShow'));
    if (!figure.parent) this.home.addChild(figure);
    Object.assign(figure, { x, y, scaleX: scale, scaleY: scale });
    figure.init(`s_${art}`, isSilent ? 'idle' : 'show', !isSilent, false, isLit);
  }

  dispose(): void {
    this.figure?.dispose();
    this.figure = null;
    this.shown = '';
  }
}
