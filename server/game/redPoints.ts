import type { Player } from './Player';

/** What is due may also come with time alone, as a free summon does; the client hears of it within these seconds. */
const LOOK_AGAIN = 60;

/** From this level on players know their way about: what they hardly need lights no red point any more. */
const GROWN = 40;
export const isGrown = ({ data }: Player): boolean => data.level >= GROWN;

/** The points that differ from what the client was told last. */
export class RedPoints {
  private readonly told = new Map<number, boolean>();
  private looked = 0;

  /** Looks only after a change, or after a while. */
  news(player: Player, hasChanged: boolean): { a: number; b: number }[] {
    if (!hasChanged && player.now - this.looked < LOOK_AGAIN) return [];
    this.looked = player.now;
    return Object.entries(player.game.redPoints).flatMap(([feature, isDue]) => {
      const id = Number(feature);
      const due = isDue(player);
      if (this.told.get(id) === due) return [];
      this.told.set(id, due);
      return [{ a: id, b: Number(due) }];
    });
  }
}
