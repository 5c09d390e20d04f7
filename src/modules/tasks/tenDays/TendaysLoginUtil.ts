import { GlobalData } from '#core/GlobalData';

/** The sign-in of the first ten days. */
export class TendaysLoginUtil {
  static curDay = 0;
  /** When the next day's reward can be had, in server seconds. */
  static nextdayTime = 0;
}
GlobalData.onDispose(() => Object.assign(TendaysLoginUtil, { curDay: 0, nextdayTime: 0 }));
