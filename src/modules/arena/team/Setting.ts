import { App } from '#core/App';
import type { ToggleButton } from '#engine/Button';

type Send = (isOn: boolean, ended: () => void) => boolean;

/** A box to tick that goes back to what it was when the server refuses, or can't be heard. */
export class Setting {
  /** As the server knows it. */
  isOn = false;

  /** `reply`: the number of the server's answer. */
  constructor(
    private readonly box: ToggleButton,
    private readonly reply: number,
    private readonly send: Send,
  ) {
    box.addEventListener('change', this.change, this);
  }

  show(isOn: boolean): void {
    this.isOn = this.box.selected = isOn;
  }

  private change(): void {
    const wanted = this.box.selected;
    const hear = (_: unknown, code = 0): void => {
      if (!code) this.isOn = wanted;
    };
    const ended = (): void => {
      App.MessageCenter.removeListener(this.reply, hear, this);
      this.box.selected = this.isOn;
    };
    App.MessageCenter.addListener(this.reply, hear, this);
    if (!this.send(wanted, ended)) ended();
  }
}
