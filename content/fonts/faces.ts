import { commonSigns, peopleSigns, signsOf } from './signs';

/** Where letters come from: a file, or a package that holds them in many files, each of every weight. */
export type Source = { file: string } | { folder: string; weight: number };

/** Letters beside the Latin ones: a file that is cut down to the signs that the game's texts use. */
export interface Face {
  /** The file's name. */
  name: string;
  /** As the text layout names it. */
  family: string;
  /** Each is one weight, or the first and the last one. Browsers join files of a family only where these are the same. */
  weights: string[];
  source: Source;
  signs: string;
  /** Only texts with these signs ask for the file. Without it, the first text that the Latin letters can't write does. */
  isNarrow?: boolean;
}

const round = (weight: number): Source => ({ folder: 'node_modules/@fontsource-variable/chiron-goround-tc', weight });
const japanese = (name: string): Source => ({
  file: `node_modules/@expo-google-fonts/m-plus-rounded-1c/${name}/MPLUSRounded1c_${name}.ttf`,
});
const thai = (weight: number): Source => ({
  file: `node_modules/@fontsource/mitr/files/mitr-thai-${weight}-normal.woff2`,
});
const korean: Source = { file: 'node_modules/@fontsource/jua/files/jua-korean-400-normal.woff2' };

/** Stops and commas stand at the foot of the line in mainland China, in the middle of it in Taiwan. */
const stops = '、。，：；';
const isThai = (sign: string): boolean => /\p{Script=Thai}/u.test(sign);

export function faces(): Face[] {
  const pair = (language: 'zh_CN' | 'zh_TW' | 'th' | 'ja', light: Source, heavy: Source, without = ''): Face[] => {
    const signs = [...signsOf(language)].filter((sign) => !without.includes(sign)).join('');
    const family = `Letters ${language}`;
    return [
      { name: `${language}-600`, family, weights: ['600'], source: light, signs },
      { name: `${language}-800`, family, weights: ['700 800'], source: heavy, signs },
    ];
  };
  const common = [...commonSigns()];
  const everywhere = { weights: ['600', '700 800'], isNarrow: true };
  const people = (language: 'zh_CN' | 'zh_TW' | 'th' | 'ko' | 'ja', source: Source): Face => {
    const signs = [...peopleSigns(language)].filter((sign) => !common.includes(sign)).join('');
    return { name: `people-${language}`, family: 'Letters', source, signs, ...everywhere };
  };
  return [
    ...pair('zh_CN', round(600), round(800), stops),
    { name: 'zh_CN-stops', family: 'Letters zh_CN', source: japanese('700Bold'), signs: stops, ...everywhere },
    ...pair('zh_TW', round(600), round(800)),
    ...pair('ja', japanese('700Bold'), japanese('800ExtraBold')),
    ...pair('th', thai(500), thai(600)),
    { name: 'ko', family: 'Letters ko', weights: ['600 800'], source: korean, signs: signsOf('ko') },
    {
      name: 'common',
      family: 'Letters',
      source: round(700),
      signs: common.filter((sign) => !isThai(sign)).join(''),
      ...everywhere,
    },
    people('zh_CN', round(700)),
    people('zh_TW', round(700)),
    people('ja', japanese('700Bold')),
    people('ko', korean),
    people('th', thai(600)),
    { name: 'common-th', family: 'Letters', source: thai(600), signs: common.filter(isThai).join(''), ...everywhere },
  ];
}
