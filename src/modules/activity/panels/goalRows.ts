import { defineClass } from '#core/classes';
import { ActType } from '#data/ActType';
import { PrizeParser } from '#data/PrizeParser';
import { byWorth, type PrizeVo } from '#data/PrizeVo';
import type { Parts } from '#engine/parts';
import type { BaseActSingleVo } from '#modules/activity/records';
import { EventRow } from './EventRow';
import type { ActBaseItem1Skin } from './RowSkins';

const [LARGE, MIDDLE, COMPACT] = [0.7, 0.6, 0.56];
/** The bar beside more prizes than this is short. */
const [FEW, SHORT] = [2, 185];

interface Look {
  size?: number;
  /** The event with so many prizes that they are small. */
  compact?: number;
  /** The best prize comes first. */
  isSorted?: boolean;
  /** The title keeps its lines. */
  hasLines?: boolean;
}

interface GoalRow extends Parts<typeof ActBaseItem1Skin> {}

/** A goal, how far the player is, and rewards that come by themselves. */
class GoalRow extends EventRow {
  private readonly barWidth: number;

  constructor(
    skin: string,
    private readonly look: Look,
  ) {
    super(skin);
    this.barWidth = this.expBar.width;
  }

  protected draw(vo: BaseActSingleVo): void {
    const { mProgress: value, mSqlInfo: info } = vo;
    const { size = LARGE, compact, isSorted = false, hasLines = false } = this.look;
    const isReached = value >= info.act_item_condition_max;
    this.drawTitle(vo, !hasLines);
    this.skinState = isReached ? 'done' : '';
    const prizes = PrizeParser.parse(info.act_item_prizes);
    const isNarrow = prizes.length > FEW && !hasLines;
    this.expBar.width = isNarrow ? SHORT : this.barWidth;
    Object.assign(this.expBar, { slideDuration: 0, maximum: info.act_item_condition_max, value });
    this.prizes.size = info.act_id === compact ? COMPACT : size;
    this.drawPrizes(isSorted ? prizes.sort(byWorth) : prizes, isReached);
  }
}

export class ActBaseItem1 extends GoalRow {
  constructor() {
    super('ActBaseItem1Skin', { compact: ActType.FridayActSummon, isSorted: true, hasLines: true });
  }
}
/** Some of its goals ask for heroes of an element. */
export class ActBaseItem3 extends GoalRow {
  constructor() {
    super('ActBaseItem3Skin', { compact: ActType.FridayActCrystal, hasLines: true });
  }
}
/** Of the canyon. */
export class ActBaseItem13 extends GoalRow {
  constructor() {
    super('ActBaseItem13Skin', { size: MIDDLE });
  }
}
/** Of the event's bosses. */
export class ActBaseItem15 extends GoalRow {
  constructor() {
    super('ActBaseItem15Skin', {});
  }
}
/** Of a trail that is paid for: until then a lock hangs before each reward. */
export class TrackRow extends GoalRow {
  /** How often the trail can still be bought: 0 once it is open. Set it first. */
  buyState = 1;

  constructor(skin: string) {
    super(skin, { size: COMPACT, isSorted: true, hasLines: true });
  }
  protected override draw(vo: BaseActSingleVo): void {
    super.draw(vo);
    if (this.buyState && this.skinState === 'done') this.skinState = 'ready';
  }
  protected override drawPrizes(rewards: readonly PrizeVo[], isReached: boolean): void {
    this.prizes.each = (cell) => {
      cell.showLock(this.buyState !== 0);
      cell.setSelected(this.buyState === 0 && isReached);
    };
    this.prizes.rewards = rewards;
  }
}
export class MysteriousTreasureItem extends TrackRow {
  constructor() {
    super('MysteriousTreasureItemSkin');
  }
}
export class HeroCallLimitItem extends TrackRow {
  constructor() {
    super('HeroCallLimitItemSkin');
  }
}
defineClass('MysteriousTreasureItem', MysteriousTreasureItem);
defineClass('HeroCallLimitItem', HeroCallLimitItem);
defineClass('ActBaseItem1', ActBaseItem1);
defineClass('ActBaseItem3', ActBaseItem3);
defineClass('ActBaseItem13', ActBaseItem13);
defineClass('ActBaseItem15', ActBaseItem15);
