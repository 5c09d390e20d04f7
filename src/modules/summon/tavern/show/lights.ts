import { UIEffect } from '#core/UIEffect';
import type { Group } from '#engine/Group';

/** Plays a light once, brightening what lies behind it. */
export function flashIn(home: Group, name: string, scale: number, onEnd: (() => void) | null = null): UIEffect {
  const light = Object.assign(new UIEffect(name, 1, onEnd), { blend: 'add' as const });
  light.setScale(scale);
  return home.addChild(light);
}

export function putOut(home: Group): void {
  for (const child of [...home.children]) {
    if (!(child instanceof UIEffect)) continue;
    // What was to follow its end doesn't.
    child.callfunc = null;
    child.dispose();
  }
}
