import { defineClass } from '#core/classes';
import { Box, type Node } from '#engine/Node';
import { RectShape } from '#engine/shapes';

export interface Hole {
  x: number;
  y: number;
  width: number;
  height: number;
}

export const isIn = ({ x, y, width, height }: Hole, atX: number, atY: number): boolean =>
  atX >= x && atX < x + width && atY >= y && atY < y + height;

/** Takes every touch but those in its hole, which go to whatever lies below. */
export class GuideMaskBackgroud extends Box {
  private stageW = 0;
  private stageH = 0;
  private hole: Hole | null = null;
  private readonly spare: RectShape[] = [];

  init(width: number, height: number): void {
    this.stageW = width;
    this.stageH = height;
  }

  draw(hole: Hole | null, alpha = 0): void {
    const { stageW, stageH } = this;
    this.hole = hole;
    for (const rect of [...this.children]) this.spare.push(this.removeChild(rect) as RectShape);
    if (!hole) this.add(0, 0, stageW, stageH, alpha);
    else {
      const [left, top] = [Math.max(hole.x, 0), Math.max(hole.y, 0)];
      const [right, bottom] = [Math.min(hole.x + hole.width, stageW), Math.min(hole.y + hole.height, stageH)];
      this.add(0, 0, stageW, top);
      this.add(0, top, left, bottom - top);
      this.add(right, top, stageW - right, bottom - top);
      this.add(0, bottom, stageW, stageH - bottom);
    }
    this.width = stageW;
    this.height = stageH;
  }

  private add(x: number, y: number, width: number, height: number, alpha = 0): void {
    const rect = this.spare.pop() ?? new RectShape();
    Object.assign(rect, { x, y, width: Math.max(0, width), height: Math.max(0, height), fillAlpha: alpha });
    this.addChild(rect);
  }

  override hit(x: number, y: number): Node | null {
    const { hole } = this;
    const at = hole && this.fromParent(x, y);
    return at && isIn(hole, at.x, at.y) ? null : super.hit(x, y);
  }

  /** Never drawn, it takes nothing. */
  override holds(): boolean {
    return false;
  }

  destroy(): void {
    this.removeChildren();
    this.spare.length = 0;
    this.parent?.removeChild(this);
  }
}
defineClass('GuideMaskBackgroud', GuideMaskBackgroud);
