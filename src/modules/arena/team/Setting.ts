import type { ToggleButton } from '#engine/Button';
import { askFor } from './askFor';

/** A box to tick that goes back to what it was when the server refuses, or can't be heard. */
export class Setting {
  /** As the server knows it. */
  isOn = false;

  /** `reply`: the number of the server's answer. */
  constructor(
    private readonly box: ToggleButton,
    private readonly reply: number,
    private readonly send: (isOn: boolean, ended: () => void) => boolean,
  ) {
    box.addEventListener('change', this.change, this);
  }

  show(isOn: boolean): void {
    this.isOn = this.box.selected = isOn;
  }

  private change(): void {
    const wanted = this.box.selected;
    const isSent = askFor(
      this.reply,
      (ended) => this.send(wanted, ended),
      (isGranted) => this.show(isGranted ? wanted : this.isOn),
    );
    if (!isSent) this.show(this.isOn);
  }
}
