import { Rectangle, Texture } from 'pixi.js';
import type { AtlasFile } from './formats';
import { grids } from './Picture';

const parts = new WeakMap<Texture, Map<string, Texture>>();

/** One picture of an atlas; the same object at each call, as long as the sheet lives. */
export function subTexture(atlas: AtlasFile, sheet: Texture, name: string): Texture | null {
  let known = parts.get(sheet);
  if (!known) parts.set(sheet, (known = new Map()));
  const old = known.get(name);
  if (old) return old;
  const place = atlas.pictures[name];
  if (!place) return null;
  const unit = 1 / atlas.scale;
  const [x, y, w, h, offsetX = 0, offsetY = 0, fullWidth = w, fullHeight = h] = place;
  const trimmed = place.length > 4;
  const texture = new Texture({
    source: sheet.source,
    frame: new Rectangle(x, y, w, h),
    orig: new Rectangle(0, 0, fullWidth * unit, fullHeight * unit),
    ...(trimmed ? { trim: new Rectangle(offsetX * unit, offsetY * unit, w * unit, h * unit) } : {}),
    label: name,
  });
  known.set(name, texture);
  const grid = atlas.grids?.[name];
  if (grid) grids.set(texture, grid);
  return texture;
}
