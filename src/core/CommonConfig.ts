import { settings } from './settings';

const WEB_PLATFORMS = new Set([1, 3, 4, 5, 6]);

/** The build's platform, and where and with which tokens this login reaches its server. Tokens are never logged. */
export class CommonConfig {
  /** One of `PlatformCons`: 0 is the native app shell. */
  static get platform(): number {
    return settings.platform;
  }
  static set platform(platform: number) {
    settings.platform = platform;
  }

  /** Stands before the address of every resource. */
  static cdn_base_uri = '';
  static host = '';
  static port = 0;
  /** A whole socket address, which wins over host and port. */
  static url = '';
  static auth_token = '';
  static login_token = '';
  static distName = '';

  /** The mini-game platforms and web portals: builds without the native shell. */
  static isWeb(platform: number): boolean {
    return WEB_PLATFORMS.has(platform);
  }
}
