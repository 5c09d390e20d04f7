/** Colours that several pictures of the interface share. */
export const cream = '#FDF4D2';
export const goldRim = ['#FFEFA4', '#F4B537', '#B96F1A'] as const;
export const paper = ['#FFFAEC', '#FBEFD3', '#F4E2BA'] as const;

/** Light, middle, dark, the lip below a button, and what outlines the text or sign on it. */
export type Tint = readonly [light: string, middle: string, dark: string, lip: string, outline: string];
export const tints: Record<string, Tint> = {
  green: ['#B8F06A', '#63CC34', '#3EA82A', '#23701F', '#1F5A1C'],
  blue: ['#A6E6FF', '#45AEF5', '#2A82DE', '#1B5199', '#184680'],
  gold: ['#FFEE8A', '#FFC62E', '#F59A1B', '#AD5C10', '#8A4310'],
  red: ['#FFB08A', '#F75A3C', '#D8332B', '#8E1C22', '#7A161D'],
  purple: ['#E2B6FF', '#A868F0', '#7F42CC', '#4C2288', '#421C78'],
  grey: ['#E4E0E6', '#B5AEBC', '#978FA1', '#665D72', '#5A5166'],
};

/** Of the qualities 1 to 7: the frame's light, middle and dark, and the floor from its middle to its rim. */
export const qualities: Record<number, readonly [string, string, string, string, string]> = {
  0: ['#EADFC8', '#CDBB97', '#A58F6B', '#F4EAD2', '#DCCBA6'],
  1: ['#FFFFFF', '#C3CBDB', '#7D88A3', '#E9EEF7', '#AEB9CF'],
  2: ['#C9F78C', '#5CC23E', '#2B7F2C', '#C5F09A', '#5FB04A'],
  3: ['#A9E4FF', '#3C9BF0', '#1F5CB5', '#A8DBFF', '#4689DB'],
  4: ['#EDB6FF', '#A850E8', '#6A23A6', '#E0B5FF', '#9350D0'],
  5: ['#FFF2A0', '#FBB320', '#B66A0C', '#FFE79A', '#EFA02C'],
  6: ['#FFB79B', '#F0452F', '#A01C22', '#FFB39C', '#D8412F'],
  7: ['#FFFFFF', '#FF7AC8', '#7A2BB8', '#D9F4FF', '#B07BFF'],
};
export const rainbow = ['#FF6B6B', '#FFB23E', '#FFF06A', '#63E08A', '#52C8FF', '#A97BFF', '#FF7AD9'] as const;

/** By the element's number: wind, water, fire, earth, light, dark. */
export const elements: Record<number, { symbol: string; colours: readonly [string, string, string] }> = {
  1: { symbol: 'whirlwind', colours: ['#8CF0B4', '#27B36B', '#0E7247'] },
  2: { symbol: 'water-drop', colours: ['#9BE2FF', '#2F97EE', '#1659A8'] },
  3: { symbol: 'fire', colours: ['#FFC07A', '#F0522B', '#A32216'] },
  4: { symbol: 'stone-block', colours: ['#F0CE90', '#B67A35', '#6F4518'] },
  5: { symbol: 'sun', colours: ['#FFF3A6', '#F9BE24', '#B57708'] },
  6: { symbol: 'moon', colours: ['#D3A6FF', '#8444D4', '#4A1E8C'] },
};
