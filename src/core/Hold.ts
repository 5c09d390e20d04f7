import { clock } from '#engine/clock';
import type { Node } from '#engine/Node';
import { TouchEvent } from '#engine/touch';

/** Repeats an order while its button is held down, with this many milliseconds between. */
export class Hold {
  private isDown = false;
  private checked = 0;
  /** The tap that ends a hold doesn't count. */
  hasRepeated = false;

  constructor(
    button: Node,
    private readonly pause: number,
    private readonly order: () => void,
  ) {
    button.addEventListener(TouchEvent.BEGIN, () => {
      this.isDown = true;
      this.checked = clock.now();
      this.hasRepeated = false;
    });
    for (const end of [TouchEvent.END, TouchEvent.RELEASE_OUTSIDE, TouchEvent.CANCEL])
      button.addEventListener(end, this.stop, this);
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
