import type { Bars } from './XuyuanProxy';

type Place = readonly [x: number, y: number, scale: number];

/** What the screen of the wishing tree knows while it is open, and where things stand on it. */
export class XuyuanUtil {
  static progressBarData: Bars | null = null;
  /** What the chosen hero would give back, as a reward text. */
  static heroBackPvData = '';
  /** The element in front, from 1 to 5. */
  static curZhenying = 0;

  /** Around the tree, the front one first. */
  static readonly posArr: readonly Place[] = [
    [320, 587, 1],
    [509, 485, 0.75],
    [400, 421, 0.52],
    [240, 420, 0.52],
    [131, 484, 0.75],
  ];
  /** In the crown, where rewards are shown. */
  static readonly prizePosScale: readonly Place[] = [
    [15, 93, 0.42],
    [81, 42, 0.42],
    [172, 60, 0.55],
    [265, 25, 0.42],
    [333, 80, 0.55],
    [432, 13, 0.65],
    [568, 55, 0.42],
  ];

  static dispose(): void {
    this.progressBarData = null;
    this.heroBackPvData = '';
    this.curZhenying = 0;
  }
}
