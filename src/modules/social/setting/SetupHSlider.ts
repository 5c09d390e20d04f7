import type { Picture } from '#engine/Picture';
import { Slider } from '#engine/ProgressBar';
import { defineKind } from '#engine/theme';

/** How far the colour reaches beyond the middle of the knob. */
const BEYOND = 5;

/** A volume. Its knob stays within the bar, and the colour ends beneath it. */
export class SetupHSlider extends Slider {
  declare knob: Picture;

  protected override show(value: number): void {
    super.show(value);
    const { knob, thumb } = this;
    if (!knob || !thumb) return;
    knob.x = (this.width - knob.width) * this.ratio;
    thumb.visible = this.ratio > 0;
    thumb.width = knob.x + knob.width / 2 + BEYOND;
  }
}
defineKind('setupSlider', SetupHSlider);
