/** Text colours. */
export class ColorType {
  static readonly DEFAULT = 0xfdf4d2;
  static readonly WHITE = 0xf7eedd;
  static readonly GREEN = 0x047a4c;
  static readonly BLUE = 0x2a5aa9;
  static readonly PURPLE = 0x811daa;
  static readonly GOLDEN = 0xdba80e;
  static readonly RED = 0xbd231f;
  static readonly ORANGE = 0xea4f0b;
  static readonly YELLOW = 0xffff00;
  static readonly BLACK = 0x000000;

  static readonly QualityFour = 0xead3fe;
  static readonly QualityFive = 0xffe59c;
  static readonly QualitySixToTen = 0xf64173;
  static readonly QualityElevenToFourteen = 0xfbd7fd;
  static readonly QualityFourStoke = 0x8321ab;
  static readonly QualityFiveStoke = 0xe36f22;
  static readonly QualitySixToTenStoke = 0x770f0f;
  static readonly QualityElevenToFourteenStoke = 0x854615;

  static readonly ATT_UP_COLOR = 0x00ff00;
  static readonly ATT_DOWN_COLOR = 0xf40e0e;

  static readonly S_RED = 'red';
  static readonly S_GREEN = 'green';
  static readonly S_BLUE = 'blue';
  static readonly S_YELLOW = 'yellow';
  static readonly S_BLACK = 'black';
  static readonly S_PURPLE = 'purple';
  static readonly S_ORANGE = 'orange';
  static readonly S_GOLDEN = 'golden';

  /** The tags that message texts may hold. Those without a colour of their own get the usual one. */
  static readonly MessageColors = [
    '<white>',
    '<green>',
    '<blue>',
    '<purple>',
    '<golden>',
    '<red>',
    '<gray>',
    '<lightYellow>',
    '<brown>',
  ];

  static getColor(name: string): number {
    return byName.get(name.toLowerCase()) ?? this.DEFAULT;
  }

  static getColorByQuality(quality: number): number {
    const { WHITE, GREEN, BLUE, PURPLE, GOLDEN, RED } = this;
    return [0, WHITE, GREEN, BLUE, PURPLE, GOLDEN, RED, RED, RED, RED, RED][quality] ?? 0;
  }

  static getColorByQualityNew(quality: number): number {
    if (quality >= 11) return quality <= 14 ? this.QualityElevenToFourteen : 0;
    if (quality >= 6) return this.QualitySixToTen;
    return [0, this.WHITE, this.GREEN, this.BLUE, this.QualityFour, this.QualityFive][quality] ?? 0;
  }

  /** The outline of a name, from quality 4 on. */
  static getColorByQualityNewStroke(quality: number): number {
    if (quality >= 11) return quality <= 14 ? this.QualityElevenToFourteenStoke : 0;
    if (quality >= 6) return this.QualitySixToTenStoke;
    return quality === 4 ? this.QualityFourStoke : quality === 5 ? this.QualityFiveStoke : 0;
  }

  /** Without zeros in front: whoever reads it takes all digits as one number. */
  static parseHtmlType(color: number): string {
    return `#${color.toString(16)}`;
  }

  static getColorByQualityStr(quality: number): string {
    return this.parseHtmlType(this.getColorByQuality(quality));
  }
}

const byName = new Map([
  [ColorType.S_RED, ColorType.RED],
  [ColorType.S_GREEN, ColorType.GREEN],
  [ColorType.S_BLUE, ColorType.BLUE],
  [ColorType.S_YELLOW, ColorType.YELLOW],
  [ColorType.S_BLACK, ColorType.BLACK],
  [ColorType.S_PURPLE, ColorType.PURPLE],
  [ColorType.S_ORANGE, ColorType.ORANGE],
  [ColorType.S_GOLDEN, ColorType.GOLDEN],
] as [string, number][]);

/** An amount that the player has, or has too little of, on dark ground. */
export const amountColor = (isEnough: boolean): string => (isEnough ? '#fdf4d2' : '#ff6a5a');
