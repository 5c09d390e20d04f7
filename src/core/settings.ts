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
};
