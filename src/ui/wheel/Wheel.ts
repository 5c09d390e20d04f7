import type { PrizeVo } from '#data/PrizeVo';
import type { EaseFunction } from '#engine/ease';
import type { Group } from '#engine/Group';
import type { Node } from '#engine/Node';
import { Tween } from '#engine/Tween';
import type { PrizeCell } from '#ui/cells/PrizeCell';
import { giveBackCells, takePrizeCell } from '#ui/rewards/prizeCells';

/** Middles of the eight places, counter-clockwise from the top left, in the group that holds the prizes. */
const POSIITION = [
  [210, 90],
  [100, 200],
  [100, 360],
  [210, 470],
  [375, 470],
  [485, 360],
  [485, 200],
  [375, 90],
] as const;
const turnOf = (place: number): number => -(22.5 + 45 * (place - 1));

const SPIN = 3300;
/** In a spin the ring goes around this often. */
const totalCricle = 4 * 360;
/** Gathers speed for a fifth of the time, goes on as fast, and slows down for the last two fifths. */
const spinning: EaseFunction = (t) => {
  if (t < 0.2) return (t / 0.2) ** 2 / 7;
  return t < 0.6 ? (10 * t - 1) / 7 : 1 - (2 * ((1 - t) / 0.4) ** 2) / 7;
};

/** How far the ring sways to each side, and how long that takes. */
const [SWAY, QUARTER] = [6.45, 2970];
/** In two pushes. */
const swaying: EaseFunction = (t) => t - Math.sin(4 * Math.PI * t) / (4 * Math.PI);

/** What the layout of each wheel has. */
interface WheelParts {
  /** The ring and the needle turn about their origins. */
  cricleOGp: Node;
  cricleTGp: Node;
  prizeGp: Group;
}

/** A wheel of eight prizes. Its needle goes to the one that the server has drawn; between spins the ring sways. */
export class Wheel {
  constructor(private readonly parts: WheelParts) {}

  /** Lays a prize on its place, 1 to 8, with its head outwards. */
  lay(vo: PrizeVo, place: number): PrizeCell {
    const [x, y] = POSIITION[place - 1] ?? POSIITION[0];
    const cell = takePrizeCell(vo);
    Object.assign(cell, { originX: 54, originY: 54, x, y, rotation: turnOf(place) });
    return this.parts.prizeGp.addChild(cell);
  }

  /** Gives all prizes back. */
  clear(): void {
    giveBackCells(this.parts.prizeGp);
  }

  sway(): void {
    this.stop();
    Tween.of(this.parts.cricleOGp, { loop: true })
      .to({ rotation: SWAY }, QUARTER, swaying)
      .to({ rotation: -SWAY }, 2 * QUARTER, swaying)
      .to({ rotation: 0 }, QUARTER, swaying);
  }

  /** Turns the needle to a place, wherever it stands. `rounds`: how often it goes around before. */
  spin(place: number, rounds: number, stopped: () => void): void {
    const { cricleOGp, cricleTGp } = this.parts;
    this.stop();
    cricleOGp.rotation = 0;
    Tween.of(cricleOGp).to({ rotation: totalCricle }, SPIN, spinning);
    Tween.of(cricleTGp)
      .to({ rotation: turnOf(place) - 360 * rounds }, SPIN, spinning)
      .call(stopped);
  }

  /** Everything stays where it is. */
  stop(): void {
    Tween.removeAll(this.parts.cricleOGp);
    Tween.removeAll(this.parts.cricleTGp);
  }
}
