import type { Texture } from 'pixi.js';

/** What the engine asks the game for. The game sets these functions at its start. */
export const kit = {
  /** The text with this number in the player's language. */
  message: (id: number): string => `#${id}`,
  /** Changes whenever `message` would answer differently. */
  language: '',
  /** Brings the picture that a source names; tells `done` once, at once when it is there, never when it is unknown. */
  getAsset: null as null | ((source: string, done: (texture: Texture | null, source: string) => void) => void),
};
