/**
 * What a build is made with and its sources don't hold: addresses, keys and tokens. The start reads them from
 * `settings.json` beside the boot page; what that lacks stays empty, and is never written to a log.
 */
export interface Settings {
  /** One of `PlatformCons`. */
  platform: number;
  /** The channel of in-house tests, with its password login and test payment, is open to such builds only. */
  isTest: boolean;
  isDebug: boolean;
  /** The account gateway, without a slash at the end. */
  gateWay: string;
  /** Signs the creation of guest accounts. */
  apiSecretKey: string;
  /** Each platform's version query by its name: WX, ZUQQ, MIX, WEB, TEST_WX, TEST_QQ. */
  gateWays: Record<string, string>;
  /** The sockets of builds under review: WSS, QQWSS, MIX, WEB. */
  reviewSockets: Record<string, string>;
  /** The attribution service's tokens: table, then event name. */
  attribution: Record<string, Record<string, string>>;
  /** The fixed sign of test payments. */
  testPaySign: string;
  /** Stands in the password field of debug builds. */
  testGateWay: string;
  /** The service that watches over minors' play time. */
  playTime: {
    /** Without a slash at the end, as the next one. */
    address: string;
    verifyAddress: string;
    /** The game's id at the service by channel; `default` for all others. */
    games: Record<string, string>;
    key: string;
    testAccount: string;
    testSession: string;
  };
  /** The game's id and signing key at the platforms' own services: `web`, `qq`. */
  partners: Record<string, { game: string; key: string }>;
  /** Community pages by language (`default` for all others), store pages by channel. */
  pages: { community: Record<string, string>; store: Record<string, string> };
  /** The accounts that serve players of the mini games: `wechat`, and `qq` and `qq2` for the two channels there. */
  service: Record<string, string>;
  /** The machine translation service, without a slash at the end. */
  translation: string;
  /** What the login screen of a channel shows at its foot. */
  publication: Record<string, string>;
  /** A picture's address for the login screen of the web portal. */
  webBackground: string;
}

/** Tests and `npm run dev` act as a test build. */
export const settings: Settings = {
  platform: 0,
  isTest: !import.meta.env?.PROD,
  isDebug: false,
  gateWay: '',
  apiSecretKey: '',
  gateWays: {},
  reviewSockets: {},
  attribution: {},
  testPaySign: '',
  testGateWay: '',
  playTime: { address: '', verifyAddress: '', games: {}, key: '', testAccount: '', testSession: '' },
  partners: {},
  pages: { community: {}, store: {} },
  service: {},
  translation: '',
  publication: {},
  webBackground: '',
};
