import { App } from '#core/App';
import { defineClass } from '#core/classes';
import { ObjectPool } from '#core/ObjectPool';
import type { PrizeVo } from '#data/PrizeVo';
import * as words from '#data/words';
import { Component } from '#engine/Component';
import type { Node } from '#engine/Node';
import type { Parts } from '#engine/parts';
import { TouchEvent } from '#engine/touch';
import { HeroCard } from './HeroCard';
import type { HeroTopCellListSkin } from './HerosSkins';

const titles: Record<number, number> = {
  10: words.starHeroes315907,
  6: words.starHeroes315908,
  5: words.starHeroes315909,
  4: words.upToStars315910,
};

export interface HeroTopCellList extends Parts<typeof HeroTopCellListSkin> {}

/** One part of the collection: the heroes of some stars. */
export class HeroTopCellList extends Component {
  private stars = 0;
  /** All heroes of the page, through whom the hero's screen turns. */
  currheroList: readonly PrizeVo[] = [];
  private entries: readonly PrizeVo[] = [];

  constructor() {
    super('HeroTopCellListSkin');
    this.passThrough = true;
    this.cellC.addEventListener(TouchEvent.TAP, this.onTap, this);
  }

  /** The stars: 10, 6, 5 or 4. */
  get showType(): number {
    return this.stars;
  }
  set showType(stars: number) {
    this.stars = stars;
    this.titleBg.source = `base_herobg${stars}`;
    this.titleTxt.msg = titles[stars] ?? 0;
  }

  get vo(): readonly PrizeVo[] {
    return this.entries;
  }
  set vo(entries: readonly PrizeVo[]) {
    this.clear();
    this.entries = entries;
    for (const entry of entries) {
      const card = ObjectPool.pop<HeroCard>('HeroCard');
      card.data = entry;
      this.cellC.addChild(card);
    }
  }

  private onTap({ target }: TouchEvent): void {
    let card = target as Node | null;
    while (card && !(card instanceof HeroCard)) card = card.parent;
    if (!card) return;
    App.ControllerManager.open('HeroInfoController', [card.data, this.currheroList]);
  }

  private clear(): void {
    for (const card of [...this.cellC.children] as HeroCard[]) ObjectPool.giveBack(card);
  }

  dispose(): void {
    this.clear();
    this.entries = this.currheroList = [];
    this.parent?.removeChild(this);
  }
}
defineClass('HeroTopCellList', HeroTopCellList);
