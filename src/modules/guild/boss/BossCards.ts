import { App } from '#core/App';
import type { Group } from '#engine/Group';
import { TouchEvent } from '#engine/touch';
import { Tween } from '#engine/Tween';
import { type Chapter, GuildBossCell } from './GuildBossCell';

/** Where the five cards stand, and how large. */
const slots = [
  { x: -59, y: 107, scaleX: 0.3, scaleY: 0.3 },
  { x: 68, y: 107, scaleX: 0.7, scaleY: 0.7 },
  { x: 224, y: 107, scaleX: 0.85, scaleY: 0.85 },
  { x: 379, y: 107, scaleX: 0.7, scaleY: 0.7 },
  { x: 500, y: 107, scaleX: 0.3, scaleY: 0.3 },
] as const;
const MIDDLE = { originX: 92.5, originY: 117.5 };
const MOVING = 300;
const SWIPE = 50;

/** The guild's bosses side by side; the chosen one stands in the middle. */
export class BossCards {
  private cards: GuildBossCell[] = [];
  private from: number | null = null;

  constructor(
    private readonly box: Group,
    /** The player taps a card, or wipes over them. */
    private readonly ask: { open: (chapter: number) => void; browse: (step: -1 | 1) => void },
  ) {
    box.addEventListener(TouchEvent.BEGIN, ({ stageX }: TouchEvent) => (this.from = stageX), this);
    box.addEventListener(TouchEvent.MOVE, this.wipe, this);
  }

  /** One move for each touch. */
  private wipe({ stageX }: TouchEvent): void {
    const way = this.from === null ? 0 : stageX - this.from;
    if (Math.abs(way) <= SWIPE) return;
    this.from = null;
    this.ask.browse(way > 0 ? -1 : 1);
  }

  /** New cards, which show nothing yet. */
  lay(): void {
    this.dispose();
    this.cards = slots.map((slot) => {
      const card = this.box.addChild(Object.assign(new GuildBossCell(), MIDDLE, slot));
      for (const button of [card.fightBtn, card.boxBtn, card.boxOpenBtn])
        button.addEventListener(TouchEvent.TAP, () => card.vo && this.ask.open(card.vo.level), this);
      card.vo = null;
      return card;
    });
  }

  show(chapters: readonly (Chapter | null)[]): void {
    this.cards.forEach((card, at) => (card.vo = chapters[at] ?? null));
  }

  /** Moves all by one place; whoever leaves the row comes back at its other end. Gives the time that it takes. */
  move(step: -1 | 1): number {
    App.SoundManager.playEffect('common_1_mp3');
    const { cards } = this;
    cards.forEach((card, at) => {
      const slot = slots[at - step];
      if (slot) Tween.of(card).to(slot, MOVING);
      else Object.assign(card, slots[step > 0 ? slots.length - 1 : 0]);
    });
    if (step > 0) cards.push(...cards.splice(0, 1));
    else cards.unshift(...cards.splice(-1));
    return MOVING;
  }

  dispose(): void {
    this.from = null;
    for (const card of this.cards.splice(0)) card.dispose();
  }
}
