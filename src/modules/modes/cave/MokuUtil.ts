import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { cavePlans } from './cavePlans';
import type { PointReply, SeasonReply } from './replies';

const pointsOf = (plan: number) => cavePlans[plan - 1]?.points ?? [];

/** What the screens of the Beast Cave know together. */
export class MokuUtil {
  /** Where the points of each plan stand. */
  static readonly GUAN_KA_POINT_ARR1 = pointsOf(1);
  static readonly GUAN_KA_POINT_ARR2 = pointsOf(2);
  static readonly GUAN_KA_POINT_ARR3 = pointsOf(3);
  static readonly GUAN_KA_POINT_ARR4 = pointsOf(4);

  /** When the season ends. */
  static endTime = 0;
  /** The last cave that was cleared. */
  static passMap = 0;
  static rewardsData: SeasonReply['f'] = [];
  static isSetLineup = false;
  /** Chests that wait to be opened. */
  static getAllCount = 0;
  /** The cave that is played, and the plan of its map. */
  static curMap = 0;
  static planId = 0;
  static passPointsArr: number[] = [];
  static curSelectedHero = 0;
  /** Potions. */
  static addHpNum = 0;
  static isSkipBattle = false;
  static limitStep = 0;
  /** The point that was tapped last: whatever follows is about it. */
  static curGuankaPoint = 0;
  /** How the last fight has ended, until it was shown. */
  static battleData: PointReply | null = null;

  /** A day's digits. Statistics tell the seasons apart by them: 202635 is the fifth of March. */
  static getFormatBySecond(seconds: number): string {
    const day = new Date(seconds * 1000);
    return `${day.getFullYear()}${day.getMonth() + 1}${day.getDate()}`;
  }

  /** The cave was left: the server tells all of this anew. */
  static dispose(): void {
    this.rewardsData = [];
    this.passPointsArr = [];
    this.battleData = null;
  }
}
defineClass('MokuUtil', MokuUtil);

const fresh = { ...MokuUtil };
GlobalData.onDispose(() => {
  Object.assign(MokuUtil, fresh);
  MokuUtil.dispose();
});
