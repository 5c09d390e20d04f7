import { GlobalData } from '#core/GlobalData';

/** What the windows of the treasure dig leave for one another. */
export class TreasureUtil {
  /** The layer's grand prize has been dug up. */
  static isZhongGrandPrize = false;
  static isClick = true;
  /** The layer. */
  static currentCheck_point?: number;
  /** The goods that were chosen as its grand prize. */
  static isSetPrize?: number;
  static dispose(): void {}
}
GlobalData.onDispose(() => {
  TreasureUtil.isZhongGrandPrize = false;
  TreasureUtil.isClick = true;
  TreasureUtil.currentCheck_point = TreasureUtil.isSetPrize = undefined;
});
