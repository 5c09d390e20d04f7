import { App } from '#core/App';
import { BaseClass } from '#core/BaseClass';
import { defineClass } from '#core/classes';
import type { Box, Node } from '#engine/Node';

const STEP = 1000 / 30;
/** Two ticks pass before the first jolt. */
const DELAY = 2;

/** Shakes a screen up and down, less and less. */
export class ShakeScreenManager extends BaseClass {
  private layer: Box | null = null;
  private restX = 0;
  private restY = 0;
  private start = 0;
  private factor = 0;
  private strength = 0;
  private ticks = 0;
  private done: (() => void) | null = null;

  /** Names the layer that shakes from now on, at rest where it is. */
  init(layer: Box): void {
    this.end();
    this.layer = layer;
    this.restX = layer.x;
    this.restY = layer.y;
  }

  shakeScreen(strength = 20, factor = 0.8, done: (() => void) | null = null): void {
    this.end();
    this.start = this.strength = strength;
    this.factor = factor;
    this.done = done;
    App.TimerManager.doTimer(STEP, 0, this.tick, this);
  }

  private tick(): void {
    if (this.strength < 1) return this.end();
    const jolt = this.ticks - DELAY;
    this.ticks += 1;
    if (jolt < 0 || !this.layer) return;
    if (jolt % 2 === 0) this.strength = this.start * this.factor ** (jolt / 2);
    this.layer.y = jolt % 2 === 0 ? this.restY - this.strength : this.restY;
  }

  private end(): void {
    const { done, layer } = this;
    App.TimerManager.remove(this.tick, this);
    if (layer && this.start) {
      layer.x = this.restX;
      layer.y = this.restY;
    }
    this.start = this.strength = this.ticks = 0;
    this.done = null;
    done?.();
  }

  /** Whether this stands on the layer that shakes: a fight that goes on unseen leaves other screens alone. */
  holds(node: Node): boolean {
    return this.layer?.contains(node) ?? false;
  }

  /** The layer goes away. */
  leave(layer: Node): void {
    if (this.layer !== layer) return;
    this.end();
    this.layer = null;
  }
}
defineClass('ShakeScreenManager', ShakeScreenManager);
