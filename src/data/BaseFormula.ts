const { floor, max, min } = Math;

/** The designers' formulas. Client and server compute with the same ones. */
export class BaseFormula {
  static round(value: number): number {
    return floor(value);
  }

  static calcFightingCapacity(hp: number, attack: number, armor: number, initial: number): number {
    return floor(hp / 6 + attack + armor + initial);
  }

  static calcHpUp(base: number, level: number, quality: number): number {
    return floor(floor(base * (1 + 0.1 * (level - 1))) * (1 + 0.2 * quality + 0.1 * max(quality - 9, 0)));
  }

  static calcAttackUp(base: number, level: number, quality: number): number {
    return this.calcHpUp(base, level, quality);
  }

  static calcArmorUp(base: number, level: number): number {
    return floor(base * (1 + 0.1 * (level - 1)));
  }

  static calcSpeedUp(base: number, level: number, quality: number): number {
    return floor(floor(base + 2 * (level - 1)) * (1 + 0.1 * min(quality, 6)));
  }

  static calcDailyTaskExp(level: number): number {
    return 1000 * (floor((level + 2) / 3.5) + 2);
  }

  static calcDailyTaskGold(level: number): number {
    return 1000 * (floor((level + 1) / 2) + 7);
  }

  static calcBraveGateGoldPrize(level: number, point: number): number {
    return floor(((level - 41) / 20) * 5000 + 20000 + 2000 * (point - 1));
  }

  /** Hero places are bought this many at once. */
  static readonly heroPlaces = 5;
  /** The next hero places, for those bought so far. */
  static calcHeroBagNow(bought: number): number {
    return floor(((bought - 100) / this.heroPlaces) * 100 + 100);
  }

  /** A guild boss challenge after some others. The first is free, and its price is never asked for. */
  static calcDiamondNum(made: number): number {
    return floor(40 * (made - 1));
  }

  /** The n-th sweep coupon of a week. */
  static calcCampChallengeWipeOut(n: number): number {
    return 100 * floor((n - 1) / 3) + 100;
  }

  static calcHomeShop(level: number, rate: number): number {
    return floor((200 + 100 * (level - 1)) * rate);
  }

  /** The n-th fast idle of a day. */
  static calcfastprice(n: number): number {
    return floor(min(10 * (n - 2), 30));
  }

  /** How likely a won tower fight is not shown: half as likely as the lead is large, at most every other time. */
  static calcJumpTower(own: number, enemy: number): number {
    return min(max(own / enemy - 1, 0) / 2, 0.5);
  }
}
