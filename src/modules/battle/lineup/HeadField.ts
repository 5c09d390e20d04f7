import { App } from '#core/App';
import { BattleConst } from '#data/BattleConst';
import type { Group } from '#engine/Group';
import type { Point } from '#engine/Node';
import { Tween } from '#engine/Tween';
import { GUIDE_MOVE } from './HeroHeadItem';
import { LineupHead } from './LineupHead';
import { type FieldHooks, PlaceField } from './PlaceField';

/** Whoever is let go beyond this leaves the team. */
const isInside = ({ x, y }: Point): boolean => x >= 5 && x <= 460 && y >= -110 && y <= 240;

/** The team as rows of heads. */
export class HeadField extends PlaceField<LineupHead> {
  constructor(
    group: Group,
    hooks: FieldHooks<LineupHead>,
    private readonly points: readonly (readonly [number, number])[] = BattleConst.LINE_UP_POS,
  ) {
    super(group, hooks);
    for (const [x, y] of points) this.add(group.addChild(Object.assign(new LineupHead(), { x, y })));
  }

  protected pointOf(index: number): Point {
    const [x, y] = this.points[index] ?? [0, 0];
    return { x, y };
  }

  protected override drop(item: LineupHead, nearest: LineupHead): void {
    const isGuided = App.GuideUtils.currGuideId === GUIDE_MOVE;
    if (isGuided ? nearest === this.own[0] : isInside(item)) {
      super.drop(item, nearest);
      return;
    }
    if (!isGuided) this.hooks.tapped(item);
    this.exchange(item, item);
  }

  dispose(): void {
    this.letGo();
    for (const head of this.own) {
      Tween.removeAll(head);
      head.removeAllListeners();
      head.dispose();
      this.group.removeChild(head);
    }
    this.own.length = 0;
  }
}
