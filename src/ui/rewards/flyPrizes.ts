import { App } from '#core/App';
import { defineClass, peerOf } from '#core/classes';
import { LayerManager } from '#core/LayerManager';
import { ObjectPool } from '#core/ObjectPool';
import { ResType } from '#data/enums';
import { clock } from '#engine/clock';
import { Ease } from '#engine/ease';
import type { Node, Point } from '#engine/Node';
import { Picture } from '#engine/Picture';
import { Tween } from '#engine/Tween';
import type { PrizeCell } from '#ui/cells/PrizeCell';

/** One of the coins or diamonds that burst from a reward. */
class FlyingCoin extends Picture {}
defineClass('FlyingCoin', FlyingCoin);

const COINS = 20;
/** The coins don't arrive all at once. */
const coinTimes: Record<number, { source: string; first: number }> = {
  [ResType.Gold]: { source: 'base_icon1', first: 900 },
  [ResType.Diamond]: { source: 'base_icon2', first: 700 },
};
const cellTimes = [1100, 700, 800, 900];

const scatter = (): number => App.MathUtils.random(-50, 100);

let landing = 0;
/** None of the last coins has reached its counter yet. */
export const areCoinsFlying = (): boolean => clock.now() < landing;

/** Twenty coins or the like, of which the first ones take this many milliseconds. */
export function burst({ source, first }: { source: string; first: number }, from: Point, to: Point): void {
  landing = clock.now() + first;
  for (let coin = 1; coin <= COINS; coin += 1) {
    const picture = ObjectPool.pop<FlyingCoin>('FlyingCoin');
    const start = { x: from.x + scatter(), y: from.y + scatter() };
    Object.assign(picture, { source, scaleX: 1, scaleY: 1, takesTouch: false, ...start });
    LayerManager.UI_Tips.addChild(picture);
    Tween.of(picture)
      .to({ x: to.x, y: to.y }, first + 100 * ((coin + 4) % 5), Ease.cubicIn)
      .call(() => {
        picture.parent?.removeChild(picture);
        ObjectPool.push(picture);
      });
  }
}

/**
 * Sends rewards to where they are kept: gold and diamonds burst into coins for the counters, all others fly to the
 * buttons of the heroes and the bag. The cells that fly are given back at the end; the others stay where they are.
 */
export function flyPrizes(cells: readonly PrizeCell[]): void {
  const { bagBtn, heroBtn } = peerOf('MainUIUtil').getMainView?.() ?? {};
  const { goldGroup, diamondGroup } = peerOf('MainUIUtil').getTopHeadPanel?.() ?? {};
  if (!bagBtn || !heroBtn || !goldGroup || !diamondGroup) return;
  const stage = App.StageUtils.getStage();
  // All places first: the cells that stay close up when others leave.
  const shown = cells
    .filter((cell) => cell.stage && cell.visible)
    .map((cell) => ({ cell, from: cell.localToStage(0, 0) }));
  let count = 0;
  for (const { cell, from } of shown) {
    const kind = cell.vo?.type ?? 0;
    cell.takesTouch = cell.childrenTakeTouch = false;
    if (kind in coinTimes) {
      const target: Node = kind === ResType.Gold ? goldGroup : diamondGroup;
      burst(coinTimes[kind]!, from, target.localToStage(0, 0));
      continue;
    }
    count += 1;
    const target = kind === ResType.Hero || kind === ResType.SkinCard ? heroBtn : bagBtn;
    const to = target.localToStage(target.width / 2, target.height / 2);
    stage.addChild(cell);
    Object.assign(cell, from);
    Tween.removeAll(cell);
    Tween.of(cell)
      .to({ x: to.x, y: to.y, scaleX: 0.2, scaleY: 0.2 }, cellTimes[count % 4] ?? 700, Ease.sineIn)
      .call(() => ObjectPool.giveBack(cell));
  }
}
