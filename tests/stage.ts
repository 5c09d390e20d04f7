import { advance } from '#engine/clock';
import type { Node } from '#engine/Node';
import { Stage } from '#engine/Stage';

let finger = 0;

/** A stage without a screen. Touches are given in stage coordinates, time passes by `advance`. */
export function makeStage(): Stage {
  advance(0);
  return new Stage();
}

/** The middle of an object on the stage. */
export function middleOf(node: Node): { x: number; y: number } {
  const scrolled = node as Node & { scrollX?: number; scrollY?: number };
  return node.localToStage(node.width / 2 + (scrolled.scrollX ?? 0), node.height / 2 + (scrolled.scrollY ?? 0));
}

/** Touches the stage as a finger would: whatever lies on top there gets it. */
export function tapAt(stage: Stage, x: number, y: number): void {
  const id = (finger += 1);
  stage.touches.begin(id, x, y);
  advance(30);
  stage.touches.end(id, x, y);
}

export function tapOn(node: Node): void {
  const { stage } = node;
  if (!stage) throw new Error(`${node.name || node.constructor.name} is not on the stage`);
  const { x, y } = middleOf(node);
  tapAt(stage, x, y);
}

/** Draws a finger over the stage in steps of a frame, and lets go. */
export function drag(stage: Stage, from: [number, number], to: [number, number], ms = 200): void {
  const id = (finger += 1);
  stage.touches.begin(id, ...from);
  const steps = Math.max(2, Math.round(ms / 16));
  for (let step = 1; step <= steps; step += 1) {
    advance(16);
    const part = step / steps;
    stage.touches.move(id, from[0] + (to[0] - from[0]) * part, from[1] + (to[1] - from[1]) * part);
  }
  stage.touches.end(id, ...to);
}
