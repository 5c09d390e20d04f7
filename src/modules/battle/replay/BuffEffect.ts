import { defineClass } from '#core/classes';
import { UIEffect } from '#core/UIEffect';

/** What an effect looks like on a fighter: plays for ever, or once and then holds its last frame. */
export class BuffEffect extends UIEffect {
  constructor(key: string, playTime = -1) {
    super(key, playTime, null, null, true);
  }
}
defineClass('BuffEffect', BuffEffect);
