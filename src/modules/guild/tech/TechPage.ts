import { ButtonGroup } from '#core/ButtonGroup';
import { playCellEffect } from '#core/viewTweens';
import { Group } from '#engine/Group';
import { Picture } from '#engine/Picture';
import { GuildSkillItem } from './GuildSkillItem';
import type { TechSlot } from './slots';

/** The ring around the hero whom the techs make stronger. */
const [X, Y, RADIUS] = [320, 430, 204];
/** A place on it, in turns from the top. */
function onRing(turn: number): { x: number; y: number } {
  const angle = 2 * Math.PI * turn;
  return { x: Math.round(X + RADIUS * Math.sin(angle)), y: Math.round(Y - RADIUS * Math.cos(angle)) };
}

/** The techs of a page, one of which is chosen. */
export class TechPage {
  readonly items: GuildSkillItem[];
  /** Arrows from one tech to the next. */
  private readonly steps: Picture[];
  private readonly ring = Object.assign(new Group(), { passThrough: true });
  private readonly choice: ButtonGroup;

  constructor(
    /** Shown or hidden as a whole. */
    readonly page: Group,
    count: number,
    /** Each tech opens the next one. */
    hasSteps: boolean,
    chosen: () => void,
  ) {
    const places = Array.from({ length: count }, (_, at) => at / count);
    this.steps = (hasSteps ? places.slice(1) : []).map((turn) => {
      const between = turn - 0.5 / count;
      const origin = { originX: 23, originY: 23 };
      return page.addChild(Object.assign(new Picture(), { ...onRing(between), ...origin, rotation: 360 * between }));
    });
    this.items = places.map((turn) =>
      this.ring.addChild(Object.assign(new GuildSkillItem(), { ...onRing(turn), originX: 52, originY: 48 })),
    );
    page.addChild(this.ring);
    const choice = (this.choice = new ButtonGroup(this.ring, 0));
    choice.onChoice(() => {
      if (this.selected) playCellEffect(this.selected);
      chosen();
    });
  }

  get selected(): GuildSkillItem | undefined {
    return this.items[this.choice.selectIndex];
  }
  selectFirst(): void {
    this.choice.setSelectIndex(0);
  }

  get isShown(): boolean {
    return this.page.visible;
  }

  /** Shows what is known now; gives the items that were locked before and aren't any more. */
  draw(slots: readonly TechSlot[]): GuildSkillItem[] {
    for (const [at, step] of this.steps.entries())
      step.source = `guild_atlas_json.gonghui_jinjie${slots[at + 1]?.mState ? 1 : 2}`;
    return this.items.filter((item, at) => {
      const wasLocked = item.vo?.mState === 0;
      item.vo = slots[at] ?? null;
      return wasLocked && item.vo?.mState === 1;
    });
  }

  dispose(): void {
    this.choice.dispose();
    for (const item of this.items) item.dispose();
    for (const part of [...this.steps, this.ring]) part.parent?.removeChild(part);
  }
}
