import { GlobalData } from '#core/GlobalData';

/** What the winter event's window and its daily gift leave for one another. */
export class WinterNounUtil {
  /** The exchange hasn't been looked at yet. */
  static firstRedPoint = true;
  static isCanGet?: number;
  static isAllGet?: number;
  static hasGetDay?: number;
  static dispose(): void {}
}
GlobalData.onDispose(() => {
  WinterNounUtil.firstRedPoint = true;
  WinterNounUtil.isCanGet = WinterNounUtil.isAllGet = WinterNounUtil.hasGetDay = undefined;
});
