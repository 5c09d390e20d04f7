import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { ResType } from '#data/enums';

/** What the festival's windows share, and what they remember from one opening to the next. */
export class FestivalUtil {
  /** Snowballs, and the three sweets that fall out of the figures. */
  static readonly prop1 = 290;
  static readonly prop2 = 291;
  static readonly prop3 = 292;
  static readonly prop4 = 293;
  /** Snowballs that were bought in this festival; there is an end to it. */
  static buyTimes = 0;
  static readonly mostBuyTimes = 1000;
  /** Its main part is over: only exchanges go on. */
  static isEnd = false;
  /** The figures take hits. */
  static isclick = false;
  /** A finger that stays down may go on throwing. */
  static isAlterLabel = true;
  /** When the last snowball was thrown, by the engine's clock. */
  static touchUpDownTime = 0;
  static touchUpDownTime1 = 0;
  /** The score as it is shown, and as the server told it last. */
  static scoreNum?: number;
  static lastScoreNum?: number;

  /** How many of these things the player has. */
  static held(prop: number): number {
    return App.BagData.getNumsInBag(ResType.Prop, prop);
  }
}
GlobalData.onDispose(() =>
  Object.assign(FestivalUtil, { buyTimes: 0, isclick: false, scoreNum: undefined, lastScoreNum: undefined }),
);
