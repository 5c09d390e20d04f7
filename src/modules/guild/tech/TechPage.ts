import { ButtonGroup } from '#core/ButtonGroup';
import { playCellEffect } from '#core/viewTweens';
import type { Event } from '#engine/events';
import { Group } from '#engine/Group';
import type { Component } from '#engine/Component';
import { GuildSkillItem } from './GuildSkillItem';
import type { TechSlot } from './slots';

type Place = Pick<Component, 'x' | 'y' | 'originX' | 'originY' | 'width' | 'height'>;

/** The eight techs of a page, of which one is chosen. */
export class TechPage {
  readonly items: GuildSkillItem[];
  private readonly ring = Object.assign(new Group(), { passThrough: true });
  private readonly choice: ButtonGroup;

  constructor(
    /** Shown or hidden as a whole. */
    readonly page: Group,
    places: readonly Place[],
    chosen: () => void,
  ) {
    this.items = places.map(({ x, y, originX, originY, width, height }) =>
      this.ring.addChild(Object.assign(new GuildSkillItem(), { x, y, originX, originY, width, height })),
    );
    page.addChild(this.ring);
    const choice = (this.choice = new ButtonGroup(this.ring, 0));
    choice.addEventListener(
      ButtonGroup.buttonGroup_Click,
      ({ data }: Event<number>) => void (choice.selectIndex = Number(data)),
      choice,
    );
    choice.addEventListener(
      ButtonGroup.buttonGroup_Change,
      () => {
        if (this.selected) playCellEffect(this.selected);
        chosen();
      },
      choice,
    );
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
    return this.items.filter((item, at) => {
      const wasLocked = item.vo?.mState === 0;
      item.vo = slots[at] ?? null;
      return wasLocked && item.vo?.mState === 1;
    });
  }

  dispose(): void {
    this.choice.dispose();
    for (const item of this.items) item.dispose();
    this.ring.parent?.removeChild(this.ring);
  }
}
