import { effects } from '#core/effects';
import { UIEffect } from '#core/UIEffect';
import type { Button } from '#engine/Button';

/** The size of the button that the light is drawn for. */
const [WIDTH, HEIGHT] = [178, 60];

/** A light that runs around a button for as long as it isn't disposed. */
export function lightAround(button: Button): UIEffect {
  const { width, height } = button;
  const place = { x: width / 2, y: height / 2, scaleX: width / WIDTH, scaleY: height / HEIGHT };
  return button.addChild(Object.assign(new UIEffect(effects.buttonFrame, -1), place));
}
