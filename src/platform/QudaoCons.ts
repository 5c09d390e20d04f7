import { defineClass } from '#core/classes';

const within = (channel: number, first: number): boolean => channel >= first && channel <= first + 1000;

/** The stores, portals and platforms that builds are made for, and the groups that the game tells apart. */
export class QudaoCons {
  /** In-house test channel. */
  static readonly TEST_LAN = 1;
  /** TapTap store, domestic Android. */
  static readonly QUDAO_TAPTAP = 2;
  /** Domestic Android build for the game portal Orto. */
  static readonly GOrto = 3;
  /** Domestic Android build for the game portal Pimlo. */
  static readonly GPimlo = 11;
  /** Domestic Android build for the game portal Ruvel. */
  static readonly GRuvel = 12;
  /** Tencent MyApp (YYB) store, domestic Android. */
  static readonly YYB = 13;
  /** WeChat mini game (also the WeChat web build). */
  static readonly WEI_XIN = 101;
  /** QQ mini game. */
  static readonly QQ = 201;
  /** QQ mini game co-published through a partner SDK; the channel of QQ platform builds. */
  static readonly QQ2 = 202;
  /** Xiaomi quick game. */
  static readonly H5_XIAOMI = 301;
  /** UC quick game; the channel of mixed quick-game platform builds. */
  static readonly H5_UC = 302;
  /** Huawei quick game. */
  static readonly H5_HUAWEI = 303;
  /** OPPO quick game. */
  static readonly H5_OPPO = 304;
  /** Vivo quick game. */
  static readonly H5_VIVO = 305;
  /** Meizu quick game. */
  static readonly H5_MEIZU = 306;
  /** A partner's domestic Android build. */
  static readonly RQ_CARN = 5001;
  /** The publisher's web build. */
  static readonly TARNEL_H5 = 5500;
  /** The publisher's domestic Android build. */
  static readonly TARNEL_CARN = 5501;
  /** The publisher's domestic Android build named DORV. */
  static readonly TARNEL_DORV = 5502;
  /** The publisher's domestic Android build named ELTA. */
  static readonly TARNEL_ELTA = 5503;
  /** The publisher's domestic Android build named FIRN. */
  static readonly TARNEL_FIRN = 5504;
  /** The publisher's domestic Android build named GOSK. */
  static readonly TARNEL_GOSK = 5505;
  /** The publisher's domestic Android build named HAVREL. */
  static readonly TARNEL_HAVREL = 5506;
  /** Overseas Android, Google Play, prices in US dollars. */
  static readonly TARNEL_OVERSEAS_CARN = 5601;
  /** Overseas Android, Google Play, prices in US dollars. */
  static readonly TARNEL_OVERSEAS_CARN_2 = 5602;
  /** Overseas Android, Google Play, prices in US dollars. */
  static readonly TARNEL_OVERSEAS_CARN_3 = 5603;
  /** Overseas Android, Google Play, Korean market (prices in won). */
  static readonly TARNEL_OVERSEAS_CARN_4 = 5604;
  /** Overseas Android, ONE store, Korean market (prices in won). */
  static readonly TARNEL_OVERSEAS_CARN_5 = 5605;
  /** Overseas Android, Google Play, Japanese market (prices in US dollars). */
  static readonly TARNEL_OVERSEAS_CARN_6 = 5606;
  /** First number of the overseas iOS range 20000 to 20000 + 1000. */
  static readonly QUDAO_TARNEL_IOS = 20000;
  /** First number of the Korean iOS range 21001 to 21001 + 1000. */
  static readonly QUDAO_TARNEL_IOS_KO = 21001;
  /** A Korean iOS build whose number lies inside the overseas iOS range. */
  static readonly QUDAO_TARNEL_IOS_KO2 = 20036;
  /** First number of the domestic iOS range 30000 to 30000 + 1000. */
  static readonly TARNEL_DORV_IOS = 30000;
  /** Review build for the publisher. */
  static readonly BANSHU_TL_1 = 1001;
  /** Review build for a partner. */
  static readonly BANSHU_KW_1 = 1011;

  static isGuoNei(channel: number): boolean {
    return domesticAndroid.has(channel) || within(channel, this.TARNEL_DORV_IOS);
  }
  static isTest(channel: number): boolean {
    return channel === this.TEST_LAN;
  }
  static isHaiwaiAndroid(channel: number): boolean {
    return channel >= this.TARNEL_OVERSEAS_CARN && channel <= this.TARNEL_OVERSEAS_CARN_6;
  }
  static isHaiwaiIOS(channel: number): boolean {
    return within(channel, this.QUDAO_TARNEL_IOS) || within(channel, this.QUDAO_TARNEL_IOS_KO);
  }
  static isHaiwaiIOSKo(channel: number): boolean {
    return within(channel, this.QUDAO_TARNEL_IOS_KO) || channel === this.QUDAO_TARNEL_IOS_KO2;
  }
  static isGuoNeiIOS(channel: number): boolean {
    return within(channel, this.TARNEL_DORV_IOS);
  }
  static isGooglePlay(channel: number): boolean {
    return this.isHaiwaiAndroid(channel) && channel !== this.TARNEL_OVERSEAS_CARN_5;
  }
  static isAndroidQudao(channel: number): boolean {
    return domesticAndroid.has(channel) || this.isHaiwaiAndroid(channel);
  }
  static isIosQudao(channel: number): boolean {
    return this.isHaiwaiIOS(channel) || this.isGuoNeiIOS(channel);
  }
  /** Their battle effects come small and are drawn enlarged. */
  static isNeedScaleRes(channel: number): boolean {
    return channel === this.QQ2 || channel === this.WEI_XIN;
  }
}
defineClass('QudaoCons', QudaoCons);

const domesticAndroid = new Set([2, 3, 11, 12, 13, 5001, 5501, 5502, 5503, 5504, 5505, 5506]);
