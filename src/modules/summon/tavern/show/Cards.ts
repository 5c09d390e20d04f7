/*
 * Deals summoned heroes as cards and turns them over. `deal` clears the table, takes cells from
 * the pool and lets them fly to their places, or lets a single one grow in the middle; `open` and
 * `openFrom` then turn them by their index in that deal. The list of cells and the map of their
 * lights are what these steps share, so `deal` has to come first.
 */
import { App } from '#core/App';
import { effects } from '#core/effects';
import { GlobalData } from '#core/GlobalData';
import { ObjectPool } from '#core/ObjectPool';
import { UIEffect } from '#core/UIEffect';
import type { PrizeVo } from '#data/PrizeVo';
import { Ease } from '#engine/ease';
import type { Group } from '#engine/Group';
import { Tween } from '#engine/Tween';
import type { SummonCell } from '#ui/cells/SummonCell';

/** Where ten cards lie, and whence they come. */
const places = [
  [6, 140],
  [6, 394],
  [6, 648],
  [208, 787],
  [414, 648],
  [414, 394],
  [414, 140],
  [208, 14],
  [208, 272],
  [208, 529],
] as const;
/**
 * Places are given as top left corners. As a card is set by its middle, 108 and 150 are added
 * wherever one is placed: [6, 140] becomes x 114, y 290.
 */
const [FROM_X, FROM_Y] = [208, 442];
const ALONE = [208, 438] as const;
/** Cards turn about their middle. */
const [MIDDLE_X, MIDDLE_Y] = [108, 150];

/** How long the back of a card takes to turn away. */
const FLIP = 300;

const [DEAL, TURN] = ['common_13_mp3', 'common_14_mp3'];

/** What shines through the back of a card: the stars from which it does. */
const glows: Record<number, string> = { 4: effects.violetCardFrame, 5: effects.goldCardFrame };

type Done = (kind: 1 | 2, heroId: number) => void;

/** The summoned heroes as cards, face down until they are turned. */
export class Cards {
  /**
   * In the order of the heroes dealt, which is what the index in `open` and `openFrom` refers to.
   */
  private cells: SummonCell[] = [];
  private readonly glowing = new WeakMap<SummonCell, UIEffect>();

  constructor(private readonly home: Group) {
    App.SoundManager.prepareEffects(DEAL, TURN);
  }

  deal(heroes: readonly PrizeVo[]): void {
    this.clear();
    if (heroes.length > 1) App.SoundManager.playEffect(DEAL);
    heroes.forEach((hero, at) => {
      const cell = ObjectPool.pop<SummonCell>('SummonCell');
      cell.tapShowTip = true;
      cell.initView();
      // The hero must be set before `glow` runs, which reads the quality from it.
      cell.vo = hero;
      Object.assign(cell, { originX: MIDDLE_X, originY: MIDDLE_Y });
      this.cells.push(cell);
      this.home.addChild(cell);
      if (heroes.length === 1) this.appear(cell);
      else this.fly(cell, at);
      this.glow(cell);
    });
  }

  private appear(cell: SummonCell): void {
    Object.assign(cell, { x: ALONE[0] + MIDDLE_X, y: ALONE[1] + MIDDLE_Y, scaleX: 0.4, scaleY: 0.4 });
    Tween.of(cell).to({ scaleX: 1.5, scaleY: 1.5 }, 220, Ease.backOut);
  }
  private fly(cell: SummonCell, at: number): void {
    // An eleventh card would lie on the first place again.
    const [x, y] = places[at % places.length] as (typeof places)[number];
    // They leave together but land one after another: the first after 330 ms, the tenth after 600.
    const ms = 300 + 30 * (at + 1);
    Object.assign(cell, { x: FROM_X + MIDDLE_X, y: FROM_Y + MIDDLE_Y, rotation: at % 2 ? 40 : -40 });
    Object.assign(cell, { scaleX: 0.5, scaleY: 0.5 });
    Tween.of(cell).to({ x: x + MIDDLE_X, y: y + MIDDLE_Y, rotation: 0, scaleX: 1, scaleY: 1 }, ms, Ease.cubicOut);
  }

  private glow(cell: SummonCell): void {
    // Qualities other than 4 and 5, or a cell without a hero, get no light.
    const name = glows[cell.vo?.quality ?? 0];
    if (!name) return;
    const light = Object.assign(new UIEffect(name, -1), { x: 108, y: 130, blend: 'add' as const });
    Object.assign(light, { scaleX: 2.2, scaleY: 1.75 });
    // Behind the card, which stays readable.
    cell.addChildAt(light, 1);
    this.glowing.set(cell, light);
  }

  private turn(cell: SummonCell, inFull: boolean, onDone?: Done): void {
    App.SoundManager.playEffect(TURN);
    // Adding it again brings it to the front, so that its neighbours don't cover it while it
    // turns.
    if ((cell.vo?.quality ?? 0) >= 4) this.home.addChild(cell);
    const glow = this.glowing.get(cell);
    // The light narrows along with the turning back and is disposed of only when it has no width
    // left.
    if (glow) Tween.of(glow).to({ scaleX: 0 }, FLIP).call(glow.dispose, glow);
    if (inFull) cell.start(onDone);
    else cell.start2(onDone);
  }

  /** Turns one; a great hero's card trembles first. */
  open(at: number, onDone: Done): void {
    const cell = this.cells[at];
    // An index without a card does nothing, and `onDone` isn't called either.
    if (!cell) return;
    const inFull = this.cells.length === 1;
    if (cell.vo?.quality !== 5) return this.turn(cell, inFull, onDone);
    this.home.addChild(cell);
    const tremble = Tween.of(cell);
    // Six swings of 55 ms and 40 ms back to rest: the turn starts after 370 ms.
    for (const angle of [4, -4, 5, -5, 6, -6]) tremble.to({ rotation: angle }, 55);
    tremble.to({ rotation: 0 }, 40).call(() => this.turn(cell, inFull, onDone));
  }

  /** Turns all from one on at the same time. */
  openFrom(at: number): void {
    // No trembling and no report at the end, whatever the quality. With ten cards, 3 turns the
    // last seven.
    for (const cell of this.cells.slice(at)) this.turn(cell, false);
  }

  clear(): void {
    // This also stops a trembling card, whose turn would otherwise still follow.
    for (const cell of this.cells) Tween.removeAll(cell);
    this.cells = [];
    GlobalData.cacheGroupChildren(this.home);
  }
}
