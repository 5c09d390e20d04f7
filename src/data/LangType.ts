import { defineClass } from '#core/classes';
import { GlobalData } from '#core/GlobalData';
import { settings } from '#core/settings';
import { QudaoCons } from '#platform/QudaoCons';
import { BaseMessagesList } from './BaseMessagesList';
import { JoinGroupType } from './enums';
import * as words from './words';

/** The seven languages, the pictures that hold text in them, and which of them a channel offers. */
export class LangType {
  static readonly ChineseSimplified = 'zh_CN';
  static readonly ChineseTraditional = 'zh_TW';
  static readonly English = 'en';
  static readonly Thai = 'th';
  static readonly Vietnamese = 'vi';
  static readonly Korean = 'ko';
  static readonly Japanese = 'ja';

  /** The name of a picture with text in it. */
  static getLangSuffix(name: string, lang: string): string {
    return name + (suffixes[lang] ?? '_en');
  }

  /** The same for the battle's loading screen, which has Vietnamese pictures. */
  static getLangSuffixForLoding(name: string, lang: string): string {
    return lang === this.Vietnamese ? `${name}_vi` : this.getLangSuffix(name, lang);
  }

  static getLangLogo(name: string, lang: string): string {
    if (lang === this.Vietnamese) return `${name}_vi${GlobalData.quDao === QudaoCons.TARNEL_OVERSEAS_CARN ? '2' : ''}`;
    return lang === this.ChineseSimplified || lang === this.ChineseTraditional
      ? this.getLangSuffix(name, lang)
      : `${name}_en`;
  }

  static getLangName(code: string): string {
    return code ? (names[code] ?? 'English') : BaseMessagesList.getMessage(words.globalLanguage427700);
  }

  /** What the language picker offers, in its order. */
  static getLangListByQuDao(): string[] {
    const channel = GlobalData.quDao;
    const { ChineseSimplified, ChineseTraditional, English, Thai, Vietnamese, Korean, Japanese } = this;
    const { TARNEL_OVERSEAS_CARN_4, TARNEL_OVERSEAS_CARN_5, TARNEL_OVERSEAS_CARN_6 } = QudaoCons;
    if (QudaoCons.isHaiwaiIOSKo(channel) || channel === TARNEL_OVERSEAS_CARN_4 || channel === TARNEL_OVERSEAS_CARN_5)
      return [Korean, English, ChineseTraditional];
    if (channel === TARNEL_OVERSEAS_CARN_6) return [Japanese, English, ChineseTraditional];
    if (QudaoCons.isGuoNei(channel)) return [ChineseSimplified];
    return QudaoCons.isTest(channel) || isOverseas(channel)
      ? [English, ChineseTraditional, ChineseSimplified, Thai, Vietnamese, Korean, Japanese]
      : [];
  }

  static isCanChangeLang(channel: number): boolean {
    return QudaoCons.isTest(channel) || isOverseas(channel);
  }

  static getJoinGroupListByQuDao(): string[] {
    const channel = GlobalData.quDao;
    const offered = QudaoCons.isTest(channel) || QudaoCons.isGuoNei(channel) || isOverseas(channel);
    return offered ? [JoinGroupType.FACEBOOK] : [];
  }

  /** Players abroad and on the test channel are led to the community page, where there is one. */
  static get hasCommunity(): boolean {
    const channel = GlobalData.quDao;
    return (QudaoCons.isTest(channel) || isOverseas(channel)) && this.getFaceBookUrl(GlobalData.LANGUAGE) !== '';
  }

  /** The game's community page; empty while the build names none. */
  static getFaceBookUrl(lang: string): string {
    const pages = settings.pages.community;
    return pages[lang === this.ChineseTraditional ? this.ChineseSimplified : lang] ?? pages['default'] ?? '';
  }
}
defineClass('LangType', LangType);

export const isOverseas = (channel: number): boolean =>
  QudaoCons.isHaiwaiAndroid(channel) || QudaoCons.isHaiwaiIOS(channel);

const suffixes: Record<string, string> = {
  zh_CN: '',
  zh_TW: '_zh_TW',
  en: '_en',
  th: '_en',
  vi: '_en',
  ko: '_ko',
  ja: '_ja',
};

const names: Record<string, string> = {
  zh_CN: '简体中文',
  zh_TW: '繁體中文',
  en: 'English',
  th: 'ภาษาไทย',
  vi: 'Tiếng Việt',
  ko: '한국어',
  ja: '日本語',
};
