import type { Texture, TextureSource } from 'pixi.js';

/** Something on the stage that draws a part of a sheet. */
export interface ArtUser {
  /** The sheet is about to be freed: drawing it afterwards would fail. */
  forget(): void;
}

const users = new Map<TextureSource, Set<ArtUser>>();

export const isGone = (texture: Texture): boolean => !texture.source || texture.source.destroyed;

/** Whether somebody on the stage shows such a sheet. */
export const isShown = (source: TextureSource): boolean => users.has(source);

const solid = new Set<TextureSource>();

/** Notes that a sheet has no transparent pixel. */
export const markSolid = (texture: Texture): unknown => solid.add(texture.source);

/** Who shows such a sheet now. */
export function* solidArtInUse(): Iterable<ArtUser> {
  for (const source of solid) yield* users.get(source) ?? [];
}

/** Keeps who shows what, only while it is on the stage: closed views must not be held by the art that they showed. */
export class ArtUse {
  private source: TextureSource | null = null;

  constructor(private readonly user: ArtUser) {}

  set(texture: Texture | null): void {
    const source = texture?.source ?? null;
    if (source === this.source) return;
    if (this.source) {
      const others = users.get(this.source);
      others?.delete(this.user);
      if (!others?.size) users.delete(this.source);
    }
    this.source = source;
    if (!source) return;
    const others = users.get(source);
    if (others) others.add(this.user);
    else users.set(source, new Set([this.user]));
  }
}

/** Everybody who shows the sheet lets go of it. */
export function dropArt(source: TextureSource): void {
  solid.delete(source);
  for (const user of [...(users.get(source) ?? [])]) user.forget();
}
