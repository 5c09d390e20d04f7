import { App } from '#core/App';
import { ObjectPool } from '#core/ObjectPool';
import { ResType } from '#data/enums';
import { Ease } from '#engine/ease';
import { Tween } from '#engine/Tween';
import { MainUIUtil } from '#modules/main/api';
import type { PrizeCell } from '#ui/cells/PrizeCell';
import { burst } from '#ui/rewards/flyPrizes';

/** They don't all arrive at once. */
const times = [1100, 1000, 900, 800, 1200];

/**
 * Gold bursts into coins for the counter, experience flies to the player's portrait, and everything else into the bag.
 */
export function flyLoot(cells: readonly PrizeCell[]): void {
  const { bagBtn } = MainUIUtil.getMainView() ?? {};
  const { goldGroup, headImg } = MainUIUtil.getTopHeadPanel() ?? {};
  if (!bagBtn?.stage || !goldGroup || !headImg) return;
  const stage = App.StageUtils.getStage();
  const places = cells.map((cell) => cell.localToStage(0, 0));
  let count = 0;
  cells.forEach((cell, at) => {
    const from = places[at]!;
    cell.takesTouch = cell.childrenTakeTouch = false;
    if (cell.vo?.type === ResType.Gold || cell.vo?.type === ResType.Exp) {
      if (cell.vo.type === ResType.Gold)
        burst({ source: 'base_icon1', first: 900 }, from, goldGroup.localToStage(0, 0));
      else
        burst({ source: 'base_icon3', first: 700 }, from, headImg.localToStage(headImg.width / 2, headImg.height / 2));
      return;
    }
    count += 1;
    stage.addChild(cell);
    Object.assign(cell, from);
    Tween.removeAll(cell);
    Tween.of(cell)
      .to(
        { ...bagBtn.localToStage(bagBtn.width / 2, bagBtn.height / 2), scaleX: 0.2, scaleY: 0.2 },
        times[count % 5],
        Ease.sineIn,
      )
      .call(() => ObjectPool.giveBack(cell));
  });
}
