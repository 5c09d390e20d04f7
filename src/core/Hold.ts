import { clock } from '#engine/clock';
import type { Node } from '#engine/Node';
import { onHold } from './taps';

/** Repeats an order while its button is held down, with this many milliseconds between. */
export class Hold {
  isDown = false;
  private checked = 0;
  /** The tap that ends a hold doesn't count. */
  hasRepeated = false;

  constructor(
    button: Node,
    private readonly pause: number,
    private readonly order: () => void,
  ) {
    onHold(button, (isHeld) => {
      this.isDown = isHeld;
      if (!isHeld) return;
      this.checked = clock.now();
      this.hasRepeated = false;
    });
  }

  stop(): void {
    this.isDown = false;
  }

  /** Thirty times a second. */
  tick(): void {
    if (!this.isDown || clock.now() - this.checked <= this.pause) return;
    this.hasRepeated = true;
    this.checked = clock.now();
    this.order();
  }
}
