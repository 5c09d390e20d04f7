import { Button } from '#engine/Button';
import type { Group } from '#engine/Group';
import type { Label } from '#engine/Label';
import type { Picture } from '#engine/Picture';
import { defineKind } from '#engine/theme';

/** A button with a picture of its own, and on the icons of the town with the time that is left. */
export class IconButton extends Button {
  declare resIcon?: Picture;
  declare effG?: Group;
  declare timeLabel?: Label;
  declare timeBg?: Picture;
  declare lockImg?: Picture;
  private wanted = '';

  get picture(): string {
    return this.wanted;
  }
  set picture(source: string) {
    this.wanted = source;
    if (this.resIcon) this.resIcon.source = source;
  }

  protected override partAdded(id: string): void {
    super.partAdded(id);
    if (id === 'resIcon' && this.resIcon && this.wanted) this.resIcon.source = this.wanted;
  }

  /** The player's level doesn't open it yet. It still answers, to say which one does. */
  showLock(isLocked: boolean): void {
    if (this.resIcon) this.resIcon.alpha = isLocked ? 0.5 : 1;
    if (this.lockImg) this.lockImg.visible = isLocked;
  }

  /** An empty text takes the countdown away. */
  showTime(text: string): void {
    if (!this.timeLabel || !this.timeBg) return;
    this.timeLabel.text = text;
    this.timeLabel.visible = this.timeBg.visible = text !== '';
    // Those below close up.
    this.height = text ? NaN : this.skin.height - this.timeBg.height;
  }
}
defineKind('iconButton', IconButton);
