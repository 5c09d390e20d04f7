import { Graphics, Texture } from 'pixi.js';
import { Node } from './Node';
import { Quad } from './Picture';
import { defineKind } from './theme';

/** A plain rectangle. Its fill has an alpha of its own, apart from the object's. */
export class RectShape extends Node {
  declare view: Quad;
  private color = 0;
  private fill = 1;
  private own = 1;

  constructor() {
    super(new Quad(Texture.WHITE));
    this.view.tint = 0;
  }

  get fillColor(): number {
    return this.color;
  }
  set fillColor(value: number) {
    this.view.tint = this.color = value;
  }
  get fillAlpha(): number {
    return this.fill;
  }
  set fillAlpha(value: number) {
    this.fill = value;
    this.view.alpha = this.own * value;
  }
  override get alpha(): number {
    return this.own;
  }
  override set alpha(value: number) {
    this.own = value;
    this.view.alpha = value * this.fill;
  }

  protected override sized(): void {
    this.view.resize(this.width, this.height);
  }
}

/** A part of a circle's line, clockwise from the top, in degrees. */
export class ArcShape extends Node {
  declare view: Graphics;
  private values = { radius: 20, lineWidth: 8, color: 0xffffff, from: 0, to: 360 };

  constructor() {
    super(new Graphics());
    this.takesTouch = false;
  }

  set(values: Partial<ArcShape['values']>): void {
    this.values = { ...this.values, ...values };
    const { radius, lineWidth, color, from, to } = this.values;
    const turn = (degrees: number): number => ((degrees - 90) * Math.PI) / 180;
    this.view.clear();
    if (to > from) this.view.arc(radius, radius, radius, turn(from), turn(to)).stroke({ width: lineWidth, color });
    this.width = this.height = radius * 2;
  }
  get to(): number {
    return this.values.to;
  }
  set to(to: number) {
    this.set({ to });
  }
}

defineKind('rect', RectShape);
defineKind('arc', ArcShape);
