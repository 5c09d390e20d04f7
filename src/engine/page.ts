/** The page around the game: what only a browser has. Everything here does nothing where there is none. */

interface Canvas {
  getBoundingClientRect(): { left: number; top: number; width: number; height: number };
}

export const page = {
  canvas: null as Canvas | null,
  stageWidth: 640,

  /** How many CSS pixels make one design unit, and where the canvas begins. */
  get place(): { scale: number; left: number; top: number } {
    const rect = this.canvas?.getBoundingClientRect();
    return rect
      ? { scale: rect.width / this.stageWidth, left: rect.left, top: rect.top }
      : { scale: 1, left: 0, top: 0 };
  },
};

/** Copies a text; true when the browser has taken it. */
export function copyText(text: string): boolean {
  if (typeof document === 'undefined') return false;
  const field = Object.assign(document.createElement('textarea'), { id: 'clipBoard', value: text });
  field.style.cssText = 'position:fixed;opacity:0;left:0;top:0';
  document.body.append(field);
  field.select();
  try {
    return document.execCommand('copy');
  } catch {
    return false;
  } finally {
    field.remove();
  }
}

const pausers = new Set<() => void>();
const resumers = new Set<() => void>();

/** The game has gone to the background. */
export function onPause(fn: () => void): () => void {
  pausers.add(fn);
  return () => pausers.delete(fn);
}
/** It is seen again. */
export function onResume(fn: () => void): () => void {
  resumers.add(fn);
  return () => resumers.delete(fn);
}

let isPaused = false;

/** Told by the page, by the native shell, or by a test. A page that goes for good may say so twice. */
export function setPaused(paused: boolean): void {
  if (paused === isPaused) return;
  isPaused = paused;
  for (const fn of paused ? pausers : resumers) fn();
}
